import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { withoutVersion } from '#page/hashedNames';

/** Names the files of the latest release, and below an empty line those that it has left of the one before. */
const LIST = 'release.txt';
/** The studio's own from the first build on. */
const SETTINGS = 'settings.js';

const hasVersion = (name: string) => withoutVersion(name.replace(/\.br$/, '')) !== name;

/**
 * Writes a release into its folder. What pages of the last one still ask for stays beside it until the next release:
 * files with a version in their names. Whatever no release has written stays for good, as does `settings.js`, which holds
 * the addresses of the studio's servers.
 */
export function writeRelease(folder: string, files: ReadonlyMap<string, string | Uint8Array>): { kept: string[] } {
  const names = [...files.keys()].sort().join('\n');
  const listed = existsSync(join(folder, LIST)) ? readFileSync(join(folder, LIST), 'utf8') : '';
  const [last, older = ''] = listed.split('\n\n');
  const isSame = last === names;
  const isLeft = (name: string) => !files.has(name) && existsSync(join(folder, name));
  const left = (isSame ? older : last).split('\n').filter((name) => hasVersion(name) && isLeft(name));
  const written = `${last}\n${older}`.split('\n').filter((name) => name && name !== SETTINGS);
  for (const name of written) if (isLeft(name) && !left.includes(name)) rmSync(join(folder, name));
  for (const [name, content] of files) {
    if (name === SETTINGS && existsSync(join(folder, name))) continue;
    mkdirSync(dirname(join(folder, name)), { recursive: true });
    writeFileSync(join(folder, name), content);
  }
  writeFileSync(join(folder, LIST), [names, left.join('\n')].join('\n\n'));
  return { kept: left };
}
