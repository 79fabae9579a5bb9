import type { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { UIUtils } from '#m/uts/UIUtils';
import { ShowItems } from '#s/com/item/itemLists';
import { ActM } from '#s/m/activy/ActM';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { ShopM } from '#s/m/shop/ShopM';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState, TaskType } from '#s/m/task/TaskType';
import { DayRrgM } from '../DayRrgM';

/** The gift for the day's first recharge. */
export class DayFRg extends CmpBse {
  /** Of the last opening that named one. */
  static ActId = 951;

  static Show(actId?: number): void {
    if (actId) DayFRg.ActId = actId;
    if (ActM.I().getAcvitityData(DayFRg.ActId).ActId > 0)
      UIMgr.I.showPrefab('p/m/newAct/dayFRg/DayFRg', GmMgr.I.defaultUI);
  }

  items!: Node;
  payBtn!: Node;
  getBtn!: Node;
  got!: Node;

  private taskId = 0;

  override start(): void {
    this.addEach([EId.On_Task_Change, EId.On_Count_Task], this.draw);
    CountActTaskN.I.C2SGetActTask(DayFRg.ActId);
    this.draw();
  }

  recharge(): void {
    ShopM.I.goToCharge();
  }

  claim(): void {
    if (this.taskId) TaskNet.I.C2SGetTaskPrize(this.taskId, TaskType.TaskType_Activity);
  }

  private draw(): void {
    const [task] = DayRrgM.I.gList(DayFRg.ActId);
    if (!task) return;
    if (this.taskId !== task.id) ShowItems(this.items, task.itemPz);
    this.taskId = task.id;
    this.payBtn.active = task.state === TaskState.Running;
    this.getBtn.active = task.state === TaskState.Done;
    this.got.active = task.state === TaskState.Claimed;
    UIUtils.shwBtnEff(this.getBtn, this.getBtn.active);
  }
}
