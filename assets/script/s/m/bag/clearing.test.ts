import { expect, test } from 'vitest';
import { ConvertNum } from '#m/uts/numbers';
import { FuncType } from '#s/m/grade/FuncType';
import { attrs, countOf, grant, itemsOf, store, tellItems } from '#sandbox/services';
import { FORGE_ITEM, risenId } from '#table/eqpDev';
import { GHOST_ITEM } from '#table/ghost';
import { gearId, ITEM } from '#table/items';
import { KING_ITEM, kingPiece } from '#table/kingSuit';
import { BEAST_ITEM, pieceId, soulId } from '#table/savageBeast';
import { LEFTOVER_IDS } from '#table/smelting';
import { playHeadless } from '#tests/support/headless';
import { BagInf } from './BagInf';
import { BagM } from './BagM';
import { WORN } from './itemKinds';
import { TempBagM } from './TempBagM';
import { TempBagN } from './TempBagN';
import { BagFJ } from './v/smelt/BagFJ';

type Game = Awaited<ReturnType<typeof playHeadless>>;

async function openBag(...taps: Parameters<Game['tap']>[0][]): Promise<Game> {
  const game = await playHeadless({ veteran: 1 });
  for (const target of ['btn_pkg', ...taps]) await game.tap(target);
  return game;
}

async function takeReward(game: Game): Promise<void> {
  await game.see('Reward1');
  game.find('Reward1')?.destroy();
}

test('melting spares an unpicked piece through a refill, and a refusal frees the button', async () => {
  const game = await openBag('bSml', 'grid/item0');
  const stones = countOf(game.player, ITEM.forgeStone);
  const [late] = grant(game.player, { IId: gearId(1, 2, 4), N: 1 });
  await game.see({ text: '已选18件，可获得' });
  late.Pos = WORN;
  await game.tap('foot/melt');
  await game.pass(1);
  expect(game.shows('Reward1')).toBe(false);

  late.Pos = 0;
  await game.tap('foot/melt');
  await takeReward(game);
  await game.gone('grid/item1');
  await game.see('grid/item0');
  expect(countOf(game.player, ITEM.forgeStone)).toBe(stones + 44 - 1 + 4);
});

test('red pieces are melted as proposed, and automatic melting reports its gains', async () => {
  const game = await openBag('bSml', 'autoMelt');
  await game.see('autoMelt/on');
  grant(game.player, [
    { IId: gearId(0, 1, 2), N: 2 },
    { IId: risenId(1, 1, 1), N: 1 },
  ]);
  await game.tap('autoGains');
  await game.see({ text: '银两+800' });
  await game.tap('close1');

  const fragments = countOf(game.player, FORGE_ITEM.fragment);
  await game.tap({ text: '红色装备' });
  await game.see({ text: '概率' });
  await game.tap('foot/melt');
  await takeReward(game);
  expect(countOf(game.player, FORGE_ITEM.fragment)).toBe(fragments + 10);
});

test('the lobby says that the bag is nearly full, until it is melted', async () => {
  const game = await playHeadless({ veteran: 1, spares: 150 });
  await game.see({ text: '将满' });
  for (const target of ['btn_pkg', 'bSml', 'foot/melt']) await game.tap(target);
  await game.gone({ text: '将满' });
});

test('decomposing filters, warns of precious pieces and gives the yield shown', async () => {
  const game = await openBag('btnBeast', 'bFen1', 'byOwner/dropDown', { text: '天狗', within: 'byOwner' }, 'bt_OneSel');
  const blood = countOf(game.player, BEAST_ITEM.blood);
  expect(game.texts('gains')).toContain('15');
  await game.tap('bt_Com');
  await game.tap('confirm');
  expect([countOf(game.player, pieceId(4, 1)), countOf(game.player, BEAST_ITEM.blood)]).toEqual([0, blood + 15]);

  const sand = countOf(game.player, GHOST_ITEM.starSand);
  for (const target of ['kinds/1', 'grid/item0', 'bt_Com']) await game.tap(target);
  expect(countOf(game.player, GHOST_ITEM.starSand)).toBeGreaterThan(sand);
});

test('outgrown king pieces are picked at once, also out of sight; others need a confirmation', async () => {
  const game = await openBag('bKEqp');
  const [top] = grant(game.player, [
    { IId: kingPiece(1, 3, 10), N: 1 },
    { IId: kingPiece(1, 1, 10), N: 59 },
  ]);
  tellItems(game.player, [Object.assign(top, { Pos: WORN })]);
  await game.tap('bFen3');
  await game.see({ text: '已选50件，可获得' });
  await game.tap('grid/item0');
  expect(BagFJ.I?.pick.picked).toHaveLength(50);
  await game.tap('confirm');
  const gold = countOf(game.player, KING_ITEM.gold);
  await game.tap('bt_Com');
  expect(countOf(game.player, KING_ITEM.gold)).toBe(gold + 51 * 5);
});

test('combining makes one soul of a kind, and moves on to the next', async () => {
  const game = await openBag({ text: '合成' }, 'root71');
  await game.tap('add1');
  await game.see({ text: '每种元神只能合成1个，无法重复合成' });
  await game.tap('bDo');
  const held = () => [countOf(game.player, soulId(2)), countOf(game.player, BEAST_ITEM.shard)];
  expect(held()).toEqual([1, 30]);
  await game.tap('bDo');
  expect(held()).toEqual([1, 0]);
});

test('refining keeps the choice by item through a filter, and raises the level', async () => {
  const game = await openBag({ text: '炼化' }, 'grid/item4', 'typeSelector', { text: '赛季信物' });
  const before = attrs(game.player).FightValue;
  await game.see({ text: '+150' });
  await game.tap('ndEngulf');
  await game.see({ text: 'Lv.1', within: 'TunLSu' });
  expect(LEFTOVER_IDS.map((id) => countOf(game.player, id))).toEqual([10, 10, 10, 10, 0]);
  expect(attrs(game.player)).toMatchObject({ LianHuaLevel: 1, LianHuaExp: 50 });
  expect(attrs(game.player).FightValue).toBeGreaterThan(before);
  await game.gone('TunLSu');
});

test('a choice box gives the chosen entry alone; a side bag grows; a warehouse is emptied', async () => {
  const game = await openBag('btnItm', `item${BEAST_ITEM.choice}`, 'btn_use', `entry${BEAST_ITEM.spirit}`, 'take');
  const counts = [BEAST_ITEM.choice, BEAST_ITEM.spirit, BEAST_ITEM.blood].map((id) => countOf(game.player, id));
  expect(counts).toEqual([4, 1004, 999]);

  for (const target of ['btnEqp', 'btnBeast', 'bAddVol', 'confirm']) await game.tap(target);
  await game.see({ text: '23/55' });

  store(game.player, 4, { IId: soulId(5), N: 1 });
  TempBagN.I.cTmpBagInfo(4);
  await game.until('the contents', () => TempBagM.I.getItems(4).length === 1);
  TempBagN.I.cAward(4);
  await game.until('the empty warehouse', () => TempBagM.I.getItems(4).length === 0);
  expect(itemsOf(game.player).some(({ IId }) => IId === soulId(5))).toBe(true);
});

test("a developed piece is worth what its popup shows, and an unlocked beast's soul counts as owned", async () => {
  const game = await playHeadless({ veteran: 1, forged: 1, beast: 'awake' });
  const bag = BagM.I;
  const weapon = bag.getItemDataByEquiped(FuncType.RoleEquip, 1);
  if (!weapon) throw new Error('no weapon is worn');
  BagInf.Show(weapon.itemData);
  await game.see({ text: ConvertNum(bag.gEqpFV(weapon, null)), within: 'InfEqp' });
  expect(bag.gEqpFV(weapon, null, true)).toBeGreaterThan(bag.gEqpFV(weapon, null));
  expect([soulId(1), soulId(2), ITEM.herb].map((id) => bag.isActiveByItem(id))).toEqual([1, 0, 0]);
});
