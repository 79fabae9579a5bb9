import type { Label, Node, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { setItemIcon } from '#s/com/item/itemIcon';
import { type Answer, LotQuestion } from './LotQuestion';

interface Purchase {
  /** 2 also tells what comes back. */
  type: number;
  item1Id: number;
  item1Num: number;
  desc: string;
  item2Num: number;
  currPrice: number;
}

/** Asks whether to buy a lot at its fixed price. What comes back follows the bids that are made meanwhile. */
export class AHBuyT extends LotQuestion {
  static Show(purchase: () => Purchase, answer: Answer): void {
    UIMgr.I.showWindowFrameSmall<AHBuyT>({ prefabName: 'p/m/newAct/aunHse/AHBuyT' }, purchase, answer);
  }

  descLab!: Label;
  /** The price, and the player's own bid that comes back. */
  icons: Sprite[] = [];
  amounts: Label[] = [];
  refund!: Node;

  private purchase!: () => Purchase;

  override onShow([purchase, answer]: [purchase: () => Purchase, answer: Answer]): void {
    this.purchase = purchase;
    this.answer = answer;
    this.currPrice = purchase().currPrice;
    this.addE(EId.On_S2CAucGoodsList, this.draw);
    this.draw();
  }

  private draw(): void {
    const { type, item1Id, item1Num, desc, item2Num } = this.purchase();
    this.descLab.string = desc;
    this.refund.active = type === 2;
    for (const [index, amount] of [item1Num, item2Num].entries()) {
      setItemIcon(this.icons[index], item1Id, true);
      this.amounts[index].string = amount;
    }
  }
}
