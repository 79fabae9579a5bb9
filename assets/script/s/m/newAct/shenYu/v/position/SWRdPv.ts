import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { SYSWM } from '../../SYSWM';
import { SWRPIt } from './SWRPIt';

/** Every god position with its chest. */
export class SWRdPv extends WinSm<WinFS1> {
  static show(): void {
    UIMgr.I.showWinFSmall1<SWRdPv>({ prefabName: 'p/m/newAct/shenYu/v/SWRdPv', title: '神位奖励预览' });
  }

  list!: List;

  override onShow(): void {
    this.list.numItems = SYSWM.I.gSWNeedShow().length;
    this.after(55, () => this.list.scrollTo(SYSWM.I.gShenW().ShenWei - 1, 0.01));
  }

  onRenderList(row: Node, index: number): void {
    row.need('', SWRPIt).setSectData(index);
  }
}
