import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CWareHouseGetInfo, type S2CWareHouseReceiveItem } from '#types/proto';
import { TempBagM } from './TempBagM';

/** The warehouses' messages. Every feature hears every event, and picks its own by `WhId`. */
export class TempBagN extends NetBse {
  static get I(): TempBagN {
    return single(TempBagN);
  }

  override init(): void {
    this.hear(ProtoId.S2CWareHouseAdd_ID, EId.On_TempBag_AddItem);
    this.hearDone(ProtoId.S2CWareHouseGetInfo_ID, this.onContents);
    this.hearDone(ProtoId.S2CWareHouseReceiveItem_ID, this.onEmptied);
    this.hearDone(ProtoId.S2CWareHousePartReceive_ID, ({ WhId }) => E.I.onE(EId.On_TempBag_GetById, WhId));
  }

  cTmpBagInfo(WhId: number): void {
    this.send(ProtoId.C2SWareHouseGetInfo_ID, { WhId });
  }

  /** Takes everything out. */
  cAward(WhId: number): void {
    this.ask(ProtoId.C2SWareHouseReceiveItem_ID, { WhId });
  }

  /** The model keeps the old contents until they are asked for again. */
  getRwdByIds(WhId: number, ItemIds: number[]): void {
    this.ask(ProtoId.C2SWareHousePartReceive_ID, { WhId, ItemIds });
  }

  private onContents(reply: S2CWareHouseGetInfo): void {
    TempBagM.I.setItems(reply);
    E.I.onE(EId.On_TempBag_Data, reply);
  }

  private onEmptied(reply: S2CWareHouseReceiveItem): void {
    TempBagM.I.cleanItems(reply.WhId);
    E.I.onE(EId.On_TempBag_GetAll, reply);
  }
}
