import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { String2Item } from '#m/uts/itemTexts';
import { showFlatName } from '#m/uts/rainbow';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { NumSel } from '#s/com/NumSel';
import type { FoldTree } from '#s/com/v/FoldTree';
import type { ItemNeed } from '#s/com/v/ItemNeed';
import { held } from '#s/m/bag/BagM';

/** What the pages for gems and for god runes share: some of an item become one of the next level. */
export interface CombineForm {
  tree: FoldTree;
  curIcn: ItemNeed;
  nxtIcn: BgItem;
  tName: Label;
  tInfo: Label;
  amount: NumSel;
  bDo: Node;
  animNd: Node;
  combine(): void;
}

/** The amount starts at the most that the bag pays for. With `keepsAmount` it is only kept within that. */
export function showRecipe(form: CombineForm, targetId: number, keepsAmount = false): void {
  const { Desc = '', NeedItem } = Config.I.Cfg_Stick_Data[targetId] ?? {};
  const { id, num } = String2Item(NeedItem);
  const most = Math.max(1, num && Math.floor(held(id) / num));
  form.amount.SetData(null, keepsAmount ? Math.min(form.amount.count, most) : most, 1, most);
  if (keepsAmount) return;
  showFlatName(Desc, form.tName, Config.I.GetCfgItem(targetId)?.Quality);
  form.nxtIcn.fill({ IId: targetId }, BARE);
  form.curIcn.setData(id, num);
}
