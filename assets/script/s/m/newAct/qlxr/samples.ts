import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { openActivity } from '#s/m/activy/EntranceByType';
import { TaskState, TaskType } from '#s/m/task/TaskType';
import { EVENTS, THEME_TASKS } from '#table/openingActsEvents';
import { PrizeTask } from './kinds';
import { QlxrM } from './QlxrM';

const query = { veteran: 1, day: 44 };

function openMilestone(): void {
  const row = THEME_TASKS.find(({ AnimId }) => Number(AnimId) === PrizeTask.milestone);
  const { Id = 0, Name = '', Prize = '', Target = 0 } = row ?? {};
  const task = { Id, Prize, Desc: Name, AniId: PrizeTask.milestone, Order: 0, ActId: EVENTS.theme, FunId: 0 };
  const size = { width: 650, height: 460 };
  UIMgr.I.showWinFSmall1(
    { prefabName: 'p/m/newAct/qlxr/XRJL', title: '奖励', size },
    { ...task, CurrCount: 0, TargetCount: Target, State: TaskState.Running, Type: TaskType.TaskType_Activity },
  );
}

export default {
  Qlxr: { query, open: () => openActivity(EVENTS.theme) },
  XRJL: { query, open: openMilestone },
  XRDJ: {
    query,
    open() {
      QlxrM.I.ActId = EVENTS.theme;
      Views.XRDJ.Show(false);
    },
  },
} satisfies Samples;
