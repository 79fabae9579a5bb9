/*
 * Compares the units that the picker lists with the partners that the sandbox gives the same
 * player. Each kind must offer more than one unit, so the comparison can't pass on empty lists.
 */
import { expect, test } from 'vitest';
import { partnersOf } from '#sandbox/features/dungeon/forestTeam';
import { playHeadless } from '#tests/support/headless';
import { getDtByType, UNIT_KINDS } from './batUnits';

test('whoever is picked for a team fights in the skin and with the fight value that the picker shows', async () => {
  const game = await playHeadless({ veteran: 1, heroes: 1, beasts: 1, merged: 1, dressed: 1 });
  await game.pass(1);
  for (const { type } of UNIT_KINDS) {
    const shown = getDtByType(type);
    const real = partnersOf(game.player, type);
    expect([shown.length > 1, real.length]).toEqual([true, shown.length]);
    for (const { Id, IdStr, Fv, SkinId = 0 } of shown) {
      // Pets of one species share `Id`, so `IdStr` has to match as well.
      const partner = real.find((one) => one.Id === Id && one.IdStr === IdStr);
      // But for fractions.
      expect((partner?.Fv ?? 0) / Fv, `${type}: ${Id}`).toBeCloseTo(1, 2);
      expect(partner?.SkinId ?? 0).toBe(SkinId);
    }
  }
});
