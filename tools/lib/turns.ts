/**
 * Taking turns between processes. A turn is a loopback port that its holder listens on: the system gives each to one
 * process only, and takes it back when that process dies, so no stale lock is ever left behind.
 */
import { createServer } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';

export type GiveBack = () => void;

/** Below the range from which systems hand out free ports. */
export const PORTS = { browsers: [28_721, 28_722, 28_723], stamps: [28_724] } as const;

const LONGEST_PAUSE_MS = 400;
/** After a minute someone asks every 60 ms, after ten every 6. */
const PAUSE_TIMES_WAIT_MS2 = 3_600_000;

function tryToTake(port: number): Promise<GiveBack | undefined> {
  return new Promise((resolve, reject) => {
    const server = createServer((socket) => socket.destroy()).unref();
    server.once('error', (error: NodeJS.ErrnoException) =>
      error.code === 'EADDRINUSE' ? resolve(undefined) : reject(error),
    );
    server.listen(port, '127.0.0.1', () => resolve(() => void server.close()));
  });
}

/** Waits until one of the ports is free. Who has waited longer asks more often, and so tends to come first. */
export async function takeTurn(ports: readonly number[], onWait?: () => void): Promise<GiveBack> {
  const since = Date.now();
  for (let round = 0; ; round++) {
    for (const port of ports) {
      const giveBack = await tryToTake(port);
      if (giveBack) return giveBack;
    }
    if (round === 0) onWait?.();
    await sleep(Math.min(LONGEST_PAUSE_MS, PAUSE_TIMES_WAIT_MS2 / (Date.now() - since)));
  }
}

export async function inTurn<T>(ports: readonly number[], work: () => T | Promise<T>): Promise<T> {
  const giveBack = await takeTurn(ports);
  try {
    return await work();
  } finally {
    giveBack();
  }
}
