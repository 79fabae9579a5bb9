import type { Label, Node, Sprite } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { Report, ReportEnum } from '#m/net/Report';
import { MsgToast } from '#m/ui/MsgToast';
import { setSprite } from '#m/uts/sprites';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import type { RHead } from '#s/com/RHead';
import type { JJCRole } from '#types/proto';
import { afterHosting } from '../../com/v/contestants';
import { OpponentEntry } from './OpponentEntry';

const GROUNDS = ['qizihong', 'qizilan', 'qizilv'];

/** An opponent below the arena's podium. */
export class RankP2 extends OpponentEntry {
  ground!: Sprite;
  head!: RHead;
  rank!: Label;
  killMark!: Node;

  upt(role: RoleM, jjcRole: JJCRole, index: number): void {
    this.show(role, jjcRole);
    this.rank.string = `第${role.d.JJCRank}名`;
    this.head.HdOtherS(role.d.Show_Head, role.d.Show_HeadFrame);
    setSprite(this.ground, `i/m/arena/compet/img_${GROUNDS[index % GROUNDS.length]}`);
    this.killMark.active = jjcRole.Kill === 1;
  }

  fight(): void {
    const opponent = this.shown;
    if (RoleM.I.d.JJC_Times <= 0) MsgToast.Show('挑战次数不足');
    else if (!isKeptByFight('战斗中,请稍后!')) afterHosting(this, () => this.fightNow(opponent));
  }

  private fightNow(opponent: typeof this.shown): void {
    if (isKeptByFight()) return;
    this.challenge(opponent);
    Report.I.SendDelay(ReportEnum.JJC_Fgt_Clk);
  }
}
