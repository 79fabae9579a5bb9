import { afterEach, expect, test, vi } from 'vitest';
import { Link } from '#m/mgr/Link';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';

import { UI_PH } from '#m/ui/UICfg';
import { Views } from '#m/ui/Views';
import { DungeonFn } from '#s/m/fuBen/ids';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import type { Target } from '#tools/browser/Sight';
import { Reward1 } from './v/Reward1';

afterEach(() => void vi.restoreAllMocks());

const FORGE = 11034;

/** Holds a layout back for as long as a slow line does. */
function slow(path: string, seconds: number): void {
  const load = ResMgr.I.getPrefab.bind(ResMgr.I);
  vi.spyOn(ResMgr.I, 'getPrefab').mockImplementation((asked, ...request) => {
    if (asked === path) setTimeout(() => load(asked, ...request), seconds * 1000);
    else load(asked, ...request);
  });
}

test('a window that loads slowly stands behind the one opened since', async () => {
  const game = await playHeadless({ veteran: 1 });
  slow(UI_PH.ShopP, 2);
  Views.ShopP.Show();
  await game.tap('btn_pkg');
  await game.pass(3);
  expect([game.shows('Bag'), game.shows('ShopP')]).toEqual([true, false]);
  await game.tap('btn_back');
  await game.see('ShopP');
});

test('a window that loads slowly does not come into the fight that the player has asked for since', async () => {
  const game = await playHeadless({ veteran: 1, floor: -1 });
  Views.FuBen.Show(DungeonFn.tower);
  await game.see('challenge');
  await game.pass(1);
  slow(UI_PH.ShopP, 2);
  Views.ShopP.Show();
  await game.tap('challenge');
  await game.until('the fight', () => RoleM.I.isFighting);
  expect(game.shows('ShopP')).toBe(false);
});

test('nothing lies over the window that a popup leads to', async () => {
  const game = await playHeadless({ veteran: 1 });
  const roads: [popup: string, open: () => void, taps: Target[], window: string][] = [
    ['Resume', () => Views.Resume.Show("<color=#12a710 click='|45|'>前往背包</c>"), ['rtclick'], 'Bag'],
    ['TGOver', () => Views.TGOver.Show(`${ITEM.feather}:1`), ['TGOver/BgItem', { text: '商城' }], 'ShopP'],
    ['FBP', () => Views.FBP.Show(ITEM.feather, 99_999_999), [{ text: '充值', within: 'FBP' }], 'AllGft'],
  ];
  for (const [popup, open, taps, window] of roads) {
    open();
    for (const target of taps) await game.tap(target);
    await game.see(window);
    expect([popup, 'InfItm'].filter((name) => game.shows(name))).toEqual([]);
  }
});

test('out of the domain, nothing lies over the shop that an item leads to', async () => {
  const game = await playHeadless({ veteran: 1 });
  ShenYM.I.enterShenYu();
  await game.pass(5);
  Reward1.Show([{ Itemid: ITEM.feather, Itemnum: 1 }]);
  await game.tap('Reward1/BgItem');
  await game.tap({ text: '商城', within: 'InfItm' });
  await game.tap({ text: '确定' });
  // The lobby's button has the same name, and is there sooner.
  await game.until('the shop', () => Views.ShopP.I);
  await game.pass(1);
  expect([game.shows('InfItm'), game.shows('Reward1')]).toEqual([false, false]);
});

test('a shortcut out of a lost floor is not covered by the tower it came from', async () => {
  const game = await playHeadless({ veteran: 1, floor: -1 });
  Link.I.To(FORGE);
  await game.tap('btn_back');
  Views.FuBen.Show(DungeonFn.tower);
  await game.tap('challenge');
  await game.see('BatGKF', 60);
  await game.tap('btnDuanZao');
  await game.pass(5);
  expect([game.shows('EqpDev'), game.shows('FuBen')]).toEqual([true, false]);
});
