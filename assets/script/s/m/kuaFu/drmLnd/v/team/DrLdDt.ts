import { type EditBox, isValid, type Label, type Node, type Toggle, v2 } from '#engine';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { Now } from '#m/uts/serverClock';
import { TEAM_SIZE, TeamTab } from '#s/m/com/createTeam/ids';
import { DrmLndM } from '../../DrmLndM';
import { DrmLndN } from '../../DrmLndN';
import { type Place, placeOf } from '../../ids';
import { DLBuff } from './DLBuff';
import type { DLDtLt } from './DLDtLt';
import type { DLRole } from './DLRole';

const AUTO_START = '满员后自动挑战';

/** The dream land's team window: the teams that wait at a checkpoint, and the own one. */
export class DrLdDt extends WinSm<WinFS1> {
  private static shownLast: DrLdDt | null = null;

  static override get I(): DrLdDt | null {
    return isValid(DrLdDt.shownLast) ? DrLdDt.shownLast : null;
  }

  /** A last argument above 0 opens the own team. */
  static Show(...args: [...Place, own: number]): void {
    UIMgr.I.showWinFSmall1<DrLdDt>({ prefabName: 'p/m/kuafu/drmLnd/DrLdDt', title: '队伍列表' }, ...args);
  }

  tabs: Toggle[] = [];
  listPage!: DLDtLt;
  ownPage!: Node;
  roles: DLRole[] = [];
  limit!: EditBox;
  leaderOnly: Node[] = [];
  waitNote!: Node;
  auto!: Toggle;
  autoText!: Label;
  family!: Label;

  private place: Place = [0, 0, 0];
  private teamId = 0;

  override onShow([type, chapterId, checkPointId, own]: [...Place, number]): void {
    DrLdDt.I?.colse();
    DrLdDt.shownLast = this;
    this.place = [type, chapterId, checkPointId];
    this.addE(EId.On_HJ_UptMyTeam, this.follow);
    this.sltTab(own > 0 ? TeamTab.own : TeamTab.list);
  }

  onTab(toggle: Toggle): void {
    const tab = this.tabs.indexOf(toggle);
    if (tab === TeamTab.own && !DrmLndM.I.haveTm()) MsgToast.ShowWithColor('请先创建或加入队伍');
    this.sltTab(tab);
  }

  sltTab(tab: TeamTab): void {
    const model = DrmLndM.I;
    const own = tab === TeamTab.own ? model.MyTeamDt : null;
    if (own) this.place = placeOf(own);
    const [type, chapterId, checkPointId] = this.place;
    this.setTit(`${model.getLvName(type)}·${chapterId}-${checkPointId}·${own ? '我的队伍' : '队伍列表'}`);
    for (const [index, toggle] of this.tabs.entries()) toggle.setSilently((index === TeamTab.own) === Boolean(own));
    this.listPage.node.active = !own;
    this.ownPage.active = Boolean(own);
    if (own) {
      model.armFgt();
      this.drawTeam();
    } else this.listPage.refresh(...this.place);
  }

  setAutoFgt(on: boolean): void {
    this.auto.setSilently(on);
    this.onAutoToggle();
  }

  onAutoToggle(): void {
    DrmLndM.I.fullAutoFgt = this.auto.isChecked;
    DrmLndM.I.armFgt();
    this.uptPerS();
  }

  override uptPerS(): void {
    const seconds = DrmLndM.I.secondsToFight;
    this.autoText.string = seconds ? `${AUTO_START}(${seconds})` : AUTO_START;
  }

  fight(): void {
    const func = () => DrmLndN.I.c_Fight();
    if (DrmLndM.I.isFull) func();
    else MsgBox.Ask('队员未满，是否进入战斗？', func);
  }

  saveLimit(): void {
    DrmLndN.I.c_SetFv(Math.max(0, Number.parseInt(this.limit.string, 10) || 0));
  }

  chooseChannel(): void {
    Views.PrbShw.choose({ at: v2(-237, 133), send: (channel) => this.shout(channel), title: '发送到' });
  }

  showBonus(): void {
    DLBuff.Show();
  }

  private shout(channel: number): void {
    const wait = DrmLndM.I.setting('HJ_ShoutCD') - (Now() - (DrmLndM.I.shoutTime[channel] ?? 0));
    if (wait > 0) MsgToast.ShowWithColor(`${wait}秒后可喊话`);
    else DrmLndN.I.c_Shout(channel);
  }

  /** A new team is shown; a change of the known one leaves a player who looks at the list there. */
  private follow(): void {
    const id = DrmLndM.I.MyTeamDt?.Team?.TeamId;
    if (this.ownPage.active || (id && id !== this.teamId)) this.sltTab(TeamTab.own);
    if (!id) this.teamId = 0;
  }

  private drawTeam(): void {
    const model = DrmLndM.I;
    const isLeader = model.isLeader();
    const { TeamId = 0, MinFv = 0 } = model.MyTeamDt?.Team ?? {};
    // A member who joins must not wipe out the number that the leader is about to save.
    if (TeamId !== this.teamId || !isLeader) this.limit.string = String(MinFv);
    this.teamId = TeamId;
    this.limit.enabled = isLeader;
    for (const [seat, role] of this.roles.entries()) role.uptDt(...this.place, isLeader, model.members[seat]?.User);
    for (const node of this.leaderOnly) node.active = isLeader;
    this.waitNote.active = !isLeader;
    this.family.string = `${model.getFamilyNum()}/${TEAM_SIZE}`;
    this.auto.setSilently(model.fullAutoFgt);
    this.uptPerS();
  }
}
