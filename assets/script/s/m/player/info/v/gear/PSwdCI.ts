import type { Label, Node, Sprite } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { getBorderImg } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite, setState } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PInfoM } from '../../PInfoM';

const RAINBOW = 7;

/** One sword-soul slot of the viewed player. An empty core slot shows, in grey, a soul that it would take. */
export class PSwdCI extends CmpBse {
  frame!: Sprite;
  item_icon!: Sprite;
  label_node!: Label;
  mask_node!: Node;
  selection!: Node;

  cellid = 0;
  /** The item id of the soul that it shows; 0 for none. */
  soulId = 0;

  updateShow(slot: number): void {
    const model = PInfoM.I;
    const soul = model.getLimitOpen(slot) ? model.getItemDataById(model.getSwordSoulCellByCellId(slot)?.ItemId) : null;
    const coreType = Config.I.Cfg_SwordSoul_Cell_Data[slot]?.LimitCoreType;
    const accepted = coreType
      ? rowsOf(Config.I.Cfg_SwordSoul_Data).find(({ CoreType }) => CoreType === coreType)
      : null;
    this.cellid = slot;
    this.soulId = soul?.cfg_Item.Id ?? 0;
    const icon = this.soulId || accepted?.Id;
    this.mask_node.active = !icon;
    this.item_icon.node.active = Boolean(icon);
    if (icon) setItemIcon(this.item_icon, icon);
    setState(this.item_icon, !soul);
    setSprite(this.frame, getBorderImg(soul?.cfg_Item.Quality ?? 0));
    const name = soul ? `${soul.cfg_Item.Name} Lv.${soul.itemData.Lev || 1}` : `镶嵌位${slot}`;
    showRainBowStr(name, this.label_node, model.isCoreSoul(this.soulId) ? RAINBOW : soul?.cfg_Item.Quality);
    if (!soul) this.label_node.node.color = '#ffffff';
  }

  select(): void {
    this.selection.active = true;
  }

  unselect(): void {
    this.selection.active = false;
  }

  onTap(): void {
    if (this.soulId) E.I.onE(EId.On_Sword_Sel, this.cellid);
  }
}
