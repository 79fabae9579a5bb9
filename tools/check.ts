/** `npm run check -- shop`: types and lint, then the unit tests and the audit of what the words name. Stops where one fails. */
import { spawnSync } from 'node:child_process';
import { ROOT } from './lib/files';

const words = process.argv.slice(2);
if (words.length === 0) {
  console.error('npm run check -- shop: a feature, or a piece of a path');
  process.exit(1);
}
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
