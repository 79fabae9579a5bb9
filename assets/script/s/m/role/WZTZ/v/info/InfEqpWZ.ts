import { Layout } from '#engine';
import { gPName } from '#m/uts/gameTexts';
import type { Owner } from '#s/com/item/ItemDataDetail';
import { ItemPopup } from '#s/com/item/v/ItemPopup';
import type { ItemData_C } from '#s/m/bag/BagM';
import { InfEqpG } from '#s/m/grade/v/equip/InfEqpG';
import { WZTZM } from '../../WZTZM';
import { WZTZN } from '../../WZTZN';

/** The information popup of a king piece: its tier, how far its suit is collected, and wearing it. */
export class InfEqpWZ extends InfEqpG {
  static override Show(item: ItemData_C, mode: number, owner: Owner, showSell = false): void {
    ItemPopup.open('p/com/bag/InfEqp/InfEqpWZ', InfEqpWZ, (popup) => popup.init(item, mode, owner, showSell));
  }

  override init(item: ItemData_C, mode: number, owner: Owner, showSell: boolean): void {
    super.init(item, mode, owner, showSell);
    if (!item.cfg_Item) return;
    const { ObjId: suit, EquipPart, EquipType, Level } = item.cfg_Item;
    const model = owner?.kings ?? WZTZM.I;
    const limit = owner ? '' : model.gLimit(suit);
    this.tPart.string = `部位：${gPName(EquipPart, EquipType)}`;
    this.tLv.string = `阶数：${Level}阶`;
    this.nRefined.active = true;
    this.tRefined.string = `${model.gBigBtnName(suit)}${Level}阶 (${model.gEquipNum(suit, Level)}/10)${limit && `\n${limit}`}`;
    this.bEquip.active = this.isHeld && !this.iEqpd.active && !limit && model.ownBetter(suit, EquipPart);
    this.buttons.active = this.bSell.active || this.bEquip.active;
    Layout.updateTree(this.panel);
  }

  override wear(): void {
    const row = this.itemData.cfg_Item;
    if (row) WZTZN.I.cWear(row.ObjId, row.EquipPart);
    this.colse();
  }
}
