import type { Label, Node, Prefab, Sprite, Toggle } from '#engine';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { setSprite } from '#m/uts/sprites';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { SkillIcon } from '#s/uts/SkillIcon';
import { FlyUpM } from '../../FlyUpM';
import { DetailKind } from '../../ids';
import { baseAttrs } from '../../lines';
import { RmDtl } from '../RmDtl';
import { writeGains, writeTotals } from '../showing';
import { TaskUse, TskItm } from '../TskItm';
import { FlyUTp } from './FlyUTp';
import { figurePath } from './texts';

/** The ascension page: the six steps of the present group, each with its tasks. */
export class FlyUp extends CmpBse {
  btnOk!: Node;
  labHp!: Label;
  labAtt!: Label;
  labDef!: Label;
  hpAdd!: Label;
  attAdd!: Label;
  defAdd!: Label;
  sprRole!: Sprite;
  contet!: Node;
  toggleList: Toggle[] = [];
  labTl!: Label;
  /** The arrows of the increases. */
  attNode2: Node[] = [];
  /** The mark of a step that has been taken, in the button's place. */
  spriFS!: Node;
  n_JN!: Sprite;
  redlist: Node[] = [];
  btnokRed!: Node;
  zhanNd!: ZhanLiNode;
  labStage!: Label;
  labLevel!: Label;
  sprMax!: Node;
  taskRow!: Prefab;

  /** The toggle of the target step, and the one whose tasks are shown. */
  togidx = 0;
  recordIscheckIdx = 0;

  override start(): void {
    this.addE(EId.On_RoleAttr_Change, this.onRoleChange);
    this.addE(EId.On_Task_Change, this.checkRed);
    this.updateData();
  }

  updateData(): void {
    this.togidx = this.recordIscheckIdx = FlyUpM.I.targetIndex;
    this.refui();
    this.stattr();
    this.refTog();
    this.refTsk();
    this.checkRed();
  }

  togClickData(toggle: Toggle): void {
    const chosen = this.toggleList.indexOf(toggle);
    if (chosen === this.recordIscheckIdx) return;
    if (chosen > this.togidx) {
      MsgToast.ShowWithColor('前一阶段飞升后解锁');
      this.toggleList[this.recordIscheckIdx].isChecked = true;
      return;
    }
    this.recordIscheckIdx = chosen;
    this.refTsk();
  }

  ascend(): void {
    FlyUTp.Show();
  }

  openDetail(): void {
    RmDtl.Show(FlyUpM.I.step || 1, DetailKind.ascension);
  }

  private onRoleChange(changed: Partial<RoleAttrs>): void {
    if ('FeiShengId' in changed) this.updateData();
    else this.checkRed();
  }

  private refui(): void {
    const model = FlyUpM.I;
    const row = model.gCurAllCfg();
    if (row) SkillIcon.I.setSprite(row.IconId, this.n_JN);
    if (row && model.step) {
      this.labStage.string = model.stageText(model.step);
      this.labLevel.string = row.LevelName;
    }
    setSprite(this.sprRole, figurePath());
  }

  private stattr(): void {
    const model = FlyUpM.I;
    const now = baseAttrs(model.gCRCfg());
    const rises = model.step > 0 && !model.gIsFlyMax();
    this.labTl.string = model.step ? '当前属性' : '下重属性';
    writeTotals([this.labAtt, this.labDef, this.labHp], now, ['攻击：', '防御：', '生命：']);
    writeGains([this.attAdd, this.defAdd, this.hpAdd], now, rises ? baseAttrs(model.gNCCfg()) : null, '+');
    for (const arrow of this.attNode2) arrow.active = rises;
    this.zhanNd.show(model.step ? now.Fv : 0);
  }

  private refTog(): void {
    for (const [index, { node }] of this.toggleList.entries())
      node.need('SpriteMark').active = FlyUpM.I.stepAt(index) <= FlyUpM.I.step;
    this.toggleList[this.togidx].isChecked = true;
  }

  private refTsk(): void {
    const model = FlyUpM.I;
    const isPast = model.stepAt(this.recordIscheckIdx) <= model.step;
    TskItm.ShowList(
      this.contet,
      this.taskRow,
      model.gStageRTask(this.recordIscheckIdx),
      isPast ? TaskUse.past : TaskUse.live,
    );
    this.btnOk.active = !isPast;
    this.sprMax.active = model.gIsFlyMax();
    this.spriFS.active = isPast && !model.gIsFlyMax();
  }

  private checkRed(): void {
    const { canAscend } = FlyUpM.I;
    this.btnokRed.active = canAscend;
    for (const [index, dot] of this.redlist.entries())
      dot.active = FlyUpM.I.gCTskRed(index) || (canAscend && index === this.togidx);
  }
}
