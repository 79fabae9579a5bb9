import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setState } from '#m/uts/sprites';
import type { ItemData } from '#types/proto';
import type { BgItem } from '../item/BgItem';
import { BARE } from '../item/cellOptions';
import { ItemDataDetail } from '../item/ItemDataDetail';

const OTHER_PLAYER = 10;

/** A slot in the overview of another player's equipment. */
export class EqItem extends CmpBse {
  kuang!: Sprite;
  /** What the empty slot shows. */
  iconSp!: Sprite;
  itemNd!: Node;
  cell!: BgItem;
  nameLb!: Label;
  /** 1 shows the name. */
  shType = 0;

  stData(item: ItemData | null | undefined, detail: ItemDataDetail): void {
    const row = item && Config.I.GetCfgItem(item.IId);
    this.itemNd.active = Boolean(item);
    // A copy: all slots get the same detail, and each must open its own piece.
    if (item)
      this.cell.fill(Object.assign(new ItemDataDetail(), detail, { itemdata: item }), { ...BARE, src: OTHER_PLAYER });
    const name = row && this.shType === 1 ? row.Name : '';
    showDarkRainBow(item ? name : '未激活', this.nameLb, row?.Quality);
  }

  setGy(state = 0): void {
    for (const sprite of [this.kuang, this.iconSp]) setState(sprite, state);
  }
}
