/**
 * `npm run check -- shop`: types and lint, then the unit tests and the audit of what the words name. Stops where one fails.
 * Without a word it checks the features that differ from the last commit.
 */
import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { ROOT } from './lib/files';

const FEATURES = 'assets/script/s/m';
const isFeature = (folder: string) => existsSync(join(ROOT, folder, 'feature.ts'));

const git = (...words: string[]) => execFileSync('git', words, { cwd: ROOT, encoding: 'utf8' }).split('\n');

/** The innermost feature that a file belongs to, by its folder, or else by its name as for tables and the sandbox. */
function featureOf(file: string): string[] {
  let folder = dirname(file.replace('assets/prefab/', 'assets/script/s/'));
  while (folder.startsWith(`${FEATURES}/`) && !isFeature(folder)) folder = dirname(folder);
  const namesake = `${FEATURES}/${basename(file).split('.')[0]}`;
  return [folder, namesake].filter(isFeature).slice(0, 1);
}

function changedFeatures(): string[] {
  const files = [...git('diff', '--name-only', 'HEAD'), ...git('ls-files', '--others', '--exclude-standard')];
  return [...new Set(files.flatMap(featureOf))];
}

const named = process.argv.slice(2);
const words = named.length > 0 ? named : changedFeatures();
if (words.length === 0) {
  console.error('No feature differs from the last commit. npm run check -- shop: a feature, or a piece of a path');
  process.exit(1);
}
console.log(`checking ${words.join(' ')}`);
const steps = [
  ['npm', 'run', '-s', 'types'],
  ['npm', 'run', '-s', 'lint'],
  ['npx', 'vitest', 'run', '--project', 'unit', '--passWithNoTests', ...words],
  ['npm', 'run', '-s', 'audit', '--', ...words],
];
for (const [program, ...values] of steps) {
  const { status } = spawnSync(program, values, { cwd: ROOT, stdio: 'inherit', shell: process.platform === 'win32' });
  if (status !== 0) process.exit(status ?? 1);
}
