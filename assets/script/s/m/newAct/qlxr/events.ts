import type { S2CActTheme3TaskFastFinish } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_ActTheme3Data: [];
    On_ActTheme3TaskFastFinish: [reply: S2CActTheme3TaskFastFinish];
  }
}
