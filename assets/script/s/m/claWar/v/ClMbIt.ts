import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import type { RHead } from '#s/com/RHead';
import { showPlayer } from '#s/m/player/info/showPlayer';
import { fullName, lastSeen } from '#s/m/sect/texts';
import type { FTMember } from '#types/proto';

/** A seat of the own clan team. */
export class ClMbIt extends CmpBse {
  filled!: Node;
  vacant!: Node;
  head!: RHead;
  who!: Label;
  power!: Label;
  seen!: Label;
  leaderMark!: Node;

  private userId = 0;

  init(member: FTMember | undefined, isLeader: boolean): void {
    this.filled.active = Boolean(member);
    this.vacant.active = !member;
    if (!member) return;
    this.userId = member.Id;
    this.head.HdOtherS(member.Head, member.HeadFrame);
    this.who.string = fullName(member);
    this.power.string = `战力 ${ConvertNum(member.FV)}`;
    this.seen.string = member.LogoutTime ? lastSeen(member.LogoutTime) : '在线';
    this.seen.node.color = member.LogoutTime ? '#a87a4c' : this.color_g;
    this.leaderMark.active = isLeader;
  }

  openCard(): void {
    showPlayer(this.userId);
  }
}
