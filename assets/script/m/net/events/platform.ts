import type { LiveTask, OtherGame } from '#m/sdk/host';

declare module '#m/net/EId' {
  interface Events {
    /** Carries back whatever the caller of `share` passed. */
    On_Share_Success: [payload: unknown];
    On_MoreOtherGame: [games: OtherGame[]];
    On_LiveStreaming_TaskBack: [tasks: LiveTask[]];
    On_LiveStreaming_ReceiveRewards: [task: LiveTask];
  }
}
