/*
 * Checks how notices, flying goods and lines of text behave around popups and windows. Each test
 * brings about a gain through the sandbox or an effect call, opens or closes something over it,
 * and then looks at what is on the screen. The order of these steps is the point of each test, and
 * the short waits leave time for delayed notices.
 */
import { expect, test } from 'vitest';
import { GmMgr } from '#m/mgr/GmMgr';
import { Views } from '#m/ui/Views';
import { EfcMgr } from '#s/uts/EfcMgr';
import { attrs, grant, setAttrs } from '#sandbox/services';
import { gearId, ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';

test('a reward popup is not covered: the power notice and the equipment toast come when it has gone', async () => {
  const game = await playHeadless();
  setAttrs(game.player, { FightValue: attrs(game.player).FightValue + 77 });
  // The notice must be up before the popup opens, so that the test covers one that is interrupted.
  await game.see('ZhanLiUp');
  Views.Reward1.Show([{ Itemid: ITEM.silver, Itemnum: 1 }]);
  await game.see('Reward1');
  grant(game.player, { IId: gearId(2, 1, 1), N: 1 });
  await game.pass(0.5);
  expect([game.shows('ZhanLiUp'), game.shows('EquipToast')]).toEqual([false, false]);
  await game.pass(3);
  await game.tap('bConf');
  // The full 77 is expected again: the rise that was cut short must be told whole, not lost.
  await game.see({ text: '+77', within: 'ZhanLiUp' }, 2);
  await game.see('EquipToast', 2);
});

test('what a win has brought flies on when it also brings a level', async () => {
  const game = await playHeadless();
  EfcMgr.I.prizFly(GmMgr.I.topUI, { dr: { Items: [{ IId: ITEM.silver }] } });
  setAttrs(game.player, { Level: attrs(game.player).Level + 1 });
  await game.see('LevelUp');
  await game.pass(0.2);
  // The goods are still in flight beside the level popup, so the top layer must hold more than
  // five nodes.
  expect(GmMgr.I.topUI.children.length).toBeGreaterThan(5);
});

test('what flies across the lobby does not cross the window that is opened next', async () => {
  const game = await playHeadless({ veteran: 1 });
  // Counts every child of the top layer, so the 0 at the end means that nothing at all is left
  // there.
  const coins = () => GmMgr.I.topUI.children.length;
  EfcMgr.I.prizFly(GmMgr.I.topUI, { dr: { Items: [{ IId: ITEM.silver }, { IId: gearId(2, 1, 1) }] } });
  await game.until('the coins', () => coins() > 10);
  await game.tap('btn_pkg');
  await game.see('Bag');
  expect(coins()).toBe(0);
});

test('what a hurried finger has closed unread is told all the same', async () => {
  const game = await playHeadless();
  const gains = [{ Itemid: ITEM.silver, Itemnum: 4321 }];
  const show = async (readFor: number) => {
    grant(game.player, { IId: ITEM.silver, N: 4321 });
    Views.Reward1.Show(gains);
    await game.see('Reward1');
    await game.pass(readFor);
    await game.tapHurriedly('bConf', 1, 0);
    // Longer than the half second that `GainNews` waits before it tells of a gain.
    await game.pass(0.6);
    return game.shows({ text: '银两x4321' });
  };
  // The rounds run one after the other with the same amount. The popup that was read comes first,
  // since a line from the hurried round could still be on screen.
  expect([await show(2), await show(0)]).toEqual([false, true]);
});
