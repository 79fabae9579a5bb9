/**
 * `npm run check -- shop`: types and lint, then the unit tests and the audit of what lies in folders of that name. Stops
 * where one fails. Without a word it checks the features that differ from the last commit, and names the files that
 * belong to none.
 */
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { viewOfLayout } from './audit/sources';
import { liesIn, listModules, listTests, ROOT } from './lib/files';

const FEATURES = 'assets/script/s/m/';
const tests = listTests();
const samples = listModules('assets/script').filter((path) => path.endsWith('/samples.ts'));
const isWithin = (paths: string[]) => (word: string) => paths.some((path) => liesIn(path, word));
const hasChecks = isWithin([...tests, ...samples]);
const isFeature = (folder: string) =>
  folder.startsWith('assets/script/') &&
  ['feature.ts', 'samples.ts'].some((file) => existsSync(join(ROOT, folder, file))) &&
  hasChecks(folder);

const git = (...words: string[]) => execFileSync('git', words, { cwd: ROOT, encoding: 'utf8' }).split('\n');

function changedFiles(): string[] {
  const files = [...git('diff', '--name-only', 'HEAD'), ...git('ls-files', '--others', '--exclude-standard')];
  return files.filter((file) => /\.(tsx?|proto)$/.test(file) && existsSync(join(ROOT, file)));
}

/**
 * The innermost feature around a file, or around the view that a layout binds. Tables and the sandbox have its name in
 * their paths.
 */
function featureOf(file: string): string | undefined {
  const view = file.endsWith('.tsx') && viewOfLayout(readFileSync(join(ROOT, file), 'utf8'));
  let folder = dirname(view || file.replace('assets/prefab/m/', FEATURES));
  while (folder.includes('/') && !isFeature(folder)) folder = dirname(folder);
  const names = file.split(/[/.]/).reverse();
  return [folder, ...names.map((name) => FEATURES + name)].find(isFeature)?.replace(FEATURES, '');
}

function run(program: string, ...values: string[]): void {
  const { status } = spawnSync(program, values, { cwd: ROOT, stdio: 'inherit', shell: process.platform === 'win32' });
  if (status === 0) return;
  if (values.includes('lint')) console.error('`npm run fix` formats, and mends what it can');
  process.exit(status ?? 1);
}

const named = process.argv.slice(2).map((word) => word.replace(/^\.\/|\/$/g, ''));
const changed = named.length > 0 ? [] : changedFiles();
const features = changed.map(featureOf);
const others = changed.filter((_, at) => !features[at]);
if (others.length > 0) console.log(`of no feature, so not checked until you name one:\n  ${others.join('\n  ')}`);
const words = [...new Set([...named, ...features.flatMap((feature) => feature ?? [])])];
const unknown = words.filter((word) => !hasChecks(word));
if (words.length === 0 || unknown.length > 0) {
  const what =
    unknown.length > 0 ? `No test and no window lies in ${unknown}` : 'No feature differs from the last commit';
  console.error(`${what}. npm run check -- shop: a feature's folder`);
  process.exit(1);
}
console.log(`checking ${words.join(' ')}`);
run('npm', 'run', '-s', 'types');
run('npm', 'run', '-s', 'lint');
const own = tests.filter((path) => changed.includes(path) || words.some((word) => liesIn(path, word)));
if (own.length > 0) run('npx', 'vitest', 'run', '--project', 'unit', ...own);
const windows = words.filter(isWithin(samples));
if (windows.length > 0) run('npm', 'run', '-s', 'audit', '--', ...windows);
