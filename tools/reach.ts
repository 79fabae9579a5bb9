/**
 * `npm run reach` lists the layouts that a player cannot reach, by the taps of the last whole audit and today's code;
 * `npm run reach -- p/m/pet/Pet` tells what leads to one. See `audit/README.md`.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { keptRoads, roadsOf, unreachedLayouts } from './audit/reachable';
import { layoutFiles } from './build/layouts';
import { listModules, ROOT } from './lib/files';

const asked = process.argv.slice(2);
const layouts = layoutFiles();
const paths = ['assets/script', 'assets/prefab'].flatMap((folder) => listModules(folder));
const code = new Map(paths.map((path) => [path, readFileSync(join(ROOT, path), 'utf8')]));
const codeRoads = await roadsOf(layouts, code);
const seen = keptRoads();
if (!seen) {
  console.error('`npm run audit` has to run to its end first');
  process.exit(1);
}
const unreached = unreachedLayouts(layouts, code, seen, codeRoads);
for (const path of asked) console.log(codeRoads.wayTo(path).join('\n  from '));
if (asked.length === 0) for (const { where, what } of unreached) console.log(`${where}\n${what}\n`);
console.log(`${unreached.length} layouts are out of reach`);
