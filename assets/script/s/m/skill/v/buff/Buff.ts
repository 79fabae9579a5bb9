import { instantiate, type Node, type Prefab } from '#engine';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { BuffM, type BuffRecord } from '../../BuffM';
import { BufItm } from './BufItm';

/** The buff window: those that will end, and those that last. */
export class Buff extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<Buff>({ prefabName: UI_PH.Buff, title: '增益' });
  }

  row!: Prefab;
  lsit1!: Node;
  noBuf1!: Node;
  lsit2!: Node;
  noBuf2!: Node;

  override onShow(): void {
    this.list(BuffM.I.unFBuf, this.lsit1, this.noBuf1);
    this.list(BuffM.I.forBuf, this.lsit2, this.noBuf2);
  }

  private list(buffs: BuffRecord[], list: Node, emptyMark: Node): void {
    for (const buff of buffs) {
      const row = instantiate(this.row);
      list.addChild(row);
      row.need('', BufItm).stData(buff);
    }
    emptyMark.active = buffs.length === 0;
  }
}
