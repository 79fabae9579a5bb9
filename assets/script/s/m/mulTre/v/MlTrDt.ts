import { CardDetail } from '#s/com/v/CardDetail';

/** The popup of one of the pavilion's treasures. */
export class MlTrDt extends CardDetail {
  override noun = '宝物';
}
