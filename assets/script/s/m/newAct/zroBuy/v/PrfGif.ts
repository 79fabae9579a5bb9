import type { Node } from '#engine';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { ActBnr } from '#s/m/newAct/com/v/ActBnr';
import type { ActGoodsList } from '#s/m/newAct/com/v/ActGoodsList';
import { ZERO } from '../kinds';

const STRIP = 1;

/** A shop of discounted packs, for jade or for ingots. */
export class PrfGif extends BaseActivity {
  goods!: ActGoodsList;
  strip!: Node;

  override start(): void {
    ActBnr.ActBannerS(this.strip, STRIP);
  }

  stData(actId: number): void {
    this.actId = actId;
    this.head?.show(actId, `i/com/prev/banner_${actId === ZERO.jade ? 'xianyuchaozhi' : 'yuanbaochaozhi'}`);
    this.goods.show(actId);
  }
}
