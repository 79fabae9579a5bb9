import { Config, type Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { Game } from '#m/sdk/Game';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { TaskItem } from '#s/com/actCom/records';
import { groupItems } from '#s/m/activy/rankPrizes';
import { TaskData } from '#s/m/task/TaskData';
import { DAILY_SHARE, INVITE_TASKS, YQActType } from './kinds';
import { YQN } from './YQN';

/** The invitations: the player's choices until the restart, and the rows of their tasks. */
export class YQM extends ModBse {
  static get I(): YQM {
    return single(YQM);
  }

  /** The players whose requests to bind are refused unseen. */
  readonly OPUserIds = new Set<number>();
  /** A friend-help draw no longer asks before it pays. */
  xddIsCheck = false;

  getList(actId: number, tasks: readonly Row<'Cfg_DayShareActTask_Data'>[]): TaskItem[] {
    return tasks
      .flatMap((row): TaskItem[] => {
        const task = TaskData.I.GetTaskByIdType(row.Type, row.Id);
        if (!task) return [];
        const { Id, Name, TargetCount, ClientFuncId, ActId } = row;
        return [
          {
            Id,
            Prize: row.Prize || groupItems(actId, row.GroupPrize),
            AniId: Number(row.AnimId) || 0,
            Desc: Name,
            CurrCount: task.Count,
            TargetCount,
            Order: Id,
            State: task.State,
            Type: INVITE_TASKS,
            ActId,
            FunId: ClientFuncId,
          },
        ];
      })
      .sort((a, b) => a.Id - b.Id);
  }

  /** The platform's own result is not waited for. */
  shareD(ActId: number, kind = 0, shareType?: number): void {
    Game.I.shareGame({ shareType, ActId, userId: RoleM.I.d.UserId });
    if (kind === YQActType.MRFX) YQN.I.CSWXShareSucc(DAILY_SHARE);
  }

  YQYL_MaxYQNum(): number {
    return Config.I.Cfg_ActCfg.YqylTodayShareLimitNum;
  }
}
