import { Component, type Label, type Node } from '#engine';
import { num2Word } from '#m/uts/numbers';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { GradUI } from '#s/m/grade/GradUI';
import type { DeName } from '#s/m/grade/v/cells/DeName';
import { RoleN } from '#s/m/role/RoleN';
import { CirclM } from '../CirclM';

/** A circle on show: its figure, name, level and fight value, and the button that wears it. */
export class CircleStage extends Component {
  NodeAni!: Node;
  NodeBat!: ZhanLiNode;
  plate!: DeName;
  LabelLv!: Label;
  hh!: Node;
  qx!: Node;

  private circleId = 0;

  show(id: number, fightValue: number): void {
    const circles = CirclM.I;
    const isActive = circles.isActive(id);
    if (id !== this.circleId)
      GradUI.getAvatar(this.NodeAni, circles.gType(id), circles.gAnimId(id), {
        offsetY: circles.getSkinOffsetYById(id),
      });
    this.circleId = id;
    this.plate.init({ q: circles.gRarity(id), n: circles.gName(id), s: 0 });
    this.NodeBat.updateFP(fightValue);
    this.LabelLv.node.active = isActive;
    this.LabelLv.string = `${num2Word(circles.getFzLvById(id))}阶`;
    this.hh.active = isActive && !circles.isHuanHua(id);
    this.qx.active = isActive && circles.isHuanHua(id);
  }

  on_huanhua_clicked(): void {
    if (CirclM.I.isHuanHua(this.circleId)) RoleN.I.C2SDropSkin(this.circleId);
    else RoleN.I.Send_WearSkin(this.circleId);
  }
}
