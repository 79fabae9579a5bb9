import type { MergeFirstEvent } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_MergeFirstEvents: [events: MergeFirstEvent[]];
  }
}
