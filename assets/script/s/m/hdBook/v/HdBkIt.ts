import { CardCell } from '#s/com/v/CardCell';

/** One card of the handbook. */
export class HdBkIt extends CardCell {
  override popup = 'p/m/hdBook/HbBkDt';
}
