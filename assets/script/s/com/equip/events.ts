import type { S2CEquipForge, S2CEquipLevelUp, S2CEquipRefine, S2CEquipStars } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** A partner's equipment record has arrived or changed. */
    On_EquipInfo: [];
    On_EquipWear: [];
    On_OneWearEquip: [];
    On_EquipStarUp: [result: S2CEquipStars];
    On_EquipForge: [result: S2CEquipForge];
    On_EquipLevelUp: [result: S2CEquipLevelUp];
    On_EquipRefine: [result: S2CEquipRefine];
  }
}
