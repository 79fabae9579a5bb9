import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { single } from '#m/uts/single';
import { TaskData } from '#s/m/task/TaskData';
import { TaskState, TaskType } from '#s/m/task/TaskType';
import { EggPrize } from '../kinds';

type EggReward = Row<'Cfg_ActTheme2Reward'>;

export interface Egg extends Row<'Cfg_ActTheme2'> {
  /** Its big prizes, the first of which is on show, and the others. */
  PrizeR: EggReward[];
  PrizeL: EggReward[];
  maxLuck: number;
}

export interface ActZDBKTask {
  taskID: number;
  name: string;
  count: number;
  maxCount: number;
  Prize: string;
  state: TaskState;
}

/** The eggs, and the treasury beside them. */
export class ZDM {
  static get I(): ZDM {
    return single(ZDM);
  }

  /** The player has closed the panel with the prize on show, which then no longer opens by itself. */
  DJShowState = false;

  eggs(actId: number): Egg[] {
    const ofActivity = (row: { ActId: number }) => row.ActId === actId;
    const rewards = Config.I.Cfg_ActTheme2Reward.filter(ofActivity);
    const steps = Config.I.Cfg_ActTheme2Lucky.filter(ofActivity);
    return Config.I.Cfg_ActTheme2.filter(ofActivity).map((egg) => {
      const own = rewards.filter(({ Type }) => Type === egg.Type);
      const luck = steps.filter(({ Type }) => Type === egg.Type).map(({ LuckyMin }) => LuckyMin);
      const ofType = (type: EggPrize) => own.filter(({ PrizeType }) => PrizeType === type);
      return { ...egg, PrizeR: ofType(EggPrize.big), PrizeL: ofType(EggPrize.other), maxLuck: Math.max(0, ...luck) };
    });
  }

  gEggData(index: number, actId: number): Egg | undefined {
    return this.eggs(actId)[index];
  }

  /** The goods of the treasury. */
  gZDBKData(actId: number): Row<'Cfg_ActShop_Data'>[] {
    return rowsOf(Config.I.Cfg_ActShop_Data)
      .filter((row) => row.ActId === actId)
      .sort((a, b) => a.Sort - b.Sort);
  }

  /** The first task of a type. */
  gZDBKTaskData(type: number): ActZDBKTask | undefined {
    const row = Config.I.Cfg_ActTask_Data[type]?.[0];
    if (!row) return undefined;
    const { State = TaskState.Running, Count = 0 } =
      TaskData.I.GetTaskByIdType(TaskType.TaskType_Activity, row.Id) ?? {};
    const { Id: taskID, Name: name, TargetCount: maxCount, Prize } = row;
    return { taskID, name, count: Count, maxCount, Prize, state: State };
  }
}
