import { single } from '#m/uts/single';
import type { S2CPrizeReport } from '#types/proto';

/** `overRound` is how the fight ended; `BatM.I.getFalDesc` words it. The panel then calls `BatRtL.I.finishWith`. */
type OpenPanel = (report: S2CPrizeReport, overRound: number) => void;
type ByFight<T> = Record<number, T | undefined>;

/** What features add to the results of their fights, by battle type, in `models` of their `feature.ts`. */
export class ResultPlugs {
  static get I(): ResultPlugs {
    return single(ResultPlugs);
  }

  /** In place of the usual panels, however the fight ended. */
  readonly panels: ByFight<OpenPanel> = {};
  /** Only where no usual panel fits. */
  readonly lastPanels: ByFight<OpenPanel> = {};
  /** The caption of the stage win panel, and up to two lines of rich text. */
  readonly captions: ByFight<(report: S2CPrizeReport) => { caption: string; lines: string[] }> = {};
}
