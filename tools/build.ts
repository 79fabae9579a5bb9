/** `npm run build`: writes the folder that goes to a host as it stands. */
import { join } from 'node:path';
import { buildSite, bytesOf } from './build/buildSite';
import { licenses } from './build/licenses';
import { buildTables } from './build/tables';
import { writeRelease } from './build/writeRelease';
import { ROOT } from './lib/files';
import { NUMBERS, REMARKS } from './schema/numbers';
import { printSchema } from './schema/printSchema';
import { readSchema } from './schema/readSchema';
import { checkIds } from './wires/ids';

const site = await buildSite({ release: true, samples: false });
const problems = [...site.problems, ...(await checkIds())];
if (problems.length > 0) {
  console.error(problems.join('\n'));
  process.exit(1);
}

const files = new Map<string, string | Uint8Array>();
for (const [path, file] of site.files) {
  files.set(path.slice(1), bytesOf(file));
  if (file.brotli) files.set(`${path.slice(1)}.br`, file.brotli);
}
files.set('messages.proto', printSchema(readSchema(), NUMBERS, REMARKS));
files.set('licenses.txt', licenses());
// For server makers: the game itself reads them packed.
for (const [name, rows] of Object.entries((await buildTables()).value)) {
  const lines = JSON.parse(rows).map((row: unknown) => JSON.stringify(row));
  files.set(`tables/${name}.json`, `[\n${lines.join(',\n')}\n]\n`);
}
const { kept } = writeRelease(join(ROOT, 'dist'), files);
const size = [...files.values()].reduce((sum, { length }) => sum + length, 0);
console.log(`dist: ${files.size} files, ${(size / 1e6).toFixed(1)} MB, and ${kept.length} kept of the last release.`);
console.log('The addresses of the servers are set in dist/settings.js, which a build leaves as it is.');
