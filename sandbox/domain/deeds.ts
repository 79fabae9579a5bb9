import type { Player } from '#sandbox/services';

/** What the domain's tasks count, by the `CounterType` of their rows. */
export enum Deed {
  land = 1,
  prayer,
  /** Action points that were spent. */
  effort,
  beast,
  altar,
  entry,
}

const hooks: ((player: Player, deed: Deed, times: number) => void)[] = [];

/** Call it at the top of a module. */
export function onDeed(hook: (typeof hooks)[number]): void {
  hooks.push(hook);
}

export function countDeed(player: Player, deed: Deed, times = 1): void {
  for (const hook of hooks) hook(player, deed, times);
}
