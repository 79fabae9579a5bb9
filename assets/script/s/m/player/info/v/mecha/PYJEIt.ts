import type { Label, Node, Sprite } from '#engine';
import { Button } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { Tap } from '#m/cmp/Tap';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { HeldItem } from '#s/m/bag/ItemData_C';
import { WORN } from '#s/m/bag/itemKinds';
import { slotName } from '#s/m/yanJia/rows';

export enum PieceCell {
  /** On the suit page, where it can be chosen. */
  ofSuit = 1,
  worn,
}

/** A piece of another player's mecha, or the place of one. */
export class PYJEIt extends CmpBse {
  cell!: BgItem;
  s_Icon!: Sprite;
  n_Sel!: Node;
  n_Wear!: Node;
  lab_Name!: Label;
  lab_Lv!: Label;
  effect!: Node;

  curIdx = 0;
  curSel = 0;
  curType = PieceCell.ofSuit;
  curLev = -1;
  curSuit = -1;

  setData(piece: HeldItem | null, index: number, selected: number, kind: PieceCell, itemId = 0, suit = 1): void {
    const isOfSuit = kind === PieceCell.ofSuit;
    const row = piece?.cfg_Item ?? (isOfSuit ? Config.I.GetCfgItem(itemId) : undefined);
    const level = piece?.itemData.Lev ?? -1;
    this.cell.fill(piece && { IId: piece.itemData.IId }, { ...BARE, needLink: false });
    this.s_Icon.node.active = !piece;
    setSprite(this.s_Icon, `i/m/yanJia/${index + 1}`);
    showDarkRainBow(row?.Name ?? slotName(index + 1), this.lab_Name, row?.Quality);
    if (!row) this.lab_Name.node.color = '#f16e31';
    this.lab_Lv.string = isOfSuit && level > 0 ? `${level}级` : '';
    this.n_Wear.active = isOfSuit && piece?.itemData.Pos === WORN;
    this.node.need('', Button).enabled = this.node.need('', Tap).enabled = isOfSuit;
    this.n_Sel.active = index === selected;
    const hasRisen = piece && suit === this.curSuit && this.curLev >= 0 && level !== this.curLev;
    if (hasRisen) AiaCfg.I.showEffect('e/com/ui_6032', this.effect);
    this.curIdx = index;
    this.curSel = selected;
    this.curType = kind;
    this.curLev = level;
    this.curSuit = suit;
  }

  onTap(): void {
    if (this.curType === PieceCell.ofSuit && this.curIdx !== this.curSel) E.I.onE(EId.On_YJ_Eqp_sel, this.curIdx);
  }
}
