/** The stored sheets against what actors ask for. */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { describe, expect, test } from 'vitest';
import type { SheetData } from '#engine/assets/formats';
import { STORE } from '#look/workshop/places';
import { actorSheetPath } from '#m/cfg/actorKinds';
import { type FigureKind, ROSTER, type RosterEntry, rosterOf } from './roster';

/**
 * Requests are compared by identity further down, so two lists count as sharing a request only
 * when they hold the same array, not equal values.
 */
type Request = readonly [direction: number, action: string];

const [ALONE, ON_FOOT, PANEL, AWAY, TOWARDS] = [-3, -2, -1, 1, 3];
const onMap = (actions: string) =>
  [...actions].flatMap((action): Request[] => [
    [AWAY, action],
    [TOWARDS, action],
  ]);
const ROLE: Request[] = [...onMap('srapoi'), [ON_FOOT, 's'], [PANEL, 's'], [PANEL, 'p']];
const FIGHTER: Request[] = [...onMap('sra'), [PANEL, 's']];
const STANDING: Request[] = [...onMap('s'), [PANEL, 's']];
const MOUNT: Request[] = [...onMap('poi'), [PANEL, 'i']];

/**
 * The record type makes the compiler demand an entry for each figure kind. An empty list, as for
 * `goddess`, means that no sheet is looked for.
 */
const ASKED: Record<FigureKind, Request[]> = {
  role: ROLE,
  combatant: [...FIGHTER, [ON_FOOT, 's']],
  weapon: [...ROLE, [ALONE, 's']],
  wing: ROLE,
  circle: ROLE,
  mount: MOUNT,
  monster: FIGHTER,
  boss: FIGHTER,
  pet: FIGHTER,
  npc: [...onMap('sr'), [PANEL, 's']],
  fairy: STANDING,
  skill: [[PANEL, 's']],
  status: [[PANEL, 's']],
  footprint: [[PANEL, 's']],
  treasure: [
    [TOWARDS, 's'],
    [PANEL, 's'],
    [ALONE, 's'],
  ],
  soul: [...STANDING, [ALONE, 's']],
  wingman: STANDING,
  warSoul: STANDING,
  childLight: STANDING,
  kingSuit: STANDING,
  kingWing: [...ROLE, [PANEL, 'u']],
  warMount: MOUNT,
  fierceBeast: [
    [TOWARDS, 's'],
    [PANEL, 's'],
  ],
  dragon: FIGHTER,
  petForm: FIGHTER,
  heavenlyFairy: FIGHTER,
  mergedFairy: FIGHTER,
  fairyChild: FIGHTER,
  warGod: [...FIGHTER, ...onMap('poi')],
  hero: FIGHTER,
  companion: FIGHTER,
  alienBeast: FIGHTER,
  illusionBeast: FIGHTER,
  mecha: FIGHTER,
  transformation: FIGHTER,
  goddess: [],
  thing: STANDING,
};

/** Each frame's visible box, in design pixels from the ground point, y up. */
function boxesOf({ id, folder }: RosterEntry, [direction, action]: Request) {
  // A missing file makes the read throw, which is how a sheet that is not stored fails the test.
  const file = join(STORE, `${actorSheetPath(id, folder, direction, action)}.sheet.json`);
  const { frames, scale = 1 }: SheetData = JSON.parse(readFileSync(file, 'utf8'));
  return frames.map(({ rect, corner, size }) => {
    // The ground point is the middle of the frame's full size, and `corner` counts down from its
    // top. With a height of 300, a corner at 30, a rect 120 high and scale 1.5, the top is (150 -
    // 30) / 1.5 = 80 and the bottom 80 - 120 / 1.5 = 0.
    const top = (size[1] / 2 - corner[1]) / scale;
    return { top, bottom: top - rect[3] / scale, place: rect.join() };
  });
}

test('every sheet that an actor asks for is stored, and the layers of a role stay in step', () => {
  const [hero] = rosterOf('role');
  for (const entry of ROSTER) {
    for (const request of ASKED[entry.kind]) {
      const frames = boxesOf(entry, request).length;
      // Only lists that spread or reuse `ROLE` contain its first array, so fighters are left out
      // although they ask for the same direction and action. Extras such as a weapon's `ALONE`
      // request are not in `ROLE` and need not match in length.
      const playsWithRole = ASKED[entry.kind].includes(ROLE[0]) && ROLE.includes(request);
      if (playsWithRole) expect(frames, `${entry.id} ${request}`).toBe(boxesOf(hero, request).length);
    }
  }
});

test('the pictures that go with a figure are stored under its id', () => {
  const pictures: Partial<Record<FigureKind, string>> = {
    hero: 'i/m/hero/yx_',
    goddess: 'e/shenNv/',
    companion: 'e/role/ghost/',
    footprint: 'e/grade/ui_',
  };
  // The folder decides on the head icon and the kind on the other picture, so one entry may need
  // both, one or neither.
  const paths = ROSTER.flatMap(({ id, kind, folder }) => [
    ...(['pet', 'npc', 'dragon', 'beast'].includes(folder) ? [`i/m/pHdIcn/${id}`] : []),
    ...(pictures[kind] ? [pictures[kind] + id] : []),
  ]);
  expect(paths.filter((path) => !existsSync(join(STORE, `${path}.png`)))).toEqual([]);
});

describe.each(ROSTER.filter(({ folder }) => folder === 'role' || folder === 'pet'))('fighter $id', (entry) => {
  test('ends its attack sheet with the last blow again, a hit pose and a pose on the ground', () => {
    // The first frame serves as the standing height, and the last four are read by position, so
    // frames added at the end of an attack break this test.
    const [standing, ...frames] = boxesOf(entry, [TOWARDS, 'a']);
    const [lastBlow, again, hit, fallen] = frames.slice(-4);
    expect(again.place).toBe(lastBlow.place);
    expect(hit.place).not.toBe(again.place);
    expect(fallen.top).toBeLessThan(standing.top * 0.9);
    expect(fallen.bottom).toBeLessThan(3);
  });
});

test('the roster knows how tall each body is', () => {
  // Bodies without a positive height are skipped. A stated 100 passes against a drawn 106 but not
  // against 107.
  const wrong = ROSTER.filter(({ height }) => height > 0)
    .map((entry) => ({ id: entry.id, said: entry.height, drawn: Math.round(boxesOf(entry, [TOWARDS, 's'])[0].top) }))
    .filter(({ said, drawn }) => Math.abs(said - drawn) > 6);
  expect(wrong).toEqual([]);
});
