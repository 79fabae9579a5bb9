import { expect, test } from 'vitest';
import { BATTLE_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { ownTeam, startFight } from '#sandbox/features/fight';
import { aliens, illusions } from '#sandbox/features/rahi/beasts';
import { attrs, countOf, tables } from '#sandbox/services';
import { HS_ITEM, HS_SKILL } from '#table/huanShou';
import { RAHI_ITEM } from '#table/rahi';
import { playHeadless } from '#tests/support/headless';
import { Msg, ProtoId } from '#types/proto';
import { chancesOf, gYsHsSkillDesc } from './huanshou/figures';
import { HSM } from './huanshou/HSM';
import { gAllAddVal, gNatAddVal } from './huanshou/rules';
import { Gift } from './ids';
import { RahiM } from './RahiM';

const GROWN = { veteran: 1, beasts: 1 };

async function openBeasts(query: Record<string, number>, first?: string) {
  const game = await playHeadless(query);
  const { player } = game;
  const tab = (text: string) => game.tap({ text, within: 'WinFrm/tabs' });
  await game.tap('btn_more');
  await game.tap('btn_YS');
  await game.see('Rahi');
  if (first) await tab(first);
  /** Taps, and expects the role to be stronger for it. */
  async function gain(target: Parameters<typeof game.tap>[0]) {
    const before = attrs(player).FightValue;
    await game.tap(target);
    expect(attrs(player).FightValue, JSON.stringify(target)).toBeGreaterThan(before);
  }
  return { game, player, tab, gain };
}

test('an alien beast is activated, fed, shown in its other form, and fights from the first', async () => {
  const { game, player, gain } = await openBeasts({ veteran: 1 });
  await game.until('the badge of the lobby', () => RDM.I.isRed(RId.Rahi));
  // A beast that can be activated comes first.
  expect(RahiM.I.gSortList()[0].Id).toBe(1);
  await game.tap('alien2');
  // All its plates lie in the bag.
  await game.see({ text: '(8/8)' });
  await gain('bActive');
  await game.see('RAward');
  await game.gone('RAward');
  await gain('bOKUse');
  await game.tap('bUse');
  expect(aliens(player).get(2)).toMatchObject({ Lev: 2, LevExp: 10 });
  expect(countOf(player, RAHI_ITEM.meat)).toBeLessThan(520);
  await game.tap('bSwitch');
  await game.pass(5);
  expect(ownTeam(player).map(({ kind }) => kind)).toContain(UNIT_TYPE.Alien);
});

test('a plate is set, strengthened to a master stage and starred; a closed one cannot be chosen', async () => {
  const { game, player, gain } = await openBeasts({ veteran: 1 }, '命牌');
  await game.tap('plate4');
  await game.see({ text: '开服120天后开启' });
  await gain('bOKIn');
  await game.see({ text: '已集齐' });
  await game.tap('works/1');
  for (let round = 0; round < 5; round++) {
    const price = RahiM.I.gSthNeed(1, RahiM.I.gMinSthPart(1)) ?? { i: 0, n: 0 };
    const held = countOf(player, price.i);
    await gain('bSth');
    expect(held - countOf(player, price.i), 'all eight parts for the one price that is shown').toBe(price.n);
  }
  await game.tap('bMaster');
  await gain('RahMst/bUp');
  await game.tap('RahMst/btn_close');
  await game.tap('works/2');
  await game.tap('part3');
  await gain('bStar');
  expect(aliens(player).get(1)).toMatchObject({ SMLev: 1, Star: 1 });
  expect(
    aliens(player)
      .get(1)
      ?.PosData.map(({ Star }) => Star),
  ).toEqual([1, 1, 2, 1, 1, 1, 1, 1]);
});

test('eggs hatch into one popup for each kind, and a pair breeds once until it has rested', async () => {
  const { game, player } = await openBeasts({ veteran: 1 }, '孵化');
  await game.tap('bOdds');
  await game.see({ text: '22.5%' });
  await game.tap('PrbPev/btn_close');
  await game.tap('bStars');
  await game.see({ text: '-50%' });
  await game.tap('HsEggTips/veil');
  await game.tap('bHatchMany');
  const kinds = new Set([...illusions(player).owned.values()].map(({ IId }) => IId));
  expect(HSM.I.HSGetGroup.size).toBe(kinds.size - 1);
  await game.until('the last popup', () => !HSM.I.HSGetState);
  for (const { Id } of HSM.I.sorted.slice(0, 2)) await game.tap(`beast${Id}`);
  await game.tap('bBreed');
  await game.tap('bBreed');
  await game.see({ text: '繁殖冷却中' });
  expect(countOf(player, HS_ITEM.incense)).toBe(499);
});

test('an illusion beast grows to its new form, and another takes its place on the alien beast', async () => {
  const { game, player, gain, tab } = await openBeasts(GROWN, '幻兽');
  await gain('bLevel');
  await game.tap('HsCtMap');
  await game.tap('HsChartTp/veil');
  await game.tap('bAptitudes');
  await game.tap('HsQuatp/veil');
  await game.tap('lines/1');
  await gain('bEvolve');
  await game.see({ text: '幻兽等级达27级后可进化' });
  await game.tap('now/HSskIm');
  await game.see({ text: '幻兽进化到7代' });
  await game.tap('HsSktp/veil');
  await game.tap('lines/2');
  // The record of all beasts may come ahead of the reply.
  const { owned, bagSize } = illusions(player);
  const risen = [...owned.values()].map((beast) => ({ ...beast, SELev: beast.SELev + Number(beast.Id === 1) }));
  player.send(ProtoId.S2CHSData_ID, { HSData: risen, BagSize: bagSize });
  await game.rest();
  await gain('bEvolve');
  await game.see({ text: '解锁新形态' });
  await game.gone('HSDGet');
  await game.see('figure7202');
  await game.tap('beast2');
  await game.tap('bAttach');
  await gain({ text: '确定' });
  expect(attrs(player).Show_HS).toBe(2);
  await tab('异兽');
  await game.tap('alien1');
  await game.see({ text: '幻兽附体·速度加成' });
  expect(gYsHsSkillDesc(111_305, 2)).toBe('化为猛兽时，异兽的攻击提升15%');
  expect(gYsHsSkillDesc(111_305, 2, HSM.I.attached, 4)).toMatch(/^与幻兽合力时，异兽的攻击提升15%\(\+\d+\.\d\d%\)$/);
});

test('refining asks about the highest rarity and takes all but the attached beast; the bag grows', async () => {
  const { game, player } = await openBeasts(GROWN, '幻兽');
  await game.tap('bRefine');
  await game.tap('HSLhTip/1');
  await game.tap('HSLhTip/3');
  await game.tap({ text: '确定' });
  await game.tap('bSubmit');
  await game.tap({ text: '确定' });
  expect([...illusions(player).owned.keys()]).toEqual([1, 3, 4, 7]);
  expect(countOf(player, HS_ITEM.spirit + 1)).toBe(504);
  await game.tap('bEnlarge');
  await game.tap({ text: '确定' });
  await game.see({ text: '4/30' });
});

test('a locked domain skill outlasts further study, and books are recovered by quality', async () => {
  const { game, player, gain } = await openBeasts(GROWN, '幻兽');
  await game.tap('bDomain');
  await game.tap(`book${HS_ITEM.book + 8}`);
  await gain('bStudy');
  await game.tap('slot4/lock');
  await game.tap('slot2/lock');
  await game.tap('slot3/lock');
  expect(player.received(ProtoId.C2SHSSkillLock_ID)).toHaveLength(2);
  await game.tap(`book${HS_ITEM.book + 9}`);
  await game.tap('bStudy');
  const learnt = illusions(player).owned.get(1)?.SkillStudy.slice(1);
  expect(learnt?.map(({ SkillId }) => SkillId - HS_SKILL.book)).toEqual([6, 2, 9, 8]);
  await game.tap('bHuiShou');
  await game.tap('quality0');
  await game.tap('bRecover');
  expect([1, 5].map((book) => countOf(player, HS_ITEM.book + book))).toEqual([0, 3]);
  await game.tap('bShop');
  await game.gone('HSSkStudy');
});

test('a codex entry is activated and starred', async () => {
  const { game, player, gain, tab } = await openBeasts(GROWN, '孵化');
  await game.drag('WinFrm/tabs', -300, 0);
  await tab('图鉴');
  await game.tap('entry3');
  await game.tap('HSTJUp/right');
  await game.see({ text: '幻霜狼' });
  await gain('HSTJUp/bActive');
  await gain('HSTJUp/bStar');
  expect(illusions(player).codex.get(3)?.Star).toBe(2);
});

test('what a beast was born with counts for its aptitudes or for its abilities', () => {
  const beast = new Msg.HSData({ NatQuatify: [{ Id: 1, Val: 5 }], NatAbility: [{ Id: 1, Val: 9 }] });
  expect([gNatAddVal(1, beast, Gift.aptitude), gAllAddVal(1, beast)]).toEqual([5, 9]);
});

test('the first of the largest chances takes the remainder', () => {
  expect(chancesOf([1, 1, 1])).toEqual([33.34, 33.33, 33.33]);
});

test('the alien beast casts its own skill and that of its illusion beast in a fight', async () => {
  const game = await playHeadless(GROWN);
  await game.pass(6);
  const { skills = [] } = ownTeam(game.player).find(({ kind }) => kind === UNIT_TYPE.Alien) ?? {};
  const casts = skills.map(({ id }) => tables.Cfg_Skill_Data[id]).filter((row) => row?.TargetNum);
  const enemies = [{ name: '木桩', hp: 5e8, atk: 1, def: 1, look: 2003 }];
  const outcome = startFight(game.player, { kind: BATTLE_TYPE.QieCuo, enemies });
  const used = new Set(outcome?.report.S.map(({ S }) => S));
  expect(casts).toHaveLength(2);
  expect(casts.filter((row) => used.has(row?.SkillId ?? 0))).toEqual(casts);
});
