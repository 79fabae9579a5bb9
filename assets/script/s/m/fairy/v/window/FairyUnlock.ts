import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { gEnoughColor } from '#m/uts/colors';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { EqpSrcItm } from '#s/com/item/sourceLinks';
import { FairyM } from '../../FairyM';
import { FairyN } from '../../FairyN';
import type { FairyEntry } from '../../records';

const ON_PAPER = 0;

/** What it takes to unlock a fairy who is not owned. */
export class FairyUnlock extends CmpBse {
  nde_prop!: BgItem;
  lbl_nName!: Label;
  lbl_nNum!: Label;
  lbl_uNum!: Label;
  btn_active!: Node;
  sources!: Node;
  nde_src!: Node;

  private fairyId = 0;
  private itemId = 0;

  show({ Get_Item, Cfg_Item: row }: FairyEntry): void {
    this.node.active = !Get_Item;
    if (Get_Item) return;
    const model = FairyM.I;
    const { id, num } = model.unlockCost(row);
    const held = model.getAcItemNum(id);
    this.fairyId = row.PetAId;
    this.lbl_nNum.string = `x${num}`;
    this.lbl_uNum.string = String(held);
    this.lbl_uNum.node.color = gEnoughColor(held > 0);
    this.btn_active.active = held > 0;
    this.sources.active = held === 0;
    if (id !== this.itemId) this.showItem(id);
  }

  activate(): void {
    FairyN.I.CSUlockNPetA(this.fairyId);
  }

  private showItem(itemId: number): void {
    const { Name = '', Quality = 0 } = Config.I.GetCfgItem(itemId) ?? {};
    this.itemId = itemId;
    this.nde_prop.fill({ IId: itemId }, BARE);
    showDarkRainBow(Name, this.lbl_nName, Quality);
    this.nde_src.clearChildren();
    EqpSrcItm(itemId, this.nde_src, null, ON_PAPER);
  }
}
