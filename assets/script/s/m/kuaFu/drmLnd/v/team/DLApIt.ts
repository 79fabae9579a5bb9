import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { ConvertNum } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { SetGrey } from '#m/uts/sprites';
import type { RHead } from '#s/com/RHead';
import { ClaM } from '#s/m/claWar/ClaM';
import { fullName } from '#s/m/sect/texts';
import type { IllusionCandidate } from '#types/proto';
import { DrmLndM } from '../../DrmLndM';
import { DrmLndN } from '../../DrmLndN';
import { InviteRange } from '../../ids';

const PENDING_SECONDS = 5;

/** A player who can be invited into the dream-land team. */
export class DLApIt extends CmpBse {
  headBox!: RHead;
  nickLab!: Label;
  fvLab!: Label;
  inviteBtn!: Node;
  inviteLab!: Label;
  inTmTip!: Node;

  private range = 0;
  private uid = 0;
  private logoutTime = 0;

  setDt(range: InviteRange, candidate: IllusionCandidate): void {
    this.range = range;
    this.uid = candidate.UserId;
    this.logoutTime = candidate.LogoutTime;
    this.node.name = `player${this.uid}`;
    this.nickLab.string = fullName(candidate);
    this.fvLab.string = ConvertNum(candidate.Fv);
    this.headBox.HdOtherS(candidate.ShowHead, candidate.ShowHeadFrame);
    this.inTmTip.active = candidate.Param === 1;
    this.inviteBtn.active = candidate.Param === 0;
    SetGrey(this.inviteBtn, DrmLndM.I.isFull);
    this.uptPerS();
  }

  override uptPerS(): void {
    this.inviteLab.string = Now() - (DrmLndM.I.inviteTime[this.uid] ?? 0) < PENDING_SECONDS ? '已邀请' : '邀请';
  }

  invite(): void {
    const isGone = this.range === InviteRange.clan && ClaM.I.isLongOffline(this.logoutTime);
    if (DrmLndM.I.isFull) MsgToast.ShowWithColor('队伍成员已满');
    else if (isGone) MsgToast.ShowWithColor(ClaM.I.offlineTip);
    else DrmLndN.I.c_Invite(this.uid, this.range);
  }
}
