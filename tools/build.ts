/** `npm run build`: writes the folder that goes to a host as it stands. */
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { buildSite, bytesOf } from './build/buildSite';
import { ROOT } from './lib/files';
import { printSchema } from './schema/printSchema';
import { readSchema } from './schema/readSchema';
import { checkIds } from './wires/ids';

const site = await buildSite({ release: true, samples: false });
const problems = [...site.problems, ...(await checkIds())];
if (problems.length > 0) {
  console.error(problems.join('\n'));
  process.exit(1);
}

const folder = join(ROOT, 'dist');
rmSync(folder, { recursive: true, force: true });
let size = 0;
for (const [path, file] of site.files) {
  const bytes = bytesOf(file);
  mkdirSync(dirname(folder + path), { recursive: true });
  writeFileSync(folder + path, bytes);
  if (file.brotli) writeFileSync(`${folder}${path}.br`, file.brotli);
  size += bytes.length;
}
writeFileSync(join(folder, 'messages.proto'), printSchema(readSchema()));
console.log(
  `dist: ${site.files.size} files, ${(size / 1e6).toFixed(1)} MB. Its addresses are set in dist/settings.js.`,
);
