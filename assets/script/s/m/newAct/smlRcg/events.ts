import type { S2CGetRechargeTurntabLog } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CGetActRechargeTurntabInfo: [];
    On_S2CActRechargeTurntabItem: [];
    On_S2CGetRechargeTurntabLog: [reply: S2CGetRechargeTurntabLog];
    On_GetRechargeGearData: [];
    On_RechargeGearDraw: [];
  }
}
