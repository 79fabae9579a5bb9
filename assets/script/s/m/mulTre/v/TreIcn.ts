import type { Label, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { getHBkBg } from '#m/uts/pictures';
import { clearSprite, setSprite } from '#m/uts/sprites';
import type { BookDat } from '#s/m/hdBook/BookDat';

const PLATES = ['lv', 'lan', 'zi', 'cheng', 'hong', 'jin', 'cai'];

const showOrClear = (sprite: Sprite, path?: string) => (path ? setSprite(sprite, path) : clearSprite(sprite));

/** A treasure's picture in its frame, with its name on a plate. */
export class TreIcn extends CmpBse {
  bg!: Sprite;
  icn!: Sprite;
  typSp!: Sprite;
  namLbl!: Label;

  stData({ AnimId, q, n }: BookDat): void {
    setSprite(this.icn, `i/m/hdBook/paint/${AnimId}`, null, 'jpg');
    showOrClear(this.bg, getHBkBg(q));
    showOrClear(this.typSp, PLATES[q - 1] && `i/m/mulTre/dbg_${PLATES[q - 1]}`);
    this.namLbl.string = [...n].join('\n');
  }
}
