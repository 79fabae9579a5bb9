import { Views } from '#m/ui/Views';
import { loadFor } from '#s/m/result/BatRst';
import type { S2CPrizeReport } from '#types/proto';

/** The result of a boss that many fight: the own damage and its place among theirs. */
export function showDamageRank(report: S2CPrizeReport): void {
  loadFor(report, 'p/com/batRst/BatRnk', (prefab) => Views.BatRnk.Show(prefab, report));
}
