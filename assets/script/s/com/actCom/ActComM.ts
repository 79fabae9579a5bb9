import { Config, type Row } from '#m/cfg/Config';
import type { Keyed } from '#m/cfg/table';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { numbersOf, String2Item } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { DAY } from '#m/uts/timeUnits';
import { inGreen } from '#m/uts/tints';
import type { TimeDw } from '#s/com/TimeDw';
import { ActM } from '#s/m/activy/ActM';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { TaskData } from '#s/m/task/TaskData';
import { TaskState, TaskType } from '#s/m/task/TaskType';
import type { ActTime } from '#types/proto';
import { type ActTask, type ActTaskItemData, CLAIMABLE_FIRST, ReWardType, type TaskItem } from './records';

export { ReWardType };

type Title = Pick<ActTask, 'Name' | 'ClientFuncId'>;
type ScoreRow = Row<'Cfg_ActReachReward'>;
export type ScoreReward = ActTaskItemData<{ actId: number; id: number; type: ReWardType }>;

/** What an activity's extra drops are collected for. `ProNum` is "-1" where no number is asked. */
export interface DropTarget {
  TargetN: string;
  ProNum: string;
  item_cfg: Row<'Cfg_Item_Data'>;
}

const SCORE_TITLE = `<color=#8d4a2c>积分达到${inGreen('{0}')}可领取</c>`;

/** What activity pages share: times, page settings, and the lists of tasks, score rewards and extra drops. */
export class ActComM extends ModBse {
  static get I(): ActComM {
    return single(ActComM);
  }

  /** By activity id, in server seconds: the round that runs, or else the next. */
  readonly ATime: Keyed<{ timeS: number; timeE: number }> = {};
  /** The same records: the server tells one round of an activity at a time. */
  readonly NowATime = this.ATime;
  /** Those whose times are asked for: a feature adds its own. */
  readonly timed: number[] = [];
  /** By counter type: a feature whose counter's parameter names a thing words its tasks here. */
  readonly taskTitles: Keyed<(param: number) => Title | undefined> = {};

  setTimes(times: readonly ActTime[]): void {
    for (const { AId, Start, End } of times) {
      if (End) this.ATime[AId] = { timeS: Start, timeE: End };
      else delete this.ATime[AId];
    }
    E.I.onE(EId.On_ActTime_Change);
  }

  /** While the activity runs: its end, `OT`. */
  getRunningAct(AId: number): { AId: number; OT: number } | undefined {
    const round = this.ATime[AId];
    return round && round.timeS <= Now() && Now() < round.timeE ? { AId, OT: round.timeE } : undefined;
  }

  getActCfg(actId: number): Row<'Cfg_Active_Data'> | undefined {
    return Config.I.Cfg_Active_Data[actId];
  }

  gActTabPageCfg(actId: number): Row<'Cfg_ActTabPage'> | undefined {
    return Config.I.Cfg_ActTabPage[actId];
  }

  /** The rows of its score rewards. */
  getCfg(actId: number): readonly ScoreRow[] {
    return Config.I.Cfg_ActReachReward[actId] ?? [];
  }

  /** Without a pattern of its own, the last day is a clock. Without an `endText`, the last second stays on show. */
  setEndTime(countdown: TimeDw, actId: number, endText: string | null = '活动已结束', timeFm = ''): void {
    const activity = ActM.I().getAcvitityData(actId);
    const end = activity.EndTime || (this.ATime[actId]?.timeE ?? 0);
    const over = () => endText !== null && countdown.stopTime(endText);
    if (timeFm || end - Now() < DAY) countdown.timeFm = timeFm || 'H:i:s';
    if (activity.ActIsClosed || (end <= 0 && !activity.ActId)) over();
    else if (end <= 0) countdown.stopTime();
    else countdown.runTo(end, over);
  }

  replaceTitleDes(counterType: number, param: number): Title | undefined {
    return this.taskTitles[counterType]?.(param);
  }

  /** Claimable, running, claimed; each by its order. */
  gTaskInf(actId: number): TaskItem[] {
    return this.withProgress(actId, tasksOf(actId));
  }

  gZXActTaskInfo(actId: number, param: number): TaskItem[] {
    const tasks = tasksOf(actId).filter(({ Param }) => Param === param);
    return this.withProgress(actId, tasks);
  }

  /** Claimable, not reached, claimed. "{0}" is the score in `title`, and the row's place in `orderTitle`. */
  getDBReward(
    actId: number,
    claimedIds: readonly number[] | null | undefined,
    score: number,
    type = ReWardType.Ty_Self,
    title = '',
    orderTitle = '',
    startDay = 0,
  ): ScoreReward[] {
    const level = ActM.I().getActWorldLevel(actId);
    const day = startDay || ActM.I().getActUnionStartDay(actId);
    const rewards = this.getCfg(actId).flatMap((row, index): ScoreReward[] => {
      if (row.Type !== type) return [];
      const unclaimed = score >= row.Score ? TaskState.Done : TaskState.Running;
      const state = claimedIds?.includes(row.Id) ? TaskState.Claimed : unclaimed;
      return [
        {
          title: (orderTitle || title || SCORE_TITLE).replace('{0}', String(orderTitle ? index + 1 : row.Score)),
          itemList: prizeOf(row, level, day),
          state,
          target: row.Score,
          curr: score,
          goName: '领 取',
          rewardCallParam: { actId, id: row.Id, type },
          reddot: state === TaskState.Done,
        },
      ];
    });
    return CLAIMABLE_FIRST.flatMap((state) => rewards.filter((reward) => reward.state === state));
  }

  /** Where the activity's extra items drop, and what they are collected for. */
  gActTDropItem(actId: number): { arr_source: Row<'Cfg_ExtraDrop'>[]; arr_Items: DropTarget[] } {
    const { DropId = '', TargetProp = '' } = Config.I.Cfg_ActExtraDrop[actId] ?? {};
    const sources = numbersOf(DropId).flatMap((id) => Config.I.Cfg_ExtraDrop[id] ?? []);
    return { arr_source: sources.filter(({ IsUse }) => IsUse), arr_Items: numbersOf(TargetProp).flatMap(targetOf) };
  }

  private withProgress(ActId: number, tasks: readonly ActTask[]): TaskItem[] {
    const Type = TaskType.TaskType_Activity;
    const items = tasks.flatMap((task): TaskItem[] => {
      const progress = TaskData.I.GetTaskByIdType(Type, task.Id);
      if (!progress) return [];
      // Into the server's record, where the pages that read the list themselves find it too.
      Object.assign(task, this.replaceTitleDes(task.CounterType, task.Param));
      const { Id, Prize, Order, Param, Name: Desc, Target: TargetCount, ClientFuncId: FunId } = task;
      const { State, Count: CurrCount } = progress;
      const AniId = Number.parseInt(task.AnimId, 10) || 0;
      return [{ Id, Prize, AniId, Desc, CurrCount, TargetCount, Order, State, Type, ActId, FunId, Param }];
    });
    items.sort((a, b) => a.Order - b.Order);
    return CLAIMABLE_FIRST.flatMap((state) => items.filter(({ State }) => State === state));
  }
}

const tasksOf = (actId: number) => CountActTaskN.I.GetTaskByActId(actId) ?? [];

function prizeOf({ GroupPrize, Items }: ScoreRow, level: number, day: number): string {
  if (!GroupPrize) return Items;
  const group = Config.I.getActRwdByGroupId(GroupPrize, level, day);
  if (!group) console.error('活动奖励组获取异常', GroupPrize, level, day);
  return group?.Items ?? Items;
}

function targetOf(id: number): DropTarget[] {
  const recipe = id ? Config.I.Cfg_Stick_Data[id] : undefined;
  const needed = recipe ? String2Item(recipe.NeedItem) : { id, num: -1 };
  const item = Config.I.GetCfgItem(needed.id);
  return item ? [{ TargetN: recipe?.Desc ?? item.Name, ProNum: String(needed.num), item_cfg: item }] : [];
}
