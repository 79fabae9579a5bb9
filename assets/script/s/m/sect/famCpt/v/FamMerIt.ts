import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import type { RHead } from '#s/com/RHead';
import type { FamilyMember } from '#types/proto';
import { fullName } from '../../texts';
import { FamCptN } from '../FamCptN';

/** A member who can be invited. */
export class FamMerIt extends CmpBse {
  head!: RHead;
  nick!: Label;
  power!: Label;

  private userId = 0;
  private slot = 0;

  setDt(member: FamilyMember, _index: number, slot: number): void {
    this.userId = member.Id;
    this.slot = slot;
    this.head.HdOtherS(member.Head, member.HeadFrame);
    this.nick.string = fullName(member);
    this.power.string = `战力 ${ConvertNum(member.FV)}`;
  }

  invite(): void {
    FamCptN.I.csFamAdd(this.userId, this.slot);
  }
}
