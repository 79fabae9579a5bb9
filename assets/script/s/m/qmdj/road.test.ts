/*
 * Plays the formation window from start to end without a display, against the sandbox server. The
 * tests tap nodes by name, then check what is on screen and what the sandbox holds for the player.
 * They share `openWindow`, which goes through the menu, while the last test arrives by link.
 */
import { expect, test } from 'vitest';
import { Link } from '#m/mgr/Link';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { startSampleFight } from '#sandbox/features/fight';
import { formations } from '#sandbox/features/growth/formations';
import { grantPets } from '#sandbox/features/pet/pets';
import { attrs, countOf, pay, tables } from '#sandbox/services';
import { QMDJ_ITEM } from '#table/qmdj';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { QmdjFn } from './ids';

/**
 * `query` is spread last, so it can also override `veteran`. The game is handed back only once the
 * formation's name is on screen.
 */
async function openWindow(query = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap('btn_more');
  await game.tap('btn_QM');
  await game.see('ZSName');
  return game;
}

test('a formation is activated, raised, starred, opened and fed, and the first is used at once', async () => {
  const game = await openWindow();
  const { player } = game;
  const powers = [attrs(player).FightValue];
  // Each step has to raise the power above the last one recorded. The target's name is the message
  // if it does not.
  const step = async (target: string) => {
    await game.tap(target);
    expect(attrs(player).FightValue, target).toBeGreaterThan(powers.at(-1) ?? 0);
    powers.push(attrs(player).FightValue);
  };
  await game.until('the badge', () => RDM.I.isRed(RId.QMDJ));
  // No formation is in use yet, so the window starts at index 0, where there is nothing further
  // left.
  expect(game.shows('centerLeft')).toBe(false);
  await game.tap('icon1');
  await game.see({ text: '请先激活天覆阵' });

  await step('btnAct');
  await game.see({ text: '点击空白区域关闭(2s)' });
  await game.pass(2);
  expect(game.shows({ text: '点击空白区域关闭(1s)' })).toBe(true);
  // Nothing is tapped here: the award has to go away by itself.
  await game.gone('QMDJGt', 1);
  for (const target of ['btnLvUp', 'btnStaUp', 'icon0']) await step(target);
  await game.see({ text: '真武大帝解锁成功' });
  await game.see({ text: '天覆阵 Lv.2' });
  // One star makes the factor in `replaceStar` 2, so a number in braces is shown doubled.
  expect(game.texts('ZSDesc').join('')).toContain('2%');

  await game.tap('btnDJZH');
  await step('BtnOneKey');
  // `costOf` charges activation and stars in the same item, so one count covers both.
  expect([QMDJ_ITEM.firstChart, QMDJ_ITEM.flag, QMDJ_ITEM.pill].map((id) => countOf(player, id))).toEqual([
    38, 997, 190,
  ]);
  expect(startSampleFight(player, 'legends')?.report.ZhanFaIDs).toEqual([1]);
});

test('a locked position leads to what it lacks, and can be opened once the pet is there', async () => {
  const game = await openWindow({ formations: 1 });
  await game.see({ text: '风扬阵 Lv.4' });
  await game.tap('icon0');
  await game.see('ItemSourcePanel');
  await game.tap('btn_close');
  await game.tap('topList/left');
  await game.tap('item0');
  await game.tap('icon6');
  await game.see('QMULck');
  await game.tap('btn_close');
  // The tap before this led to the quality window. With the pet at `Q` 5 the position should open
  // instead.
  grantPets(game.player, [tables.Cfg_QMDJ_ZhenWei_Data['1_6']?.PId ?? 0], { fields: { Q: 5 }, quiet: true });
  await game.tap('btnDJZH');
  await game.tap('BtnOneKey');
  await game.tap('btn_close');
  await game.tap('icon6');
  expect([...(formations(game.player).owned.get(1)?.open ?? [])]).toEqual([6]);
  await game.tap('changeShow');
  expect(formations(game.player).inUse).toBe(1);
});

test('the top leaves no button, and the soul shows the last two levels', async () => {
  const game = await openWindow({ formations: 1 });
  expect(game.shows('centerLeft')).toBe(true);
  // Two turns to the left reach index 0, where the arrow is hidden.
  for (const _ of [1, 0]) await game.tap('centerLeft');
  expect(['btnLvUp', 'btnStaUp', 'centerLeft'].filter((name) => game.shows(name))).toEqual([]);
  await game.tap('btnQMZH');
  await game.see({ text: '阵法等级达到 19 级' });
  await game.see({ text: '阵法属性: 50 %' });
  await game.tap('btn_close');
  await game.tap('btnTips');
  await game.see({ text: '阵法来历' });
});

test("an arrow's dot stands for any hidden formation, and a lacking chart sends nothing", async () => {
  const game = await playHeadless({ veteran: 1 });
  Link.I.To(QmdjFn.formations);
  await game.see('topList/right/red');
  // This chart belongs to the far end of the list. Without it nothing hidden on the right has
  // work, so that dot goes out.
  pay(game.player, `${QMDJ_ITEM.firstChart + 7}:40`);
  await game.gone('topList/right/red');
  for (let index = 1; index < 8; index++) await game.tap('centerRight');
  // Seven turns from index 0 end at index 7, the last. The formations with work now lie hidden on
  // the left.
  expect([game.shows('centerRight'), game.shows('topList/left/red')]).toEqual([false, true]);
  await game.tap({ text: '未激活' });
  await game.see('ItemSourcePanel');
  expect(game.player.received(ProtoId.C2SZhenFaActive_ID)).toEqual([]);
});
