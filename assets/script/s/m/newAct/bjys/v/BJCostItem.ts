import type { Label, Node, Sprite } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { setItemIcon } from '#s/com/item/itemIcon';
import { BagM } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';

export type CostRow = Row<'Cfg_Worship_Cost'>;

export const neededFor = ({ ItemNum }: CostRow) => ItemNum || 1;
export const isPayable = (row: CostRow) => canPay({ id: row.ItemId, num: neededFor(row) });

/** An item that an activity takes, with the number held. */
export class BJCostItem extends CmpBse {
  icon!: Sprite;
  itemName!: Label;
  effect!: Label;
  count!: Label;
  dot!: Node;

  row: CostRow | null = null;
  onTap: ((row: CostRow) => void) | null = null;

  /** `adds` names what a use raises. */
  init(row: CostRow, adds: string): void {
    this.row = row;
    setItemIcon(this.icon, row.ItemId);
    this.itemName.string = Config.I.GetCfgItemName(row.ItemId);
    this.effect.string = row.addScore ? `${adds}+${row.addScore}` : '';
  }

  /** While nothing can be used, neither the count nor the badge shows. */
  draw(isClosed: boolean): void {
    const { row } = this;
    if (!row) return;
    const held = BagM.I.getNumByIId(row.ItemId);
    this.count.string = `${held}/${neededFor(row)}`;
    this.count.node.color = isPayable(row) ? this.color_g : this.color_r;
    this.count.node.active = !isClosed;
    this.dot.active = !isClosed && isPayable(row);
  }

  tap(): void {
    if (this.row) this.onTap?.(this.row);
  }
}
