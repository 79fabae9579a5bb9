import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { tellRefusal } from '#m/ui/OpenRequests';
import { single } from '#m/uts/single';
import { GainNews } from '#s/com/notice/GainNews';
import {
  type C2SExchange,
  type ItemData,
  ProtoId,
  type S2CBagChange,
  type S2CItemStick,
  type Sent,
} from '#types/proto';
import { BagM } from './BagM';
import { ChangeCode } from './itemKinds';

/** The bag's messages: the whole bag, its changes, and using, selling and extending. */
export class BagN extends NetBse {
  static get I(): BagN {
    return single(BagN);
  }

  override init(): void {
    this.hear(ProtoId.S2CRoleBag_ID, (bag) => BagM.I.setRoleBag(bag, bag.First, bag.Last));
    this.hear(ProtoId.S2CBagChange_ID, this.onChange);
    this.hear(ProtoId.S2CSellItem_ID, ({ Tag }) => Tag && tellRefusal(Tag));
    this.hearDone(ProtoId.S2CBagExtend_ID, ({ Size, Kind }) => BagM.I.setSize(Size, Kind));
    this.relay(ProtoId.S2CBagEquipBreak_ID, EId.On_Bag_FenJie);
    this.hearDone(ProtoId.S2CItemStick_ID, this.onCombined);
  }

  /** Uses some of a stack. */
  C2SExchange(request: Sent<C2SExchange>): void {
    this.ask(ProtoId.C2SExchange_ID, request, { repeats: true });
  }

  C2SSellItem(instanceIds: string[]): void {
    this.send(ProtoId.C2SSellItem_ID, { ItemId: instanceIds });
  }

  /** `Kind` is the `EquipType` of a side bag. */
  C2SBagExtend(Kind = 0): void {
    this.ask(ProtoId.C2SBagExtend_ID, { Kind });
  }

  /** Decomposes instances of one `EquipType`. */
  C2SBagEquipBreak(Type: number, ItemId: string[]): void {
    this.ask(ProtoId.C2SBagEquipBreak_ID, { Type, ItemId });
  }

  /** Combines that many of an item. */
  CItemStick(ItemId: number, Num: number): void {
    this.ask(ProtoId.C2SItemStick_ID, { ItemId, Num }, { repeats: true });
  }

  private onCombined({ ItemId, Num }: S2CItemStick): void {
    E.I.onE(EId.On_StickSuccess);
    E.I.onE(EId.On_StickProp, ItemId, Num);
  }

  private onChange({ Changes, Currencies }: S2CBagChange): void {
    const bag = BagM.I;
    // To the model a piece that is put on or taken off is a gain of its new side. To the player it is none.
    const hasMoved = ({ Id, Pos }: ItemData) => (bag.getItemDataById(Id)?.itemData.Pos ?? Pos) !== Pos;
    const arrivals = Changes.filter(({ Item }) => Item && !hasMoved(Item));
    bag.setBagChange(Changes);
    if (!bag._bagInitEnd) return;

    const gains = arrivals.flatMap(({ T, Item }) => (T !== ChangeCode.Removed && Item ? [Item] : []));
    GainNews.I.tell([...Currencies, ...gains]);
  }
}
