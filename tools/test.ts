/** `npm test`: every check, the quick ones first. Stops after the first that fails. */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { constants, setPriority } from 'node:os';
import { ROOT } from './lib/files';

const QUICK = ['types', 'lint', 'wires', 'build'];
/** These use every core. The journeys mostly wait, so they run alongside. */
const HEAVY = ['unit', 'audit', 'misuse'];

async function passes(step: string): Promise<boolean> {
  const started = Date.now();
  const env = { ...process.env, RELEASE: '1' };
  const [status] = await once(spawn(`npm run -s ${step}`, { cwd: ROOT, env, stdio: 'inherit', shell: true }), 'exit');
  console.log(`${step}: ${status === 0 ? 'passed' : 'FAILED'} in ${Math.round((Date.now() - started) / 1000)} s`);
  return status === 0;
}

async function allPass(steps: string[]): Promise<boolean> {
  for (const step of steps) if (!(await passes(step))) return false;
  return true;
}

if (!(await allPass(QUICK))) process.exit(1);
const journeys = passes('journeys');
// What starts from here on inherits this, and so gives way to the journeys, which run on the real clock.
setPriority(constants.priority.PRIORITY_LOW);
const [heavyPass, journeysPass] = await Promise.all([allPass(HEAVY), journeys]);
console.log(heavyPass && journeysPass ? 'all passed' : `FAILED: ${journeysPass ? HEAVY.join(' or ') : 'journeys'}`);
process.exitCode = heavyPass && journeysPass ? 0 : 1;
