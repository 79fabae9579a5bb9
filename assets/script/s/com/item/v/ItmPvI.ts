import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { getBorderImg } from '#m/uts/pictures';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import type { ItemRow } from '#s/m/bag/itemKinds';
import { setItemIcon } from '../itemIcon';
import { showShimmer } from '../shimmer';

/** A cell in the strip of the preview panel. */
export class ItmPvI extends CmpBse {
  spBg!: Sprite;
  ndBorder!: Node;
  spIcon!: Sprite;
  ndSelect!: Node;
  spQuality!: Sprite;
  lblName!: Label;
  /** "未激活". */
  ndDesc!: Node;

  setData(row: ItemRow, owned: boolean, qualityWord: string): void {
    setSprite(this.spBg, getBorderImg(row.Quality));
    showShimmer(this.ndBorder, row.Flash_Quality);
    setSprite(this.spQuality, qualityWord);
    setItemIcon(this.spIcon, row.Id);
    this.ndDesc.active = !owned;
    showDarkRainBow(row.Name, this.lblName, row.Quality);
  }

  showSelectNode(): void {
    this.ndSelect.active = true;
  }

  hideSelectNode(): void {
    this.ndSelect.active = false;
  }
}
