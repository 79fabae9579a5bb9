import type { S2CActTheme2Do, S2CActTheme2Lucky, S2CGetTaskPrize, S2CTheme2TreasuryState } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_ActTheme2EGG: [luck: S2CActTheme2Lucky];
    On_ActTheme2EGGKnock: [prizes: S2CActTheme2Do];
    On_ActTheme2Treasury: [state: S2CTheme2TreasuryState];
    On_ActTheme2PrizeCB: [reply: S2CGetTaskPrize];
  }
}
