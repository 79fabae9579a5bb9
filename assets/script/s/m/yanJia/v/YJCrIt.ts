import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { getBorderImg } from '#m/uts/pictures';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite, setState } from '#m/uts/sprites';
import { itemIconPath } from '#s/com/item/itemIcon';
import { CoreState, SuitState } from '../ids';
import type { YJCoreInfo, YJSuitInfo } from '../records';
import { YanJM } from '../YanJM';
import { showSuitIcon } from './shown';

/** A suit or a core in the list of its page. */
export class YJCrIt extends CmpBse {
  border!: Sprite;
  icon!: Sprite;
  lab_Name!: Label;
  lab_Lv!: Label;
  n_Sel!: Node;
  n_Wear!: Node;
  n_Red!: Node;

  setData(suit: YJSuitInfo, isChosen: boolean): void {
    const { Typ, Quality, SuitName, SuitLev, state, equipMap } = suit;
    showSuitIcon(this.icon, suit);
    this.draw(SuitName, Quality, state > 0, isChosen);
    this.lab_Lv.string = state ? `${SuitLev}级` : `${equipMap.filter(Boolean).length}/${equipMap.length}`;
    this.n_Wear.active = state === SuitState.worn;
    this.n_Red.active = YanJM.I.gSuitRed(Typ).suit_Red === 1;
  }

  setData1(core: YJCoreInfo, isChosen: boolean): void {
    const { core_cfg: row, core_sev: record } = core;
    setSprite(this.icon, itemIconPath(row.UnLockItem));
    this.draw(row.Name, row.Quality, !!record, isChosen);
    this.lab_Lv.string = record ? `${record.Lev}级` : '';
    this.n_Wear.active = core.state === CoreState.worn;
    this.n_Red.active = YanJM.I.hasCoreWork(core);
  }

  private draw(name: string, quality: number, isActive: boolean, isChosen: boolean): void {
    setSprite(this.border, getBorderImg(quality));
    for (const sprite of [this.border, this.icon]) setState(sprite, !isActive);
    showDarkRainBow(name, this.lab_Name, quality);
    this.n_Sel.active = isChosen;
  }
}
