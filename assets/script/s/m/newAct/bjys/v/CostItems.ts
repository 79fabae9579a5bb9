import { instantiate, type Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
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
    for (const [at, row] of this.rows.entries()) {
      const cell = this.cellAt(at);
      cell.init(row, adds);
      cell.onTap = onTap;
    }
    for (const spare of this.cells.children.slice(this.rows.length)) spare.destroy();
    this.draw();
  }

  /** Past the last use: the items show neither count nor badge. */
  protected get isOver(): boolean {
    return false;
  }

  protected draw(): void {
    for (const node of this.cells.children) node.need('', BJCostItem).draw(this.isOver);
  }

  private cellAt(index: number): BJCostItem {
    const node = this.cells.children[index] ?? instantiate(this.cell);
    if (!node.parent) {
      node.active = true;
      this.cells.addChild(node, 0, `use${index}`);
    }
    return node.need('', BJCostItem);
  }
}
