import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { TimeShopGood } from '#types/proto';
import { DirectState } from '../kinds';
import { ThmGM } from '../ThmGM';
import { setPrize } from './setPrize';
import type { ShelfName } from './shelves';
import { shelfState } from './shelves';
import { ThmGft } from './ThmGft';

/** One gift on its shelf. */
export class GftShfI extends CmpBse {
  title!: Label;
  prize!: Sprite;
  /** For a figure or a layout. */
  holder!: Node;
  price!: Label;
  look!: Node;
  claimable!: Node;
  bought!: Node;
  private shelf: ShelfName = 'timed';
  private gift: TimeShopGood | null = null;

  setData(shelf: ShelfName, gift: TimeShopGood): void {
    const { GoodName, PrizeShow, CostNum } = ThmGM.I.getArea3GData(gift.GoodID);
    const state = shelfState(gift);
    if (gift.GoodID !== this.gift?.GoodID) this.showPrize(PrizeShow);
    this.shelf = shelf;
    this.gift = gift;
    this.title.string = GoodName;
    this.price.string = `${CostNum}元`;
    this.look.active = state === DirectState.onSale;
    this.claimable.active = state === DirectState.paid;
    this.bought.active = state === DirectState.claimed;
  }

  private showPrize(prize: string): void {
    const [resource, kind, scale, offsetY] = prize.split(':');
    this.holder.clearChildren();
    setPrize(this.prize, this.holder, resource, Number(kind), Number(scale) || 1, Number(offsetY) || 0);
  }

  open(): void {
    if (this.gift) ThmGft.Show(this.gift.GoodID, this.shelf, this.gift);
  }
}
