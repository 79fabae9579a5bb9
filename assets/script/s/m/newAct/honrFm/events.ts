import type { AiaPly } from '#m/act/AiaPly';
import type { S2CShenYuHallTopPlayer } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_SYDT_QUIT: [];
    /** The server lets the role through a gate. */
    On_SYDT_FLOOR_GOTOOTHER: [];
    On_SYSJ_Info: [info: S2CShenYuHallTopPlayer];
    /** The list of those who stand in the hall is new. */
    On_SYDT_SCENE_INOF: [];
    /** The hall's champion, or what the player did there today, has changed. */
    On_SYDT_REFUI_INFO: [];
    On_SYDT_PRAY_SUC: [];
    /** A season's ranking has come. */
    On_SYDT_RANK: [];
    On_SYDT_OPEN_BOX: [id: number, box: AiaPly];
  }
}
