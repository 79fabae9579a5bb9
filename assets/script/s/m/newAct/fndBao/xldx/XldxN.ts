import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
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
    const log = ProtoId.S2CSeekingDragonGetEventLog_ID;
    this.hear(log, (reply) => bus.onE(EId.On_S2CSeekingDragonGetEventLog, reply));
    const prize = ProtoId.S2CSeekingDragonPrize_ID;
    this.hearDone(prize, ({ Id }) => bus.onE(EId.On_S2CSeDPrize, Id));
    const bag = ProtoId.S2CSeekingDragonTemBagList_ID;
    this.hear(bag, ({ Items }) => bus.onE(EId.On_S2CSeDTemBagList, Items));
    const emptied = ProtoId.S2CSeekingDragonTemBag_ID;
    this.hearDone(emptied, () => bus.onE(EId.On_S2CSeDTemBag));
  }

  C2SSeekingDragonRoll(refused: () => void): boolean {
    return this.ask(ProtoId.C2SSeekingDragonRoll_ID, {}, ProtoId.S2CSeekingDragonRoll_ID, { refused });
  }

  /** A roll of so many cells. */
  rollFixed(Num: number, refused: () => void): boolean {
    return this.ask(ProtoId.C2SSeekingDragonRollFixed_ID, { Num }, ProtoId.S2CSeekingDragonRoll_ID, { refused });
  }

  C2SSeekingDragonGetAllTimeEvent(): void {
    NetMgr.I.sendMessage(ProtoId.C2SSeekingDragonGetAllTimeEvent_ID, {});
  }

  /** Claims what all events have brought back. */
  C2SSeekingDragonRecEventReward(): void {
    const done = () => this.C2SSeekingDragonGetAllTimeEvent();
    this.ask(ProtoId.C2SSeekingDragonRecEventReward_ID, {}, ProtoId.S2CSeekingDragonRecEventReward_ID, { done });
  }

  C2SSeekingDragonGetEventLog(): void {
    NetMgr.I.sendMessage(ProtoId.C2SSeekingDragonGetEventLog_ID, {});
  }

  C2SSeekingDragonPrize(Id: number): void {
    this.ask(ProtoId.C2SSeekingDragonPrize_ID, { Id }, ProtoId.S2CSeekingDragonPrize_ID);
  }

  C2SSeekingDragonTemBagList(): void {
    NetMgr.I.sendMessage(ProtoId.C2SSeekingDragonTemBagList_ID, {});
  }

  C2SSeekingDragonTemBag(): void {
    this.ask(ProtoId.C2SSeekingDragonTemBag_ID, {}, ProtoId.S2CSeekingDragonTemBag_ID);
  }

  /** A walk is over. */
  CSSeekDCRed(): void {
    NetMgr.I.sendMessage(ProtoId.CSSeekDCRed_ID, {});
  }

  private onRoll(roll: S2CSeekingDragonRoll): void {
    E.I.onE(EId.On_S2CSeekingRoll, roll);
    if (roll.Event) XldxM.I.changeSingEvent(roll.Event);
  }
}
