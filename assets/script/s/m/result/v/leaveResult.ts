import { guarded } from '#engine';
import { SceneBattle } from '#m/battle/SceneBattle';
import type { S2CPrizeReport } from '#types/proto';
import { BatRtL } from '../BatRtL';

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
