import { HdBkTz } from '#s/m/hdBook/v/HdBkTz';

/** One suit of a floor. */
export class MltCmb extends HdBkTz {
  override unit = '件';
}
