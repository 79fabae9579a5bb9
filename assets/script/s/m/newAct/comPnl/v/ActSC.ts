import type { Label, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { ConvertNum } from '#m/uts/numbers';
import { setItemIcon } from '#s/com/item/itemIcon';
import { BagM } from '#s/m/bag/BagM';
import { ActGf } from './ActGf';

/** The page of an activity whose goods are exchanged for one item, with how many of it the player holds. */
export class ActSC extends ActGf {
  l_Name!: Label;
  l_Num!: Label;
  n_ItIcon!: Sprite;

  override onLoad(): void {
    this.m_scroll.onDrawn = () => this.drawHeld();
    this.addEach([EId.On_Bag_Item_Change, EId.On_RoleAttr_Change], this.drawHeld);
    this.drawHeld();
  }

  private drawHeld(): void {
    const itemId = this.m_scroll.goods[0]?.cItem;
    if (!itemId) return;
    this.l_Name.string = Config.I.GetCfgItemName(itemId);
    this.l_Num.string = ConvertNum(BagM.I.getNumByIId(itemId));
    setItemIcon(this.n_ItIcon, itemId, true);
  }
}
