/*
 * Measures what config tables cost at login. One part times `Config` on generated item rows
 * against a bare `JSON.parse` of the same text; the other opens the real game and lists the tables
 * built once it is in game. The default export runs the timings first and the browser last, and
 * returns the three figures together.
 */
import { type Bench, compare, type Figure } from '#tools/bench/measure';
import { type Client, GamePage } from '#tools/browser/GamePage';
import { withPlayground } from '#tools/browser/withPlayground';
import { Config } from './Config';

/**
 * The label in `firstRead` spells this number out, so the two have to change together.
 */
const ROWS = 20_000;

/**
 * Row 199 gets Id 10199 and row 200 gets 20000, so no two rows share an Id.
 */
const itemRow = (n: number) => ({
  // Ids come in runs, one for each kind of item.
  Id: Math.floor(n / 200 + 1) * 10_000 + (n % 200),
  Name: `九转还魂丹${n}`,
  PicID: `pill-${n % 300}`,
  Quality: n % 8,
  Type: n % 12,
  DetailType: n % 5,
  ObjType: n % 20,
  EquipPart: n % 10,
  Level: n % 200,
  AttrId: n * 3,
  FromID: `${n % 40}|${n % 17}`,
  Description: '服用后可恢复大量生命，并在短时间内提升防御。',
});

function firstRead(what: string, rows: object[]): Figure {
  const text = JSON.stringify(rows);
  const config = new Config();
  // Loading is inside the timed function, so its cost counts too.
  const read = () => {
    config.load({ Items: { Cfg_Item: text } });
    return config.Cfg_Item_Data;
  };
  // Kept like the table, or the collector would move only our rows to its old generation.
  const bare = { rows: [] };
  const parse = () => {
    // Lets go of the previous rows before parsing, so two full copies need not be alive at once.
    bare.rows = [];
    bare.rows = JSON.parse(text);
  };
  const { ms, times } = compare(read, parse, 41);
  const note = `${times.toFixed(2)} x as long as JSON.parse`;
  return { what: `first read of 20,000 ${what}, of a login`, value: ms, unit: 'ms', limit: 100, note };
}

function readAtStart(): Promise<Figure> {
  return withPlayground(true, async (playground) => {
    const game = await GamePage.open(playground, {});
    await game.inGame();
    const names = await game.evaluate((client: Client<{ Config: typeof Config }>) => client.Config.I.builtTables);
    return { what: 'tables read from page to game', value: names.length, unit: 'tables', note: names.join(', ') };
  });
}

export default (async () => {
  const short = Array.from({ length: ROWS }, (_, n) => itemRow(n));
  // Spread first below, so it only fills in the fields that `itemRow` leaves out.
  const blank = new Config().initItem('Cfg_Item');
  const whole = firstRead(
    'rows',
    short.map((row) => ({ ...blank, ...row })),
  );
  const halved = firstRead('rows with half their fields left out', short);
  halved.note +=
    '; every row is made anew with all its fields; inherited defaults would be quicker, and a copy of a row would lose them';
  return [whole, halved, await readAtStart()];
}) satisfies Bench;
