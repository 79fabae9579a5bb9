import type * as msg from '#types/proto';
import type { MaterialEntry } from './material/MatM';

declare module '#m/net/EId' {
  interface Events {
    ON_MAT_ALL_DAT: [entries: MaterialEntry[]];
    On_InsMatePurchase: [id: number];

    On_S2CTeamInstanceData: [message: msg.S2CTeamInstanceData];
    On_S2CTeamInstanceMatching: [matching: msg.S2CTeamInstanceMatching];
    /** Every ranking, whoever asked for it. */
    On_TeamInstanceRank: [reply: msg.S2CAllRank];

    On_TEST_ALL_DATA: [reply: msg.S2CInstanceSLInfo];
    On_CHEER_DATA: [reply: msg.S2CInsSLInspire];
    /** New bonuses bought with ingots; with jade. */
    On_ADD_Cont1: [count: number];
    On_ADD_Cont2: [count: number];
    On_KILL_DATA: [added: number];
    On_Test_Run: [];

    On_Trea_Join: [];
    On_Trea_Leave: [];
    On_Trea_Point: [reply: msg.S2CGetDigTreasurePoint];
    On_Trea_Dig: [reply: msg.S2CDigTreasure];
    On_Trea_Fight: [reply: msg.S2CDigTreasureFight];
    On_Trea_DigLog: [lines: string[], type: number];
    /** A step of a dig was refused, or got no answer. */
    On_Trea_Refused: [];
  }
}
