import type { S2CFamilyJJCJoin } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CFamilyJJCData: [];
    On_scFamStat: [];
    On_scFamGetAward: [];
    On_scFamButTimes: [];
    On_S2CGetFamilyJJC: [];
    On_S2CFamilyJJCAdd: [];
    On_S2CFamilyJJCJoin: [reply: S2CFamilyJJCJoin];
    On_S2CFamilyJJCRank: [];
    S2CFamilyJJCGetBuyInfo: [];
    On_S2CFamilyJJCFight: [];
    On_Cancel_Jzjj_Auto: [];
  }
}
