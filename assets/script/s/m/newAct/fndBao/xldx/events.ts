import type { S2CSeekingDragonRoll, SeekDragonEvent } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** The cells of the floor have come. */
    On_SeekingDragonData: [];
    On_S2CSeekingRoll: [roll: S2CSeekingDragonRoll];
    /** An event was met, and its cell is free of it. */
    On_S2CSeekingDragonEventOpen: [event: SeekDragonEvent];
    On_S2CSeekingDragonGetAllTimeEvent: [events: readonly SeekDragonEvent[]];
    On_S2CSeekingDragonGetEventLog: [reply: { Log: readonly string[] }];
    /** A floor reward was claimed. */
    On_S2CSeDPrize: [id: number];
    /** The player has looked at the events. */
    On_XldxEventClick: [];
  }
}
