import type { Label, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { nameOf, showContestant } from '#s/m/match/com/v/contestants';
import type { HallChampion } from '#types/proto';
import { SYDTM } from '../SYDTM';
import { sectOf } from './SYDT';

/** Greets everybody with the season's champion, for ten seconds. */
export class KngBrn extends CmpBse {
  static Show(top: HallChampion): void {
    UIMgr.I.createUi({
      prefabName: 'p/m/newAct/shenYu/v/KngBrn',
      parent: GmMgr.I.tipsUI,
      callFunc: (node) => node.need('', KngBrn).fill(top),
    });
  }

  LabelName!: Label;
  LabelSect!: Label;
  NodeAni!: Node;
  seconds!: Label;

  private leftT = 10;

  private fill({ Show }: HallChampion): void {
    if (!Show) return;
    const { d } = RoleM.I.GetUser(Show);
    const plain = RoleM.I.GetUser(SYDTM.I.createMVPlayData(d.RoleId).Show);
    this.LabelName.string = nameOf(d);
    this.LabelSect.string = sectOf(d);
    showContestant(this.NodeAni, plain.d, false);
    this.seconds.string = `关闭(${this.leftT})`;
  }

  override uptPerS(): void {
    if (this.leftT <= 0) {
      this.colse();
      return;
    }
    this.leftT--;
    this.seconds.string = `关闭(${this.leftT})`;
  }
}
