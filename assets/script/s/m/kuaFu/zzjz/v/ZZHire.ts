import type { Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import type { TeamMember } from '#types/proto';
import { JZM } from '../JZM';
import { JZN } from '../JZN';

/** A player who can be hired for a checkpoint. */
export class ZZHire extends CmpBse {
  slot!: Node;

  private request: Parameters<JZN['s_preHire']> = [0, 0, 0];

  setDt(member: TeamMember, checkPointId: number, tab: number): void {
    this.request = [checkPointId, member.UserId, tab];
    this.node.name = `hireling${member.UserId}`;
    CTeamM.I.uptTM(this.slot, member, JZM.I.funId);
  }

  hire(): void {
    JZN.I.s_preHire(...this.request);
  }
}
