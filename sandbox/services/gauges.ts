import type { Player } from '#sandbox/feature';

export type ReadGauge = (counter: number) => number | undefined;

/** Reads each gauge once, for whoever looks through many tasks. */
export function gaugesOf(player: Player): ReadGauge {
  const known = new Map<number, number | undefined>();
  return (counter) => {
    if (!known.has(counter)) known.set(counter, player.world.gauges[counter]?.(player));
    return known.get(counter);
  };
}
