import { expect, test } from 'vitest';
import { countOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';

test.each([
  ['仙缘盛典', '普天同庆', 'PTTQPg', ITEM.jadeChest],
  ['开服庆典', '七日同庆', 'PTTQSPg', ITEM.goldPill],
])('%s, %s: today is claimed, a missed day only made up', async (group, tab, layout, firstTotal) => {
  // The third day of the week, and of the server's week.
  const game = await playHeadless({ veteran: 1, day: 31 });
  const held = () => [ITEM.jade, firstTotal].map((id) => countOf(game.player, id));
  const [jade, totals] = held();
  await game.tap({ text: group });
  await game.pass(1);
  if (layout === 'PTTQPg') await game.drag({ text: '仙缘兑换' }, -300, 0);
  await game.tap({ text: tab });
  await game.tap(`${layout}/get`);
  await game.see({ text: '已领取', within: layout });
  await game.tap('total1');
  await game.tap({ text: '第2天', within: 'days' });
  await game.tap(`${layout}/get`);
  await game.see({ text: '很遗憾，奖励已经错过' });
  await game.tap('repair');
  await game.tap('makeUp');
  await game.gone('repair');
  expect(held()).toEqual([jade + 10 + 10 - 20, totals + 1]);
});
