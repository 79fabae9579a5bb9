import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { CURRENCY } from '#s/m/shop/ids';
import { PgM } from '../PgM';
import { CardPage } from './CardPage';
import { type CardCellData, PrfCIt } from './PrfCIt';

/** Base of the page of a card that pays day by day. */
export abstract class DayCardPage extends CardPage {
  list!: List;
  private days: CardCellData[] = [];

  renderDay(item: Node, index: number): void {
    item.need('', PrfCIt).upUi(this.days[index]);
  }

  protected showDays(num: number, isOwned: boolean): void {
    this.days = PgM.I.getWOrMPrizeT(this.card).map((entry) => ({
      ...entry,
      pgType: this.pgType,
      id: CURRENCY.jade,
      num,
      noCanGain: isOwned && entry.noCanGain,
      isCanGain: isOwned && entry.isCanGain,
    }));
    this.list.numItems = this.days.length;
  }
}
