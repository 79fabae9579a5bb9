import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import type { RushListItem } from '../../records';

/** One line of a rush's long list. */
export class XCBRIt extends CmpBse {
  rankLb!: Label;
  nameLb!: Label;
  valueLb!: Label;

  stData({ r, n, fv }: RushListItem): void {
    this.rankLb.string = String(r);
    this.nameLb.string = n;
    this.valueLb.string = ConvertNum(fv);
  }
}
