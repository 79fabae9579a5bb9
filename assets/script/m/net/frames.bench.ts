/*
 * Measures how fast the game reads the messages of a recorded login, as a ratio to the code that
 * protobufjs compiles. It records the server's frames from a playground game once, then has both
 * readers decode them in turn, each time in a new worker. The medians of the two series give the
 * ratio, with 0.7 as its limit.
 */
import { once } from 'node:events';
import { Worker } from 'node:worker_threads';
import { type Bench, median } from '#tools/bench/measure';
import { GamePage } from '#tools/browser/GamePage';
import { withPlayground } from '#tools/browser/withPlayground';
import { Bundler } from '#tools/build/Bundler';
import { readSchema } from '#tools/schema/readSchema';
import type { RecordedLogin } from './readLogin.fixture';

const ROUNDS = 21;

/** What the game server sends to a returning player up to the first heartbeat. */
function recordLogin(): Promise<Uint8Array[]> {
  return withPlayground(false, async (playground) => {
    const game = await GamePage.open(playground);
    await game.until('the first heartbeat', () => game.player.frames.some(({ name }) => name === 'S2CPing'));
    return game.player.frames.filter(({ from }) => from === 'server').map(({ bytes }) => Uint8Array.from(bytes));
  });
}

/**
 * A new thread for every call means that no reader profits from code already compiled. A worker
 * that throws emits `error`, which makes `once` reject, so a failing reader ends the run instead
 * of hanging it.
 */
async function inFreshThread(code: string, login: RecordedLogin, by: 'us' | 'library'): Promise<number> {
  const worker = new Worker(code, { eval: true, workerData: { login, by } });
  const [ms] = await once(worker, 'message');
  await worker.terminate();
  return ms;
}

export default (async () => {
  const frames = await recordLogin();
  const entry = `import { readLogin } from './assets/script/m/net/readLogin.fixture';
    start((login, by) => readLogin(login, by));`;
  // The bundle calls `start` as a free name; the script below defines it to post the time back.
  const { code } = await new Bundler().bundle(entry, { format: 'iife' });
  // Without `require` the library finds what it finds in a browser.
  const script = `const { parentPort, workerData } = require('node:worker_threads');
    const start = (read) => parentPort.postMessage(read(workerData.login, workerData.by));
    ((require) => { ${code} })();`;

  const login = { descriptor: readSchema().descriptor, frames };
  const times = { us: [] as number[], library: [] as number[] };
  for (let round = 0; round < ROUNDS; round++) {
    // They take turns, so that a busy machine slows them alike.
    times.us.push(await inFreshThread(script, login, 'us'));
    times.library.push(await inFreshThread(script, login, 'library'));
  }
  const [ms, libraryMs] = [median(times.us), median(times.library)];
  return [
    {
      what: `read a recorded login (${frames.length} frames) / by code that protobufjs compiles`,
      value: ms / libraryMs,
      unit: 'x',
      limit: 0.7,
      note: `${ms.toFixed(1)} ms against ${libraryMs.toFixed(1)} ms`,
    },
  ];
}) satisfies Bench;
