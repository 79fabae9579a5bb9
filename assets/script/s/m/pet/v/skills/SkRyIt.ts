import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showDarkRainBow } from '#m/uts/rainbow';
import { strClp } from '#m/uts/texts';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { type BookUnit, PSkilM } from '../../PSkilM';

const NAME_LENGTH = 16;

/** One copy of a book that can be recycled. */
export class SkRyIt extends CmpBse {
  CheckMark!: Node;
  SkilNd!: BgItem;
  LbName!: Label;

  private flip = () => {};

  setDat({ iid }: BookUnit, isChosen: boolean, flip: () => void): void {
    const { Name = '', Quality = 0 } = PSkilM.I.gSbkCfg(iid) ?? {};
    this.flip = flip;
    this.CheckMark.active = isChosen;
    this.SkilNd.fill({ IId: iid }, { ...BARE, needLink: false });
    showDarkRainBow(strClp(Name, NAME_LENGTH), this.LbName, Quality);
  }

  onTap(): void {
    this.flip();
  }
}
