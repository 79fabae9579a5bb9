import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showCopies } from '#m/ui/cells';
import { BJCostItem, type CostRow } from './BJCostItem';

/** The items that an activity takes, each with its effect and the number held. */
export class CostItems extends CmpBse {
  cells!: Node;
  cell!: Node;

  protected rows: readonly CostRow[] = [];

  override onLoad(): void {
    this.addE(EId.On_Bag_Item_Change, this.draw);
  }

  /** `adds` names what a use raises, as in "热度+10". */
  fill(actId: number, adds: string, onTap: (row: CostRow) => void): void {
    this.rows = Config.I.Cfg_Worship_Cost[actId] ?? [];
    showCopies(this.cells, this.cell, this.rows, (node, row, at) => {
      const cell = Object.assign(node, { name: `use${at}` }).need('', BJCostItem);
      cell.init(row, adds);
      cell.onTap = onTap;
    });
    this.draw();
  }

  /** Past the last use: the items show neither count nor badge. */
  protected get isOver(): boolean {
    return false;
  }

  protected draw(): void {
    for (const node of this.cells.children) node.need('', BJCostItem).draw(this.isOver);
  }
}
