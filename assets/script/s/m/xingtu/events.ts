import type * as msg from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CStarInfoByType: [reply: msg.S2CStarInfoByType];
    On_StarMapData: [records: msg.StarPosRecord[], mapId: number, type: number];
    On_StarPosLevUp: [reply: msg.S2CStarPosLevelUp];
    On_StarMapLevel: [reply: msg.S2CStarMapLevel];
    On_S2CSelectStarSkill: [chosen: msg.StarActSkill[]];
    On_StarMap_GearInfoUpt: [];
    /** A position was tapped: the others drop their marks. */
    On_StarPosNodeSel: [];
    On_SupStarMapLabState: [];
    On_StarPosScroll: [];
  }
}
