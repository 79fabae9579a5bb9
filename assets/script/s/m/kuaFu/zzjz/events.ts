import type * as msg from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_GetPrefectWarData: [reply: msg.S2CGetPrefectWarData];
    On_GetPrefectWarHireLi: [reply: msg.S2CGetPrefectWarHireList];
    On_GetPrefectWarHire: [reply: msg.S2CPrefectWarHire];
  }
}
