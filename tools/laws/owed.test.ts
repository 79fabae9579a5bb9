import { expect, test } from 'vitest';
import { openLine } from '#sandbox/core/line.fixture';
import type { Player } from '#sandbox/feature';
import { grant, pay } from '#sandbox/features/bag';
import { dayOf, startOfDay } from '#sandbox/services/days';
import { loadFeatures } from '#sandbox/startSandbox';
import { ITEM } from '#table/items';
import { imagine, photograph } from './imagine';
import { lostOvernight } from './owed';

const FEATURES = await loadFeatures();
const YUAN = [1, 6, 12, 30, 68, 98, 128, 198, 328, 648];
const JADE = [10, 100, 1000, 5000, 50_000];

function spend(player: Player): void {
  grant(player, { IId: ITEM.jade, N: 10_000_000 });
  for (const N of JADE) pay(player, { IId: ITEM.jade, N });
  for (const yuan of YUAN) for (const { onCharged } of player.world.features) onCharged?.(player, yuan);
}

/** Server days and dates whose nights end a day, a week, and each kind of activity of the first weeks. */
test.each([
  [1, 9],
  [2, 10],
  [3, 11],
  [4, 12],
  [5, 13],
  [6, 14],
  [7, 15],
  [9, 15],
  [30, 29],
])('what money earns on the evening of server day %i is still there the next morning', (day, date) => {
  const now = `2025-06-${String(date).padStart(2, '0')}T23:59:58`;
  const { player } = openLine(FEATURES, { veteran: 1, day, marry: 'bound', now });
  const end = startOfDay(dayOf(player) + 1);
  const evening = photograph(player);
  const play = <T>(act: () => T) => {
    evening.putBack();
    return act();
  };
  const lost = imagine(player, () => lostOvernight(player, { end, play }, () => spend(player)));
  expect(lost).toEqual([]);
});
