import type { Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { MsgToast } from '#m/ui/MsgToast';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import type { JJCRole } from '#types/proto';
import { showContestant } from '../../com/v/contestants';
import { PODIUM_REACH } from '../../ids';
import { OpponentEntry } from './OpponentEntry';

/** One of the arena's first three, in person. */
export class RankP1 extends OpponentEntry {
  figure!: Node;

  upt(role: RoleM, jjcRole: JJCRole): void {
    if (this.shown?.jjcRole.UserId !== jjcRole.UserId) showContestant(this.figure, role.d);
    this.show(role, jjcRole);
    this.btnFight.active = RoleM.I.d.JJCRank <= PODIUM_REACH;
  }

  fight(): void {
    const { JJCRank, JJC_Times } = RoleM.I.d;
    if (JJCRank > PODIUM_REACH) return;
    if (this.shown?.jjcRole.UserId === RoleM.I.userID) MsgToast.Show(`你就是第${JJCRank}名哦~无法挑战自己`);
    else if (JJC_Times <= 0) MsgToast.Show('挑战次数不足');
    else if (!isKeptByFight()) this.challenge();
  }
}
