import { expect, test } from 'vitest';
import { List } from '#m/cmp/List';
import { openActivity } from '#s/m/activy/EntranceByType';
import { MailM } from '#s/m/mail/MailM';
import { countOf } from '#sandbox/services';
import { FESTIVAL_PASS } from '#table/festivalPass';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { milestoneAt } from './v/FSPass';
import { FsPassM } from './v/FsPassM';

test('the box raises the pass, prizes are claimed, unlocked by money, levels are bought, the last repeats, and a new season begins', async () => {
  const game = await playHeadless({ veteran: 1, day: 92 });
  const held = (item: number) => countOf(game.player, item);
  await game.tap({ text: '更多活动' });
  await game.tap({ text: '封神金令' });
  await game.see({ text: '第\n1\n赛\n季' });
  const pills = held(ITEM.pills);
  await game.tap('level2/free');
  await game.until('the free prize', () => held(ITEM.pills) === pills + 2);

  await game.tap('tab122601');
  await game.tap('getExp');
  // The activity itself goes on for four weeks.
  expect(game.texts('FSTask/head').join()).toMatch(/本赛季剩余时间：1?\d天/);
  await game.tap('box/open');
  await game.tap('FSLvUp/back');
  await game.tap('FSTask/gain');
  await game.tap('tab122601');
  await game.see({ text: '50/150' });

  const pearls = held(ITEM.pearl);
  await game.tap('foot/active');
  await game.tap('FSActv/active');
  await game.see({ text: '封神金令已激活' });
  await game.pass(3);
  await game.tap('FSAct/ok');
  await game.tap('level2/bought');
  await game.until('the paid prizes', () => held(ITEM.pearl) > pearls);

  const jade = held(ITEM.jade);
  await game.tap('buyLevels');
  await game.tap({ text: '最大' });
  await game.tap('PSBuyL/buy');
  await game.tap('FSLvUp/back');
  expect(held(ITEM.jade)).toBe(jade - 26 * 50);

  await game.tap('foot/get');
  await game.tap('tab122602');
  await game.tap('FSTask/gain');
  await game.tap('FSLvUp/back');
  await game.tap('tab122601');
  await game.see({ text: '已满级' });
  game.find('prizes/levels')?.getComponent(List)?.scrollTo(30, 0);
  await game.tap('levels/due');
  await game.see({ text: '50/400' });

  game.player.setNow(game.player.now() + 15 * 86_400_000);
  await game.see({ text: '第\n2\n赛\n季' });
  expect(game.shows('FSLvUp')).toBe(false);
});

test.each([15, 60])('%i days later the prizes that nobody claimed have come by mail', async (days) => {
  const game = await playHeadless({ veteran: 1, day: 92 });
  game.player.setNow(game.player.now() + days * 86_400_000);
  await game.visit({});
  const letters = () => MailM.I.list().filter(({ Title }) => Title === '封神金令奖励');
  await game.until('the letter', () => letters().length > 0);
  expect(letters()).toHaveLength(1);
});

test('the milestone follows the list', () => {
  expect([0, -150, -151, -750, -751, -3000].map((x) => milestoneAt(x, 30))).toEqual([5, 5, 10, 10, 15, 30]);
});

test.each([
  ['season', '2025-06-25T23:00', '2025.06.11 - 2025.06.26'],
  ['stage', '2025-07-10T23:00', '剩余：00天00时'],
] as const)('the %s pass lasts until the end that its page shows', async (edition, lastEvening, end) => {
  const game = await playHeadless({ veteran: 1, day: 92 });
  game.player.setNow(Date.parse(`${lastEvening}+08:00`));
  openActivity(FESTIVAL_PASS[edition].page);
  await game.see({ text: end });
  expect(FsPassM.I.passCheckData?.Session).toBe(1);
});
