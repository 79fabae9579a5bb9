import type { Node, Sprite } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { setSprite } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import type { WishPrize } from '#types/proto';
import { XBWishM } from '../../XBWishM';

/** One of the prizes that can be wished for. */
export class WshRIt extends CmpBse {
  itemNd!: BgItem;
  typeSp!: Sprite;
  sltSp!: Node;

  private wish: WishPrize | undefined;
  private actId = 0;

  setData(wish: WishPrize, actId: number, chosenId: number): void {
    this.wish = wish;
    this.actId = actId;
    this.itemNd.fill({ IId: wish.ItemId, N: wish.ItemNum }, { needLink: false });
    setSprite(this.typeSp, `i/m/newAct/wishDw/${XBWishM.I.getPicName(wish.FuncId)}`);
    this.sltSp.active = wish.Id === chosenId;
  }

  pick(): void {
    const { wish, actId } = this;
    if (!wish || this.sltSp.active) return;
    if (XBWishM.I.sltCheck(wish.Id, actId)) E.I.onE(EId.On_WishXB_rwdSlt, wish, actId);
    else MsgToast.Show('不可重复选择该心愿道具');
  }
}
