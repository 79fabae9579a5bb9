import type { Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import type { XunBaoPrize } from '#types/proto';
import { XBActM } from '../../XBActM';

/** A prize of a treasure hunt, with the mark of its rarity. */
export class FdXHd extends CmpBse {
  cell!: BgItem;
  jiaQua!: Sprite;

  setD({ ItemId, ItemCount, Category }: XunBaoPrize, needName = true): void {
    this.cell.fill({ IId: ItemId, N: ItemCount }, { needName });
    const mark = XBActM.I.gJbSp(Category);
    this.jiaQua.node.active = mark !== '';
    if (mark) setSprite(this.jiaQua, `i/com/g/${mark}`);
  }
}
