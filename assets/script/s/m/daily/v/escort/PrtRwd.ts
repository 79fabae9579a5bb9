/*
 * Shows the result of an escort in a dialog, with the goddess, the prize and one line for each
 * robbery, and requests the prize when it is claimed. The blessing comes from `ShenVM.I.Westdata`,
 * not from the result.
 */
import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { String2Items } from '#m/uts/itemTexts';
import type { EscortResult, Robbery } from '#types/proto';
import { ShenVM } from '../../ShenVM';
import { ShenVN } from '../../ShenVN';
import { showGoods } from './looks';
import type { NodeSN } from './NodeSN';
import { RobItm } from './RobItm';

/** The end of an escort: its prize, and who waylaid it. */
export class PrtRwd extends WinSm<WinFS1> {
  declare static readonly I: PrtRwd | null;

  static Show(result: EscortResult): void {
    // While the dialog is open, a further result is ignored and the first one stays.
    if (!PrtRwd.I)
      UIMgr.I.showWinFSmall1<PrtRwd>({ prefabName: 'p/m/daily/dlyAct/shenNv/PrtRwd', title: '护送奖励' }, result);
  }

  goddess!: NodeSN;
  Priz!: Node;
  cnt!: List;

  private lines: Robbery[] = [];

  override onShow([result]: [EscortResult]): void {
    this.goddess.setD(result.I, ShenVM.I.Westdata?.PrayId);
    showGoods(this.Priz, String2Items(result.P));
    // Set before `numItems`, because `renderLine` looks up its robbery here by index.
    this.lines = result.List;
    this.cnt.numItems = this.lines.length;
  }

  renderLine(item: Node, index: number): void {
    item.need('', RobItm).setD(this.lines[index], ShenVM.I.Westdata?.PrayId);
  }

  claim(): void {
    ShenVN.I.CSGetP();
    this.colse();
  }
}
