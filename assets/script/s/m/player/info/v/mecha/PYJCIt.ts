import type { Label, Node, Sprite } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { getBorderImg } from '#m/uts/pictures';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite, setState } from '#m/uts/sprites';
import { itemIconPath } from '#s/com/item/itemIcon';
import { SuitState } from '#s/m/yanJia/ids';
import type { YJCoreInfo, YJSuitInfo } from '#s/m/yanJia/records';
import { showSuitIcon } from '#s/m/yanJia/v/shown';

enum Listed {
  suit = 1,
  core,
}

/** A suit or a core of another player's mecha, in its list. */
export class PYJCIt extends CmpBse {
  border!: Sprite;
  icon!: Sprite;
  lab_Name!: Label;
  lab_Lv!: Label;
  /** How many pieces a suit has, or how many stars a core. */
  lab_Count!: Label;
  n_Sel!: Node;
  n_Wear!: Node;

  curIdx = 0;
  curSel = 0;
  type_C = Listed.suit;

  setData(suit: YJSuitInfo, index: number, selected: number): void {
    const { Quality, SuitName, SuitLev, state, equipMap } = suit;
    const held = equipMap.filter(Boolean).length;
    this.type_C = Listed.suit;
    this.curIdx = index;
    this.curSel = selected;
    showSuitIcon(this.icon, suit);
    this.draw(SuitName, Quality, state ? SuitLev : undefined);
    this.lab_Count.string = held < equipMap.length ? `${held}/${equipMap.length}` : '';
    this.n_Wear.active = state === SuitState.worn;
  }

  setData1({ core_cfg: row, core_sev: record }: YJCoreInfo, index: number, selected: number): void {
    this.type_C = Listed.core;
    this.curIdx = index;
    this.curSel = selected;
    setSprite(this.icon, itemIconPath(row.UnLockItem));
    this.draw(row.Name, row.Quality, record?.Lev);
    this.lab_Count.string = record ? `${record.Star}星` : '';
    this.n_Wear.active = record?.Wear === 1;
  }

  onTap(): void {
    if (this.curIdx !== this.curSel)
      E.I.onE(this.type_C === Listed.suit ? EId.On_YJ_Suit_sel : EId.On_YJ_Core_sel, this.curIdx);
  }

  /** What has no level is not active. */
  private draw(name: string, quality: number, level?: number): void {
    setSprite(this.border, getBorderImg(quality));
    for (const sprite of [this.border, this.icon]) setState(sprite, level === undefined);
    showDarkRainBow(name, this.lab_Name, quality);
    this.lab_Lv.string = level === undefined ? '' : `${level}级`;
    this.n_Sel.active = this.curIdx === this.curSel;
  }
}
