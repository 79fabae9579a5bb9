/*
 * Simulates a role that climbs through all the stages and checks that the difficulty stays within
 * bounds. One seeded random source serves fights and drops in turn, so runs are repeatable, but an
 * extra draw anywhere shifts all that follows.
 */
import { beforeAll, expect, test } from 'vitest';
import { seededRandom } from '#look/maps/geometry/math';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { PER_LEVEL } from '#sandbox/features/level';
import { Bout } from '#sandbox/fight/Bout';
import { skillsAt } from '#sandbox/fight/roleSkills';
import { Cfg_Attribute, Cfg_Item } from '#table/items';
import { loadSchema } from '#tests/support/schema';
import { enemiesOf, LAST_STAGE, levelNeeded, prizeOf } from './stages';

beforeAll(async () => void (await loadSchema()));

const TRIES = 60;

/** The share of wins at each stage for a role that has gained one level per stage, and nothing on the side. */
function chances(wearsDrops: boolean): number[] {
  const random = seededRandom(7);
  const worn = new Map<number, (typeof Cfg_Attribute)[number] | undefined>();
  const drops: number[] = [];
  return Array.from({ length: LAST_STAGE }, (_, cleared) => {
    const level = Math.max(cleared + 1, levelNeeded(cleared + 1));
    // Goes through all earlier drops again at each stage, so gear that was too high before is put
    // on once the level allows. For the same part, the later drop wins.
    for (const { Id, EquipPart, Level = 0 } of wearsDrops
      ? drops.flatMap((id) => Cfg_Item.filter((row) => row.Id === id))
      : []) {
      if (EquipPart && Level <= level)
        worn.set(
          EquipPart,
          Cfg_Attribute.find((set) => set.Id === Id),
        );
    }
    // Health, attack and defence each start from the level's share, ten times `perLevel` at level
    // 1, and add what the worn pieces give.
    const [hp, atk, def] = [PER_LEVEL.Attr_1, PER_LEVEL.Attr_2, PER_LEVEL.Attr_3].map((perLevel, index) =>
      [...worn.values()].reduce((sum, set) => sum + (set?.[`Attr_${index + 1}`] ?? 0), perLevel * (9 + level)),
    );
    const skills = skillsAt(level).map((id) => ({ id }));
    const role = { name: '', hp, atk, def, skills, speed: 120, kind: UNIT_TYPE.Player };
    const wins = Array.from({ length: TRIES }, () => new Bout([role], enemiesOf(cleared + 1), random).decide(15).won);
    // Drops come once per stage, however the fights went.
    drops.push(...prizeOf(cleared + 1, random).map(({ IId }) => IId));
    return wins.filter(Boolean).length / TRIES;
  });
}

test('whoever wears what the stages drop gets through, with a loss now and then', () => {
  const dressed = chances(true);
  // Adds up the losses expected before each win: a chance of 0.5 costs one, 0.8 a quarter. A stage
  // that is never won makes the sum infinite.
  const losses = dressed.reduce((sum, chance) => sum + 1 / chance - 1, 0);
  expect(Math.min(...dressed.slice(0, 3))).toBeGreaterThan(0.95);
  expect(Math.min(...dressed)).toBeGreaterThan(0.3);
  expect(losses).toBeGreaterThan(3);
  expect(losses).toBeLessThan(20);
  expect(chances(false).at(-1)).toBeLessThan(0.1);
});
