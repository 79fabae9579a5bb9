import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { listModules, ROOT } from '../lib/files';

const FOLDERS = [
  'engine',
  'assets/script',
  'assets/prefab',
  'assets/kit',
  'assets/table',
  'assets/look',
  'sandbox',
  'tools',
];
const GAME = 'assets/script/';
/** Methods as the formatter indents them, and exported functions, classes and enumerations. */
const DECLARES =
  /^(?: {2}(?:public |static |async |get |set )*([A-Za-z]\w*)(?:<[^\n]*?>)?\((?![^\n]*\) =>)|export (?:async |abstract )?(?:function|class|enum) (\w+))/gm;
const LIST = join(ROOT, 'tools/wires/forOthers.txt');

export function readGameCode(known: Record<string, string>): Record<string, string> {
  const files = FOLDERS.flatMap((folder) => listModules(folder));
  return Object.fromEntries(files.map((file) => [file, known[file] ?? readFileSync(join(ROOT, file), 'utf8')]));
}

/** The agreed names that stay, whether or not anything here calls them. */
export function readForOthers(): string[] {
  const lines = readFileSync(LIST, 'utf8').split('\n');
  return lines.filter((line) => !line.startsWith('#')).flatMap((line) => line.match(/\S+/g) ?? []);
}

/**
 * Methods, functions, classes and enumerations of the game that nothing here names a second time. A name counts, wherever it stands.
 * Agreed names stand in the list, so that all else may go.
 */
export function checkUnused(sources: Record<string, string>, forOthers: readonly string[]): string[] {
  const uses = new Map<string, number>();
  for (const text of Object.values(sources)) {
    for (const [word] of text.matchAll(/[A-Za-z_$][\w$]*/g)) uses.set(word, (uses.get(word) ?? 0) + 1);
  }
  const unused = new Map<string, string>();
  for (const [file, text] of Object.entries(sources)) {
    if (!file.startsWith(GAME) || file.endsWith('samples.ts')) continue;
    for (const [, method, name = method] of text.matchAll(DECLARES)) if (uses.get(name) === 1) unused.set(name, file);
  }
  return [
    ...[...unused].filter(([name]) => !forOthers.includes(name)).map(([name, file]) => `${file}: nothing uses ${name}`),
    ...forOthers.filter((name) => !unused.has(name)).map((name) => `forOthers.txt: ${name} is used here, or gone`),
  ];
}
