/** `npm test`: every check, the quick ones first. Stops at the first that fails. */
import { spawnSync } from 'node:child_process';
import { ROOT } from './lib/files';

const STEPS = ['types', 'lint', 'wires', 'unit', 'audit', 'build', 'journeys'];

for (const step of STEPS) {
  const started = Date.now();
  const env = { ...process.env, RELEASE: '1' };
  const { status } = spawnSync(`npm run -s ${step}`, { cwd: ROOT, env, stdio: 'inherit', shell: true });
  console.log(`${step}: ${status === 0 ? 'passed' : 'FAILED'} in ${Math.round((Date.now() - started) / 1000)} s`);
  if (status !== 0) process.exit(1);
}
