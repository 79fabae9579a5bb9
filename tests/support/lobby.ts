import type { playHeadless } from './headless';

/** Taps a lobby entry, wherever it lies: in the open or in the more panel. */
export async function tapEntry(game: Awaited<ReturnType<typeof playHeadless>>, name: string): Promise<void> {
  if (!game.shows(name)) await game.tap('btn_more');
  await game.tap(name);
}
