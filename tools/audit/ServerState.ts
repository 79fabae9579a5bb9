import type { Player } from '#sandbox/feature';
import { Photo } from '#tools/laws/Photo';
import { Swaps } from '../headless/Swaps';

/** Tells whether the sandbox's state of a player has changed since a moment, and puts back how it was at first. */
export class ServerState {
  private readonly marked = new Map<object, number>();
  private readonly first: Photo;

  constructor(private readonly player: Player) {
    const { slices } = player;
    this.first = new Photo(player);
    this.first.add(player.hands);
    // A slice is made by its first reader, which is no change.
    new Swaps().set(slices, {
      set: (slice: object, state: unknown) => {
        this.marked.set(slice, this.digestOf(state));
        this.first.add(state);
        return Map.prototype.set.call(slices, slice, state);
      },
    });
    this.mark();
    for (const state of slices.values()) this.first.add(state);
  }

  /** All that the state holds is again as it was when this was made. */
  restore(): void {
    this.first.putBack();
  }

  mark(): void {
    for (const [slice, state] of this.player.slices) this.marked.set(slice, this.digestOf(state));
  }

  get hasChanged(): boolean {
    return [...this.player.slices].some(([slice, state]) => this.marked.get(slice) !== this.digestOf(state));
  }

  private digestOf(state: unknown): number {
    const met = new Set<unknown>([this.player, this.player.world]);
    let digest = 7;
    const add = (value: unknown): void => {
      if (typeof value === 'object' && value !== null) {
        digest = mixed(digest, 1);
        if (met.has(value)) return;
        met.add(value);
        if (Array.isArray(value) || value instanceof Set) for (const member of value) add(member);
        else if (value instanceof Map) {
          for (const [key, member] of value) {
            add(key);
            add(member);
          }
        } else {
          for (const key of Object.keys(value)) {
            digest = mixed(digest, digestOfKey(key));
            add(value[key as keyof typeof value]);
          }
        }
        digest = mixed(digest, 2);
      } else if (typeof value === 'number') {
        number[0] = value;
        digest = mixed(mixed(digest, halves[0]), halves[1]);
      } else if (typeof value !== 'function') digest = mixed(digest, digestOfText(String(value)));
    };
    add(state);
    return digest;
  }
}

/** A number and its bits. */
const number = new Float64Array(1);
const halves = new Int32Array(number.buffer);

/** The names of fields come again and again. */
const keys = new Map<string, number>();

function digestOfKey(key: string): number {
  const known = keys.get(key);
  if (known !== undefined) return known;
  const digest = digestOfText(key);
  keys.set(key, digest);
  return digest;
}

function digestOfText(text: string): number {
  let digest = text.length;
  for (let at = 0; at < text.length; at++) digest = mixed(digest, text.charCodeAt(at));
  return digest;
}

function mixed(digest: number, value: number): number {
  return Math.imul(digest ^ value, 0x01000193) ^ (digest >>> 15);
}
