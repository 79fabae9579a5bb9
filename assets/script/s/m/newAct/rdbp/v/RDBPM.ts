import type { Row } from '#m/cfg/Config';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { ActM } from '#s/m/activy/ActM';
import { HeatReward } from '../ids';
import { CampPKM, highestOf } from './CampPKM';

/** The heat vote: each camp earns boxes, and before the end no vote counts any more. */
export class RDBPM extends CampPKM {
  static get I(): RDBPM {
    return single(RDBPM);
  }

  /** `claimed` lists all rewards of the activity, whose ids differ. */
  setRewards(claimed: number[], type: HeatReward): void {
    const data = this.getActData();
    if (data) data[type === HeatReward.own ? 'Rewards' : 'ServerRewards'] = claimed;
  }

  getRewardCfgByType(actId: number, type: HeatReward): Row<'Cfg_ActReachReward'>[] {
    return this.getActRewardCfg(actId)
      .filter(({ Type }) => Type === type)
      .sort((a, b) => a.Score - b.Score);
  }

  getBarMaxVal(actId: number, type: HeatReward): number {
    return highestOf(this.getRewardCfgByType(actId, type));
  }

  /** When the settlement begins, in server seconds; 0 for a vote that does not end. */
  getCloseTime(actId: number): number {
    const { EndTime } = ActM.I().getAcvitityData(actId);
    return EndTime && EndTime - (this.getActConfig(actId)?.SettleSeconds ?? 0);
  }

  isCloseTime(actId: number): boolean {
    const begins = this.getCloseTime(actId);
    return begins > 0 && Now() >= begins;
  }
}
