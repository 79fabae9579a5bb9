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

export function countDeed(player: Player, deed: Deed, times = 1): void {
  for (const { onDomainDeed } of player.world.features) onDomainDeed?.(player, deed, times);
}
