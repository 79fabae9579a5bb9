import type { Label, Node } from '#engine';
import { EId } from '#m/net/EId';
import { String2Item } from '#m/uts/itemTexts';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import type { BgItem } from '#s/com/item/BgItem';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import type { HeldItem } from '#s/m/bag/BagM';
import { RedDot } from '#s/m/redDot/RedDot';
import { EqDevN } from '../../EqDevN';
import { PARTS } from '../../kinds';
import { PartPage, type SlotLook } from '../PartPage';

const AS_GILDED = 7;

/** Gilding: raises a part's gilding level, which turns its piece gold and opens the divine forge. */
export class EqpDJin extends PartPage {
  leftItem!: BgItem;
  cLv!: Label;
  nLv!: Label;
  nextSection!: Node;
  attrs!: AttrBlock;
  cost!: CostRow;
  btnDj!: Node;
  spFull!: Node;

  protected override centerSource = AS_GILDED;
  protected override readonly needsWorn = true;

  protected override begin(): void {
    this.addE(EId.On_EqpDujinBack, () => this.celebrate());
  }

  gild(): void {
    if (this.cost.ensure()) EqDevN.I.CDuJin(this.selPart);
  }

  protected slotOf(part: number, piece: HeldItem | null): SlotLook {
    return piece ? { caption: `Lv${this.forge.gild.gildingOf(part)}`, isRed: this.forge.gild.canGild(part) } : {};
  }

  protected drawPart(part: number, piece: HeldItem | null): number {
    const { forge } = this;
    const level = forge.gild.gildingOf(part);
    const next = forge.gild.getDjinCost(level);
    const rises = Boolean(next);
    // At the top the last price stays in sight.
    const { id, num } = String2Item((next ?? forge.gild.getDjinCost(level - 1))?.CostItem);
    this.showPiece(this.leftItem, piece);
    this.cLv.string = `Lv${level}`;
    this.nLv.string = `Lv${level + 1}`;
    this.attrs.show(this.attrOf(part, level), rises ? this.attrOf(part, level + 1) : null);
    this.nextSection.active = this.btnDj.active = rises;
    this.spFull.active = !rises;
    this.cost.setData(id, num);
    RedDot.add1(this.btnDj, null, forge.gild.canGild(part));
    const worn = PARTS.filter((each) => forge.isWearPartEqp(each));
    return worn.reduce((sum, each) => sum + this.attrOf(each, forge.gild.gildingOf(each)).fightValue, 0);
  }

  private attrOf(part: number, level: number): Attribute {
    return AttrModel.GetAttribute(this.forge.gild.getDjinAtt(part, level)?.AttrId ?? 0);
  }
}
