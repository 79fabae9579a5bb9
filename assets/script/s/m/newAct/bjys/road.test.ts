import { expect, test } from 'vitest';
import { countOf } from '#sandbox/services';
import { VOTE, VOTE_ITEM } from '#table/campVotes';
import type { HeadlessGame } from '#tests/support/headless';
import { playHeadless } from '#tests/support/headless';
import { BJYSM } from './v/BJYSM';

/** Each offering that draws a prize shows it. */
async function closePrizes(game: HeadlessGame): Promise<void> {
  while (game.shows('Reward1')) await game.tap('bConf');
}

test('ten offerings follow one tap; step and score rise, and a score reward is claimed', async () => {
  const game = await playHeadless({ veteran: 1, day: 50 });
  const data = () => BJYSM.I.getWorshipData(VOTE.worship);
  const held = () => countOf(game.player, VOTE_ITEM.incense);
  await game.tap({ text: '更多活动' });
  await game.tap({ text: '万仙争鸣' });
  await game.tap(`tab${VOTE.worship}`);
  await game.tap('btnSet');
  await game.tap('option2');
  await game.tap('WinFS1/btn_close');
  const before = held();
  await game.tap('use1');
  await game.until('the whole run', () => before - held() === 10);
  await game.rest();
  expect(data()).toMatchObject({ Score: 50 });
  expect(data()?.Step).toBeGreaterThan(1);

  await closePrizes(game);
  expect(game.shows('btnStop')).toBe(false);
  await game.tap('btnScore');
  await game.tap({ text: '领取', within: 'BJScore' });
  await game.until('the claim', () => data()?.RewardId.length === 1);
  await game.tap('WinFS1/btn_close');
  await game.tap('btnLog');
  await game.see({ text: '【祈福日志】' });
  await game.tap('BJYSLg/close');
  await game.tap('btnRank');
  await game.see({ text: '第 1 名奖励' });
});

test('all that is held is offered in one run, and then more is for sale', async () => {
  const game = await playHeadless({ veteran: 1, day: 50 });
  await game.tap({ text: '更多活动' });
  await game.tap({ text: '万仙争鸣' });
  await game.tap(`tab${VOTE.worship}`);
  await game.tap('btnSet');
  await game.tap('option3');
  await game.tap('WinFS1/btn_close');
  await game.tap('use0');
  await game.until('the last flower', () => countOf(game.player, VOTE_ITEM.flower) === 0);
  await game.pass(1);
  await closePrizes(game);
  await game.tap('use0');
  await game.see('FBP');
});
