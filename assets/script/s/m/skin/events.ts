import type { SkinsExtData } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_Skin_SkinUnlock: [skinId: number];
    On_Skin_SkinUp: [skinId: number];
    On_S2CWearSkin: [skinId: number];
    On_S2CDropSkin: [skinId: number];
    On_WearSuit: [];
    On_DropSuit: [];
    On_Skin_SuitExtAttr: [activated: 1];
    /** An extension line was unlocked or has risen. The role holds the record already. */
    On_SkinExtChange: [record: SkinsExtData];
    /** Follows `On_SkinExtChange` for a war god's skin. */
    On_WarriorGoldChangeInfo: [record: SkinsExtData];
  }
}
