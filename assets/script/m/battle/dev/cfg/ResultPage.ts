import type { Node } from '#engine';
import type { ScrollViewSingle } from '#m/com/ScrollViewSingle';
import { CmpBse } from '#m/ui/CmpBse';

/** Base of the configuration browser's two lists of results. */
export class ResultPage extends CmpBse {
  Scr_Search!: ScrollViewSingle;
  No_Result!: Node;

  /** A new result starts at the top, and no row keeps the record that it showed before. */
  protected showRows(count: number): void {
    this.Scr_Search.ClearData();
    this.Scr_Search.numItems = count;
    this.No_Result.active = count === 0;
  }
}
