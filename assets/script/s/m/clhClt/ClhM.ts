import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { ActM } from '#s/m/activy/ActM';
import { TaskData, type TaskRecord } from '#s/m/task/TaskData';
import { TaskState, TaskType } from '#s/m/task/TaskType';
import { CollectAct, FXTYPE, GROUP_SETS } from './ids';

/** Something to collect, or the reward for all of it. */
export interface OutfitEntry {
  icon: string;
  min: number;
  /** Absent while the server has no record of the task. */
  state?: TaskState;
  taskID: number;
  max: number;
  prize: string;
}

export interface GroupEntry {
  actID: number;
  name: string[];
  desc: [count: number, target: number][];
  link: number[];
  state: TaskState;
  taskID: number;
  result: string;
}

export interface SuitEntry {
  taskID: number;
  itemList: string[];
  AId: number;
  type: FXTYPE;
  prize: string;
  min: number;
  max: number;
  state: TaskState;
}

const recordOf = (id: number) => TaskData.I.GetTaskByIdType(TaskType.TaskType_Activity, id);
const tasksOf = (actId: number) => Config.I.Cfg_ActTask_Data[actId] ?? [];

/** The collections, put together from their tables and the player's tasks. */
export class ClhM extends ModBse {
  static get I(): ClhM {
    return single(ClhM);
  }

  readonly XZSJID = CollectAct.outfit;
  CQGLID: readonly number[] = GROUP_SETS[0];
  GLDAT: (GroupEntry | undefined)[] = [];
  FXDatList: SuitEntry[][] = [];
  RED_XS = false;
  RED_GL = false;

  override init(): void {
    // Each week brings other groups.
    this.addEach([EId.On_Task_Change, EId.On_Activity_Update], this.refresh);
  }

  getXZSJ(): OutfitEntry[] {
    const entries = tasksOf(this.XZSJID).map(({ Id, AnimId, TargetCount, Prize }): OutfitEntry => {
      const task = recordOf(Id);
      return { icon: AnimId, min: task?.Count ?? 0, state: task?.State, taskID: Id, max: TargetCount, prize: Prize };
    });
    this.RED_XS = entries.at(-1)?.state === TaskState.Done;
    E.I.onE(EId.On_Sect_CheckRed);
    return entries;
  }

  getGL(index: number): GroupEntry | undefined {
    this.GLDAT = this.CQGLID.map((actId) => groupOf(actId));
    this.RED_GL = this.GLDAT.some((group) => group?.state === TaskState.Done);
    E.I.onE(EId.On_Sect_CheckRed);
    return this.GLDAT[index];
  }

  /** Chooses the five groups by the first one's activity. */
  uptActId(actId: number): void {
    this.CQGLID = GROUP_SETS.find(([first]) => first === actId) ?? this.CQGLID;
  }

  /** The first of the groups' activities that runs. */
  get runningGroups(): number {
    return GROUP_SETS.find(([first]) => ActM.I().getAcvitityData(first).ActId)?.[0] ?? 0;
  }

  /** The activity whose children are the suits. */
  get suitsId(): number {
    const suit = rowsOf(Config.I.Cfg_Activity_Data).find(({ Id }) => Config.I.Cfg_ActGodSuit[Id]);
    return suit?.ContainerId || CollectAct.suits;
  }

  getFXIdList(actId: number): number[] {
    return rowsOf(Config.I.Cfg_Activity_Data)
      .filter(({ ContainerId }) => ContainerId === actId)
      .map(({ Id }) => Id);
  }

  /** `selIndex` is the first suit that is not claimed to the end, or -1. */
  getFx(actId: number, index: number): { list: SuitEntry[]; selIndex: number } {
    const children = this.getFXIdList(actId);
    this.FXDatList = (children.length ? children : [actId]).map(suitOf);
    const selIndex = this.FXDatList.findIndex((list) => (list.at(-1)?.state ?? TaskState.Claimed) < TaskState.Claimed);
    return { list: this.FXDatList[index] ?? [], selIndex };
  }

  getFXCurD(actId: number): { type: FXTYPE; aid: number; BgSpr: string; RolePosY: number } {
    const suits = Config.I.Cfg_ActGodSuit;
    const row = suits[actId] ?? suits[this.getFXIdList(actId)[0]];
    const { ShowType = FXTYPE.FX, AId = 0, BgSpr = '', RolePosY = 0 } = row ?? {};
    return { type: ShowType, aid: AId, BgSpr, RolePosY };
  }

  private refresh(): void {
    if (!ActM.I().getAcvitityData(this.XZSJID).ActId && !this.runningGroups) return;
    this.uptActId(this.runningGroups);
    this.getXZSJ();
    this.getGL(0);
    this.getFx(this.suitsId, 0);
  }
}

function groupOf(actID: number): GroupEntry | undefined {
  const rows = tasksOf(actID);
  const last = rows.at(-1);
  if (!last) return undefined;
  const final = recordOf(last.Id);
  return {
    actID,
    name: rows.map(({ Name }) => Name),
    link: rows.map(({ ClientFuncId }) => ClientFuncId),
    desc: rows.map((row) => [countFor(row, recordOf(row.Id)), row.TargetCount]),
    state: final?.State ?? TaskState.Running,
    taskID: last.Id,
    result: last.Prize,
  };
}

/** A finished task counts as complete, whatever the player still holds. */
function countFor({ TargetCount }: Row<'Cfg_ActTask_Data'>, task?: TaskRecord): number {
  return task && task.State > TaskState.Running ? TargetCount : (task?.Count ?? 0);
}

function suitOf(actId: number): SuitEntry[] {
  const suit = Config.I.Cfg_ActGodSuit[actId];
  if (!suit) return [];
  return tasksOf(actId).map(({ Id, Prize, TargetCount }) => {
    const task = recordOf(Id);
    return {
      taskID: Id,
      itemList: suit.ItemID.split('|'),
      AId: suit.AId,
      type: suit.ShowType,
      prize: Prize,
      min: task?.Count ?? 0,
      max: TargetCount,
      state: task?.State ?? TaskState.Running,
    };
  });
}
