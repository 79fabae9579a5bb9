import { CmpBse } from '#m/ui/CmpBse';
import type { RichTextClick } from '#s/com/RichTextClick';
import { contentOf } from '../../chatTexts';
import type { ChtRec } from '../../kinds';

/** A notice on the system page. */
export class SysItm extends CmpBse {
  Str!: RichTextClick;

  setData(record: ChtRec): void {
    this.Str.string(contentOf(record).text || ' ');
  }
}
