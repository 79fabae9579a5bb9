import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import type { RHead } from '#s/com/RHead';
import { showPlayer } from '#s/m/player/info/showPlayer';
import type { ZSFinalRank } from '#types/proto';
import { ZsAttr } from '../ids';
import { ZszzM } from '../ZszzM';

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
    this.head.HdOtherS(number(ZsAttr.head), number(ZsAttr.frame));
    this.labName.string = UserId ? `${text(ZsAttr.area)}.${text(ZsAttr.name)}` : '虚位以待';
    this.nodeBat.string = UserId ? `战力 ${ConvertNum(number(ZsAttr.power))}` : '';
  }

  /** Those of earlier seasons cannot be looked at. */
  openCard(): void {
    const { UserId, Session } = this._data;
    if (UserId > 0 && Session === ZszzM.I.gNewestSession && ZszzM.I.getUserFlag()) showPlayer(UserId, 'zszz');
  }
}
