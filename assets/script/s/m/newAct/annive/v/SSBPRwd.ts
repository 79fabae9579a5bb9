import type { Node } from '#engine';
import { showCopies } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { JCRIt } from '#s/m/arena/topCpt/v/JCRIt';

type Args = [titles: readonly string[], prizes: readonly string[]];

/** What each camp wins, and what it gets for losing. */
export class SSBPRwd extends WinSm<WinFS1> {
  static Show(...args: Args): void {
    const size = { width: 650, height: 806 };
    UIMgr.I.showWinFSmall1<SSBPRwd>({ prefabName: 'p/m/newAct/annive/com/SSBPRwd', title: '奖励预览', size }, ...args);
  }

  rows!: Node;
  row!: Node;

  override onShow([titles, prizes]: Args): void {
    showCopies(this.rows, this.row, prizes, (row, items, at) => row.need('', JCRIt).setData(titles[at] ?? '', items));
  }
}
