import type * as proto from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_SectWarData: [war: proto.S2CSectWarData];
    /** A layer's city prize is claimed. */
    On_SWGetCityPrize: [layer: number];
    On_SectGetRank: [ranking: proto.S2CSectWarRank];
    On_SWGScorePrize: [kind: number];
    On_SectLeaderData: [leaders: proto.S2CSectWarLeader];

    // On the battle map.
    On_SectWarMapData: [city: proto.SectCity];
    On_SectWarWarrior: [statue: proto.S2CSectWarWarrior];
    On_SectWarMyScore: [score: proto.S2CSectWarMyScore];
    /** When the role may challenge again, in seconds. */
    On_SectWarPVPCD: [end: number];
    On_SectWarWinner: [result: proto.S2CSectWarWinner];
    On_SectWarOpenBox: [reply: proto.S2CSectWarOpenBox];
    On_SctWarByKilled: [killer: proto.S2CSectWarByKilled];
    On_SectDieMostPlayer: [userId: number];
    On_SctWarGetScoreP: [prizes: proto.S2CSectWarScorePrize];
    On_SWAutoPrzie: [prize: proto.S2CSectWarAutoPrize];
    On_S2CSWPReport: [report: proto.S2CSectWarPrizeReport];
  }
}
