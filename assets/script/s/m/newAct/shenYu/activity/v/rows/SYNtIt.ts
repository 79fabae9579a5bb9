import type { RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';

/** One note on a kind of cell. */
export class SYNtIt extends CmpBse {
  note!: RichText;

  setData(id: number): void {
    this.note.string = Config.I.getMsgC(id);
  }
}
