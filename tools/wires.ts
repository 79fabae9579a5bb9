/** `npm run wires`: checks how the features are joined. With `--list` it also prints the circles. */
import { join } from 'node:path';
import { tables } from '#m/cfg/tables/index';
import { buildTables } from './build/tables';
import { listFiles, ROOT } from './lib/files';
import { readSchema } from './schema/readSchema';
import { checkCircles, readSources } from './wires/circles';
import { checkClaims } from './wires/claims';
import { checkTables, EMPTY } from './wires/emptyTables';
import { checkEnds, oneSidedEvents, oneSidedMessages } from './wires/ends';
import { checkUnused, readForOthers, readGameCode } from './wires/forOthers';
import { checkIds } from './wires/ids';
import { checkLinks, type LinkRows } from './wires/links';
import { checkKnown, checkObtainable, type GoodsRows, NOT_FROM_TABLES } from './wires/obtainable';
import { ONE_END } from './wires/oneEnd';
import { checkDiscounts, checkLooks, checkShown } from './wires/promises';
import { checkPurchases, type ShopRows } from './wires/purchases';
import { BLANK, checkSettings } from './wires/settings';
import { checkSounds, type SoundRows, SPARE } from './wires/sounds';
import { parseAhead } from './wires/syntax';
import { checkTraps, type TrapRows } from './wires/traps';

const sources = readSources();
await parseAhead(Object.entries(sources));
/**
 * A circle alone is no problem: it becomes one when a module reads a value from another of its
 * circle while loading, or when it holds a sandbox file.
 */
const { circles, problems: whileLoading } = checkCircles(sources);
// The sandbox waits for its tables while it loads, and in a bundle two modules that wait for each other never end.
const deadlocks = circles.filter((circle) => circle.some((file) => file.startsWith('sandbox/')));
const schema = readSchema();
/**
 * Events and messages are joined before `checkEnds` sees them. It reports each entry of `ONE_END`
 * that is not among the found, so with the events alone every excused message would be told to
 * leave the list.
 */
const oneSided = new Map([
  ...oneSidedEvents(sources),
  ...oneSidedMessages(Object.keys(schema.descriptor.nested.msg.nested), sources),
]);
const { value: texts } = await buildTables();
/**
 * Each table arrives as JSON text. The parsed rows serve most checks below; `checkTables` needs
 * only their counts, and takes a count of 0 and a missing table alike as no rows.
 */
const rows = Object.fromEntries(Object.entries(texts).map(([name, text]) => [name, JSON.parse(text)]));
const rowCounts = Object.fromEntries(Object.entries(rows).map(([name, list]) => [name, list.length]));
/**
 * A path `b/c.mp3` from the listing becomes `a/b/c`, without its ending.
 */
const clips = listFiles(join(ROOT, 'assets/res/a'), /\.mp3$/).map((path) => `a/${path.slice(0, -'.mp3'.length)}`);
/**
 * The checks return their findings as texts, so one run names the problems of all of them
 * together. `readGameCode` reuses the texts in `sources` and reads the remaining folders from
 * disk, because a name that only a tool or a prefab mentions counts as used too.
 */
const problems = [
  ...schema.problems,
  ...(await checkIds()),
  ...whileLoading,
  ...deadlocks.map((circle) => `${circle.join(' ')}: they import each other, and the audit would wait for ever`),
  ...checkClaims(sources),
  ...checkEnds(oneSided, ONE_END),
  ...checkTables(tables, rowCounts, sources, EMPTY),
  ...checkSettings(tables, rows, sources, BLANK),
  ...checkTraps(rows as TrapRows, sources),
  ...checkLinks(rows as LinkRows),
  ...checkPurchases(rows as ShopRows),
  ...checkShown(rows),
  ...checkLooks(rows),
  ...checkDiscounts(rows),
  ...checkKnown(rows as GoodsRows),
  ...checkObtainable(rows as GoodsRows, NOT_FROM_TABLES),
  ...checkSounds(sources, rows as SoundRows, clips, SPARE),
  ...checkUnused(readGameCode(sources), readForOthers()),
];

if (process.argv.includes('--list')) {
  for (const circle of circles) console.log(`circle: ${circle.join(' ')}`);
}
for (const problem of problems) console.error(problem);
console.log(`${circles.length} circles, ${problems.length} problems`);
// Sets the code without exiting at once, so that output still under way can be written.
if (problems.length > 0) process.exitCode = 1;
