import { expect, test } from 'vitest';
import { KingPhase } from '#s/m/match/ids';
import { openLine } from '#sandbox/core/line.fixture';
import type { Feature } from '#sandbox/feature';
import { setAttrs } from '#sandbox/services';
import { defaultsOf } from '#tests/support/leftOut';
import { listServerFeatures } from '#tools/lib/files';
import { ProtoId } from '#types/proto';

const FEATURES = [...(await defaultsOf<Feature>(listServerFeatures())).values()];

test.each([
  [100, KingPhase.unqualified],
  [100_000, KingPhase.open],
])('a fight value of %i on Monday decides about the king contest of the week', (power, phase) => {
  const { player, pass, last } = openLine(FEATURES, { veteran: 1, now: '2025-06-08T23:59:55' });
  setAttrs(player, { FightValue: power });
  pass(10);
  setAttrs(player, { FightValue: 50_000 });
  player.setNow(Date.parse('2025-06-09T10:00:05+08:00'));
  pass(2);
  expect(last(ProtoId.S2CKingState_ID)?.State).toBe(phase);
});
