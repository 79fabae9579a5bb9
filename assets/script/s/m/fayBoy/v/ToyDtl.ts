import { CardDetail } from '#s/com/v/CardDetail';

/** The popup of one of the player's toys. */
export class ToyDtl extends CardDetail {
  override noun = '玩具';
}
