import { expect, test } from 'vitest';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { startSampleFight } from '#sandbox/features/fight';
import { giveBuff } from '#sandbox/features/skill';
import { SAMPLE_FIGHTS } from '#sandbox/fight/samples';
import { attrs, countOf, itemsOf, pay, setAttrs } from '#sandbox/services';
import { BUFF } from '#table/skill';
import { SKILL_ITEM } from '#table/skillPages';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';

async function openPage(index: number) {
  const game = await playHeadless({ veteran: 1 });
  await game.tap('btn_MainRole');
  await game.tap({ text: '技能' });
  await game.tap(`SkillP/tab${index}`);
  return { game, role: attrs(game.player), before: { ...attrs(game.player) } };
}

test('a skill rises for its price, and one key takes all up to the level of the role', async () => {
  const { game, role, before } = await openPage(0);
  await game.tap('Skill/raise');
  await game.see({ text: '剑气斩 2级' });
  expect(game.texts('Skill/now').join()).toContain('附加30点伤害');
  expect([before.Coin1 - role.Coin1, role.FightValue > before.FightValue]).toEqual([310, true]);
  await game.tap('raiseAll');
  await game.see({ text: '剑气斩 100级' });
  await game.see({ text: '技能等级不能超过角色等级' });
  await game.until('the badge to go', () => !RDM.I.isRed(RId.Role_SkBtn));
});

test('the page promises the power that the role gains', async () => {
  const game = await playHeadless({ level: 30 }, { before: (player) => setAttrs(player, { Coin1: 10_000_000 }) });
  await game.tap('btn_MainRole');
  await game.tap({ text: '技能' });
  const rest = () => attrs(game.player).FightValue - Number(game.texts('Skill/ZhanLiNode/value').join(''));
  const before = rest();
  await game.tap('raiseAll');
  await game.see({ text: '剑气斩 30级' });
  expect(rest()).toBe(before);
});

test('the role stands among its skills as it is dressed now', async () => {
  const { game } = await openPage(0);
  await game.tap({ text: '角色', within: 'WinFrm' });
  setAttrs(game.player, { Show_kingSuit: 1 });
  await game.tap({ text: '技能', within: 'WinFrm' });
  await game.see('Skill/taoism');
});

test('a magic is offered only from its rebirth on, and stays open once activated', async () => {
  const { game, role, before } = await openPage(1);
  // The list opens at what is ready further down.
  await game.tap('magic8/activate');
  await game.see({ text: '已开启', within: 'magic8' });
  const rises = role.FightValue > before.FightValue;
  expect([role.RoleGodSkill, rises, game.shows('magic8/activate')]).toEqual(['8', true, false]);
  for (const [Level, isOffered] of [
    [3_000_100, false],
    [4_000_100, true],
  ] as const) {
    setAttrs(game.player, { Level });
    await game.tap('SkillP/tab0');
    await game.tap('SkillP/tab1');
    await game.see('magic10');
    expect(game.shows('magic10/activate')).toBe(isOffered);
  }
});

test('a talent is learnt and raised, and a higher tier waits for the talent level', async () => {
  const { game, role } = await openPage(2);
  await game.tap('talent4');
  await game.tap({ text: '领悟' });
  await game.tap({ text: '升级', within: 'TalTip' });
  await game.see({ text: '天赋等级 11' });
  expect([countOf(game.player, SKILL_ITEM.insight), role.Speed]).toEqual([999 - 2 - 4, 40]);
  await game.tap('TalTip/btn_close');
  await game.tap('talent8');
  await game.see({ text: '天赋等级达到24级开启', within: 'TalTip' });
  expect(game.shows('TalTip/raise')).toBe(false);
});

test('one-key refining goes on into the next stage, and stops when the material runs out', async () => {
  const { game } = await openPage(3);
  pay(game.player, `${SKILL_ITEM.marrow}:${999 - 2 * (8 + 2 + 2)}`);
  await game.tap('part1');
  await game.tap('LianTi/activate');
  await game.tap('LianTi/raise');
  await game.see({ text: '已通穴位 1/8' });
  await game.tap('oneKey');
  await game.see({ text: '易筋·2阶' });
  await game.see({ text: '一键炼体' });
  await game.see({ text: '已通穴位 2/8' });
  expect(countOf(game.player, SKILL_ITEM.marrow)).toBe(0);
});

test.each([
  ['another part', 'part1'],
  ['another page', 'SkillP/tab0'],
  ['another tab', { text: '角色' }],
  ['closing', 'btn_back'],
  ['a refusal', null],
])('one-key refining stops at %s', async (_, target) => {
  const { game } = await openPage(3);
  const asked = () => game.player.received(ProtoId.C2SRoleBodyUp_ID).length;
  await game.tap('oneKey');
  if (target) await game.tap(target);
  // The client still believes in its material.
  else for (const held of itemsOf(game.player)) if (held.IId === SKILL_ITEM.marrow) held.N = 1;
  await game.pass(1);
  const count = asked();
  await game.pass(3);
  expect([count > 0, asked()]).toEqual([true, count]);
});

test('the lobby and a fight list the buffs, and a timed one goes at its end', async () => {
  const game = await playHeadless({ vip: 3 }, { before: (player) => giveBuff(player, BUFF.nectar, 1, 40) });
  await game.tap('btnBuff');
  await game.see({ text: '仙尊庇佑 (Lv.3)' });
  await game.see({ text: '瑶池仙酿' });
  await game.gone({ text: '瑶池仙酿' }, 45);
  await game.tap('btn_close');

  startSampleFight(game.player, Object.keys(SAMPLE_FIGHTS)[0] as keyof typeof SAMPLE_FIGHTS);
  await game.tap('btnBuf');
  await game.tap('BufLst/skill');
  await game.see({ text: '生命提升3%', within: 'BuffTp' });
});

test('a buff that begins during a fight shows there', async () => {
  const game = await playHeadless();
  startSampleFight(game.player, Object.keys(SAMPLE_FIGHTS)[0] as keyof typeof SAMPLE_FIGHTS);
  await game.see('LobFgt/btn_skip');
  expect(game.shows('btnBuf')).toBe(false);
  game.player.send(ProtoId.S2CRoleBuffs_ID, { Buffs: [{ Id: BUFF.nectar, Level: 1, Time: 0 }] });
  await game.see('btnBuf');
});
