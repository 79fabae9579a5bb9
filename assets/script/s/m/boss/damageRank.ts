import { Views } from '#m/ui/Views';
import { loadFor } from '#s/m/result/BatRst';
import { MissedResults } from '#s/m/result/MissedResults';
import type { S2CPrizeReport } from '#types/proto';

/** The result of a boss that many fight: the own damage and its place among theirs. */
export function showDamageRank(report: S2CPrizeReport): void {
  loadFor(report, 'p/com/batRst/BatRnk', (prefab) => {
    // The next fight may have begun while the panel was on its way.
    if (!MissedResults.I.takes(report)) Views.BatRnk.Show(prefab, report);
  });
}
