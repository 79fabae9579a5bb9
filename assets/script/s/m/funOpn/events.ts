import type { Row } from '#m/cfg/Config';

declare module '#m/net/EId' {
  interface Events {
    On_Entrance_ReceiveGift: [];
    On_FunIconSel: [row: Row<'Cfg_Client_Fn'>];
  }
}
