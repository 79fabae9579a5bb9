import { Link } from '#m/mgr/Link';
import { MsgBox } from '#m/ui/MsgBox';
import { gtVpNl } from '#m/uts/gameTexts';
import { inRed } from '#m/uts/tints';
import type { ActTaskItemData, TaskItem } from '#s/com/actCom/records';
import { taskRow } from '#s/com/actCom/taskRow';
import { TaskPage } from '#s/m/newAct/com/v/TaskPage';
import { TaskState } from '#s/m/task/TaskType';
import { TOMORROW, VIP_FN } from '../kinds';
import { OpnActM } from '../OpnActM';

/** The gifts for a login: one for everybody, more for higher VIP levels, and a look at tomorrow's. */
export class LgGift extends TaskPage {
  override onLoad(): void {
    this.m_scroll.source = (actId) => OpnActM.I.LoGift(actId).map(giftRow);
  }
}

function giftRow(task: TaskItem): ActTaskItemData {
  const row: ActTaskItemData = { ...taskRow(task), target: 0, funcId: 0, glows: true };
  if (task.Desc === TOMORROW) return { ...row, title: inRed(TOMORROW), state: TaskState.Running, waiting: '明日可领' };
  if (task.State !== TaskState.Running) return row;
  return { ...row, state: TaskState.Done, rewardCall: () => offerVip(task.TargetCount) };
}

function offerVip(vipLevel: number): void {
  const { N, L } = gtVpNl(vipLevel);
  MsgBox.Ask(`<color=#8d5d2c>领取奖励需要达到${N}${L}，是否前往提升\n${N}？</c>`, () => Link.I.To(VIP_FN));
}
