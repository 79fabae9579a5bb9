import { ClientBattle } from '#m/battle/ClientBattle';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import { inGreen } from '#m/uts/tints';
import { CommonNet } from '#s/com/CommonNet';
import type { Feature } from '#s/reg/Feature';
import type { S2CPrizeReport } from '#types/proto';
import { BatM } from './BatM';
import { BatRst, loadFor } from './BatRst';
import { BatRtL } from './BatRtL';
import { BatRtN } from './BatRtN';
import { DOMAIN_FIGHTS, GATE_FIGHTS, Outcome, ROUTE } from './kinds';
import { ResultPlugs } from './ResultPlugs';

const dealtDamage = ({ Data: [damage] }: S2CPrizeReport) => ({
  caption: '',
  lines: damage ? [`本次战斗，你造成${inGreen(ConvertNum(damage))}伤害`] : [],
});

export default {
  models() {
    ClientBattle.I.topUIChild.push('BatGKW');
    const { panels, captions } = ResultPlugs.I;
    for (const battleType of [...DOMAIN_FIGHTS, ...GATE_FIGHTS]) captions[battleType] = dealtDamage;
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
