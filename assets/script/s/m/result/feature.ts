import { Views } from '#m/ui/Views';
import { CommonNet } from '#s/com/CommonNet';
import type { Feature } from '#s/reg/Feature';
import { BatJJCData } from './BatJJCData';
import { BatM } from './BatM';
import { loadFor } from './BatRst';
import { BatRtL } from './BatRtL';
import { BatRtN } from './BatRtN';
import { Outcome, ROUTE } from './kinds';
import { ResultPlugs } from './ResultPlugs';

export default {
  models() {
    const { panels } = ResultPlugs.I;
    panels.arena = ({ report, kind, overRound }) => {
      const data = new BatJJCData().initBat(report, kind);
      loadFor(report, ROUTE.arena, () => Views.BatJJC.Show(data, overRound));
    };
    panels.kingContest = (result) => loadFor(result.report, ROUTE.kingContest, () => Views.BatRWZ.Show(result));
    panels.catch = ({ report }) => {
      const result = BatRtN.I.catchResult ?? { MonsterId: 0, Win: Number(report.Type === Outcome.win) };
      BatRtN.I.catchResult = null;
      loadFor(report, ROUTE.catch, () => Views.CthPet.S(result, report));
    };
    return [CommonNet.I, BatM.I, BatRtL.I];
  },
  packets: () => [BatRtN.I],
} satisfies Feature;
