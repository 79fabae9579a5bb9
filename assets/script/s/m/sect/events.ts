import type { FamilyMember, S2CSectActTime, S2CSectFightRank, S2CSectFightReports, S2CSectMyRank } from '#types/proto';
import type { PtrHead } from './offRwd/PtrHead';

declare module '#m/net/EId' {
  interface Events {
    On_Sect_ChangName: [];
    On_Sect_ChangNoc: [];
    On_Sect_LevelPrize: [];
    /** The badge of the sect, or of the family, has changed. */
    On_SectSetSymbolId: [];
    On_Sect_Members: [];
    On_Sect_Prestige: [];
    On_LevelSectSkill: [];
    On_LevelSectSkillMaster: [];
    /** The seats of the shown mountain, or the own seat. */
    On_Sect_Seats: [];

    On_Sect_TimeSam: [times: S2CSectActTime];
    On_Sect_MyRank: [own: S2CSectMyRank];
    On_Sect_FightRank: [ranking: S2CSectFightRank];
    On_Sect_FReports: [duel: S2CSectFightReports];
    On_Sect_StateChange: [];
    On_Sect_WorSOrTrib: [];
    On_Sect_JobRank: [];

    S2CPlayerXZXS: [];
    S2CXZXSGetAllCanStartTask: [];
    UptOtherHelpPartner: [];
    XZXSParterSelect: [head: PtrHead];
    XZXSParterCancel: [head: PtrHead];

    On_Sect_FamInfo: [];
    On_Sect_FamList: [];
    On_Sect_CreatFam: [];
    On_Sect_FamApply: [];
    On_Sect_FamDnt: [];
    On_Sect_FamPgl: [];
    /** The family record is stale: listeners ask for it again. */
    On_Sect_FanRefresh: [];
    On_Sect_FamPan: [tab: number];
    /** `offline` is in days. */
    On_Fam_ClickU: [tapped: { data: FamilyMember; index: number; offline: number }];
    On_Fam_LevelPrize: [];
  }
}
