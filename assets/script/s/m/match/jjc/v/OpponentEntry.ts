import type { Label, Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { ConvertNum } from '#m/uts/numbers';
import { showPlayer } from '#s/m/player/info/showPlayer';
import type { JJCRole } from '#types/proto';
import { nameOf } from '../../com/v/contestants';
import { JJCN } from '../JJCN';

/** Base of the arena's two kinds of opponent. */
export abstract class OpponentEntry extends CmpBse {
  nick!: Label;
  power!: Label;
  btnFight!: Node;
  /** Runs after a challenge has gone out. */
  fgtCall: (() => void) | null = null;

  protected shown: { role: RoleM; jjcRole: JJCRole } | null = null;

  override onDestroy(): void {
    this.fgtCall = null;
  }

  look(): void {
    const record = this.shown?.jjcRole;
    if (record?.Robot) MsgToast.Show('这位仙友神秘莫测，无法查看');
    else if (record && record.UserId !== RoleM.I.userID) showPlayer(record.UserId);
  }

  protected show(role: RoleM, jjcRole: JJCRole): void {
    this.shown = { role, jjcRole };
    this.nick.string = nameOf(role.d);
    this.power.string = `战力 ${ConvertNum(role.d.FightValue)}`;
  }

  protected challenge(opponent = this.shown): void {
    if (!opponent) return;
    const { role, jjcRole } = opponent;
    JJCN.I.C2SJJCFight({ TargetId: jjcRole.UserId, TargetRank: role.d.JJCRank, Kill: jjcRole.Kill });
    this.fgtCall?.();
  }
}
