import { Label, type Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { HeldItem } from '#s/m/bag/BagM';
import { attrOf } from '../rows';
import { SwordM } from '../SwordM';
import { SwordN } from '../SwordN';
import { levelOf } from '../soulCosts';
import { linesOf, nameSoul } from './words';

/** A soul in the choice list. */
export class SdHSLI extends CmpBse {
  item_icon!: BgItem;
  item_name!: Label;
  attrs!: Label;
  equip!: Node;
  unequip!: Node;
  hasinfo!: Node;
  limit!: Label;

  private cellid = 0;
  private soulId = '';

  updateShow(soul: HeldItem, cellId: number): void {
    const model = SwordM.I;
    const { Id, IId } = soul.itemData;
    const current = model.soulIn(cellId);
    const isOpen = model.isUnlockById(IId);
    const isCurrent = current?.itemData.Id === Id;
    const isBetter = model.isBestSoulItem(soul, current);
    [this.cellid, this.soulId] = [cellId, Id];
    this.item_icon.fill({ IId }, BARE);
    nameSoul(this.item_name, IId, ` Lv.${levelOf(soul.itemData)}`);
    this.attrs.string = linesOf(attrOf(soul), ' ');
    this.limit.string = isOpen ? '' : model.getLimitFloorShowDescById(IId);
    this.unequip.active = isOpen && isCurrent;
    this.equip.active = isOpen && !isCurrent && (isBetter || !model.isSameInfo(Id));
    this.hasinfo.active = isOpen && !isCurrent && !this.equip.active;
    this.equip.need('Label', Label).string = isBetter ? '替换' : '镶嵌';
    this.equip.need('reddot').active = !current || isBetter || soul.cfg_Item.Quality > current.cfg_Item.Quality;
  }

  onEquip(): void {
    SwordN.I.c_C2SSwordSoulEquip(this.cellid, this.soulId);
  }

  onUnequip(): void {
    SwordN.I.c_C2SSwordSoulEquip(this.cellid);
  }
}
