import { single } from '#m/uts/single';
import { CampPKM, highestOf } from '#s/m/newAct/rdbp/v/CampPKM';
import type { S2CDoVote } from '#types/proto';

/** The popularity vote of the anniversary. */
export class SSBPM extends CampPKM {
  static get I(): SSBPM {
    return single(SSBPM);
  }

  /** A vote tells the total of the player's camp only. */
  setMyScore({ MyScore, Score }: S2CDoVote): void {
    const data = this.getActData();
    if (data) Object.assign(data, { MyScore, [data.MyCamp === 1 ? 'AScore' : 'BScore']: Score });
  }

  getMyScore(): number {
    return this.getActData()?.MyScore ?? 0;
  }

  setRewards(claimed: number[]): void {
    const data = this.getActData();
    if (data) data.Rewards = claimed;
  }

  getRewards(): readonly number[] {
    return this.getActData()?.Rewards ?? [];
  }

  getBarMaxVal(actId: number): number {
    return highestOf(this.getActRewardCfg(actId));
  }

  getRwdStrList(actId: number): string[] {
    const { AWin = '', AFail = '', BWin = '', BFail = '' } = this.getActConfig(actId) ?? {};
    return [AWin, AFail, BWin, BFail];
  }

  getRwdNameList(actId: number): string[] {
    return (this.getActConfig(actId)?.RewardDsc ?? '').split('|');
  }
}
