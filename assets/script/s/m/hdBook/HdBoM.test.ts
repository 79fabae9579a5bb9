import { expect, test } from 'vitest';
import { grant } from '#sandbox/services';
import { TOYS } from '#table/toys';
import { playHeadless } from '#tests/support/headless';
import { HdBoM } from './HdBoM';
import { CardClass } from './ids';

const ids = TOYS.map(({ Id }) => Id);

test('a card prices its next step, and keeps the last price at the top', async () => {
  await playHeadless();
  const at = ([star, strength]: number[]) => {
    const card = HdBoM.I.gtBookDat(ids[0], star, strength);
    const [stars, strengthened] = [card?.Attr, card?.stregAttr].map((set) => set?.attrs[0].value);
    return [card?.ItemNum, card?.IsMax, stars, card?.StrengItmNum, card?.IsStregMax, strengthened];
  };
  expect(
    [
      [0, 0],
      [2, 1],
      [2, 2],
      [5, 10],
      [6, 11],
    ].map(at),
  ).toEqual([
    [1, false, 360, 5, false, 0],
    [2, false, 540, 5, false, 0],
    [2, false, 540, 6, false, 90],
    [3, true, 1080, 13, true, 810],
    [1, true, undefined, undefined, true, undefined],
  ]);
});

test('cards that can be activated come first, then the active ones, each by quality and id', async () => {
  const game = await playHeadless();
  grant(game.player, `${ids[0]}:1`);
  await game.pass(0.2);
  const states = Object.fromEntries([1, 2, 3].map((at) => [ids[at], { Id: ids[at], L: 1, SL: 1 }]));
  expect(HdBoM.I.gtBookL(CardClass.toys, states).map(({ id }) => ids.indexOf(id))).toEqual([0, 3, 2, 1, 8, 7, 6, 5, 4]);
});
