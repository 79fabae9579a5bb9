import type * as proto from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_S2CGetLimitFightData: [];
    /** Without a record, it is the ranking of the sects that has come. */
    On_S2CLimitFightRank: [record?: proto.S2CLimitFightRank];
    On_S2CRecLimitFightSpeedReward: [];
  }
}
