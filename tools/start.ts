/** `npm start`: builds the client and serves it in the sandbox. Reloading the page builds what has changed. */
import { join } from 'node:path';
import { addressOf } from '#sandbox/services/visits';
import { startSandbox } from '#sandbox/startSandbox';
import { buildSite } from './build/buildSite';
import { whileUnchanged } from './build/whileUnchanged';
import { ROOT } from './lib/files';

const port = Number(process.env.PORT ?? 8720);
const SOURCES = ['assets', 'engine', 'sandbox', 'tools'].map((folder) => join(ROOT, folder));

function report(problems: string[]): void {
  for (const problem of problems) console.warn(`left out: ${problem}`);
}

const site = whileUnchanged(SOURCES, async () => {
  const built = await buildSite({ release: false });
  // Told from inside the callback, so each build that runs names what it left out.
  report(built.problems);
  return built;
});

/**
 * Only a taken port is handled here; any other failure ends the start.
 */
const sandbox = await startSandbox({ site, port }).catch((error) => {
  if (error.code !== 'EADDRINUSE') throw error;
  console.log(`${port} is taken.`);
  // A port that was asked for is not swapped for another. Without `PORT` the sandbox starts again
  // with no port named, which is why the lines below print `sandbox.address`.
  if (process.env.PORT) process.exit(1);
  return startSandbox({ site });
});
console.log('Building ...');
// The first build is awaited, so the addresses appear only once it has succeeded.
await site();
report(sandbox.problems);
console.log(`${sandbox.address}/`);
console.log(`with everything open: ${sandbox.address}${addressOf({ veteran: 1 })}`);
console.log(`every state to visit: ${sandbox.address}/visits`);
