import { EId } from '#m/net/EId';
import { DrawnView } from '#m/ui/DrawnView';
import { Views } from '#m/ui/Views';
import type { Attribute } from '#s/com/attr/Attribute';
import { powerOf } from '#s/com/attr/Attribute';
import { CEquipN } from '#s/com/equip/CEquipN';
import { EquipFuncId } from '#s/com/equip/kinds';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import type { FyCxTp } from './FyCxTp';

/** Base of the three pages of the merged fairy's equipment. They are drawn from the model while they are shown. */
export abstract class GearPage extends DrawnView {
  slots!: FyCxTp;
  power!: ZhanLiNode;

  override onLoad(): void {
    this.addEach([EId.On_EquipInfo, EId.On_Bag_Item_Change], this.drawSoon);
    this.addE(EId.On_EquipSelect, (part) => this.node.activeInHierarchy && this.onPart(part));
    CEquipN.I.cEquipData(EquipFuncId.TXHT);
  }

  protected onPart(_part: number): void {}

  protected showPower(sets: Attribute[], titles: string[]): void {
    this.power.show(powerOf(sets), () => Views.AttrDetail.Show(sets, '合体天仙装备属性', titles));
  }
}
