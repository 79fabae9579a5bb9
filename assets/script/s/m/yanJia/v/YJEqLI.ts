import type { Label, Node, RichText } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showDarkRainBow } from '#m/uts/rainbow';
import { CEquipN } from '#s/com/equip/CEquipN';
import { EquipFuncId } from '#s/com/equip/kinds';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { YJPartEquip } from '../records';
import { YanJM } from '../YanJM';

/** A piece that could go into a slot: to wear, or to go and forge. */
export class YJEqLI extends CmpBse {
  n_Item!: BgItem;
  lab_Name!: Label;
  lab_Lv!: Label;
  lab_desc!: RichText;
  btn_wear!: Node;
  btn_change!: Node;
  btn_dz!: Node;

  private act = () => {};

  setData(slot: number, { cfg_Item, equipMap: held, Lev }: YJPartEquip, toForge: () => void): void {
    const isTaken = Boolean(YanJM.I.owner.worn(slot));
    this.n_Item.fill({ IId: cfg_Item.Id, Lev }, BARE);
    showDarkRainBow(cfg_Item.Name, this.lab_Name, cfg_Item.Quality);
    this.lab_desc.string = cfg_Item.Description;
    this.lab_Lv.string = Lev ? `Lv.${Lev}` : '';
    this.btn_wear.active = !!held && !isTaken;
    this.btn_change.active = !!held && isTaken;
    this.btn_dz.active = !held;
    this.act = held ? () => CEquipN.I.cWear(slot, EquipFuncId.YJXT, 0, held.itemData.Id) : toForge;
  }

  onTap(): void {
    this.act();
  }
}
