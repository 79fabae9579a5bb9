import { seededRandom } from '#look/maps/geometry/math';
import { type Player, slice } from '#sandbox/feature';
import { type Amount, amountsOf } from './amounts';
import { tables } from './tables';

/** From 0 up to, but without, 1. */
export type Random = () => number;

interface Stream {
  /** Stands here, and not in a closure, because all of a player's state can be put back. */
  state: number;
  next: Random;
}

const streams = slice(() => new Map<string, Stream>());

/** The same numbers for the same text. */
export function randomFor(text: string): Random {
  return seededRandom(seedOf(text));
}

const seedOf = (text: string) => [...text].reduce((hash, letter) => (hash * 31 + letter.charCodeAt(0)) % 1_000_003, 7);

/** The numbers of `seededRandom`. */
function streamFor(text: string): Stream {
  const stream: Stream = {
    state: (seedOf(text) * 2_654_435_761) >>> 0 || 1,
    next() {
      stream.state = (stream.state + 0x6d2b79f5) | 0;
      let mixed = Math.imul(stream.state ^ (stream.state >>> 15), 1 | stream.state);
      mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
      return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
    },
  };
  return stream;
}

/** The player's luck in one matter. It repeats for the same player name, whatever is drawn in other matters. */
export function luck(player: Player, matter: string): Random {
  const stream = streams(player).get(matter) ?? streamFor(`${player.name}/${matter}`);
  streams(player).set(matter, stream);
  return stream.next;
}

/** One row, by weight; all alike without `weightOf`. */
export function draw<Row>(random: Random, rows: readonly Row[], weightOf: (row: Row) => number = () => 1): Row {
  const possible = rows.filter((row) => weightOf(row) > 0);
  if (possible.length === 0) throw new Error('there is nothing to draw');
  let left = random() * possible.reduce((sum, row) => sum + weightOf(row), 0);
  for (const row of possible) {
    left -= weightOf(row);
    if (left < 0) return row;
  }
  return possible[possible.length - 1];
}

/** `count` different rows, or as many as can be drawn. */
export function drawApart<Row>(
  random: Random,
  rows: readonly Row[],
  count: number,
  weightOf: (row: Row) => number = () => 1,
): Row[] {
  const left = rows.filter((row) => weightOf(row) > 0);
  const next = () => left.splice(left.indexOf(draw(random, left, weightOf)), 1)[0];
  return Array.from({ length: Math.min(count, left.length) }, next);
}

/** A whole number; both ends are possible. */
export const between = (random: Random, least: number, most: number) =>
  least + Math.floor(random() * (most - least + 1));

/** All that a drop of `Cfg_Drop` holds. */
export function dropOf(dropId: number): Amount[] {
  return amountsOf((tables.Cfg_Drop_Data[dropId] ?? []).map((row) => ({ IId: row.DropItemId, N: row.DropNum })));
}
