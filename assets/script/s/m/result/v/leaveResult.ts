import { guarded } from '#engine';
import { SceneBattle } from '#m/battle/SceneBattle';
import { Link } from '#m/mgr/Link';
import { Views } from '#m/ui/Views';
import type { S2CPrizeReport } from '#types/proto';
import { BatRtL } from '../BatRtL';

const PEAK_CONTEST = 73;

/** After a final, won or lost, the player stands in the contest again. */
export function backToPeakContest(): void {
  if (!Views.TopCpt.I) Link.I.To(PEAK_CONTEST);
}

/** The closing steps that all result panels share. One that fails does not keep the panel on the screen. */
export function leaveResult(report: S2CPrizeReport | null): void {
  if (!report) return;
  const steps = [
    // The next fight may be playing by now.
    () => SceneBattle.instance?.fightRepot?.Idx === report.Idx && SceneBattle.instance.skipBattle(),
    () => BatRtL.I.getBattlePrize(report),
    () => BatRtL.I.clearfieldReport(report),
  ];
  for (const step of steps) guarded('closing a result', step);
}
