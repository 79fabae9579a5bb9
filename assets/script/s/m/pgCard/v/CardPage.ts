import { instantiate, type Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { UIUtils } from '#m/uts/UIUtils';
import { showEntries } from '#s/com/item/itemLists';
import { payFor } from '#s/m/exChag/payFor';
import { loopOn } from '#s/uts/loopingSheet';
import { type PgType, PRIVILEGES } from '../ids';
import { PgM } from '../PgM';
import { PgTpIt } from './PgTpIt';

/** Base of a card's page: its privileges, what the purchase brings, and the button that buys it. */
export abstract class CardPage extends CmpBse {
  aniNode!: Node;
  /** The privileges: one line, which is copied. */
  lines: Node | null = null;
  items!: Node;
  buyBtn!: Node;
  price!: Label;
  timeLeft!: Label;

  protected abstract readonly pgType: PgType;
  protected readonly priceUnit: string = '元抢购';

  protected get card(): number {
    return this.pgType + 1;
  }

  override start(): void {
    loopOn(this.aniNode, 'e/pgCard/ui_6558');
    if (this.lines) this.listPrivileges(this.lines);
    const claimed = [EId.On_WeekCardPrize, EId.On_MonthCardPrize, EId.On_LifeCardPrize][this.pgType];
    this.addEach([claimed, EId.On_Game_ServerAge], this.upUi);
    this.addE(EId.On_RoleAttr_Change, (changed) => this.flagsAttr in changed && this.upUi());
    this.upUi();
  }

  abstract upUi(): void;

  buy(): void {
    payFor(PgM.I.getGoods(this.card));
  }

  protected showOffer(prize: string, isOwned: boolean): void {
    this.buyBtn.active = !isOwned;
    UIUtils.shwBtnEff(this.buyBtn, !isOwned);
    this.timeLeft.node.active = isOwned;
    this.price.string = `${PgM.I.getChargeM(this.card) ?? ''}${this.priceUnit}`;
    showEntries(this.items, prize, {}, (cell) => stamp(cell, isOwned));
  }

  private listPrivileges(lines: Node): void {
    for (const [index, text] of Config.I.getMsgC(PRIVILEGES[this.pgType] ?? 0)
      .split('|')
      .entries()) {
      if (index) lines.addChild(instantiate(lines.children[0]));
      lines.children[index].need('', PgTpIt).upUi(text);
    }
  }

  /** The claim flags may come after the reply. */
  private get flagsAttr(): string {
    return ['WeekCardDayPrize', 'MonthCardDayPrize', 'LifeCardDayPrize'][this.pgType];
  }
}

function stamp(cell: Node, isGiven: boolean): void {
  let mark = cell.getChildByName('given');
  if (!mark && isGiven) {
    mark = new Node('given');
    setSprite(mark.addComponent(Sprite), 'i/com/g/bm_yifafang');
    cell.addChild(mark, 1);
  }
  if (mark) mark.active = isGiven;
}
