import { expect, test } from 'vitest';
import { setServerTime } from '#m/uts/serverClock';
import { DAY, MINUTE } from '#m/uts/timeUnits';
import { ActM } from '#s/m/activy/ActM';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { countOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { WELFARE } from '#table/welfare';
import { playHeadless, QUIET } from '#tests/support/headless';

test('signing, signing again and making up a day lead to the cumulative reward', async () => {
  const game = await playHeadless({ veteran: 1 });
  const held = (id: number) => countOf(game.player, id);
  const [stones, jade, chests] = [ITEM.forgeStone, ITEM.jade, ITEM.jadeChest].map(held);
  await game.tap({ text: '福利' });
  await game.tap({ text: '第3天' });
  await game.see({ text: '今日签到后可进行补签' });
  await game.tap('DlyLog/sign');
  await game.tap({ text: '再签一次' });
  await game.see('DlyLog/done');
  await game.tap({ text: '第3天' });
  await game.tap('DLRChc/makeUp');
  await game.tap({ text: '3天', within: 'rewards' });
  await game.tap('DLGtRd/get');
  await game.until('the badge is out', () => !RDM.I.isRed(RId.ActBase + WELFARE.signIn));
  expect([ITEM.forgeStone, ITEM.jade, ITEM.jadeChest].map(held)).toEqual([stones + 20, jade - 20, chests + 1]);
  await game.tap('btn_back');
  ActM.I().removeActivities([WELFARE.signIn]);
  await game.tap({ text: '福利' });
  await game.see({ text: '等级豪礼' });
});

test('online time counts on to the next reward, also over a broken line, and a gift code pays once', async () => {
  const game = await playHeadless({ veteran: 1 });
  const held = (id: number) => countOf(game.player, id);
  const pills = held(ITEM.pills);
  const peaches = held(ITEM.peach);
  await game.tap({ text: '福利' });
  await game.tap({ text: '在线奖励' });
  await game.tap('OLRwd/get');
  await game.gone('OLRwd/get');
  // Four minutes are left. The clock goes by the seconds, whenever the server reports.
  game.player.setNow(game.player.now() + 80_000);
  setServerTime(game.player.now());
  await game.tap({ text: '等级奖励' });
  await game.tap({ text: '在线奖励' });
  expect(game.texts('OLRwd').join()).toContain('00:02:3');
  for (const minutes of [1.4, 1.4, 1.2]) {
    game.player.setNow(game.player.now() + minutes * MINUTE * 1000);
    await game.visit(QUIET);
    await game.inGame();
  }
  await game.tap({ text: '福利' });
  await game.tap({ text: '在线奖励' });
  await game.tap('OLRwd/get');
  await game.drag({ text: '等级奖励' }, -300, 0);
  await game.tap({ text: '激活码' });
  await game.tap('redeem');
  await game.see({ text: '请先输入激活码' });
  await game.type('CdKey/code', 'VAELOR666');
  await game.tap('redeem');
  await game.tap('redeem');
  await game.see({ text: '该激活码已使用过' });
  expect([held(ITEM.pills), held(ITEM.peach)]).toEqual([pills + 3, peaches + 6]);
});

test('a new day brings the next login reward', async () => {
  const game = await playHeadless({ veteran: 1 });
  const jade = countOf(game.player, ITEM.jade);
  await game.tap({ text: '开服庆典' });
  await game.tap({ text: '累计登录' });
  await game.tap('TotLog/get');
  game.player.setNow(game.player.now() + DAY * 1000);
  await game.see({ text: '已累计登录2天' });
  await game.tap('TotLog/get');
  expect(countOf(game.player, ITEM.jade)).toBe(jade + 30);
});
