import { expect, test } from 'vitest';
import { getDateToMs } from '#m/uts/calendar';
import { MailM } from '#s/m/mail/MailM';
import { countOf, GROUP } from '#sandbox/services';
import { BOARD } from '#table/boards';
import { ITEM } from '#table/items';
import { GEAR_DRAW } from '#table/rechargeDraws';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { SmlRcgM } from './SmlRcgM';

const OUTSIDE = { x: 20, y: 20 };

async function open(...taps: string[]) {
  const game = await playHeadless({ veteran: 1 });
  for (const target of taps) await game.tap(target);
  const recharge = async (goods: string) => {
    await game.tap('confirm');
    await game.tap(goods);
    await game.pass(1);
    await game.tap('btn_back');
  };
  return { game, recharge, held: (id: number) => countOf(game.player, id) };
}

test('recharges turn the turntable once and ten times, and bring wealth rewards and daily returns', async () => {
  const { game, recharge } = await open(`act${GROUP.more}`, 'act701');
  const { player } = game;
  await game.tap('btn_one');
  await game.see({ text: '抽奖次数不足，是否前往充值？' });
  await recharge('charge9');
  await game.see({ text: '剩余抽奖次数:21次' });
  // A second tap while the light runs spends nothing.
  await game.tapHurriedly('btn_one', 2, 0.7);
  await game.see('Reward1');
  expect(player.received(ProtoId.C2SActRechargeTurntabItem_ID)).toHaveLength(1);
  await game.tap(OUTSIDE);
  await game.tap('btn_ten');
  await game.see('Reward1');
  await game.tap(OUTSIDE);
  await game.see({ text: '剩余抽奖次数:10次' });
  await game.tap('btn_myRec');
  await game.see({ text: '恭喜我在充值转盘中获得', within: 'WinFS1' });
  await game.tap('WinFS1/btn_close');

  await game.tap('btn_gift');
  await game.tap('reward1/get');
  await game.until('the reward', () => SmlRcgM.I.ActRecTurInfo?.RewardId.length === 1);
  await game.tap('WinFS1/btn_close');
  await game.tap('WinFrm/1');
  for (let task = 0; task < 4; task++) {
    await game.tap('DayRtn/get');
    await game.pass(0.5);
  }
  await game.see('btn_one');
  expect(game.shows({ text: '每日返利' })).toBe(false);
});

test('a page that is closed in mid-spin leaves its prize, and the next draw is free to begin', async () => {
  const { game, recharge } = await open(`act${GROUP.more}`, 'act701', 'btn_one');
  const total = () =>
    [
      ITEM.silver,
      ITEM.jade,
      ITEM.ingot,
      ITEM.peach,
      ITEM.pearl,
      ITEM.lotus,
      ITEM.trueFire,
      ITEM.goldPill,
      ITEM.bluePill,
      ITEM.purplePill,
      ITEM.scroll,
    ].reduce((sum, id) => sum + countOf(game.player, id), 0);
  await recharge('charge9');
  await game.see({ text: '剩余抽奖次数:21次' });
  const before = total();
  await game.tap('btn_one');
  await game.tap('btn_back');
  await game.until('the prize', () => total() > before);
  await game.tap(`act${GROUP.more}`);
  await game.tap('act701');
  await game.tap('btn_one');
  await game.see('Reward1');
});

test('each gear turns once for its rebate, and the next gear is named', async () => {
  const { game, recharge, held } = await open(
    `act${GROUP.more}`,
    `act${GROUP.rebates}`,
    'WinBB/right',
    `tab${GEAR_DRAW}`,
  );
  await game.see({ text: '充值6元获得1次抽奖次数' });
  await game.tap('RcgGearTurn/btn_one');
  await recharge('charge4');
  await game.see({ text: '继续充值68元获得1次抽奖次数' });
  await game.see({ text: '剩余次数:2次' });
  await game.see({ text: '当前返利基数:60仙玉' });
  const jade = held(ITEM.jade);
  await game.tap('RcgGearTurn/btn_one');
  await game.tap(`tab${BOARD.invest}`);
  await game.tap(`tab${GEAR_DRAW}`);
  await game.see('Reward1');
  await game.tap(OUTSIDE);
  await game.see({ text: '当前返利基数:300仙玉' });
  const won = SmlRcgM.I.getGetRGeardata()?.MyLog[0].ItemNum ?? 0;
  expect(held(ITEM.jade) - jade).toBe(won);
  await game.tap('btn_myRec');
  await game.see({ text: `恭喜您在抽奖中获得了${won}仙玉` });
});

test('returns that nobody has claimed come by mail at midnight, once', async () => {
  const { game, recharge } = await open(`act${GROUP.more}`, 'act701', 'btn_one');
  await recharge('charge9');
  const mails = () => MailM.I.list().filter(({ Title }) => Title === '每日返利奖励');
  game.player.setNow(getDateToMs('2025-6-12 00:00:01'));
  await game.until('the mail', () => mails().length > 0);
  game.player.setNow(getDateToMs('2025-6-13 00:00:01'));
  await game.pass(3);
  expect(mails().map(({ AttachData }) => AttachData.find(({ IId }) => IId === ITEM.jade)?.N)).toEqual([1030]);
});
