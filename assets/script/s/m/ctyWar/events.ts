import type * as proto from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** The city cells must be drawn anew. */
    On_DeclareList: [];
    On_CityWarRankData: [];
    On_CityWarSceData: [war: proto.S2CCityWarData];
    On_CityWarMapData: [city: proto.CityRecord];
    On_CityWarCrystal: [crystals: proto.S2CCityWarCrystal];
    On_CityWarMyScore: [score: proto.S2CCityWarMyScore];
    /** When the role may challenge again, in seconds. */
    On_CityWarCleanCd: [end: number];
    On_CityWarByKilled: [killer: proto.S2CCityWarByKilled];
    On_CityWarWinner: [result: proto.S2CCityWarWinner];
    On_S2CCityWOpenBox: [reply: proto.S2CCityWOpenBox];

    // These serve the sect war as well.
    On_CityWNearbyTar: [nearby: proto.S2CCityWNearby];
    On_CityWNearbyItem: [enemy: proto.WarEnemy];
    On_CityWFightEnd: [result: proto.S2CCityWFightEnd];
    On_CityWarLeave: [];
  }
}
