import { expect, test } from 'vitest';
import { huntState } from '#sandbox/features/huntDraws';
import { unclaimedPrizes } from '#sandbox/features/prize';
import { countOf } from '#sandbox/services';
import { BOARD, BOARD_ITEM } from '#table/boards';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { LcTurnM } from './LcTurnM';

test('the pool wheel turns free, once and ten times, and its pool rises', async () => {
  const game = await playHeadless({ veteran: 1 });
  const held = () => countOf(game.player, BOARD_ITEM.nectar);
  const pool = () => Number(game.texts('LabPool')[0]);
  await game.tap({ text: '更多活动' });
  await game.tap({ text: '幸运转盘' });
  await game.tap(`tab${BOARD.pool}`);
  await game.see({ text: '免费转1次' });
  const items = held();
  const before = pool();
  await game.tap('XcTurnP/btnXB1');
  await game.pass(0.5);
  await game.tap('XcTurnP/btnXB1');
  await game.see({ text: '正在抽奖，请稍后...' });
  await game.see('Reward1');
  expect(huntState(game.player, BOARD.pool).TotalTimes).toBe(1);
  await game.tap('Reward1/btnXB10');
  await game.until('ten more', () => huntState(game.player, BOARD.pool).TotalTimes === 11);
  expect(held()).toBeLessThanOrEqual(items - 5);
  await game.tap({ x: 20, y: 20 });
  expect(pool()).not.toBe(before);

  // Left before the answer is there.
  game.player.faults.delayMs = 2000;
  await game.tap('XcTurnP/btnXB1');
  await game.tap('btn_back');
  const isPaid = () => huntState(game.player, BOARD.pool).TotalTimes === 12 && !unclaimedPrizes(game.player).length;
  await game.until('its prize', isPaid);
});

test('a tier is bought and claimed by the day, and all three earn the target reward', async () => {
  const game = await playHeadless({ veteran: 1 });
  const jade = () => countOf(game.player, ITEM.jade);
  await game.tap({ text: '更多活动' });
  await game.tap({ text: '充值返利' });
  await game.tap('foot/right');
  await game.tap(`tab${BOARD.invest}`);
  await game.tap('tier1/buy');
  await game.see({ text: '1/3' });
  const before = jade();
  await game.tap('tier1/claim');
  await game.see('tier1/got');
  expect(jade()).toBe(before + 60);
  await game.tap('tier1/BtnRR');
  await game.tap('tier1/BtnRR');
  await game.tap('tier1/claim');
  await game.see({ text: '当前天数不足，暂无法领取' });
  for (const tier of ['tier2', 'tier3']) {
    await game.tap('BtnR');
    await game.tap(`${tier}/buy`);
    await game.see(`${tier}/claim`);
  }
  await game.see('gotAll');
});

test('recharging turns the lucky turntable, whose slots the player fills; what is won is passed over', async () => {
  const game = await playHeadless({ veteran: 1 });
  await game.tap({ text: '更多活动' });
  await game.tap({ text: '幸运转盘' });
  await game.tap('foot/right');
  await game.tap(`tab${BOARD.lucky}`);
  await game.tap('LcTurnP/turn');
  await game.see({ text: '请先选择全部的自选奖励后再进行后续操作' });
  const choices = { slot0: ITEM.lotus, slot5: ITEM.ruby };
  for (const [slot, item] of Object.entries(choices)) {
    if (slot !== 'slot0') await game.tap(`${slot}/choose`);
    await game.tap(`choice${item}`);
    await game.tap({ text: '确定', within: 'WinFS1' });
    await game.gone('WinFS1');
  }
  await game.tap('LcTurnP/turn');
  await game.tap({ text: '30元' });
  await game.see({ text: '剩余2次' });
  await game.tap('btn_back');
  const won = () => LcTurnM.I.getRebateGTurnInfo().filter(({ IsGet }) => IsGet).length;
  for (const turns of [1, 2]) {
    await game.tap('LcTurnP/turn');
    await game.pass(0.5);
    await game.tap('LcTurnP/turn');
    await game.see({ text: '正在抽奖，请稍后...' });
    await game.see('Reward1');
    await game.tap({ x: 20, y: 20 });
    await game.until('another slot is won', () => won() === turns);
  }
  await game.see({ text: '剩余0次' });
});
