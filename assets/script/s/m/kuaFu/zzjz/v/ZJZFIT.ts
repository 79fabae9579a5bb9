import { isValid, type Label, type Node, type Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ConvertNum } from '#m/uts/numbers';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import type { TeamTarget } from '#s/m/com/createTeam/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { GradUI } from '#s/m/grade/GradUI';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import type { S2CGetPrefectWarHireList, TeamMember } from '#types/proto';
import { JZM } from '../JZM';
import { JZN } from '../JZN';
import { ZZHire } from './ZZHire';
import { ZZSTRd } from './ZZSTRd';

/** One checkpoint of the nine provinces: its stars, the team, the players for hire, and the fight. */
export class ZJZFIT extends WinSm<WinFS1> {
  private static shownLast: ZJZFIT | null = null;

  static override get I(): ZJZFIT | null {
    return isValid(ZJZFIT.shownLast) ? ZJZFIT.shownLast : null;
  }

  /** In the region that the page shows. The boss tells the stars. */
  static Show(checkPointId: number, bossId: number): void {
    UIMgr.I.showWinFSmall1<ZJZFIT>({ prefabName: 'p/m/kuafu/zzjz/ZJZFIT', title: '征战九州' }, checkPointId, bossId);
  }

  aniBox!: Node;
  bossLab!: Label;
  fvLab!: Label;
  starTabs: Toggle[] = [];
  slots: Node[] = [];
  hireList!: List;
  hireLab!: Label;
  withoutTeam!: Node;
  withTeam!: Node;

  private checkPointId = 0;
  private bossId = 0;
  private tab = 0;
  private forHire: TeamMember[] = [];

  private get stage() {
    const rows = JZM.I.gStageDta(this.checkPointId);
    return rows.find(({ BossId }) => BossId === this.bossId) ?? rows.at(0);
  }

  private get target(): TeamTarget {
    return [JZM.I.funId, this.checkPointId, this.stage?.Star ?? 1, this.stage?.BossId, 1, this.tab];
  }

  override onShow([checkPointId, bossId]: [number, number]): void {
    ZJZFIT.I?.colse();
    ZJZFIT.shownLast = this;
    this.checkPointId = checkPointId;
    this.bossId = bossId;
    this.tab = JZM.I.curTabId;
    this.addEach([EId.On_S2CTeamInfo, EId.On_S2CLeaveTeamOut], this.follow);
    // A new day brings new hires.
    this.addEach([EId.On_GetPrefectWarHire, EId.On_Game_ServerAge], this.follow);
    this.addE(EId.On_GetPrefectWarHireLi, this.showHires);
    this.follow();
  }

  onStars(toggle: Toggle): void {
    if (JZM.I.team) MsgToast.ShowWithColor('离队后可更换星级');
    else this.bossId = JZM.I.gStageDta(this.checkPointId)[this.starTabs.indexOf(toggle)]?.BossId ?? 0;
    this.draw();
  }

  showRewards(): void {
    if (this.stage) ZZSTRd.Show(this.stage);
  }

  showTeams(): void {
    Views.CTMain.Show(...this.target);
  }

  create(): void {
    const [functionId, checkPointId, stars, bossId] = this.target;
    const create = () => CTeamM.I.createTm(functionId, checkPointId, stars, bossId, null, this.tab);
    SetM.I.stopAutoHelper((answer) => {
      if (answer !== HostingAnswer.Declined) CTeamM.I.checkInTeam(functionId, (may) => may && create());
    });
  }

  exit(): void {
    const { team } = JZM.I;
    if (team) CTeamM.I.exitTm(team.TeamId, CTeamM.I.isCaptain(team));
  }

  fight(): void {
    if (CTeamM.I.isCaptain(JZM.I.team)) E.I.onE(EId.On_CTeamFgt, JZM.I.funId);
    else MsgToast.ShowWithColor('等待队长开始战斗');
  }

  renderHire(item: Node, index: number): void {
    item.need('', ZZHire).setDt(this.forHire[index], this.checkPointId, this.tab);
  }

  /** A team fixes checkpoint, stars and region. */
  private follow(): void {
    const { team } = JZM.I;
    if (team) {
      this.checkPointId = team.Key1;
      this.bossId = team.Key3;
      this.tab = team.Key4;
    }
    this.draw();
    if (this.stage) JZN.I.s_preHireLi(this.checkPointId, this.tab);
  }

  private draw(): void {
    const { team, funId } = JZM.I;
    const { stage } = this;
    if (!stage) return;
    const boss = Config.I.Cfg_Monster_Data[stage.BossId];
    this.setTit(`${JZM.I.getCurTabById(this.tab)}·${stage.Name}`);
    if (boss && boss.Name !== this.bossLab.string) GradUI.getAvatar(this.aniBox, FuncType.Fairy, boss.AnimId);
    this.bossLab.string = boss?.Name ?? '';
    this.fvLab.string = `推荐战力 ${ConvertNum(stage.Fv * (Config.I.Cfg_PrefectWarTab[this.tab]?.FvTimes ?? 1))}`;
    for (const [index, toggle] of this.starTabs.entries()) toggle.setSilently(index + 1 === stage.Star);
    for (const [seat, slot] of this.slots.entries()) CTeamM.I.uptTM(slot, team?.Players[seat], funId);
    this.withTeam.active = Boolean(team);
    this.withoutTeam.active = !team;
  }

  private showHires({ CpId, TabId, Players, LeftTimes }: S2CGetPrefectWarHireList): void {
    if (CpId !== this.checkPointId || TabId !== this.tab) return;
    this.forHire = Players;
    this.hireList.numItems = Players.length;
    this.hireLab.string = `雇佣助战（今日剩余${LeftTimes}次）`;
  }
}
