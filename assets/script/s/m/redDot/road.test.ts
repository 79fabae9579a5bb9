import { expect, test } from 'vitest';
import { attrs, itemsOf, pay, setAttrs } from '#sandbox/services';
import { playHeadless, QUIET } from '#tests/support/headless';
import { RDM } from './RDM';

/** Longer than the quiet start, and than any check. */
const SETTLING_SECONDS = 12;

const leaves = () =>
  [...RDM.I.getDataMap().values()].filter(({ trigger, childArray }) => trigger && !childArray.length);

/** What a grown role is invited to do with its goods and money. */
const NEED_GOODS = [
  2600, 2700, 7400, 7500, 7600, 7700, 7800, 7900, 8000, 8100, 8200, 8900, 9000, 9100, 9200, 9300, 9500, 9600, 9700,
  9800, 9900, 10700, 10800, 10900, 11400, 13100, 13600, 16101, 16102, 16103, 16700, 16800, 17200, 17300, 17600, 18700,
  18800, 19000, 19200, 19600, 19700, 19900, 20000, 20400, 20501, 20502, 20503, 20504, 20505, 20506, 20507, 20508, 20509,
  20510, 20800, 21100, 21700, 24600, 27600, 28700, 29700, 30500, 31300, 31700, 31900, 32400, 34300, 34800, 34900, 35500,
  35600, 35800, 35900, 36000, 36100, 36200, 36300, 36400, 36700, 43261, 43263, 90000, 91000, 92000, 130051, 160100,
  160204, 350100, 350101, 350102, 350103, 350110, 350111, 350112, 350120, 350121, 350200, 350201, 350202, 350203,
  350211, 350212, 350220, 350300, 350301, 350302, 350303, 350311, 350312, 350320, 350400, 350401, 350402, 350403,
  350420, 350514, 350614, 350714, 350814, 350901, 350902, 350903, 350920, 350921, 350922, 421000, 421001, 421002,
  425551, 425552, 425553, 425554, 426010, 426050, 426051, 428800, 428804, 428806, 428807, 428843, 428903, 428951,
  432300, 436002, 436010, 436011, 440003, 440015, 441200, 441201, 441202, 441211, 441212, 441213, 441218, 444001,
  444002, 444003, 444100, 448050, 448311, 448312, 460002, 480250, 2011000,
];
const GROWN = { heroes: 1, kids: 1, mecha: 1, merged: 1, beasts: 1, swords: 1, spirit: 1, beast: 'awake', relics: 1 };

test('what opens with a level lights the same badges at once as after a new login', async () => {
  const game = await playHeadless({ level: 45 });
  const lit = () => [...RDM.I.getDataMap().values()].filter(({ isShow }) => isShow).map(({ id }) => id);
  await game.pass(SETTLING_SECONDS);
  const before = lit();
  setAttrs(game.player, { Level: 100, CurrStage: 58 });
  await game.pass(SETTLING_SECONDS);
  const opened = lit();
  expect(opened.length).toBeGreaterThan(before.length);
  await game.visit(QUIET);
  await game.inGame();
  await game.pass(SETTLING_SECONDS);
  expect(lit().filter((id) => !opened.includes(id))).toEqual([]);
});

test('a badge that asks for goods is lit while there is plenty, and goes out with the last piece', async () => {
  const game = await playHeadless({ veteran: 1, dressed: 1, ...GROWN });
  const lit = () => new Set(leaves().flatMap(({ id, isShow }) => (isShow ? id : [])));
  const stale = () => leaves().filter((badge) => badge.isShow !== badge.holds());
  await game.pass(SETTLING_SECONDS);
  const rich = lit();
  expect([NEED_GOODS.filter((id) => !rich.has(id)), stale()]).toEqual([[], []]);

  for (const { Pos, IId, N } of [...itemsOf(game.player)]) if (!Pos) pay(game.player, { IId, N });
  const coins = Object.keys(attrs(game.player)).filter((name) => /^Coin\d+$/.test(name));
  setAttrs(game.player, Object.fromEntries(coins.map((name) => [name, 0])));
  await game.pass(SETTLING_SECONDS);
  const poor = lit();
  expect([NEED_GOODS.filter((id) => poor.has(id)), stale()]).toEqual([[], []]);
  expect([...poor].filter((id) => !rich.has(id))).toEqual([]);
});
