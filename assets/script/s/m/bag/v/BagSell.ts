import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { setTap } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { BgItem } from '#s/com/item/BgItem';
import { takingsOf } from '#s/com/item/v/SellTips';
import { BagM, type HeldItem } from '../BagM';
import { BagN } from '../BagN';
import { isWorn } from '../BagStore';
import { BagUIM } from '../BagUIM';
import { ItemType } from '../itemKinds';

const isEquipment = ({ cfg_Item }: HeldItem) => cfg_Item.Type === ItemType.Equipment;

/** The dialog in which the player picks what to sell. */
export class BagSell extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<BagSell>({ prefabName: 'p/m/bag/BagSell' });
  }

  list!: List;
  nothing!: Node;
  takings!: Label;

  private records: HeldItem[] = [];
  private chosen = new Set<HeldItem>();

  override onShow(): void {
    this.addE(EId.On_Bag_Item_Change, this.refresh);
    this.refresh();
  }

  renderCell(slot: Node, index: number): void {
    const record = this.records[index];
    slot.name = `item${record.cfg_Item.Id}`;
    slot.need('chosen').active = this.chosen.has(record);
    BgItem.of(slot)?.fill(record.itemData, { needLink: false, showFVUp: true });
    setTap(slot, () => this.toggle(record));
  }

  /** Every piece that is no better than the worn one of its part. */
  chooseWeaker(): void {
    const weaker = this.records.filter(
      (record) => isEquipment(record) && !BagM.I.rules.isBetterEquip(record.itemData.Id),
    );
    if (weaker.length === 0) MsgToast.ShowWithColor('没有比身上更差的装备');
    for (const record of weaker) this.chosen.add(record);
    this.showChoice();
  }

  sell(): void {
    if (this.chosen.size === 0) {
      MsgToast.ShowWithColor('请选择要出售的物品');
      return;
    }
    BagN.I.C2SSellItem([...this.chosen].map(({ itemData }) => itemData.Id));
    this.colse();
  }

  private refresh(): void {
    const forSale = BagUIM.I.gItmBySell().filter((record) => !isWorn(record) && !record.cfg_Item.IsHide);
    this.records = forSale.sort((a, b) => +isEquipment(b) - +isEquipment(a) || a.cfg_Item.Quality - b.cfg_Item.Quality);
    this.chosen = new Set(this.records.filter((record) => this.chosen.has(record)));
    this.nothing.active = this.records.length === 0;
    this.showChoice();
  }

  private toggle(record: HeldItem): void {
    if (!this.chosen.delete(record)) this.chosen.add(record);
    this.showChoice();
  }

  private showChoice(): void {
    this.list.numItems = this.records.length;
    this.takings.string = this.chosen.size > 0 ? `可获得 ${takingsOf([...this.chosen])}` : '点击选择要出售的物品';
  }
}
