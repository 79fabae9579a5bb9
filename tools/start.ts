/** `npm start`: builds the client and serves it in the sandbox. Reloading the page builds what has changed. */
import { addressOf } from '#sandbox/services/visits';
import { startSandbox } from '#sandbox/startSandbox';
import { buildSite } from './build/buildSite';

const DEFAULT_PORT = 8720;

function report(problems: string[]): void {
  for (const problem of problems) console.warn(`left out: ${problem}`);
}

async function site() {
  const built = await buildSite({ release: false });
  report(built.problems);
  return built;
}

await site();
const sandbox = await startSandbox({ site, port: Number(process.env.PORT ?? DEFAULT_PORT) }).catch((error) => {
  if (error.code !== 'EADDRINUSE' || process.env.PORT) throw error;
  return startSandbox({ site });
});
report(sandbox.problems);
console.log(`${sandbox.address}/`);
console.log(`with everything open: ${sandbox.address}${addressOf({ veteran: 1 })}`);
console.log(`every state to visit: ${sandbox.address}/visits`);
