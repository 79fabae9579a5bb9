import type { Sprite } from '#engine';
import { setSprite } from '#m/uts/sprites';
import { ActGfIt } from '#s/m/newAct/com/v/ActGfIt';
import type { OG_ShopData } from '../OGFM';

/** One pack of the opening gift. */
export class OGFIt extends ActGfIt {
  SprLab!: Sprite;
  SprTit!: Sprite;

  override stData(goods: OG_ShopData): void {
    super.stData(goods);
    setSprite(this.SprLab, `i/m/newAct/opnGft/${goods.SprLab}`);
    setSprite(this.SprTit, `i/m/newAct/opnGft/${goods.SprTit}`);
  }
}
