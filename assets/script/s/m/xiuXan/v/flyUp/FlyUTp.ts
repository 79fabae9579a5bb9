import type { Label, Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { showNum } from '#m/uts/labels';
import { SetGrey } from '#m/uts/sprites';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import { TaskState } from '#s/m/task/TaskType';
import { FlyUpM } from '../../FlyUpM';
import { FlyUpN } from '../../FlyUpN';
import { statesOf } from '../../lines';
import { suitText } from './texts';

/** What the next step of ascension asks for and gives, and the button that takes it. */
export class FlyUTp extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<FlyUTp>({
      prefabName: 'p/m/xiuXan/flyUp/FlyUTp',
      title: '飞升',
      size: { width: 650, height: 894 },
    });
  }

  from!: Label;
  to!: Label;
  attrs!: AttrBlock;
  tasks!: Label;
  power!: Label;
  suit!: Label;
  ascendBtn!: Node;

  override onShow(): void {
    this.addEach([EId.On_RoleAttr_Change, EId.On_Task_Change], this.showStep);
    this.showStep();
  }

  ascend(): void {
    const { target } = FlyUpM.I;
    if (!FlyUpM.I.gCTskRed(target, 1)) return void MsgToast.ShowWithColor('请先完成任务并领取奖励');
    FlyUpN.I.cFlyUp(() => this.isValid && this.colse());
  }

  private showStep(): void {
    const model = FlyUpM.I;
    const { step, target } = model;
    const states = statesOf(model.gRTask(target));
    this.from.string = model.stageText(step) || '未飞升';
    this.to.string = model.stageText(target);
    this.attrs.show(model.setOf(step), model.gNCCfg());
    showNum(this.tasks, states.filter((state) => state === TaskState.Claimed).length, states.length);
    showNum(this.power, RoleM.I.d.FightValue, model.gRmdFtRed(target));
    this.suit.string = suitText(target);
    SetGrey(this.ascendBtn, !model.gCTskRed(target, 1));
  }
}
