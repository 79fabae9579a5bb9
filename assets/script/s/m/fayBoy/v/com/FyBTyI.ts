import { CardCell } from '#s/com/v/CardCell';

/** One toy. */
export class FyBTyI extends CardCell {
  override folder = 'i/m/fayBoy/toyIcn/';
  override popup = 'p/m/fayBoy/ToyDtl';
  override showsStrength = true;
}
