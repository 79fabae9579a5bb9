import type { Node, Sprite } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Item } from '#m/uts/itemTexts';
import { setSprite } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ZeroState } from '../kinds';
import type { ZeroGoods } from '../ZeroGfM';

const FOLDER = 'i/m/newAct/zroBuy/';

/** A zero-cost gift in the strip to choose from. */
export class ZroGIt extends CmpBse {
  icon!: Sprite;
  caption!: Sprite;
  frame!: Node;
  dot!: Node;
  ground!: Sprite;
  private _data: ZeroGoods | null = null;

  stData(goods: ZeroGoods | undefined, isChosen: boolean): void {
    this.node.active = Boolean(goods);
    if (!goods) return;
    const { id } = String2Item(goods.items);
    this._data = goods;
    this.icon.node.active = id > 0;
    if (id) setItemIcon(this.icon, id);
    setSprite(this.caption, FOLDER + goods.btnNam);
    this.dot.active = goods.zState === ZeroState.due;
    this.frame.active = isChosen;
    setSprite(this.ground, `${FOLDER}${isChosen ? 'img_0yuanxuanzhong1' : 'img_0yuanweixuanzhong'}`);
  }

  choose(): void {
    if (this._data) E.I.onE(EId.On_ZeroGf_Sel, this._data);
  }
}
