import type { Label, Node, Sprite } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { getBorderImg } from '#m/uts/pictures';
import { showDarkRainBow } from '#m/uts/rainbow';
import { setSprite, setState } from '#m/uts/sprites';
import type { FairyEntry } from '../../records';

/** A fairy's head, with her level, star and state. */
export class FayItm extends CmpBse {
  frame!: Sprite;
  head!: Sprite;
  lbl_lv!: Label;
  lbl_name!: Label;
  stars!: Node;
  lbl_star!: Label;
  nde_slt!: Node;
  nde_btl!: Node;
  lbl_btl!: Label;
  redDot!: Node;

  private fairyId = 0;

  /** Mode 1 is the head alone. */
  upUi({ Get_Item: record, Cfg_Item: row }: FairyEntry, chosenId = 0, mode = 0): void {
    const isFull = mode === 0;
    this.fairyId = row.PetAId;
    setSprite(this.frame, getBorderImg(row.Quality));
    setSprite(this.head, `i/m/fayIcn/${row.AnimId}`);
    setState(this.head, !record);
    showDarkRainBow(isFull ? row.Name : '', this.lbl_name, row.Quality);
    this.lbl_lv.string = `Lv.${record?.L ?? 1}`;
    this.lbl_star.string = String(record?.S ?? 1);
    this.lbl_btl.string = record?.Use ? '合' : '战';
    this.stars.active = isFull && !!record;
    this.setLabelLvActive(isFull && !!record);
    this.setNdeBtlActive(isFull && Boolean(record?.B || record?.Use));
    this.setSelectActive(isFull && chosenId === row.PetAId);
  }

  /** A tap raises `On_FairyIcon_Click`. It starts off. */
  setCanClickOnOff(canClick: boolean): void {
    setTap(this.node, canClick && (() => E.I.onE(EId.On_FairyIcon_Click, this.fairyId)));
  }

  hideLabelNameBg(): void {
    this.lbl_name.node.active = false;
  }

  setLabelLvActive(shown: boolean): void {
    this.lbl_lv.node.active = shown;
  }

  setSelectActive(shown: boolean): void {
    this.nde_slt.active = shown;
  }

  setNdeBtlActive(shown: boolean): void {
    this.nde_btl.active = shown;
  }
}
