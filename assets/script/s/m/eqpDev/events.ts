declare module '#m/net/EId' {
  interface Events {
    /** The record of a part, or the suit of the worn pieces, has changed. */
    On_EqpDevChanged: [];
    On_EqpStrengthSuccess: [part: number];
    On_EqpStrengthOnekeySuccess: [parts: number[]];
    On_EqpStrengthSuitChanged: [];
    On_EqpForgeSuccess: [part: number];
    On_EqpForgeLuckChanged: [];
    On_EqpSteelSuccess: [part: number];
    On_EqpSteelFail: [part: number];
    On_EqpDevUpSSelect: [instanceId: string];
    On_RiseStarSucc: [instanceIds: string[]];
    On_EqpDujinBack: [result: { NewLevel: number; EquipPart: number }];
    On_EqpShenDuanInfo: [];
    On_EquipShenDuanActive: [part: number];
    On_EquipShenDuanLev: [part: number];
    On_EquipShenDuanGrade: [part: number];
    On_DaZ_Suc: [];
    On_StickSuccess: [];
    On_StickProp: [itemId: number, count: number];
  }
}

export {};
