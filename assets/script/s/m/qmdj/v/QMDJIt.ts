/*
 * Draws one entry of the formation list: name, picture, and the marks for chosen, in use and work
 * to do. It reads all of this from `QMDJM` at the time of the call, so the window has to update
 * the entries whenever the choice, the data or the bag changes.
 */
import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Item } from '#m/uts/itemTexts';
import { getBorderImg } from '#m/uts/pictures';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite, setState } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import { FormationState } from '../ids';
import { QMDJM } from '../QMDJM';

/** One formation in the window's list. */
export class QMDJIt extends CmpBse {
  bg!: Sprite;
  icon!: Sprite;
  sel!: Node;
  inUse!: Node;
  red!: Node;
  tName!: Label;

  /**
   * Read back by the window to learn which entry was tapped.
   */
  index = 0;

  setData(index: number): void {
    const model = QMDJM.I;
    const { Name, NeedItem } = model.getQMDJDBCurr(index);
    const { Active } = model.getQMDJDataCurr(index);
    // A formation is pictured by the item that activates it, which also sets the quality of its
    // name and border.
    const item = String2Item(NeedItem).id;
    const quality = Config.I.GetCfgItem(item)?.Quality ?? 0;
    this.index = index;
    showDarkRainBow(Name, this.tName, quality);
    setItemIcon(this.icon, item);
    setSprite(this.bg, getBorderImg(quality));
    for (const sprite of [this.bg, this.icon]) setState(sprite, !Active);
    this.sel.active = index === model.currZFID;
    this.inUse.active = Active === FormationState.inUse;
    this.red.active = model.hasWork(index);
  }
}
