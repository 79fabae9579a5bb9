import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { MsgBox } from '#m/ui/MsgBox';
import { getDarkNamecolor } from '#m/uts/colors';
import { String2Item } from '#m/uts/itemTexts';
import { stringOutput } from '#m/uts/texts';
import { BagM, type HeldItem } from '#s/m/bag/BagM';
import { BagN } from '#s/m/bag/BagN';
import { starFactor } from '#s/m/bag/meltRules';

/** What the records sell for: "1200银两". */
export function takingsOf(records: readonly HeldItem[]): string {
  const sums = new Map<number, number>();
  for (const { cfg_Item, itemData } of records) {
    const { id, num } = String2Item(cfg_Item.SellCon);
    sums.set(id, (sums.get(id) ?? 0) + num * itemData.N * starFactor(BagM.I.rules.gStar(itemData)));
  }
  return [...sums].map(([id, sum]) => sum + Config.I.GetCfgItemName(id)).join('、');
}

/** The question before one item, or one whole stack, is sold. */
export class SellTips {
  /** The popup that asked is closed with the sale. */
  static Show(instanceId: string, _itemId: number, popup: Node): void {
    const held = BagM.I.getItemDataById(instanceId);
    if (!held) return;
    const { Name, Quality } = held.cfg_Item;
    const count = held.itemData.N;
    const goods = stringOutput(`${Name}x${count}`, getDarkNamecolor(Quality));
    const question = `是否出售${goods}？\n可获得${stringOutput(takingsOf([held]), '#12a710')}`;
    const sell = () => {
      BagN.I.C2SSellItem([instanceId]);
      popup.destroy();
    };
    MsgBox.Ask(question, sell, { title: '出售', cross: true, yes: '出售' });
  }
}
