import { expect, test } from 'vitest';
import { countOf } from '#sandbox/services';
import { VOTE, VOTE_ITEM } from '#table/campVotes';
import { playHeadless } from '#tests/support/headless';
import { BJYSM } from './v/BJYSM';

const OUTSIDE = { x: 20, y: 20 };

test('offerings run on until they are stopped; step and score rise, and a score reward is claimed', async () => {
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
  await game.tap('btnStop');
  await game.pass(2);
  const used = before - held();
  expect(used).toBeGreaterThan(0);
  expect(used).toBeLessThan(10);

  if (game.shows('Reward1')) await game.tap(OUTSIDE);
  await game.tap('use1');
  await game.until('the whole run', () => before - held() === used + 10);
  await game.gone('btnStop');
  await game.rest();
  expect(data()).toMatchObject({ Score: 5 * (used + 10) });
  expect(data()?.Step).toBeGreaterThan(1);

  await game.tap('bConf');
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
  if (game.shows('Reward1')) await game.tap('bConf');
  await game.tap('use0');
  await game.see('FBP');
});
