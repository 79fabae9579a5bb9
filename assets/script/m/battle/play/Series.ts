import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import type { S2CBattlefieldReport } from '#types/proto';

export const isLadder = (kind: number) => kind === BATTLE_TYPE.TianTi_Dan || kind === BATTLE_TYPE.TianTi_Shuang;
const isFamily = (kind: number) => kind === BATTLE_TYPE.Family_Fight;

/** The reports of a family or ladder series, which are played one after another and ended as one. */
export class Series {
  /** The index of the fight that is playing. */
  index = 0;
  isAllSkip = false;
  private readonly reports: S2CBattlefieldReport[];

  constructor(first: S2CBattlefieldReport) {
    this.reports = [first];
  }

  get hasSeveral(): boolean {
    return this.reports.length > 1;
  }

  /** Queues a report that belongs to this series. */
  accepts(report: S2CBattlefieldReport): boolean {
    const belongs = [isFamily, isLadder].some((isOfKind) => isOfKind(this.reports[0].T) && isOfKind(report.T));
    if (belongs) this.reports.push(report);
    return belongs;
  }

  advance(): S2CBattlefieldReport | undefined {
    return this.isAllSkip ? undefined : this.reports[++this.index];
  }
}
