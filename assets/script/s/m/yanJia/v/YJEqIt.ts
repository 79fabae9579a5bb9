import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { HeldItem } from '#s/m/bag/BagM';
import { slotName } from '../rows';
import { YanJM } from '../YanJM';

/** One of the six slots on the mecha page. */
export class YJEqIt extends CmpBse {
  cell!: BgItem;
  s_Icon!: Sprite;
  lab_Name!: Label;
  lab_Lv!: Label;
  n_Red!: Node;
  sp_Click!: Node;
  part = 1;

  setData(piece: HeldItem | null, part = 1): void {
    this.part = part;
    this.cell.fill(piece && { IId: piece.itemData.IId }, { ...BARE, needLink: false });
    this.s_Icon.node.active = this.sp_Click.active = !piece;
    setSprite(this.s_Icon, `i/m/yanJia/${part}`);
    showRainBowStr(piece?.cfg_Item.Name ?? slotName(part), this.lab_Name, piece?.cfg_Item.Quality ?? 1);
    this.lab_Lv.string = piece?.itemData.Lev ? `${piece.itemData.Lev}级` : '';
    this.n_Red.active = YanJM.I.gPartRedS(part);
  }

  onTap(): void {
    Views.YJEqSl.Show(this.part);
  }
}
