/** What the views of the daily window share. */
import { Button, Label, type Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { type ItemCount, String2Item } from '#m/uts/itemTexts';
import { ConvertNum, convertNeed } from '#m/uts/numbers';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PriceTag } from '#s/com/v/PriceTag';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';

export function markTab(tabs: readonly Node[], chosen: number): void {
  for (const [index, tab] of tabs.entries()) {
    tab.need('on').active = index === chosen;
    tab.need('off').active = tab.need('', Button).interactable = index !== chosen;
  }
}

/** Pages that are made when first shown, each in its holder, and then kept. */
export class LazyPages {
  private readonly asked = new Set<number>();

  constructor(private readonly paths: readonly string[]) {}

  /** `shown` gets the page, at once or when it has come. */
  show(holders: readonly Node[], index: number, shown: (page: Node) => void = () => {}): void {
    for (const [other, holder] of holders.entries()) holder.active = other === index;
    const parent = holders[index];
    if (this.asked.has(index)) parent.children.forEach(shown);
    else UIMgr.I.createUi({ prefabName: this.paths[index], parent, callFunc: shown });
    this.asked.add(index);
  }
}

/** Fills a `Price` of the layouts with something that is not to be paid. */
export function showAmount(price: Node, { id, num }: ItemCount): void {
  setItemIcon(price.need('SpriteProp', Sprite), id, true);
  price.need('LabelProp', Label).string = ConvertNum(num);
}

/** Fills a `Price` of the layouts. */
export function showPrice(price: Node, cost: ItemCount): void {
  showAmount(price, cost);
  PriceTag.Show(price.need('LabelProp', Label), cost.id, cost.num, convertNeed(cost.num));
}

/** "20仙玉" for "1:20". */
export function priceText(cost: string): string {
  const { id, num } = String2Item(cost);
  return `${num}${Config.I.GetCfgItemName(id)}`;
}

export function pointGuideAt(anchors: GA[]): void {
  if (GuideM.I.Doing && !GuideM.I.getTaskS()) E.I.onE(EId.On_XSYD, anchors);
}
