import { instantiate, type Node } from '#engine';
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
    for (const [at, items] of prizes.entries()) {
      const row = instantiate(this.row);
      row.active = true;
      this.rows.addChild(row);
      row.need('', JCRIt).setData(titles[at] ?? '', items);
    }
  }
}
