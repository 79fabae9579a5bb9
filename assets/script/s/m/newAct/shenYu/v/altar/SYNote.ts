import type { Node } from '#engine';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { numbersOf } from '#m/uts/itemTexts';
import { SYNtIt } from '../../activity/v/rows/SYNtIt';
import { gHelp, gName } from '../../gridTypes';

/** The notes on a kind of cell. */
export class SYNote extends WinSm<WinFS1> {
  static Show(gid: number): void {
    UIMgr.I.showWinFSmall1<SYNote>({ prefabName: 'p/m/newAct/shenYu/v/SYNote', title: gName(gid) }, gid);
  }

  content!: Node;

  override onShow([gid = 0]: [gid?: number]): void {
    showEach(this.content, numbersOf(gHelp(gid)), (row, id) => row.need('', SYNtIt).setData(id));
  }
}
