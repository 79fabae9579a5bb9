import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { CTeamN } from '#s/m/com/createTeam/CTeamN';
import { TaskData } from '#s/m/task/TaskData';
import { TaskState } from '#s/m/task/TaskType';
import type { S2CGetPrefectWarData, SceneTeam, TeamMember } from '#types/proto';
import { DrmLndM } from '../drmLnd/DrmLndM';
import { ProvincesFn } from './ids';

/** The nine provinces. The keys of a team are checkpoint, stars, boss and region. */
export class JZM extends ModBse {
  static get I(): JZM {
    return single(JZM);
  }

  readonly funId = ProvincesFn.war;
  PWatList: S2CGetPrefectWarData | null = null;
  curTabId = 0;
  /** The tip of a fresh region has been shown since the last reset. */
  ResetWarState = false;

  get team(): SceneTeam | undefined {
    return CTeamM.I.FBMyTeam[this.funId]?.team;
  }

  get joinTmState(): boolean {
    return RoleM.I.d.InstanceTeamId <= 0 && !DrmLndM.I.haveTm();
  }

  exitZTeam(): void {
    if (this.team) CTeamN.I.c_LeaveTm(this.team.TeamId);
  }

  /** One row for each number of stars. */
  gStageDta(checkPointId: number) {
    return Config.I.Cfg_PrefectWarStage[checkPointId] ?? [];
  }

  getCurTabById(tab: number): string {
    return Config.I.Cfg_PrefectWarTab[tab]?.Name ?? '';
  }

  getCurTabLab(): string {
    return this.getCurTabById(this.curTabId);
  }

  gLockTips(tab: number): string {
    return Config.I.Cfg_PrefectWarTab[tab]?.LockTips ?? '';
  }

  getJZTaskCfg() {
    return rowsOf(Config.I.Cfg_PrefectWarTask);
  }

  chestState({ Type, Id }: { Type: number; Id: number }): TaskState {
    return TaskData.I.GetTaskByIdType(Type, Id)?.State ?? TaskState.Running;
  }

  /** In that region, or in any. */
  hasChest(tab?: number): boolean {
    return this.getJZTaskCfg().some(
      (row) => (tab ?? row.Param) === row.Param && this.chestState(row) === TaskState.Done,
    );
  }

  gHeroInfo(heroId: number) {
    return Config.I.Cfg_Hero[heroId];
  }

  showHero(holder: Node, member: Partial<TeamMember>): void {
    const { ShowHeroId = 0, ShowHeroQuality: Q, ShowHeroGrade: GradeLev, ShowHeroLevel: Level } = member;
    Views.ZZJZTm.Show(ShowHeroId, holder, { Q, GradeLev, Level });
  }
}
