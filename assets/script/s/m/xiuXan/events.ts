import type { Row } from '#m/cfg/Config';
import type { Attribute } from '#s/com/attr/Attribute';

export interface RebirthReply {
  rCfg: Row<'_Cfg_Reborn'> | null;
  rAttr: Attribute | null;
  maxR: number;
}

export interface Milestone {
  r: number;
  b: number;
  desc: string;
}

declare module '#m/net/EId' {
  interface Events {
    On_RM_Open: [];
    /** The realm's level or experience has been set. */
    On_RM_LevelChange: [];
    On_RM_TaskChange: [];
    On_RM_PrizeChange: [];
    On_RM_GetRealmDayPrize: [];

    On_RebornCfg_Q: [];
    On_NextRebornCfg_Q: [];
    On_RebornTask_Q: [];
    On_RebornCfg_P: [reply: RebirthReply];
    On_NextRebornCfg_P: [reply: RebirthReply];
    On_NextRebornSkill_P: [skill: Row<'Cfg_Skill_Data'> | null, rebirth?: number, stage?: number];
    On_RebUpStarDesc_P: [milestone: Milestone];
    On_RebornTask_P: [tasks: readonly Row<'_Cfg_RebornTask'>[] | undefined];
    On_RebornUpSucc_P: [];
    On_RebornPillSucc_P: [];
    On_RebornPillStick_P: [];
  }
}
