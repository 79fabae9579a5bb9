import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { numbersOf, str2Array } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { RewardM } from '#s/com/model/RewardM';
import { ActNtM, TimeActId } from '#s/m/actNte/ActNtM';
import type * as proto from '#types/proto';
import { JXSCState } from './ids';

export { JXSCState };

/** The extreme survival: its stage and its rank prizes. */
export class JXSCM extends ModBse {
  static get I(): JXSCM {
    return single(JXSCM);
  }

  stateData: proto.S2CJXSCStageChange | null = null;
  intervalD: proto.S2CJXSCSignUpInterval | null = null;

  get timesLeft(): number {
    return Math.max(0, Config.I.Cfg_Config_JXSC.JXSCDayJoinTimes - RoleM.I.d.JXSC_Join_Times);
  }

  /** Whether one can sign up. */
  isOpen(): boolean {
    if (this.stateData) return this.stateData.Stage === JXSCState.SignUp;
    const start = ActNtM.I.gNStart(TimeActId.survival);
    return start <= Now() && Now() < start + Config.I.Cfg_Config_JXSC.JXSCInterval;
  }

  gGift(rank: number, layer = 1): { a: number; b: number }[] | null {
    let group = 0;
    for (const { Rank, FuirstRewards, SecondRewards } of Config.I.Cfg_Act_JXSC_RankPrize) {
      const [lowest, highest] = numbersOf(Rank);
      const isRange = highest !== undefined;
      if (isRange && (rank < lowest || rank > highest)) continue;
      group = layer === 1 ? FuirstRewards : SecondRewards;
      if (isRange) break;
    }
    const goods = RewardM.I.gReward(group);
    return goods ? str2Array(goods) : null;
  }
}
