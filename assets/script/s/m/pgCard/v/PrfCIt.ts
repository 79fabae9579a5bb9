import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ShowItems } from '#s/com/item/itemLists';
import { PgType } from '../ids';
import type { CardDay } from '../PgM';
import { PgN } from '../PgN';

export interface CardCellData extends Omit<CardDay, 'T'> {
  pgType: PgType;
  id: number;
  num: number;
}

/** The prize of one day of a card. */
export class PrfCIt extends CmpBse {
  dayLabel!: Label;
  items!: Node;
  getBtn!: Node;
  got!: Node;
  due!: Label;
  /** Without the card. */
  lock!: Node;

  private data: CardCellData | null = null;

  upUi(data: CardCellData): void {
    const { pgType, day, id, num, isCanGain, noCanGain, isGained } = data;
    this.data = data;
    this.dayLabel.string = pgType === PgType.LifeCard ? '每日\n领取' : `第${day}天`;
    ShowItems(this.items, `${id}:${num}`);
    this.getBtn.active = isCanGain;
    this.got.active = isGained;
    this.lock.active = !isCanGain && !isGained && !noCanGain;
    this.due.string = noCanGain ? `第${day}天可领` : '';
  }

  claim(): void {
    const { pgType, day = 0 } = this.data ?? {};
    if (pgType === PgType.LifeCard) PgN.I.CSLifeDPrize();
    else if (pgType === PgType.MonthCard) PgN.I.CSMonthDPrize(day);
    else if (day) PgN.I.CSWeekDPrize(day);
  }
}
