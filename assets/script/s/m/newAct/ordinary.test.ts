import { expect, test } from 'vitest';
import { countOf, GROUP, grant } from '#sandbox/services';
import { BOARD, BOARD_ITEM } from '#table/boards';
import { VOTE, VOTE_ITEM } from '#table/campVotes';
import { EGG_ITEM, EGGS } from '#table/eggs';
import { ITEM } from '#table/items';
import { FAIR, FAIR_ITEM } from '#table/luckyBags';
import { playHeadless } from '#tests/support/headless';

const { more, games, festival, contests } = GROUP;

interface Stop {
  name: string;
  /** Of the server. */
  day: number;
  /** The entrances and tabs that are tapped one after the other; `first` prepares the page. */
  way: (number | string)[];
  first?: string[];
  /** The button that takes the item. */
  play: string;
  item: number;
}

const [hammer] = EGG_ITEM.hammers;
const { die, pick } = BOARD_ITEM;
const { flower } = VOTE_ITEM;
const grand = ['btn_Add', `grand${ITEM.goldPill}`, 'choose'];
const STOPS: Stop[] = [
  { name: 'eggs', day: 64, way: [more, games, EGGS], first: ['closePrize'], play: 'blow0/smash', item: hammer },
  { name: 'fireworks', day: 30, way: [festival, 'right', FAIR.fireworks], play: 'makeBtn', item: FAIR_ITEM.powder },
  { name: 'the dice board', day: 30, way: [more, games, BOARD.dice], play: 'throw', item: die },
  { name: 'the ruins', day: 30, way: [more, games, BOARD.ruins], first: grand, play: 'cover', item: pick },
  { name: 'the worship', day: 50, way: [more, contests, VOTE.worship], play: 'use0', item: flower },
];

test.each(STOPS)('whoever has no item for $name is sold it where it is lacking, at the price shown', async (stop) => {
  const game = await playHeadless({ level: 100, day: stop.day });
  const held = (id: number) => countOf(game.player, id);
  const money = () => held(ITEM.jade) + held(ITEM.ingot);
  grant(game.player, `${ITEM.jade}:2000|${ITEM.ingot}:2000`);
  for (const step of stop.way) {
    const names = typeof step === 'string' ? [step] : [`act${step}`, `tab${step}`];
    await game.tap(await game.until(names.join(' or '), () => names.find((name) => game.shows(name))));
  }
  for (const step of stop.first ?? []) await game.tap(step);

  let purchases = 0;
  for (await game.tap(stop.play); game.shows('FBP'); await game.tap(stop.play)) {
    const before = money();
    const price = Number(game.texts('FBP/total').at(-1));
    await game.tap('BtnBuy');
    await game.gone('FBP');
    expect(before - money()).toBe(price);
    purchases++;
  }
  expect(purchases).toBeGreaterThan(0);
  await game.until('the item to be used', () => held(stop.item) === 0);
});

test('what a draw is said to buy comes with it', async () => {
  const game = await playHeadless({ level: 100, day: 30 });
  const pills = () => countOf(game.player, ITEM.greenPill);
  grant(game.player, `${ITEM.jade}:500`);
  for (const step of [`act${more}`, `act${GROUP.wheels}`, `tab${BOARD.pool}`]) await game.tap(step);
  const before = pills();
  await game.see({ text: '购买10经验丹' });
  await game.tap('XcTurnP/btnXB10');
  await game.until('ten pills', () => pills() === before + 10);
});
