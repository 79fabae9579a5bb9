import type { Label, Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { num2Word } from '#m/uts/numbers';
import type { BgItem } from '#s/com/item/BgItem';
import type { MatchPrize } from '../FamCptM';
import { FamCptN } from '../FamCptN';

/** The reward for a number of matches. */
export class FmCtRd extends CmpBse {
  cell!: BgItem;
  label!: Label;
  claimArea!: Node;
  claimed!: Node;

  private prizeId = 0;

  upt(reward?: MatchPrize): void {
    this.node.active = Boolean(reward);
    if (!reward) return;
    const isReached = RoleM.I.d.FamilyJJC_Times >= reward.Round;
    this.prizeId = reward.Id;
    this.cell.fill({ IId: reward.prizeId, N: reward.prizeNum }, { needName: false });
    this.label.string = `${num2Word(reward.Round)}场`;
    this.claimArea.active = isReached && !reward.priState;
    this.claimed.active = isReached && reward.priState === 1;
  }

  claim(): void {
    FamCptN.I.csFamGetAward(this.prizeId);
  }
}
