/*
 * Shows the cell, name and quality picture of one forged item in a prefab on the tips layer.
 */
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import { gSkinR } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { TimedAward } from '#s/com/v/TimedAward';

/** A piece of hero equipment that has just been forged. */
export class HEqAward extends TimedAward {
  static Show(itemId: number): void {
    UIMgr.I.showPrefab('p/m/hero/HEqAward', GmMgr.I.tipsUI, (node) => node.need('', HEqAward).setData(itemId));
  }

  cell!: BgItem;

  setData(itemId: number): void {
    // An item the config does not know is shown with an empty name and quality 0.
    const { Name = '', Quality = 0 } = Config.I.GetCfgItem(itemId) ?? {};
    // needLink stands after the spread, so it wins over a value from BARE.
    this.cell.fill({ IId: itemId }, { ...BARE, needLink: false });
    setSprite(this.iQua, gSkinR(Quality));
    this.tName.string = Name;
  }
}
