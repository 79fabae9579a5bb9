import type { Row } from '#m/cfg/Config';
import type { S2CGetBindPhoneInfo, S2CGetMpFocusInfo } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** Without a row, all have ended. */
    On_Activity_Popup_End: [activity?: Row<'Cfg_Active_Data'>];
    /** A countdown of the calendar has run out. */
    On_Activity_Refreah: [];
    On_S2CGetBindPhoneInfo: [info: S2CGetBindPhoneInfo];
    On_S2CGetMpFocusInfo: [info: S2CGetMpFocusInfo];
  }
}
