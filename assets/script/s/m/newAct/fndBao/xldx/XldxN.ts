import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CSeekingDragonRoll } from '#types/proto';
import { XldxM } from './XldxM';

/** The requests of the dragon board. */
export class XldxN extends NetBse {
  static get I(): XldxN {
    return single(XldxN);
  }

  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CSeekingDragonData_ID, (board) => XldxM.I.setData(board));
    this.hearDone(ProtoId.S2CSeekingDragonRoll_ID, (roll) => this.onRoll(roll));
    this.hear(ProtoId.S2CSeekingDragonGetAllTimeEvent_ID, ({ List }) => XldxM.I.setXldxTimeEvent(List));
    this.hear(ProtoId.S2CSeekingDragonGetEventLog_ID, (reply) => bus.onE(EId.On_S2CSeekingDragonGetEventLog, reply));
    this.hearDone(ProtoId.S2CSeekingDragonPrize_ID, ({ Id }) => bus.onE(EId.On_S2CSeDPrize, Id));
    this.hear(ProtoId.S2CSeekingDragonTemBagList_ID, ({ Items }) => bus.onE(EId.On_S2CSeDTemBagList, Items));
    this.relay(ProtoId.S2CSeekingDragonTemBag_ID, EId.On_S2CSeDTemBag);
  }

  C2SSeekingDragonRoll(refused: () => void): boolean {
    return this.ask(ProtoId.C2SSeekingDragonRoll_ID, {}, { refused });
  }

  /** A roll of so many cells. */
  rollFixed(Num: number, refused: () => void): boolean {
    return this.ask(ProtoId.C2SSeekingDragonRollFixed_ID, { Num }, { refused });
  }

  C2SSeekingDragonGetAllTimeEvent(): void {
    this.send(ProtoId.C2SSeekingDragonGetAllTimeEvent_ID);
  }

  /** Claims what all events have brought back. */
  C2SSeekingDragonRecEventReward(): void {
    const done = () => this.C2SSeekingDragonGetAllTimeEvent();
    this.ask(ProtoId.C2SSeekingDragonRecEventReward_ID, {}, { done });
  }

  C2SSeekingDragonGetEventLog(): void {
    this.send(ProtoId.C2SSeekingDragonGetEventLog_ID);
  }

  C2SSeekingDragonPrize(Id: number): void {
    this.ask(ProtoId.C2SSeekingDragonPrize_ID, { Id });
  }

  C2SSeekingDragonTemBagList(): void {
    this.send(ProtoId.C2SSeekingDragonTemBagList_ID);
  }

  C2SSeekingDragonTemBag(): void {
    this.ask(ProtoId.C2SSeekingDragonTemBag_ID);
  }

  /** A walk is over. */
  CSSeekDCRed(): void {
    this.send(ProtoId.CSSeekDCRed_ID);
  }

  private onRoll(roll: S2CSeekingDragonRoll): void {
    E.I.onE(EId.On_S2CSeekingRoll, roll);
    if (roll.Event) XldxM.I.changeSingEvent(roll.Event);
  }
}
