import type { S2CFYTZGetBindUserInfo, S2CGetHelpXunBaoData, S2CGetShowUserInfo } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_BD_UserInfo: [card: S2CGetShowUserInfo];
    On_FYTZ_UserInfo: [partner: S2CFYTZGetBindUserInfo];
    On_HYZL_XBData: [data: S2CGetHelpXunBaoData];
    /** The player has found a partner, or parted. */
    On_FYTZ_Bound: [];
  }
}
