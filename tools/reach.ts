/**
 * `npm run reach` lists the layouts that a player cannot reach, by the taps of the last whole audit and today's code;
 * `npm run reach -- p/m/pet/Pet` tells what leads to one;
 * `npm run reach -- [--taps 3000] [--walkers 3] veteran=1 ...` walks from the lobby of each query by taps alone, and lists
 * those that no walk opens. See `audit/README.md`.
 */
import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import type { Unopened } from '#m/ui/samples';
import { Helper } from './audit/Helper';
import { keptRoads, roadsOf, unreachedLayouts } from './audit/reachable';
import { unopenedLayouts } from './audit/sources';
import { layoutFiles } from './build/layouts';
import { listModules, messageOf, ROOT } from './lib/files';

const { values: flags, positionals: queries } = parseArgs({
  options: { taps: { type: 'string' }, walkers: { type: 'string' } },
  allowPositionals: true,
});
const taps = Number(flags.taps ?? 3000);
const shares = Number(flags.walkers ?? 3);

/** A walk is asked for in stretches, so that a run that is cut short has told something. */
const TAPS_AT_ONCE = 250;

const paths = ['assets/script', 'assets/prefab'].flatMap((folder) => listModules(folder));
const code = new Map(paths.map((path) => [path, readFileSync(join(ROOT, path), 'utf8')]));
if (queries.every((word) => word.startsWith('p/'))) {
  const seen = keptRoads();
  const codeRoads = await roadsOf(layoutFiles(), code);
  const unreached = seen ? unreachedLayouts(layoutFiles(), code, seen, codeRoads) : [];
  for (const path of queries) console.log(codeRoads.wayTo(path).join('\n  from '));
  if (queries.length === 0) for (const { where, what } of unreached) console.log(`${where}\n${what}\n`);
  console.log(seen ? `${unreached.length} layouts are out of reach` : '`npm run audit` has to run to its end first');
  process.exit();
}
const bundle = await Helper.bundle();
for (const problem of bundle.problems) console.warn(`left out: ${problem}`);
const helpers = Array.from({ length: shares }, (_, share) => new Helper(bundle.file, share === 0));
const opened = new Set<string>();
const errors = new Set<string>();
let excused: Unopened = {};

function tell(): void {
  for (const error of errors) console.log(`error ${error}\n`);
  const unreached = unopenedLayouts(layoutFiles(), code, opened, excused).map(({ where }) => where);
  console.log(unreached.join('\n'));
  console.log(`\n${unreached.length} layouts were reached by no tap from ${queries.join(' or ')}`);
}

async function walk(helper: Helper, share: number): Promise<void> {
  for (const query of queries) {
    for (let isDone = false, made = 0; !isDone && made < taps; made += TAPS_AT_ONCE) {
      const seen = await helper.ask('wander', { query, taps: TAPS_AT_ONCE, share, shares });
      isDone = seen.isDone;
      for (const id of seen.layouts) opened.add(id);
      for (const error of seen.errors) errors.add(error);
      const walker = `${query}, walker ${share + 1}`;
      console.error(`${walker}: ${seen.taps} taps, ${opened.size} layouts seen, ${errors.size} errors`);
    }
  }
}

// A long walk that is called off tells what it has seen.
for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.once(signal, () => {
    tell();
    rmSync(bundle.file, { force: true });
    process.exit(1);
  });
}

try {
  const samples = paths.filter((path) => path.endsWith('/samples.ts'));
  excused = (await helpers[0].ask('list', samples)).unopened;
  for (const end of await Promise.allSettled(helpers.map(walk))) {
    if (end.status === 'fulfilled') continue;
    console.error(`a walker ended early: ${messageOf(end.reason)}`);
    process.exitCode = 1;
  }
  tell();
} catch (error) {
  console.error(messageOf(error));
  process.exitCode = 1;
} finally {
  for (const helper of helpers) helper.stop();
  rmSync(bundle.file, { force: true });
}
