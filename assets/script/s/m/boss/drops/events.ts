import type { S2CGetDropItems } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CGetDropItems: [list: S2CGetDropItems];
  }
}
