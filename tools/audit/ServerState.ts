import type { Player } from '#sandbox/feature';
import { Swaps } from '#tests/headless/Swaps';

/** Tells whether the sandbox's state of a player has changed since a moment. Most requests only ask. */
export class ServerState {
  private readonly marked = new Map<object, string>();

  constructor(private readonly player: Player) {
    const { slices } = player;
    // A slice is made by its first reader, which is no change.
    new Swaps().set(slices, {
      set: (slice: object, state: unknown) => {
        this.marked.set(slice, this.textOf(state));
        return Map.prototype.set.call(slices, slice, state);
      },
    });
    this.mark();
  }

  mark(): void {
    for (const [slice, state] of this.player.slices) this.marked.set(slice, this.textOf(state));
  }

  get hasChanged(): boolean {
    return [...this.player.slices].some(([slice, state]) => this.marked.get(slice) !== this.textOf(state));
  }

  private textOf(state: unknown): string {
    const met = new Set<unknown>([this.player, this.player.world]);
    const plain = (value: unknown): unknown => {
      if (typeof value !== 'object' || value === null) return value;
      if (met.has(value)) return '';
      met.add(value);
      const isList = Array.isArray(value) || value instanceof Map || value instanceof Set;
      return (isList ? [...value] : Object.entries(value).flat()).map(plain);
    };
    return JSON.stringify(plain(state));
  }
}
