import type { Label, Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { SetGrey } from '#m/uts/sprites';
import type { IllusionCandidate, S2CGetIllusionCanInviteList } from '#types/proto';
import { DrmLndM } from '../../DrmLndM';
import { DrmLndN } from '../../DrmLndN';
import { InviteRange, type Place } from '../../ids';
import { DLApIt } from './DLApIt';

/** In the order of the toggles. `nobody` is for a player who has `tie`, `untied` for one who has not. */
const RANGES = [
  { range: InviteRange.clan, title: '邀请战队', tie: 'FTId', nobody: '无可邀请战队成员', untied: '加入战队后可邀请' },
  { range: InviteRange.sect, title: '邀请宗友', tie: 'SectId', nobody: '当前无可邀请宗友', untied: '加入仙宗后可邀请' },
  {
    range: InviteRange.family,
    title: '邀请家族',
    tie: 'FamilyId',
    nobody: '当前无可邀请族员',
    untied: '加入家族后可邀请',
  },
  {
    range: InviteRange.partner,
    title: '邀请仙缘',
    tie: 'MarryPartner',
    nobody: '仙缘离线或未解锁',
    untied: '结缘后可邀请仙缘',
  },
] as const;

/** The players who can be invited into the dream-land team, by range. */
export class DLInvt extends WinSm<WinFS1> {
  static Show(...place: Place): void {
    UIMgr.I.showWinFSmall1<DLInvt>({ prefabName: 'p/m/kuafu/drmLnd/DLInvt', title: '邀请宗友' }, ...place);
  }

  sv!: List;
  tipLab!: Label;
  FTlab!: Node;
  allBtn!: Node;

  private place: Place = [0, 0, 0];
  private shown: (typeof RANGES)[number] = RANGES[0];
  private listDt: IllusionCandidate[] = [];

  get tabIndex(): InviteRange {
    return this.shown.range;
  }

  override onShow(place: Place): void {
    this.place = place;
    this.addE(EId.On_HJ_CanInviteList, this.uptDt);
    this.addEach([EId.On_HJ_UptMyTeam, EId.On_HJ_Invite], this.upt);
    this.upt();
  }

  tabTog(toggle: Toggle): void {
    this.shown = RANGES[Number(toggle.node.name)];
    this.upt();
  }

  inviteAll(): void {
    if (this.listDt.length) DrmLndN.I.c_Invite(0, this.tabIndex);
    else MsgToast.ShowWithColor('当前无符合邀请条件的玩家');
  }

  renderRow(item: Node, index: number): void {
    item.need('', DLApIt).setDt(this.tabIndex, this.listDt[index]);
  }

  private upt(): void {
    this.setTit(this.shown.title);
    SetGrey(this.allBtn, DrmLndM.I.isFull);
    this.FTlab.active = this.tabIndex === InviteRange.clan;
    DrmLndN.I.c_InviteList(this.tabIndex, ...this.place);
  }

  private uptDt({ InviteRange: range, Users }: S2CGetIllusionCanInviteList): void {
    if (range !== this.tabIndex) return;
    const { tie, nobody, untied } = this.shown;
    this.listDt = Users;
    this.sv.numItems = Users.length;
    this.tipLab.node.active = Users.length === 0;
    this.tipLab.string = RoleM.I.d[tie] ? nobody : untied;
  }
}
