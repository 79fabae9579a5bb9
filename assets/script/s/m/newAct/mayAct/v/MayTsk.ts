import type { ActTaskItemData, TaskItem } from '#s/com/actCom/records';
import { taskRow } from '#s/com/actCom/taskRow';
import { TaskPage } from '#s/m/newAct/com/v/TaskPage';
import { OpnActM } from '#s/m/newAct/opnAct/OpnActM';
import { RECHARGE_FN } from '../ids';

const rowOf = (task: TaskItem): ActTaskItemData => ({
  ...taskRow(task),
  title: '累计充值达到{0}元可领取',
  param1: task.TargetCount,
  goName: '充 值',
  funcId: RECHARGE_FN,
});

/** The season's gifts for recharges. */
export class MayTsk extends TaskPage {
  override onLoad(): void {
    this.m_scroll.source = (actId) => OpnActM.I.taskItemList(actId).map(rowOf);
  }
}
