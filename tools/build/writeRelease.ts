import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { withoutVersion } from '#page/hashedNames';
import { listFiles } from '../lib/files';

/** Names the files of the latest release. */
const LIST = 'release.txt';
/** The studio's own from the first build on. */
const SETTINGS = 'settings.js';

/**
 * Writes a release into its folder. What pages of the last one still ask for stays beside it until the next release:
 * files with a version in their names. So does `settings.js`, which holds the addresses of the studio's servers.
 */
export function writeRelease(folder: string, files: ReadonlyMap<string, string | Uint8Array>): { kept: string[] } {
  const names = [...files.keys()].sort();
  const list = names.join('\n');
  const lastList = existsSync(join(folder, LIST)) ? readFileSync(join(folder, LIST), 'utf8') : '';
  const last = new Set(lastList.split('\n'));
  const isKept = (name: string) =>
    name === SETTINGS || lastList === list || (last.has(name) && withoutVersion(name.replace(/\.br$/, '')) !== name);

  const kept: string[] = [];
  for (const name of listFiles(folder)) {
    if (files.has(name) && name !== SETTINGS) continue;
    if (isKept(name)) kept.push(name);
    else rmSync(join(folder, name));
  }
  for (const [name, content] of files) {
    if (name === SETTINGS && kept.includes(name)) continue;
    mkdirSync(dirname(join(folder, name)), { recursive: true });
    writeFileSync(join(folder, name), content);
  }
  writeFileSync(join(folder, LIST), list);
  return { kept };
}
