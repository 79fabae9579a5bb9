import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import type { RHead } from '#s/com/RHead';
import { showPlayer } from '#s/m/player/info/showPlayer';
import type { ZSFinalRank } from '#types/proto';
import { ZszzM } from '../ZszzM';

const ATTR = { name: 113, area: 294, head: 641, frame: 642, power: 9999 };

/** A place of the champions hall below the first three. */
export class ZSCRIt extends CmpBse {
  head!: RHead;
  labSort!: Label;
  labName!: Label;
  nodeBat!: Label;

  private _data!: ZSFinalRank;

  updateUI(entry: ZSFinalRank): void {
    const { Attr, Rank, UserId } = entry;
    const number = (key: number) => ZszzM.I.gAttrById(Attr, key);
    const text = (key: number) => ZszzM.I.gAttrById(Attr, key, 2);
    this._data = entry;
    this.labSort.string = String(Rank);
    this.head.HdOtherS(number(ATTR.head), number(ATTR.frame));
    this.labName.string = UserId ? `${text(ATTR.area)}.${text(ATTR.name)}` : '虚位以待';
    this.nodeBat.string = UserId ? `战力 ${ConvertNum(number(ATTR.power))}` : '';
  }

  /** Those of earlier seasons cannot be looked at. */
  openCard(): void {
    const { UserId, Session } = this._data;
    if (UserId > 0 && Session === ZszzM.I.gNewestSession && ZszzM.I.getUserFlag()) showPlayer(UserId, 'zszz');
  }
}
