import { expect, test } from 'vitest';
import { attrs } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { RatingOp } from './ids';

test('the game asks for a rating; a feedback keeps the form open until it is taken', async () => {
  const game = await playHeadless({ veteran: 1, rating: 1 });
  await game.tap('Score/later');
  await game.gone('Score');
  await game.visit({ veteran: 1, rating: 1 });
  await game.tap('Score/write');
  await game.tap('Score/send');
  await game.see({ text: '反馈内容不能为空' });
  game.player.faults.delayMs = 1500;
  await game.type('Score/text', '希望多些仙宠');
  await game.tap('Score/send');
  expect(game.shows('Score')).toBe(true);
  await game.gone('Score');
  expect(game.player.received(ProtoId.C2SAppRatingOp_ID)).toMatchObject([
    { Op: RatingOp.later },
    { Op: RatingOp.feedback, Msg: '希望多些仙宠' },
  ]);
});

test('the gift of a channel is claimed once, and its entrance goes', async () => {
  const game = await playHeadless({ veteran: 1, kitLogin: '{"channel_id":9}' });
  const jade = attrs(game.player).Coin3;
  await game.tap({ text: '更多活动' });
  await game.tap({ text: '专属福利' });
  await game.tap('ZSFL/claim');
  expect(attrs(game.player).Coin3).toBe(jade + 188);
  await game.tap({ text: '更多活动' });
  await game.gone({ text: '专属福利' });
});
