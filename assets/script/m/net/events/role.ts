import type { RoleAttrs } from '#m/mgr/RoleMD';

declare module '#m/net/EId' {
  interface Events {
    /** Holds every attribute that the update carried, also those whose value stayed the same. */
    On_RoleAttr_Change: [changed: Partial<RoleAttrs>];
    On_RoleAttr_Change1: [before: RoleAttrs];
    /** Once per run, after the first update. */
    On_RoleAttr_Init: [];
    /** Only ever raised keyed by an attribute's name: listen to `RoleM.I.getAttrEId(name)`. */
    On_RoleAttr_One: [value: number | string | undefined, before: number | string | undefined];
    On_Avatar_Update: [];
    On_Role_Exp_Change: [];
    On_Role_LevelUp: [before: RoleAttrs];
    On_Role_Medal_Change: [];
    On_Role_Cup_Change: [];
    On_Role_CurrStage_Change: [];
    On_Role_StageDrawTimes_Change: [];
    On_Role_AutoStage_Change: [];
    /** Every fight value other than 0 that arrives; the rise popup listens. */
    On_Role_FightValue: [fightValue: number];
    On_EqpJlBack: [];
    On_BGMusic_Change: [volume: number];
    On_EffectMusic_Change: [volume: number];
    On_ClientDB_Change: [];
  }
}
