import type { Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';

/** Any value above these also means a certain drop. */
export enum DropMark {
  none,
  chance,
  certain,
}

/** A boss's reward: an item cell with a mark that says whether it drops by chance or for certain. */
export class BosRwd extends CmpBse {
  nde_prop!: Node;
  cell!: BgItem;
  spr_mak!: Sprite;
  itemId = 0;
  num = 0;

  /** A `num` of 0 shows no count. */
  setD({ id, type, num = 0 }: { id: number; type: DropMark; num?: number }): void {
    this.node.active = Boolean(Config.I.GetCfgItem(id));
    if (!this.node.active) return;
    if (id !== this.itemId || num !== this.num)
      this.cell.fill({ IId: id, N: num }, { needName: false, needLevel: false, needNum: num > 0 });
    this.itemId = id;
    this.num = num;
    this.spr_mak.node.active = type !== DropMark.none;
    if (type) setSprite(this.spr_mak, `i/com/g/img_${type === DropMark.chance ? 'gailv' : 'bidiao'}`);
  }
}
