import type * as proto from '#types/proto';
import type { WarUnitDt } from './units';

declare module '#m/net/EId' {
  interface Events {
    On_TianTi_StateInfo: [state: proto.S2CTTStateInfo];
    On_TianTi_PanelInfo: [panel: proto.S2CTTPanelInfo];
    On_TianTi_TargetList: [rivals: readonly proto.TTPlayer[]];
    On_TianTi_BuyInfo: [offer: proto.S2CTTGetBuyInfo];
    On_TianTi_HallData: [hall: proto.S2CTTHallData];
    On_TianTi_TeamBattleList: [teams: proto.S2CTTTeamBattleList];
    On_TianTi_Rank: [ranking: proto.S2CTTRankData];
    On_TianTi_RecordList: [records: readonly proto.TTFightRecord[]];
    /** The page is gone: its popups close. */
    On_Tip_close: [];
    /** A unit of the line-up's list was chosen; without one, none is. */
    On_TianTi_WarSel: [unit: WarUnitDt | undefined, index: number];
  }
}
