import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { ROOT } from '../lib/files';

/** These go into the game as they are, though only the build needs their packages. */
const ART = ['@fontsource/lxgw-wenkai', '@fontsource/ma-shan-zheng', '@fontsource/noto-serif-sc'];

interface Locked {
  dev?: boolean;
  devOptional?: boolean;
  optional?: boolean;
}

/** The notices that must go with the game: our own credits, and those of every library and typeface in it. */
export function licenses(): string {
  const read = (file: string) => readFileSync(join(ROOT, file), 'utf8');
  const locked: Record<string, Locked> = JSON.parse(read('package-lock.json')).packages;
  const inGame = Object.entries(locked).filter(
    ([, { dev, devOptional, optional }]) => !dev && !devOptional && !optional,
  );
  const folders = [...inGame.map(([folder]) => folder), ...ART.map((name) => `node_modules/${name}`)].filter(Boolean);
  const notices = folders.map((folder) => {
    const { name, version, license, author } = JSON.parse(read(`${folder}/package.json`));
    const file = readdirSync(join(ROOT, folder)).find((entry) => /^licen[sc]e/i.test(entry));
    const notice = file ? read(`${folder}/${file}`) : `Copyright (c) ${author?.name ?? author}\n\n${textOf(license)}`;
    return `${'='.repeat(80)}\n${name} ${version} (${license})\n\n${notice.trim()}\n`;
  });
  return [read('CREDITS.md'), ...notices].join('\n');
}

/** For a package that names its licence without bringing the text. */
function textOf(license: string): string {
  const file = join(ROOT, 'tools/build', `${license}.txt`);
  if (!existsSync(file)) throw new Error(`the text of the licence ${license} is missing: add ${file}`);
  return readFileSync(file, 'utf8');
}
