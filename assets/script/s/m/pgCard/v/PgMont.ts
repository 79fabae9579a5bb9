import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { PgType } from '../ids';
import { PgM } from '../PgM';
import { DayCardPage } from './DayCardPage';

/** The month card's page. It is offered again once it has run out. */
export class PgMont extends DayCardPage {
  protected readonly pgType = PgType.MonthCard;

  upUi(): void {
    const model = PgM.I;
    const end = model.getIsMCard();
    const prizes = end ? [model.getMBuyPrize()] : [model.getMBuyPrize(), model.getMBuyPrize2()];
    this.timeLeft.string = `月卡剩余${toDateFormat(end, 'd天')}`;
    this.showOffer(prizes.join('|'), end > Now());
    this.showDays(model.getMonthXYNum(), end > Now());
  }
}
