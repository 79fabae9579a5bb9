import type { Label } from '#engine';
import type { BuffRecord } from '../../BuffM';
import { BuffCell } from './BuffCell';

/** A row of the buffs of a fight. */
export class BufLIt extends BuffCell {
  roudLb!: Label;

  protected draw({ Round }: BuffRecord): void {
    this.roudLb.string = Round < 0 ? '永久' : Round > 0 ? `${Round}回合` : '';
  }
}
