/** `npm test`: every check, the quick ones first. Stops where one fails, and names what failed at the very end. */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, rmSync } from 'node:fs';
import { constants, setPriority } from 'node:os';
import { join } from 'node:path';
import { type Failure, readFailures } from './lib/failures';
import { ROOT } from './lib/files';

/** The steps of a group run side by side. All but the first need what it writes. */
const QUICK = [['gen'], ['types', 'lint', 'wires', 'build']];
/** These use every core. The few games of `misuse` and `laws` fill the gaps that the last test files leave. */
const HEAVY = [['unit', 'misuse', 'laws'], ['audit']];
/** More failed files than this are no accident. */
const MOST_REPEATED = 8;
/** Some read only the last lines of the output. */
const MOST_NAMED = 14;
const LONGEST_LINE = 300;

/** What the steps told. Emptied at the start, since a run that is broken off leaves it behind. */
const folder = join(ROOT, '.cache/checks');
rmSync(folder, { recursive: true, force: true });
mkdirSync(folder, { recursive: true });
const flaky: Failure[] = [];

/** Gives what failed, by name where the step tells it, else by its last lines. */
async function run(step: string, command = `npm run -s ${step}`): Promise<Failure[]> {
  const started = Date.now();
  const told = join(folder, step);
  const env = { ...process.env, RELEASE: '1', FAILURES: told, ...(process.stdout.isTTY ? { FORCE_COLOR: '1' } : {}) };
  const child = spawn(command, { cwd: ROOT, env, stdio: ['inherit', 'pipe', 'pipe'], shell: true });
  let end = '';
  for (const stream of [child.stdout, child.stderr]) {
    stream.setEncoding('utf8').on('data', (text: string) => {
      process.stdout.write(text);
      end = (end + text).slice(-4000);
    });
  }
  const [status] = await once(child, 'close');
  console.log(`${step}: ${status === 0 ? 'passed' : 'FAILED'} in ${Math.round((Date.now() - started) / 1000)} s`);
  if (status === 0) return [];
  const failures = readFailures(told);
  const lastLines = end.split('\n').filter((line) => line.trim());
  return failures.length > 0 ? failures : lastLines.slice(-MOST_NAMED).map((what) => ({ what }));
}

/** A failed test file runs once more, alone in a process of its own. What passes then is named, and lets the step pass. */
async function runUnit(): Promise<Failure[]> {
  const failures = await run('unit');
  const files = [...new Set(failures.map(({ file }) => file))];
  if (files.length === 0 || files.length > MOST_REPEATED || files.includes(undefined)) return failures;
  console.log(`once more, each alone: ${files.join(' ')}`);
  const again = await run('unit again', `npx vitest run --project unit --no-file-parallelism ${files.join(' ')}`);
  if (again.length === 0) flaky.push(...failures);
  return again;
}

async function runAll(groups: string[][]): Promise<Failure[]> {
  for (const steps of groups) {
    const failures = await Promise.all(steps.map((step) => (step === 'unit' ? runUnit() : run(step))));
    if (failures.flat().length > 0) return failures.flat();
  }
  return [];
}

function name(title: string, failures: Failure[]): void {
  if (failures.length === 0) return;
  const most = failures.length > MOST_NAMED ? MOST_NAMED - 1 : MOST_NAMED;
  const lines = failures.slice(0, most).map(({ what }) => what.replace(/\s*\n\s*/g, ' ').slice(0, LONGEST_LINE));
  if (failures.length > most) lines.push(`and ${failures.length - most} more`);
  console.log([title, ...lines].join('\n'));
}

async function runChecks(): Promise<Failure[]> {
  const early = await runAll(QUICK);
  if (early.length > 0) return early;
  // They mostly wait.
  const journeys = run('journeys');
  // What starts from here on inherits this, and so gives way to the journeys, which run on the real clock.
  setPriority(constants.priority.PRIORITY_LOW);
  return (await Promise.all([runAll(HEAVY), journeys])).flat();
}

const failures = await runChecks();
name('FLAKY, these failed at first and passed alone:', flaky);
name('FAILED:', failures);
if (failures.length === 0) console.log('all passed');
process.exitCode = failures.length > 0 ? 1 : 0;
