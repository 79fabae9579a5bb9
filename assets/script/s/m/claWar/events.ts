import type * as msg from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_GetAllFTList: [];
    On_S2CGetFTSearch: [reply: msg.S2CGetFTSearch];
    On_S2CGetFTApply: [];
    On_S2CCreateFT: [];
    On_S2CGetFTHaloInfo: [reply: msg.S2CGetFTHaloInfo];
    On_S2CGetFTInfo: [info: msg.S2CGetFTInfo];
  }
}
