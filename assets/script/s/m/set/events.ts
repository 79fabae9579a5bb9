import type { GamAstTask, HelperLogEntry } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_Change_NameAndeSex: [];
    On_CreateRole_Suc: [];
    On_Change_Music_State: [off?: boolean];
    On_GetHelperCfg: [stored: GamAstTask[]];
    On_StartHelper: [];
    /** Hosting still counts as on while this is heard, so that its masks can be lifted. */
    On_StopHelper: [];
    On_GetHelperNext: [task: GamAstTask | null];
    On_GetHelperLog: [log: HelperLogEntry[]];
    On_HelperTips: [];
    /** A feature ends hosting. */
    On_SetStopHelper: [];
    /** Hosting asks the challenge scene, where the role already is, to fight on. */
    On_nextAutoFight: [];
    On_YJFB_Enter: [stage: { FuBenId: number; GuanQiaId: number }];
  }
}
