import type { RichText } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';

/** One privilege of a card. */
export class PgTpIt extends CmpBse {
  text!: RichText;

  upUi(line: string): void {
    this.text.string = line;
  }
}
