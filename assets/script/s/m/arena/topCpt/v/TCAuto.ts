import type { Label, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { WinSm } from '#m/ui/WinSm';
import { String2Item } from '#m/uts/itemTexts';
import { setItemIcon } from '#s/com/item/itemIcon';
import { BagM } from '#s/m/bag/BagM';
import { TopCpN } from '../TopCpN';

/** Hands the week's peak contest over to the server. */
export class TCAuto extends WinSm {
  icon!: Sprite;
  cost!: Label;
  override confClose = false;

  override start(): void {
    const { id, num } = String2Item(Config.I.Cfg_Config_NBA_Data.AutoCost);
    setItemIcon(this.icon, id, true);
    this.cost.string = String(num);
    const colour = () => (this.cost.node.color = BagM.I.getNumByIId(id) >= num ? this.color_g : this.color_r);
    E.I.addEach([EId.On_Bag_Item_Change, EId.On_RoleAttr_Change], colour, this);
    colour();
  }

  override onConfirm(): void {
    TopCpN.I.entrust(() => this.isValid && this.colse());
  }
}
