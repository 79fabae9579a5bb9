import type { ItemInfo } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_ZSFL_Rwd: [prizes: readonly ItemInfo[]];
    On_ZSFL_Rst: [];
  }
}
