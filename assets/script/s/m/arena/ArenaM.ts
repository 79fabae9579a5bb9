import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { JJCM } from '#s/m/match/jjc/JJCM';
import { KingM } from '#s/m/match/king/KingM';
import type { S2CKingInfo, S2CKingState } from '#types/proto';

/** The arena and the king contest as the first-generation windows and the player card see them. It keeps nothing itself. */
export class ArenaM extends ModBse {
  static get I(): ArenaM {
    return single(ArenaM);
  }

  readonly getKingRank = (stars: number) => KingM.I.getKingRank(stars);
  readonly getKingInfo = () => KingM.I.getKingInfo();
  readonly getKingState = () => KingM.I.getKingState();
  readonly setKingInfo = (info: S2CKingInfo) => KingM.I.setKingInfo(info);
  readonly setKingState = (state: S2CKingState) => KingM.I.setKingState(state);
  readonly getJJCPrizeByRank = (rank: number) => JJCM.I.getJJCPrizeByRank(rank);
  readonly getJJCPrize = () => this.getJJCPrizeByRank(RoleM.I.d.JJCRank);

  get NO1ID(): number {
    return JJCM.I.NO1ID;
  }

  set NO1ID(userId: number) {
    JJCM.I.NO1ID = userId;
  }

  get JJCList() {
    return { Roles: JJCM.I.JJCList.flatMap((entry) => entry?.jjcRole ?? []) };
  }

  get roles(): RoleM[] {
    return JJCM.I.JJCList.flatMap((entry) => entry?.role ?? []);
  }
}
