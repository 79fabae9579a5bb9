import type { Player } from '#sandbox/feature';
import { Swaps } from '../headless/Swaps';
import { Photo } from './Photo';

/** All of a player's state, as it is now. */
export function photograph(player: Player): Photo {
  const photo = new Photo(player);
  photo.add(player.slices);
  photo.add(player.hands);
  return photo;
}

let imaginings = 0;

/** For those who note what a player does: now he only might. */
export const isImagined = () => imaginings > 0;

/** Plays on in the sandbox, unseen by the client, and takes it all back. Timers do not run meanwhile. */
export function imagine<T>(player: Player, play: () => T): T {
  const present = photograph(player);
  const problems = player.problems.length;
  const swaps = new Swaps();
  swaps.set(player, { after: () => {} });
  swaps.set(console, { error: () => {} });
  // The game's own dice stay as they lie.
  swaps.set(Math, { random: () => 0.5 });
  let result: T;
  imaginings++;
  try {
    player.quietly(() => {
      result = play();
    });
    return result!;
  } finally {
    imaginings--;
    present.putBack();
    player.problems.length = problems;
    swaps.restore();
  }
}
