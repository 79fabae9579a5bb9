import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CDoPlayDice, type S2CPlayDice } from '#types/proto';
import { SGGZM } from './SGGZM';

/** The requests of the dice boards. */
export class SGGZN extends NetBse {
  static get I(): SGGZN {
    return single(SGGZN);
  }

  override init(): void {
    const bus = E.I;
    this.hearDone(ProtoId.S2CPlayDice_ID, (reply) => this.onBoard(reply));
    this.hearDone(ProtoId.S2CDoPlayDice_ID, (reply) => this.onThrow(reply));
    this.hearDone(ProtoId.S2CReceiveFloorReward_ID, ({ ActId }) => bus.onE(EId.On_ReceiveLayerRwd, ActId));
    this.hearDone(ProtoId.S2CPlayDiceGift_ID, EId.On_PlayDiceGift);
  }

  c_playerDice(ActId: number): void {
    this.send(ProtoId.C2SPlayDice_ID, { ActId });
  }

  /** `Pos` is the chosen point, or 0. */
  c_DoDice(ActId: number, ItemId: number, Pos: number, Auto: number, refused: () => void): boolean {
    const request = { ActId, ItemId, Pos, Auto };
    return this.ask(ProtoId.C2SDoPlayDice_ID, request, { refused });
  }

  c_LayerRwd(ActId: number): void {
    this.ask(ProtoId.C2SReceiveFloorReward_ID, { ActId });
  }

  c_DiceGift(ActId: number): void {
    this.send(ProtoId.C2SPlayDiceGift_ID, { ActId });
  }

  private onThrow(thrown: S2CDoPlayDice): void {
    const board = SGGZM.I.boards.get(thrown.ActId);
    if (board) {
      board.Pos = thrown.Pos;
      board.Marks = thrown.Marks;
    }
    E.I.onE(EId.On_DoPlayDice, thrown);
  }

  private onBoard(board: S2CPlayDice): void {
    SGGZM.I.boards.set(board.ActId, board);
    E.I.onE(EId.On_PlayerDice, board);
  }
}
