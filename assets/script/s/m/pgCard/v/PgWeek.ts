import type { Label } from '#engine';
import { toDateFormat } from '#m/uts/durations';
import { hasIosPrices } from '#s/m/exChag/payFor';
import { PgType } from '../ids';
import { PgM } from '../PgM';
import { DayCardPage } from './DayCardPage';

/** The week card's page. */
export class PgWeek extends DayCardPage {
  /** The daily jade that the head advertises. */
  lbl_Get!: Label;

  protected readonly pgType = PgType.WeekCard;
  protected override readonly priceUnit = '';

  upUi(): void {
    const end = PgM.I.getIsWCard();
    this.lbl_Get.string = hasIosPrices() ? '120' : '100';
    this.timeLeft.string = `周卡剩余${toDateFormat(end, 'd天')}`;
    this.showOffer(PgM.I.getWBuyPrize(), end !== 0);
    this.showDays(PgM.I.getWeekXYNum(), end !== 0);
  }
}
