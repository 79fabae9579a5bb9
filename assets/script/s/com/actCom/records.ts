/** The records that activity pages and their rows hand to each other. */
import type { Node } from '#engine';
import type { WinBB } from '#s/com/v/WinBB';
import { TaskState } from '#s/m/task/TaskType';

/** Whose score a reward asks for. */
export enum ReWardType {
  Ty_Self = 0,
  Ty_FullSev = 1,
}

/** Beside the members of `TaskState`: the activity was over before the prize was taken. */
export const TASK_ENDED = -1;

/** The order of a task list. */
export const CLAIMABLE_FIRST: readonly number[] = [TaskState.Done, TaskState.Running, TaskState.Claimed];

/** A task as the server lists it for an activity. */
export interface ActTask {
  Id: number;
  Name: string;
  Prize: string;
  Target: number;
  Order: number;
  AnimId: string;
  CounterType: number;
  Param: number;
  ClientFuncId: number;
}

/** An activity's task with the player's progress. */
export interface TaskItem {
  Id: number;
  Prize: string;
  AniId: number;
  Desc: string;
  CurrCount: number;
  TargetCount: number;
  Order: number;
  State: TaskState;
  Type: number;
  ActId: number;
  FunId: number;
  /** The parameter of its counter. */
  Param?: number;
}

/** What the shared task row shows. */
export interface ActTaskItemData<Param = unknown> {
  /** Rich text; "{0}" and "{1}" take `param1` and `param2`. */
  title: string;
  param1?: number | string;
  param2?: number | string;
  itemList: string;
  /** A `TaskState`, or `TASK_ENDED`. */
  state: number;
  /** Without a target no progress shows. */
  target?: number;
  curr?: number;
  /** Where the button of a running task leads, and its text. */
  funcId?: number;
  goName?: string;
  /** Finishes a running task at once. It has a button of its own where the first leads to a function. */
  fastComCall?(param: Param): void;
  /** The claim button runs the first of these two that is given. */
  rewardCall?(param: Param): void;
  rechCall?(param: Param): void;
  rewardCallParam?: Param;
  reddot?: boolean;
  taskId?: number;
  /** A note beside the title. */
  tipTxt?: string;
  /** How a running task without a button reads, in place of "未达成". */
  waiting?: string;
  /** Its claim button shines. */
  glows?: boolean;
  /** Something has to be bought first, so the claim button is grey; its tap says what. */
  isBarred?: boolean;
}

/** Unlike in a `TaskState`. */
export enum ScrRwdState {
  Claimed = 0,
  NotAchieved = 1,
  Claimable = 2,
}

/** What a row of score or achievement rewards shows. */
export class ScrRwdtemData<Param = unknown> {
  id = 0;
  type = 0;
  title = '';
  param1: number | string = '';
  param2: number | string = '';
  itemList = '';
  state: number = ScrRwdState.Claimed;
  rewardCall?(param: Param): void;
  rewardCallParam?: Param;
}

/** One tab of the activity window. */
export interface ActTabData {
  ActId: number;
  /** It shows whether or not an activity of that id runs. */
  isFuncClass?: boolean | number;
  title: string;
  titleImg?: string;
  /** The stem of its caption picture; without one the title is written. */
  img?: string;
  mark?: string;
  /** Builds or refreshes the tab's page, each time the tab is chosen. */
  onFunc(content: Node, window: WinBB): void;
  redId?: number;
}

/** A prize slot that is no task's, such as one of a wheel. */
export interface ExtraSlot {
  /** Below 0 the choice may be changed. */
  GroupId: number;
  itemNum: number;
  isGain?: boolean;
  ActId?: number;
  Pos?: number;
  func?(actId: number, pos: number, itemId: number): void;
}
