/**
 * Merges the beast events, with their argument tuples, into Events.
 */
declare module '#m/net/EId' {
  interface Events {
    On_BeastList: [];
    On_Beast: [beastId: number];
    On_BeastStarUp: [newPiece: string];
    On_BeastWear: [beastId: number];
    On_BeastSelfUp: [beastId: number];
  }
}

export {};
