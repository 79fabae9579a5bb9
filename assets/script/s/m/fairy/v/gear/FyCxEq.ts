import { Label, type Node, RichText } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import { getDarkNamecolor, getQualityName } from '#m/uts/colors';
import { AttrModel } from '#s/com/attr/AttrModel';
import { CEquipM, EquipFuncId } from '#s/com/equip/CEquipM';
import { CEquipN } from '#s/com/equip/CEquipN';
import { BreakKind } from '#s/com/equip/kinds';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { canWear } from '../../chances';
import { FairyN } from '../../FairyN';
import { MergedPage } from '../../ids';
import { FyCxFJ } from './FyCxFJ';
import { FyCxSX } from './FyCxSX';
import { GearPage } from './GearPage';

const { TXHT } = EquipFuncId;

/** The merged fairy's equipment page: what she wears, and the suit bonus. */
export class FyCxEq extends GearPage {
  nOKEqp!: Node;
  nBreak!: Node;
  nStar!: Node;
  tSuitTitle!: Label;
  nCurr!: Node;
  nNext!: Node;
  nArrow!: Node;
  nFull!: Node;

  override onLoad(): void {
    super.onLoad();
    FairyN.I.sendAll();
  }

  override start(): void {
    RedDot.Add(RId.G_Fairy_HT_Break, this.nBreak);
    RedDot.Add(RId.G_Fairy_HT_Star, this.nStar);
    super.start();
  }

  wearAll(): void {
    CEquipN.I.cOKWear(TXHT);
  }

  toBreak(): void {
    FyCxFJ.Show(BreakKind.Equipment);
  }

  toStarUp(): void {
    if (CEquipM.I.canStarShow(TXHT)) FyCxSX.Show();
    else MsgToast.Show('暂无装备可升星');
  }

  protected draw(): void {
    const level = CEquipM.I.gEquip(TXHT)?.SuitLev ?? 0;
    this.slots.upUi(MergedPage.equipment);
    this.showPower(CEquipM.I.gEquipAttr(), ['装备属性', '套装达人属性']);
    this.tSuitTitle.string = `【套装达人 ${level}阶】`;
    drawSuit(this.nCurr, level);
    drawSuit(this.nNext, level + 1);
    this.nArrow.active = this.nCurr.active && this.nNext.active;
    this.nFull.active = !this.nNext.active;
    this.nOKEqp.active = canWear();
  }
}

function drawSuit(block: Node, level: number): void {
  const suit = level > 0 ? CEquipM.I.gEquipSuit(level, TXHT) : undefined;
  block.active = !!suit;
  if (!suit) return;
  const { Attr, Count, Star, Quality } = suit;
  const pieces = `<color=${getDarkNamecolor(Quality)}>${getQualityName(Quality)}品装备</c>`;
  block.need('LabelPry', Label).string = AttrModel.GetStr(AttrModel.GetAttribute(Attr), 1, '\n');
  block.need('RichDesc', RichText).string = `(穿戴${Count}件${Star > 0 ? `${Star}星` : ''}${pieces})`;
}
