import { Config, type Row } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';

/** The types of pass tasks that have a page of their own. */
export enum PassTaskType {
  /** The welfare for all. */
  Qmfl = 42,
}

export enum PassTaskState {
  /** Done, and its experience was taken. */
  Ywc = 1,
}

const levels = () => Config.I.Cfg_SY_PassCheckLevel;

/** What the tables say of the season's pass. */
export const SYActCfg = {
  get pass(): Row<'Cfg_SY_ActPassCheck'> | undefined {
    return Config.I.Cfg_SY_ActPassCheck[0];
  },

  /** The highest level to which the repeating reward counts. */
  getPassMaxLevel: () => SYActCfg.pass?.MaxLevel ?? 0,
  /** The item whose figure the page shows. */
  getShowModeId: () => SYActCfg.pass?.ShowItem ?? 0,
  getPassShowReward: () => SYActCfg.pass?.ShowReward ?? '',

  /** The place of the level that this experience has reached; undefined below the first. */
  getPassIndexByExp(exp: number): number | undefined {
    const index = levels().findLastIndex(({ Exp }) => Exp <= exp);
    return index < 0 ? undefined : index;
  },

  /** Levels beyond the table belong to its last row, which repeats. */
  getPassIndexByLevel(level: number): number {
    const index = levels().findIndex(({ Level }) => Level === level);
    return index < 0 ? levels().length - 1 : index;
  },

  /** The place of the next big prize from this level on. */
  getPassBigPrizeIndexByLevel(level: number): number {
    const index = levels().findIndex(({ Level, Big }) => Big > 0 && Level >= level);
    return index < 0 ? levels().length - 1 : index;
  },

  passTasks(type: number): Row<'Cfg_SY_PassCheckTask'>[] {
    return rowsOf(Config.I.Cfg_SY_PassCheckTask[type]);
  },

  passTaskTypes: () => Object.keys(Config.I.Cfg_SY_PassCheckTask).map(Number),

  getPassTaskTypeById(taskId: number): number | undefined {
    return SYActCfg.passTaskTypes().find((type) => Config.I.Cfg_SY_PassCheckTask[type]?.[taskId]);
  },
};
