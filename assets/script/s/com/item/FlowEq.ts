import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showRainBowStr } from '#m/uts/rainbow';
import type { ItemRow } from '#s/m/bag/itemKinds';
import type { BgItem } from './BgItem';

/** The banner that rises for an item of the best quality. */
export class FlowEq extends CmpBse {
  cell!: BgItem;
  itemName!: Label;

  stData(row: ItemRow): void {
    this.cell.fill({ IId: row.Id }, { needLink: false, needName: false, needLevel: false });
    showRainBowStr(row.Name, this.itemName, row.Quality);
  }
}
