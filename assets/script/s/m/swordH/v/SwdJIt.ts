import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { getBorderImg } from '#m/uts/pictures';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite, setState } from '#m/uts/sprites';
import { SwordIndex } from '../SwordIndex';
import { SwordM } from '../SwordM';

/** A formation in the list. */
export class SwdJIt extends CmpBse {
  bg!: Sprite;
  icon!: Sprite;
  label!: Label;
  desc!: Label;
  sel!: Node;
  red!: Node;

  updateData(id: number, isChosen: boolean): void {
    const { Name = '', Quality = 0, ActCondShow = '' } = SwordIndex.I.rowOf(id) ?? {};
    const isActive = SwordM.I.jz.getJZActiveById(id);
    setSprite(this.bg, getBorderImg(Quality));
    setSprite(this.icon, `i/m/role/swordH/${SwordIndex.I.getJZIcon(id)}`);
    setState(this.icon, !isActive);
    showDarkRainBow(Name, this.label, Quality);
    this.desc.string = isActive ? '' : ActCondShow;
    this.sel.active = isChosen;
    this.red.active = SwordM.I.jz.isShowRed(id);
  }
}
