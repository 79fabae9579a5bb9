import { expect, test } from 'vitest';
import { FuncType } from '#s/m/grade/FuncType';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { codex } from '#sandbox/features/codex';
import { giveSkins } from '#sandbox/features/growth/ownedSkins';
import { attrs, countOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { WAR_GODS } from '#table/mars';
import { AWAKEN_ITEM } from '#table/petAwaken';
import { playHeadless } from '#tests/support/headless';
import { tapEntry } from '#tests/support/lobby';
import { SHSJT_TYPE } from './ids';
import { SHSJTM } from './SHSJTM';

async function openCodex() {
  const game = await playHeadless({ veteran: 1 });
  await game.pass(6);
  expect(RDM.I.isRed(RId.SHSJT_Entry)).toBe(true);
  await tapEntry(game, 'btn_SHSJT');
  return game;
}

test('an alien beast without points leads to its own page', async () => {
  const game = await playHeadless({ veteran: 1 });
  SHSJTM.I.linkTo(SHSJT_TYPE.Beast, FuncType.YIShow, 2);
  await game.see({ text: '集齐8件可激活异兽【蛊雕】' });
});

test("a fairy's star earns the points for her entry's next level, and the rewards add up", async () => {
  const game = await openCodex();
  const power = attrs(game.player).FightValue;
  const jade = countOf(game.player, ITEM.jade);
  await game.tap('chapter2');
  await game.tap('infoBtn');
  await game.tap('actBtn');
  await game.see('getPointBtn');
  expect(attrs(game.player).FightValue).toBeGreaterThan(power);
  await game.tap('getPointBtn');
  await game.tap('btn_star');
  await game.until('the points', () => codex(game.player).records.get(21)?.CurPoint === 10);
  expect(SHSJTM.I.canGrow(SHSJTM.I.getTJDataById(21))).toBe(true);
  await game.tap('btn_back');
  await game.tap('infoBtn');
  await game.tap('upBtn');
  await game.tap('SHTJInfo/btn_close');
  await game.tap('rewardBtn');
  await game.tap('GetBtn');
  await game.see('NoDtTip');
  expect(countOf(game.player, ITEM.jade)).toBe(jade + 60);
  expect(SHSJTM.I.hasRewards(SHSJTM.I.getTJDataById(21))).toBe(false);
});

test('a drag turns the carousel, and a pet that cannot awaken leads nowhere', async () => {
  const game = await openCodex();
  await game.drag('carousel', -150, -60);
  await game.gone('nd_0');
  await game.tap('nd_1/infoBtn');
  await game.tap('actBtn');
  await game.tap('getPointBtn');
  await game.see({ text: '彩色1转1级二变神兽才能觉醒' });
});

const tab = (text: string) => ({ text, within: 'WinFrm/tabs' });
const awakening = [AWAKEN_ITEM.own, AWAKEN_ITEM.any].flatMap((item, slot) => [
  `cost${slot}`,
  `PetMSl/pet_uni${item}#11`,
  'PetMSl/confirm',
]);

test.each([
  ['a pet', 11, [...awakening, 'awkBtn', 'PetAkC/confirm']],
  ['an alien beast', 14, ['bOKUse']],
  ['a fairy boy', 24, [tab('升级'), 'btnoneKey', tab('进阶'), 'btnGUp']],
  ['a war god', 31, ['btn_up']],
  ['a hero', 33, [tab('升星'), 'HroStr/bUp']],
  ['the dragon', 35, [tab('升星'), ...Array(11).fill('DrgSta/btnActive')]],
])('the link of %s leads to a step that earns points', async (_, id, steps) => {
  const game = await playHeadless({ veteran: 1, heroes: 1, beasts: 1, kids: 1, dragon: 'summoned' });
  giveSkins(game.player, [WAR_GODS.at(-2)?.Id ?? 0]);
  await game.pass(6);
  const record = codex(game.player).records.get(id) ?? { CurPoint: 0 };
  record.CurPoint = 0;
  await tapEntry(game, 'btn_SHSJT');
  await game.tap(`chapter${Math.floor(id / 10)}`);
  const at = (id % 10) - 1;
  for (let turn = 0; turn < at; turn++) {
    await game.drag('carousel', -150, -60);
    await game.pass(1);
  }
  await game.tap(`nd_${at}/infoBtn`);
  await game.tap('actBtn');
  await game.tap('getPointBtn');
  for (const step of steps) await game.tap(step);
  await game.until('the points', () => record.CurPoint > 0);
});
