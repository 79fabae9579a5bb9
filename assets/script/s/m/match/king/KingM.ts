import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { RewardM } from '#s/com/model/RewardM';
import type { S2CKingInfo, S2CKingState } from '#types/proto';
import { type KingLevel, levelOfStars } from './levels';

/** The king contest: the role's stars and matches, and the state of the week. */
export class KingM extends ModBse {
  static get I(): KingM {
    return single(KingM);
  }

  KingInfo: S2CKingInfo | null = null;
  KingState: S2CKingState | null = null;
  /** Kept here, because every fight ends the page. */
  autoMatch = false;

  setKingInfo(info: S2CKingInfo): void {
    this.KingInfo = info;
    E.I.onE(EId.On_S2CKingInfo);
  }

  setKingState(state: S2CKingState): void {
    this.KingState = state;
    E.I.onE(EId.On_S2CKingState);
  }

  getKingInfo(): S2CKingInfo | null {
    return this.KingInfo;
  }

  getKingState(): S2CKingState | null {
    return this.KingState;
  }

  getKingRank(stars: number) {
    return levelOfStars(Config.I.Cfg_KingRank_Data, stars);
  }

  /** The share of the prizes that today's next victory brings. */
  get income(): 1 | 0.5 | 0 {
    const { KingBuyTimeAll, KingBuyTimeHalf } = Config.I.Cfg_Config_King_Data;
    const reaches = (threshold: string) => Number(threshold) > 0 && RoleM.I.d.KingFightTimes >= Number(threshold);
    if (reaches(KingBuyTimeAll)) return 0;
    return reaches(KingBuyTimeHalf) ? 0.5 : 1;
  }

  gRankPrize(place: number): string {
    const row = Config.I.Cfg_KingWeekPrize_Data[place];
    return row ? RewardM.I.gReward(row.Prize) : '';
  }

  /** Highest first. */
  getLvGift(): KingLevel[] {
    return rowsOf(Config.I.Cfg_KingRank_Data).toSorted((a, b) => b.Id - a.Id);
  }
}
