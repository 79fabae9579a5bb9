import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import type { LinkParam } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import type { Badge } from '#s/m/redDot/RedLgc';
import { RId } from '#s/m/redDot/RId';
import { TaskData } from '#s/m/task/TaskData';
import { TaskState, TaskType } from '#s/m/task/TaskType';
import type { Feature } from '#s/reg/Feature';
import { KuaFuTab } from '../ids';
import { DrmLndM } from './DrmLndM';
import { DrmLndN } from './DrmLndN';
import { DREAM_TEAMS, DreamFn, KIND_TABS, typeBadge } from './ids';

function openType({ Cfg }: LinkParam): void {
  const row = rowsOf(Config.I.Cfg_IllusionType).find(({ FuncId }) => FuncId === Cfg?.FuncId);
  Views.KuaFu.Show(KuaFuTab.dreamLand, row ? KIND_TABS.indexOf(row.TabId) : 0, row ? row.Level - 1 : -1);
}

function joinShouted({ param1, param2, param3, param4 }: LinkParam): void {
  const [type, chapterId, checkPointId, teamId] = [param1, param2, param3, param4].map(Number);
  const own = DrmLndM.I.MyTeamDt?.Team?.TeamId;
  if (own) MsgToast.ShowWithColor(own === teamId ? '已加入队伍' : '离队后可加入');
  else CTeamM.I.checkInTeam(DREAM_TEAMS, (may) => may && DrmLndN.I.c_JoinTeam(type, chapterId, checkPointId, teamId));
}

function badges(): Badge[] {
  const kinds = [RId.HJ_Tab_1, RId.HJ_Tab_2, RId.HJ_Tab_3, RId.HJ_Tab_4];
  const isDue = (id: number) => TaskData.I.GetTaskByIdType(TaskType.TaskType_Illusion, id)?.State === TaskState.Done;
  const ofTypes = rowsOf(Config.I.Cfg_IllusionType).flatMap(({ IsType, TabId }): Badge[] => {
    const parent = typeBadge.tab(IsType);
    const tasks = rowsOf(Config.I.Cfg_IllusionTask).filter((task) => task.IsType === IsType);
    const chapters = rowsOf(Config.I.Cfg_IllusionChapter[IsType]);
    return [
      { id: parent, parent: kinds[TabId - 1] },
      { id: typeBadge.sweep(IsType), parent },
      { id: typeBadge.prize(IsType), parent, when: () => tasks.some(({ Id }) => isDue(Id)), on: [EId.On_Task_Change] },
      ...chapters.map(({ ChapterId }) => ({ id: typeBadge.chapter(IsType, ChapterId), parent })),
    ];
  });
  return [{ id: RId.HJ_Tab, parent: RId.KuaFu }, ...kinds.map((id) => ({ id, parent: RId.HJ_Tab })), ...ofTypes];
}

export default {
  models() {
    return DrmLndM.I;
  },
  packets: () => DrmLndN.I,
  badges,
  routes: {
    [DreamFn.fairy]: openType,
    [DreamFn.fairyBoy]: openType,
    [DreamFn.beast]: openType,
    [DreamFn.join]: joinShouted,
  },
} satisfies Feature;
