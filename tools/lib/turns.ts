/**
 * Taking turns between processes. A turn is a loopback port that its holder listens on: the system gives each to one
 * process only, and takes it back when that process dies, so no stale lock is ever left behind.
 */
import { createServer } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';

export type GiveBack = () => void;

/** Below the range from which systems hand out free ports. */
export const PORTS = { browsers: [28_721, 28_722, 28_723], stamps: [28_724] } as const;

const FIRST_PAUSE_MS = 400;
const SHORTEST_PAUSE_MS = 20;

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
  for (let round = 0; ; round++) {
    for (const port of ports) {
      const giveBack = await tryToTake(port);
      if (giveBack) return giveBack;
    }
    if (round === 0) onWait?.();
    await sleep(Math.max(SHORTEST_PAUSE_MS, FIRST_PAUSE_MS * 0.9 ** round));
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
