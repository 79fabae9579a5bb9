import { ClientBattle } from '#m/battle/ClientBattle';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Views } from '#m/ui/Views';
import { CommonNet } from '#s/com/CommonNet';
import type { Feature } from '#s/reg/Feature';
import { BatM } from './BatM';
import { BatRst, loadFor } from './BatRst';
import { BatRtL } from './BatRtL';
import { BatRtN } from './BatRtN';
import { Outcome, ROUTE } from './kinds';
import { ResultPlugs } from './ResultPlugs';

export default {
  models() {
    ClientBattle.I.topUIChild.push('BatGKW');
    const { panels } = ResultPlugs.I;
    panels[BATTLE_TYPE.sect_Boss] = (report, overRound) => BatRst.I.shwResult(report, overRound);
    panels[BATTLE_TYPE.CATCH_PET] = (report) => {
      const result = BatRtN.I.catchResult ?? { MonsterId: 0, Win: Number(report.Type === Outcome.win) };
      BatRtN.I.catchResult = null;
      loadFor(report, ROUTE.catch, () => Views.CthPet.S(result, report));
    };
    return [CommonNet.I, BatM.I, BatRtL.I];
  },
  packets: () => [BatRtN.I],
} satisfies Feature;
