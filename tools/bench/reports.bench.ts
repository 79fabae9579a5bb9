/** What a fight costs the sandbox whose player has lined up everybody, against the encoding of its report. */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { writeFrame } from '#sandbox/core/frames';
import { World } from '#sandbox/core/World';
import type { Feature } from '#sandbox/feature';
import { defaultsOf } from '#tests/support/leftOut';
import { loadSchema } from '#tests/support/schema';
import { listServerFeatures } from '#tools/lib/files';
import { ProtoId } from '#types/proto';
import { type Figure, ratio } from './measure';

const LINED_UP = { merged: 1, heroes: 1, mecha: 2, kids: 'top', dragon: 'grown', beasts: 1, spirit: 1, king: 1 };
const FIGHTS = 20;

export default async function reports(): Promise<Figure[]> {
  const protocol = loadSchema();
  const features = [...(await defaultsOf<Feature>(listServerFeatures())).values()];
  const { decideFight } = await import('#sandbox/features/fight');
  const player = new World(protocol, features).visit({ veteran: 1, ...LINED_UP });
  const enemies = [2101, 2103, 2104].map((look) => ({ name: '', look, hp: 3e6, atk: 30_000, def: 10_000 }));
  // Player, enemies and kind of fight stay the same, so the seed is all that differs from one call
  // to the next.
  const decide = (seed: number) => decideFight(player, { kind: BATTLE_TYPE.STAGE_BOSS, enemies, seed }).report;
  // Decided once before the clock starts, so that the bare side of the ratio times nothing but
  // `writeFrame` on finished reports.
  const decided = Array.from({ length: FIGHTS }, (_, seed) => decide(seed));
  // The mean length of the reports' `S` lists, which tells in the note how much a fight had to
  // work out.
  const steps = decided.reduce((sum, { S }) => sum + S.length, 0) / FIGHTS;
  // Both sides go through the same 20 seeds, so the ratio holds for a single fight too: deciding
  // one may take up to 60 times as long as encoding its report.
  const figure = ratio(
    'a report with everybody lined up, against its encoding',
    60,
    () => decided.map((_, seed) => decide(seed)),
    () => decided.map((report) => writeFrame(protocol, 1, ProtoId.S2CBattlefieldReport_ID, report)),
  );
  return [{ ...figure, note: `${figure.note}, for ${FIGHTS} fights of ${steps} steps` }];
}
