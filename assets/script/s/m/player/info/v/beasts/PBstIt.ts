import type { Label, Node, Sprite } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { getBorderImg } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { PInfoM } from '../../PInfoM';

/** One of another player's beasts, in their list. */
export class PBstIt extends CmpBse {
  nSelect!: Node;
  bg!: Sprite;
  iIcon!: Sprite;
  tName!: Label;
  starLbl!: Label;
  nWear!: Node;

  beastId = 0;
  sel = 0;

  override onLoad(): void {
    this.addE(EId.On_Beast_Sel, this.uptSel);
  }

  updateUI(beastId: number, selectedId: number): void {
    const beast = PInfoM.I.beasts.gInfo(beastId);
    if (!beast) return;
    this.beastId = beastId;
    setSprite(this.iIcon, `i/m/role/beast/${beast.icon}`);
    setSprite(this.bg, getBorderImg(beast.quality));
    this.tName.string = beast.name;
    this.starLbl.string = String(beast.BeastStar);
    this.nWear.active = beast.IsWear === 1;
    this.uptSel(selectedId);
  }

  uptSel(beastId: number): void {
    this.sel = beastId;
    this.nSelect.active = beastId === this.beastId;
  }

  onTap(): void {
    E.I.onE(EId.On_Beast_Sel, this.beastId);
  }
}
