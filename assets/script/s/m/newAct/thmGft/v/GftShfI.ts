import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Items } from '#m/uts/itemTexts';
import type { BgItem } from '#s/com/item/BgItem';
import type { TimeShopGood } from '#types/proto';
import { DirectState } from '../kinds';
import { ThmGM } from '../ThmGM';
import type { ShelfName } from './shelves';
import { shelfState } from './shelves';
import { ThmGft } from './ThmGft';

/** One gift on its shelf. */
export class GftShfI extends CmpBse {
  title!: Label;
  cell!: BgItem;
  price!: Label;
  look!: Node;
  claimable!: Node;
  bought!: Node;
  private shelf: ShelfName = 'timed';
  private gift: TimeShopGood | null = null;

  setData(shelf: ShelfName, gift: TimeShopGood): void {
    const { GoodName, ItemStr, CostNum } = ThmGM.I.getArea3GData(gift.GoodID);
    const [first] = String2Items(ItemStr);
    const state = shelfState(gift);
    Object.assign(this, { shelf, gift });
    this.title.string = GoodName;
    this.cell.fill({ IId: first?.id ?? 0, N: first?.num ?? 0 }, { needName: false });
    this.price.string = `${CostNum}元`;
    this.look.active = state === DirectState.onSale;
    this.claimable.active = state === DirectState.paid;
    this.bought.active = state === DirectState.claimed;
  }

  open(): void {
    if (this.gift) ThmGft.Show(this.gift.GoodID, this.shelf, this.gift);
  }
}
