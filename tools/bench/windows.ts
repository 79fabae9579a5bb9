import type { GamePage, Playground } from '../browser/GamePage';

type Showcase = typeof import('../browser/showcase');

/** Of the windows that the lobby's state is enough for, this share is opened. */
const EVERY = 6;

/** Opens and closes windows that need no other state than a veteran's lobby. */
async function openAll({ modules }: typeof __probe, every: number): Promise<number> {
  const showcase = modules['tools/browser/showcase.ts'] as unknown as Showcase;
  const keys = Object.values(showcase.sampleKeysByFile()).flat();
  const plain = keys.filter((key) => JSON.stringify(showcase.sampleQuery(key)) === '{"veteran":1}');
  const chosen = plain.filter((_, at) => at % every === 0);
  for (const key of chosen) {
    await showcase.openSample(key, []);
    await showcase.comeToRest();
    await showcase.restoreTheScreen();
  }
  return chosen.length;
}

/** Brings the samples into a veteran's page. What it gives opens windows one after another, and says how many. */
export async function windowsOf(game: GamePage, playground: Playground): Promise<() => Promise<number>> {
  await game.run(playground.site.scripts.samples);
  await game.run(`__probe.modules['tools/browser/showcase.ts'].noteTheScreen()`);
  return async () => (await game.run(`(${openAll})(__probe, ${EVERY})`)) as number;
}
