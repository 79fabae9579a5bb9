import type { EquipData } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** `GhostM` holds a fresh record. */
    On_ZV_Change: [];
    On_ZV_RoleClk: [index: number];
    On_ZV_EqpClk: [slot: EquipData];
  }
}
