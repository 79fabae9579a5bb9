import { CardDetail } from '#s/com/v/CardDetail';

/** The popup of one of the handbook's cards. */
export class HbBkDt extends CardDetail {}
