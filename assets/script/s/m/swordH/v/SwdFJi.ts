import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { HeldItem } from '#s/m/bag/BagM';
import { attrOf, isJingShi } from '../rows';
import { levelOf } from '../soulCosts';
import { linesOf, nameSoul } from './words';

/** A soul or a heap of crystals in the resolve window. */
export class SwdFJi extends CmpBse {
  item_icon!: BgItem;
  item_name!: Label;
  node_attrs!: Label;
  select!: Node;

  private tapped = () => {};

  updateShow(item: HeldItem, tapped: () => void): void {
    const { IId, N } = item.itemData;
    const isCrystal = isJingShi(IId);
    this.tapped = tapped;
    this.item_icon.fill({ IId, N }, { ...BARE, needLink: false, needNum: isCrystal });
    nameSoul(this.item_name, IId, isCrystal ? '' : ` Lv.${levelOf(item.itemData)}`);
    this.node_attrs.string = isCrystal ? '' : linesOf(attrOf(item));
  }

  setSelectActive(isSelected: boolean): void {
    this.select.active = isSelected;
  }

  onTap(): void {
    this.tapped();
  }
}
