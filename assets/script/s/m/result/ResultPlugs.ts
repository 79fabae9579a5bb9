import { single } from '#m/uts/single';
import type { S2CPrizeReport } from '#types/proto';
import type { BattleType } from './kinds';

/** What a feature's own result panel is given. */
export interface Result {
  report: S2CPrizeReport;
  kind: BattleType;
  /** How the fight ended; `BatM.I.getFalDesc` words it. */
  overRound: number;
  /** For the result frame. */
  isSucc: number;
}

export type ForeignPanel = 'arena' | 'kingContest' | 'catch' | 'zoo' | 'bossRank';

/** The result panels and captions that other features add. Each sets its own in `models` of its `feature.ts`. */
export class ResultPlugs {
  static get I(): ResultPlugs {
    return single(ResultPlugs);
  }

  /** Opens the panel, which then calls `BatRtL.I.finishWith`. A result without its panel is claimed unseen. */
  readonly panels: Partial<Record<ForeignPanel, (result: Result) => void>> = {};
  /** By battle type: whether such fights begin by themselves now. Their results keep off an open window. */
  readonly automatic: Record<number, (() => boolean) | undefined> = {};
  /** By battle type: the caption of the stage win panel, and up to two lines of rich text. */
  readonly captions: Record<number, ((report: S2CPrizeReport) => { caption: string; lines: string[] }) | undefined> =
    {};
}
