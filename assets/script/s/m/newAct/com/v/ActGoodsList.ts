import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import type { ActGoods } from '#s/com/giftPk/ActGoods';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';
import { RushN } from '#s/m/xinFCB/RushN';
import { ActGfIt } from './ActGfIt';

/** The goods of one activity: it asks for them, and again after a purchase. */
export class ActGoodsList extends CmpBse {
  list!: List;
  /** Buyable, locked, sold out. */
  goods: ActGoods[] = [];
  /** Narrows or reorders what is listed. */
  select: ((goods: ActGoods[]) => ActGoods[]) | null = null;
  onDrawn: (() => void) | null = null;

  private actId = 0;

  /** Shown again, it redraws without asking. */
  show(actId: number): void {
    const isNew = actId !== this.actId;
    this.actId = actId;
    this.addE(EId.On_ActShopData, this.draw);
    this.addE(EId.On_Discount_Suc, this.askAgain);
    if (isNew) this.askAgain();
    this.draw();
  }

  draw(): void {
    const all = GiftPkM.I.gGoods(this.actId);
    this.goods = this.select?.(all) ?? all;
    this.list.numItems = this.goods.length;
    this.onDrawn?.();
  }

  renderRow(item: Node, index: number): void {
    item.name = `goods${this.goods[index].Gid}`;
    item.need('', ActGfIt).stData(this.goods[index]);
  }

  private askAgain(): void {
    RushN.I.CActShop(this.actId);
  }
}
