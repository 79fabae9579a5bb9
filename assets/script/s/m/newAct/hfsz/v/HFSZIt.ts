import type { Label, Node, Sprite } from '#engine';
import { Link } from '#m/mgr/Link';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { setSprite } from '#m/uts/sprites';
import { ActComN } from '#s/com/actCom/ActComN';
import { ShowItems } from '#s/com/item/itemLists';
import { CITY_WAR_FUNCTION } from '#s/m/sect/honrFm/ids';
import { SectFn } from '#s/m/sect/ids';
import type { MergeFirstEvent } from '#types/proto';

const PICTURES: Partial<Record<number, string>> = {
  [SectFn.contest]: 'img_sczzzd',
  [CITY_WAR_FUNCTION]: 'img_scjzldz',
};
const CLAIMABLE = 1;
const WON = 2;
/** The stamp lies on the prize that was taken. */
const ON_THE_FIRST = -119;
const ON_THE_SECOND = 182;

/** One first event: when it takes place, what its winners and the others get. */
export class HFSZIt extends CmpBse {
  picture!: Sprite;
  boxes: Node[] = [];
  stamp!: Node;
  time!: Label;
  getBtn!: Node;

  private functionId = 0;

  setData({ FuncId, PrizeNum, OpenTime, Rewards }: MergeFirstEvent): void {
    this.functionId = FuncId;
    setSprite(this.picture, `i/m/newAct/hfsz/${PICTURES[FuncId] ?? 'img_scxzcz'}`);
    for (const [at, box] of this.boxes.entries()) ShowItems(box, Rewards[at] ?? '');
    this.getBtn.active = PrizeNum === CLAIMABLE;
    this.stamp.active = PrizeNum > CLAIMABLE;
    this.stamp.x = PrizeNum === WON ? ON_THE_FIRST : ON_THE_SECOND;
    this.time.string = OpenTime;
  }

  go(): void {
    if (!this.functionId) return;
    // The function may open a window of the same kind.
    const page = Views.WinBB.I;
    Link.I.To(this.functionId);
    page?.closeSelf();
  }

  claim(): void {
    if (this.functionId) ActComN.I.CSMergeGetFirPrize(this.functionId);
  }
}
