import type { S2COwnerInfo } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** The player who was last asked for with `RoleN.C2SOtherInfo`. */
    On_BShowOwnerInfo: [player: S2COwnerInfo];
  }
}
