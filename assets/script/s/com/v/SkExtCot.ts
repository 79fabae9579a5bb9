/*
 * Shows one item and how much of it is needed. `init` picks the backdrop and passes the parsed
 * cost to the inherited `setData`; the two draw methods work from the inherited `itemId` and
 * `needNum`.
 */
import type { Label, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { String2Item } from '#m/uts/itemTexts';
import { setSprite } from '#m/uts/sprites';
import { FuncType } from '#s/m/grade/FuncType';
import { ZORVAN_SKINS } from '#s/m/grade/lines';
import { SkinM } from '#s/m/skin/SkinM';
import { BgItem } from '../item/BgItem';
import { setItemIcon } from '../item/itemIcon';
import { ShowNeedItem2 } from '../item/itemNeeds';
import { Needed } from './Needed';

/** One cost of a skin extension: a round icon on a disc in the item's quality. */
export class SkExtCot extends Needed {
  backdrop!: Sprite;
  disc!: Sprite;
  icon!: Sprite;
  costNum!: Label;

  /** `cost` is "id:count". */
  init(cost: string, type: number): void {
    // Any other type leaves the backdrop as it is.
    if (type === FuncType.HeroSknExt) setSprite(this.backdrop, 'i/m/hero/saint/img_wushengdi');
    else if (ZORVAN_SKINS.includes(type)) setSprite(this.backdrop, SkinM.I.gHSSpritSelt(type));
    const { id, num } = String2Item(cost);
    this.setData(id, num);
  }

  showItem(): void {
    BgItem.showTip(this.itemId);
  }

  protected drawItem(): void {
    // A missing item and a quality of 0 both fall back to 1, so the picture's name then ends in
    // `_1`.
    setSprite(this.disc, `i/m/newAct/petMst/img_cwds_${Config.I.GetCfgItem(this.itemId)?.Quality || 1}`);
    setItemIcon(this.icon, this.itemId);
  }

  protected drawCount(): void {
    ShowNeedItem2(this.costNum, this.itemId, this.needNum);
  }
}
