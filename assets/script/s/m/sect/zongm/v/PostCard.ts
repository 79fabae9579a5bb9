import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import type { RHead } from '#s/com/RHead';
import { NodVip } from '#s/com/v/NodVip';
import { showPlayer } from '#s/m/player/info/showPlayer';
import type { FamilyMember, SectMember } from '#types/proto';
import { fullName, lastSeen } from '../../texts';

/** Base of the card of a post, in the sect or in a family. */
export class PostCard extends CmpBse {
  n_No!: Node;
  n_Have!: Node;
  n_Head!: RHead;
  Vip!: Node;
  Lb_FV!: Label;
  Lb_Name!: Label;
  Lb_offLine!: Label;
  n_Online!: Node;
  userId = 0;

  openCard(): void {
    showPlayer(this.userId);
  }

  protected drawHolder(member: SectMember | FamilyMember | null | undefined): void {
    this.userId = member?.Id ?? 0;
    this.n_No.active = !member;
    this.n_Have.active = Boolean(member);
    if (!member) return;
    const [vip, power] = 'Fv' in member ? [member.VipLv, member.Fv] : [member.VipLevel, member.FV];
    this.n_Head.HdOtherS(member.Head, member.HeadFrame);
    this.Lb_Name.string = fullName(member);
    this.Lb_FV.string = `战力 ${ConvertNum(power)}`;
    NodVip.setVipItem(this.Vip, vip, member.HideVIP, 0.75);
    this.n_Online.active = !member.OfflineTime;
    this.Lb_offLine.string = member.OfflineTime ? lastSeen(member.OfflineTime) : '';
  }
}
