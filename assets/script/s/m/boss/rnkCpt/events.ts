import type * as proto from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CBangDanJJInfo: [];
    On_S2CBangDanJJRankInfo: [ranking: proto.S2CBangDanJJRankInfo];
    On_S2CBangDanJJTimesInfo: [times: proto.S2CBangDanJJTimesInfo];
    On_S2CBangDanJJStateInfo: [state: proto.S2CBangDanJJStateInfo];
    On_S2CBangDanJJViewFight: [fight: proto.S2CBangDanJJViewFight];
    /** The player has looked at a boss whose badge was lit. */
    On_BangDanJJChecked: [];
  }
}
