import type { Label } from '#engine';
import type { Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { HdBoM } from '../HdBoM';

/** One suit of a class of cards: green once enough of them are activated. */
export class HdBkTz extends CmpBse {
  /** What the cards are counted in. */
  unit = '张';

  titleLb!: Label;
  actLb!: Label;
  descLb!: Label;

  stData(cardClass: number, suit: Row<'Cfg_PhotoBookSuit'> | undefined, states = HdBoM.I.curBookDatL): void {
    this.node.active = Boolean(suit);
    if (!suit) return;
    const [title, description] = suit.Desc.split('|');
    const isReached = HdBoM.I.gtTTSuit(cardClass, states).Cur >= suit.Need;
    this.titleLb.string = title;
    this.actLb.string = `（激活${suit.Need}${this.unit}）`;
    this.descLb.string = description === undefined ? '' : description + suit.Value;
    for (const { node } of [this.titleLb, this.actLb, this.descLb])
      node.color = isReached ? this.color_g : this.color_r;
  }
}
