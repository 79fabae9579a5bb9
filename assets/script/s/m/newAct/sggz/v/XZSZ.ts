import type { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';

/** The choice of the point that a die is to show. */
export class XZSZ extends CmpBse {
  static Show(actId: number): void {
    UIMgr.I.showPrefab('p/m/newAct/sggz/XZSZ', GmMgr.I.topUI, (node) => node.need('', XZSZ).setDt(actId));
  }

  points: Node[] = [];
  frame!: Node;

  private actId = 0;
  private point = 0;

  override onLoad(): void {
    for (const [at, node] of this.points.entries()) UIMgr.I.clk(node, () => this.choose(at + 1), this);
  }

  setDt(actId: number): void {
    this.actId = actId;
  }

  confirm(): void {
    if (!this.point) {
      MsgToast.Show('请选择你要投掷的点数');
      return;
    }
    E.I.onE(EId.On_SelectDiceNum, this.actId, this.point);
    this.colse();
  }

  private choose(point: number): void {
    this.point = point;
    this.frame.active = true;
    const { x, y } = this.points[point - 1];
    this.frame.setPosition(x, y);
  }
}
