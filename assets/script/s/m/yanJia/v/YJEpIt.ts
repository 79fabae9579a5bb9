import type { Label, Node, Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { HeldItem } from '#s/m/bag/BagM';
import { WORN } from '#s/m/bag/itemKinds';
import { slotName } from '../rows';

interface PieceLook {
  piece: HeldItem | null;
  index: number;
  isChosen: boolean;
  isRed: boolean;
  /** On the suit page: the suit's item for the slot. */
  itemId?: number;
}

/** A piece, or the place of one, on the suit page and in the slot popup. */
export class YJEpIt extends CmpBse {
  cell!: BgItem;
  s_Icon!: Sprite;
  n_Sel!: Node;
  lab_Name!: Label;
  lab_Lv!: Label;
  n_Red!: Node;
  n_Wear!: Node;
  effect!: Node;

  /** The last piece shown: its level, and the suit's item on the suit page. */
  private shown?: { level: number; itemId?: number };

  setData({ piece, index, isChosen, isRed, itemId }: PieceLook): void {
    const row = piece?.cfg_Item ?? Config.I.GetCfgItem(itemId ?? 0);
    const { Lev: level = 0, Pos } = piece?.itemData ?? {};
    this.cell.fill(piece && { IId: piece.itemData.IId }, { ...BARE, needLink: false });
    this.s_Icon.node.active = !piece;
    setSprite(this.s_Icon, `i/m/yanJia/${index + 1}`);
    showDarkRainBow(row?.Name ?? slotName(index + 1), this.lab_Name, row?.Quality);
    if (!row) this.lab_Name.node.color = '#f16e31';
    this.lab_Lv.string = itemId && level ? `${level}级` : '';
    this.n_Wear.active = !!itemId && Pos === WORN;
    this.n_Sel.active = isChosen;
    this.n_Red.active = isRed;
    if (!piece) return;
    if (this.shown && itemId === this.shown.itemId && level !== this.shown.level)
      AiaCfg.I.showEffect('e/com/ui_6032', this.effect);
    this.shown = { level, itemId };
  }
}
