import type * as msg from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_TTBossActInfo: [message: msg.S2CTtBossActInfo];
    On_TTBossInfo: [];
    On_TTBosFgtEndReport: [];
    On_S2CTtBossTeamDataRank: [message: msg.S2CTtBossTeamDataRank];
    On_S2CTtBossInspire: [message: msg.S2CTtBossInspire];
  }
}
