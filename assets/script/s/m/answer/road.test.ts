import { expect, test } from 'vitest';
import { playHeadless } from '#tests/support/headless';

test('a questionnaire that was left resumes where it stood', async () => {
  const game = await playHeadless({ veteran: 1 });
  const open = async () => {
    await game.tap({ text: '更多活动' });
    await game.tap({ text: '有奖问卷' });
  };
  const answer = async () => {
    await game.tap('option2');
    await game.tap('Ask/next');
  };
  await open();
  await game.tap('Answer/ask');
  await answer();
  await game.tap('Ask/btn_close');
  await game.tap('Answer/btn_close');
  await open();
  await game.see({ text: '2/5' });
  for (let left = 4; left > 0; left--) await answer();
  await game.see('tiplabel');
  expect(game.shows('Ask')).toBe(false);
});
