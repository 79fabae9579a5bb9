import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Now } from '#m/uts/serverClock';
import type { IllusionTeam, S2CIllusionTeamList } from '#types/proto';
import { DrmLndM } from '../../DrmLndM';
import { DrmLndN } from '../../DrmLndN';
import { type Place, placeOf } from '../../ids';
import { DLDLIt } from './DLDLIt';

/** The teams that wait at a checkpoint. */
export class DLDtLt extends CmpBse {
  sv!: List;
  noDataTip!: Node;
  createBtn!: Node;
  exitBtn!: Node;

  private place: Place = [0, 0, 0];
  private listDt: IllusionTeam[] = [];

  override onLoad(): void {
    this.addE(EId.On_HJ_UptTeamList, this.uptDt);
    this.addE(EId.On_HJ_UptMyTeam, this.myTeam);
    const changes = [EId.On_HJ_JoinTeam, EId.On_HJ_ExitTeam, EId.On_HJ_DelTeam, EId.On_HJ_CreateTeam];
    this.addEach(changes, this.refList);
  }

  refresh(...place: Place): void {
    this.place = place;
    this.myTeam();
    this.refList();
  }

  refreshByHand(): void {
    const model = DrmLndM.I;
    const wait = model.setting('RefreshTeamCD') - (Now() - model.refTime);
    if (wait > 0) {
      MsgToast.ShowWithColor(`${wait}秒后可刷新`);
      return;
    }
    model.refTime = Now();
    this.refList();
  }

  create(): void {
    DrmLndM.I.createTm(...this.place);
  }

  exit(): void {
    DrmLndM.I.exitTm(DrmLndM.I.isLeader());
  }

  renderRow(item: Node, index: number): void {
    item.need('', DLDLIt).uptDt(...this.place, this.listDt[index]);
  }

  private refList(): void {
    if (this.node.active && this.place.every(Boolean)) DrmLndN.I.c_GKTeams(...this.place);
  }

  private uptDt(reply: S2CIllusionTeamList): void {
    if (placeOf(reply).join() !== this.place.join()) return;
    this.listDt = reply.Teams;
    this.sv.numItems = reply.Teams.length;
    this.noDataTip.active = reply.Teams.length === 0;
  }

  private myTeam(): void {
    this.exitBtn.active = DrmLndM.I.haveTm();
    this.createBtn.active = !this.exitBtn.active;
  }
}
