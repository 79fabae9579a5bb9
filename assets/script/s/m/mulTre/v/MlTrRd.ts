import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Item } from '#m/uts/itemTexts';
import type { BgItem } from '#s/com/item/BgItem';
import type { CollectionPrize } from '#s/m/hdBook/HdBoM';
import { HdBoN } from '#s/m/hdBook/HdBoN';

/** One prize for a number of activated treasures. */
export class MlTrRd extends CmpBse {
  nodPrp!: BgItem;
  /** Lies over the cell while the prize can be claimed. */
  claimNd!: Node;
  labPrg!: Label;
  haveSp!: Node;
  redDot!: Node;

  private num = 0;

  upt({ prize, num, isActive, isAward }: CollectionPrize): void {
    const item = String2Item(prize);
    const canClaim = isActive && !isAward;
    this.num = num;
    this.node.name = `prize${num}`;
    this.nodPrp.fill(
      { IId: item.id, N: item.num },
      { needLink: !canClaim, needName: false, needLevel: false, needNum: true },
    );
    this.claimNd.active = this.redDot.active = canClaim;
    this.haveSp.active = isAward;
    this.labPrg.string = `激活${num}件`;
    this.labPrg.node.color = isActive ? '#46ff69' : '#ff4242';
  }

  claim(): void {
    HdBoN.I.CPrize(this.num);
  }
}
