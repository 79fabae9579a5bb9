/*
 * Shows one skin of a list and reports when it is chosen. `init` keeps the skin and its index and
 * paints the cell, grey while the extension is not active; `choose` sends that index over the bus
 * `E` and moves the selection mark among the siblings.
 */
import type { Label, Node, Sprite } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { getBorderImg } from '#m/uts/pictures';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite, setState } from '#m/uts/sprites';
import { setItemIcon } from '../item/itemIcon';

type Skin = { i: number; n: string; q: number; goldCInfo?: { Status: number } | null };

const GREY = '#8a8478';

/** One skin in the list of a skin-extension page. */
export class SkUpHed extends CmpBse {
  cName!: Label;
  frame!: Sprite;
  icons!: Sprite;
  sel!: Node;

  sInfo: Skin | null = null;
  _type = 0;
  _index = 0;

  init(type: number, skin: Skin, index: number, selectedIndex: number): void {
    this.sInfo = skin;
    this._type = type;
    this._index = index;
    // A missing `goldCInfo` and a `Status` of 0 both count as not active.
    const isActive = Boolean(skin.goldCInfo?.Status);
    setItemIcon(this.icons, skin.i);
    setSprite(this.frame, getBorderImg(skin.q));
    for (const sprite of [this.frame, this.icons]) setState(sprite, !isActive);
    showDarkRainBow(skin.n, this.cName, isActive ? skin.q : 0);
    // Comes after the rainbow call, so that grey has the last word on the name's colour.
    if (!isActive) this.cName.node.color = GREY;
    this.sel.active = index === selectedIndex;
  }

  choose(): void {
    E.I.onE(EId.On_SkExtHedItemClk, this._index);
    for (const sibling of this.node.parent?.children ?? []) {
      const head = sibling.getComponent(SkUpHed);
      // Every head under the parent is set, so the old mark goes out as this one lights; children
      // without a `SkUpHed` are passed over.
      if (head) head.sel.active = head === this;
    }
  }
}
