import type { Label } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { ConvertNum } from '#m/uts/numbers';
import { metOrNot } from '#m/uts/tints';
import { type ActTask, type ActTaskItemData, CLAIMABLE_FIRST } from '#s/com/actCom/records';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { WantFn } from '#s/m/iWant/ids';
import { TaskPage } from '#s/m/newAct/com/v/TaskPage';
import { tellClaims } from '#s/m/newAct/com/v/tellClaims';
import { TaskData } from '#s/m/task/TaskData';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState, TaskType } from '#s/m/task/TaskType';

/** The prizes for fight power. */
export class BatMan extends TaskPage {
  power!: Label;

  override onLoad(): void {
    tellClaims(this);
    this.m_scroll.source = (actId) => {
      const rows = (CountActTaskN.I.GetTaskByActId(actId) ?? []).map(rowOf);
      return CLAIMABLE_FIRST.flatMap((state) => rows.filter((row) => row.state === state));
    };
    this.addE(EId.On_RoleAttr_Change, this.drawPower);
    this.drawPower();
  }

  private drawPower(): void {
    this.power.string = ConvertNum(RoleM.I.d.FightValue);
  }
}

/** A goal without a way of its own leads to the growth guide. */
function rowOf({ Id, Name, Prize, Target, ClientFuncId }: ActTask): ActTaskItemData {
  const type = TaskType.TaskType_Activity;
  const { Count = 0, State = TaskState.Running } = TaskData.I.GetTaskByIdType(type, Id) ?? {};
  return {
    taskId: Id,
    title: `${Name}  ${metOrNot(`(${Number(Target <= Count)}/1)`, State !== TaskState.Running)}`,
    itemList: Prize,
    state: State,
    funcId: ClientFuncId || WantFn.growthGuide,
    reddot: State === TaskState.Done,
    rewardCall: () => TaskNet.I.C2SGetTaskPrize(Id, type, 1, { quiet: false }),
  };
}
