import type { Label, Node } from '#engine';
import { CfgPse } from '#m/cfg/CfgPse';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { showFigure } from '#s/m/role/showFigure';
import { fullName } from '#s/m/sect/texts';
import type { IllusionUser } from '#types/proto';
import { DrmLndM } from '../../DrmLndM';
import { DrmLndN } from '../../DrmLndN';
import type { Place } from '../../ids';
import { DLInvt } from './DLInvt';

const EXACT_BELOW = 1e8;
const FIRST_FOREIGN_ID = 1_000_000_000;
/** So that a second tap on "请离" does not land on the button that takes its place. */
const INVITE_DELAY_MS = 200;

/** A seat of the own dream-land team. */
export class DLRole extends CmpBse {
  aniBox!: Node;
  blackRole!: Node;
  nickLab!: Label;
  fvLab!: Label;
  exitBtn!: Node;
  tiBtn!: Node;
  addBtn!: Node;

  private place: Place = [0, 0, 0];
  private uid = 0;
  private isLeader = false;

  uptDt(type: number, chapterId: number, checkPointId: number, isLeader: boolean, user?: IllusionUser | null): void {
    const uid = user?.UserId ?? 0;
    if (uid !== this.uid) this.dress(user);
    this.place = [type, chapterId, checkPointId];
    this.uid = uid;
    this.isLeader = isLeader;
    this.nickLab.string = user ? fullName(user) : '邀请队友加入';
    this.nickLab.node.color = user ? '#46ff69' : '#ffffff';
    this.fvLab.string = user ? `战力 ${user.Fv < EXACT_BELOW ? user.Fv : ConvertNum(user.Fv)}` : '';
    this.blackRole.active = !uid;
    this.exitBtn.active = uid === RoleM.I.userID;
    this.tiBtn.active = isLeader && uid > 0 && !this.exitBtn.active;
    this.addBtn.active = false;
    this.after(INVITE_DELAY_MS, () => (this.addBtn.active = this.isLeader && !this.uid));
  }

  invite(): void {
    DLInvt.Show(...this.place);
  }

  kick(): void {
    DrmLndN.I.c_ExitTeam(this.uid);
  }

  exit(): void {
    DrmLndM.I.exitTm(this.isLeader);
  }

  private dress(user?: IllusionUser | null): void {
    this.aniBox.clearChildren();
    if (!user) return;
    const look = CfgPse.I.getRoleSkinResID(RoleM.I.GetUser(user).d);
    showFigure(this.aniBox, AiaMgr.I.getRoleNodeByConfig(look), false);
    if (user.UserId < FIRST_FOREIGN_ID) return;
    const mark = DrmLndM.I.getJXIcon();
    mark.setPosition(-70, 194);
    this.aniBox.addChild(mark);
  }
}
