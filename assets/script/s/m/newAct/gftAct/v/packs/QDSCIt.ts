import type { Label, Node, RichText, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { ItemCount } from '#m/uts/itemTexts';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ShowItems } from '#s/com/item/itemLists';
import { PriceTag } from '#s/com/v/PriceTag';
import { PackState } from '../../kinds';

/** Which of the two buy buttons a row has. */
export enum BuyWays {
  both,
  money,
  item,
}

export interface QDSCItData {
  /** Without one the row keeps the title that it has. */
  title?: string;
  desTxt: string;
  itemList: string;
  state: PackState;
  iconId: number;
  giftType: BuyWays;
  btn1Txt: string;
  btn2Txt: string;
  /** What the second one takes. */
  cost?: ItemCount;
  reddot1?: boolean;
  reddot2?: boolean;
  rechCall?(): void;
  cashCall?(): void;
  rewardCall?(): void;
}

/** The row of a gift that costs money or an item. */
export class QDSCIt extends CmpBse {
  richTitle!: RichText;
  RichDesTxt!: RichText;
  Layout!: Node;
  SpriteProp!: Sprite;
  Btn1!: Node;
  LabelBtn1!: Label;
  Btn2!: Node;
  LabelBtn2!: Label;
  btnGain!: Node;
  nRed!: Node;
  nRedGet!: Node;
  nGetted!: Node;

  private data: QDSCItData | null = null;

  setData(data: QDSCItData): void {
    const { state, giftType } = data;
    this.data = data;
    if (data.title !== undefined) this.richTitle.string = data.title;
    this.RichDesTxt.string = data.desTxt;
    this.LabelBtn1.string = data.btn1Txt;
    PriceTag.Show(this.LabelBtn2, data.cost?.id ?? 0, data.cost?.num ?? 0, data.btn2Txt);
    if (data.iconId) setItemIcon(this.SpriteProp, data.iconId);
    ShowItems(this.Layout, data.itemList);
    this.nRed.active = Boolean(data.reddot1);
    this.nRedGet.active = Boolean(data.reddot2);
    this.nGetted.active = state === PackState.claimed;
    this.btnGain.active = state === PackState.claimable;
    this.Btn1.active = state === PackState.buyable && giftType !== BuyWays.item;
    this.Btn2.active = state === PackState.buyable && giftType !== BuyWays.money;
  }

  pay(): void {
    this.data?.rechCall?.();
  }

  exchange(): void {
    this.data?.cashCall?.();
  }

  claim(): void {
    this.data?.rewardCall?.();
  }
}
