import type { ExploreLineup, ExploreTaskBaseInfo } from '#types/proto';
import type { SearchTaskType } from '../SYConfig';
import type { PartnerWish } from './partnerWishes';

declare module '#m/net/EId' {
  interface Events {
    /** The menu over a cell of the domain's map has closed. */
    On_SYMap_HideOperResult: [];

    /** A kind of site was laid out anew. */
    On_SYSearch_UpdateMapInfo: [kind: ExploreTaskBaseInfo];
    On_SYSearch_UpdateProgress: [block: number];
    /** The own partners who fight one boss. */
    On_SYSearch_UpdateTaskInfo: [lineup: ExploreLineup];
    On_SYSearch_UpdateSealTaskInfo: [];
    On_SYSearch_UpdateCollectProgress: [];
    On_SYSearch_UpdateRewardStatus: [];
    On_SYSearch_UpdateLevelReward: [];
    On_SYSearch_UpdateBossRankData: [];
    On_SYSearch_TaskRefresh: [kind: SearchTaskType];
    /** The own figure runs to a find and waits there until that moment. */
    On_SYSearch_GoToCollect: [block: number, until: number];

    On_PartnerChoose_UpdateFightValue: [];
    /** Without a function type nobody was chosen. */
    On_PartnerChoose_Select: [
      wishes: readonly PartnerWish[],
      funcType?: number,
      partnerId?: number,
      power?: number,
      petId?: string,
    ];
  }
}
