import type { Label, Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { RedDot } from '#s/m/redDot/RedDot';
import { type BookDat, HdBoM } from '../HdBoM';
import { CardBadge, PICTURE_CLASSES } from '../ids';
import { HdBkIt } from './HdBkIt';
import { HdBkTz } from './HdBkTz';

/** The handbook's pictures page: the cards of one class, and its suits. */
export class HdPict extends CmpBse {
  classTabs: Toggle[] = [];
  power!: ZhanLiNode;
  tally!: Label;
  list!: List;
  suits!: List;

  private cardClass = PICTURE_CLASSES[0];
  private cards: BookDat[] = [];

  override start(): void {
    for (const [at, cardClass] of PICTURE_CLASSES.entries())
      RedDot.Add(CardBadge.Hb_Bk_Class + cardClass, this.classTabs[at].node);
    this.addEach([EId.On_S2CPhotoBookLevelUp, EId.On_PhotoBookStrength], this.draw);
    this.draw();
  }

  onTab({ node }: Toggle): void {
    this.cardClass = PICTURE_CLASSES[Number(node.name)];
    this.draw();
  }

  renderCard(cell: Node, index: number): void {
    cell.name = `card${this.cards[index].id}`;
    cell.need('', HdBkIt).stData(1, this.cards[index]);
  }

  renderSuit(row: Node, index: number): void {
    row.need('', HdBkTz).stData(this.cardClass, HdBoM.I.GtBookSuit(this.cardClass)[index]);
  }

  private draw(): void {
    const { cardClass } = this;
    const { Cur, All, FitV } = HdBoM.I.gtTTSuit(cardClass);
    this.cards = HdBoM.I.gtBookL(cardClass);
    this.list.numItems = this.cards.length;
    this.power.show(FitV);
    this.tally.string = `已激活 ${Cur}/${All}`;
    this.suits.numItems = HdBoM.I.GtBookSuit(cardClass).length;
  }
}
