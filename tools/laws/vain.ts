import type { Player } from '#sandbox/feature';
import { pay } from '#sandbox/features/bag';
import { photograph } from './imagine';
import type { Law } from './Law';

/** Whether two runs from the same moment have come to the same. Objects that they have made are compared by what they hold. */
function writeState(player: Player): string {
  const numbers = new Map<unknown, number>([
    [player, 0],
    [player.world, 1],
  ]);
  const text: string[] = [];
  const open: unknown[] = [[...player.slices.values()], player.hands];
  while (open.length > 0) {
    const value = open.pop();
    if (typeof value !== 'object' || value === null) {
      text.push(typeof value === 'function' ? 'function' : String(value));
      continue;
    }
    const known = numbers.get(value);
    text.push(`#${known ?? numbers.size}`);
    if (known !== undefined) continue;
    numbers.set(value, numbers.size);
    if (value instanceof Map || value instanceof Set) open.push(...value);
    else open.push(...Object.entries(value).flat());
  }
  return text.join('\n');
}

/** Whoever pays gets something for it, also when he pays again at once. */
export const vain: Law = {
  name: 'vain',
  *judge({ player, name, repeat }) {
    repeat();
    const once = photograph(player);
    const price = [...repeat()];
    if (price.length === 0) return;
    const bought = writeState(player);
    once.putBack();
    pay(player, price);
    if (writeState(player) === bought) yield `${name} is paid again, and nothing comes of it`;
  },
};
