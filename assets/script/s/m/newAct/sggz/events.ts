import type { S2CDoPlayDice, S2CPlayDice, S2CPlayDiceGift } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_PlayerDice: [board: S2CPlayDice];
    On_DoPlayDice: [thrown: S2CDoPlayDice];
    On_ReceiveLayerRwd: [actId: number];
    On_PlayDiceGift: [gifts: S2CPlayDiceGift];
    /** The player has chosen the point of the next throw. */
    On_SelectDiceNum: [actId: number, point: number];
  }
}
