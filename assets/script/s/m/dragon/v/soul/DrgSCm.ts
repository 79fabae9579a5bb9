import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { BgItem } from '#s/com/item/BgItem';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { SkItem } from '#s/com/v/SkItem';
import type { HeldItem } from '#s/m/bag/BagM';
import { SkillM } from '#s/m/skill/SkillM';
import { DragonM } from '../../DragonM';
import { DragonN } from '../../DragonN';
import { soulBase, soulExtras, soulFightValue } from '../../dragonAttrs';
import { SoulButtons } from '../../ids';
import { skillLevelAt } from '../../rules';
import { isInlaid, soulRow } from '../../souls';
import { DrgInl } from './DrgInl';
import { markSoul } from './marks';

/** One soul in its tip: attributes, skill, and what can be done with it. */
export class DrgSCm extends CmpBse {
  cell!: BgItem;
  soulName!: Label;
  soulLv!: Label;
  fvLab!: Label;
  fvUpIcon!: Node;
  self_Attr!: AttrBlock;
  add_Attr!: AttrBlock;
  AttrTips!: Label;
  skIcon!: SkItem;
  skName!: Label;
  curDesc!: RichText;
  limitRich!: RichText;
  nextDesc!: RichText;
  btn_node!: Node;
  chabtn!: Node;
  changeText!: Label;
  unbtn!: Node;
  onDone = () => {};

  private _tId = '';

  /** `rival` is the soul that it would replace. */
  init(soul: HeldItem, buttons: SoulButtons, rival: HeldItem | undefined, isFlagged: boolean): void {
    const { Id, IId, Lev } = soul.itemData;
    const top = DragonM.I.gQualMaxLv(IId);
    const extras = soulExtras(soul);
    const worth = soulFightValue(soul);
    this._tId = Id;
    this.cell.fill({ IId }, { needName: false, needLink: false });
    markSoul(this.cell, soul);
    showDarkRainBow(soul.cfg_Item.Name, this.soulName, soul.cfg_Item.Quality);
    this.soulLv.string = Lev >= top ? `等级 ${Lev}（已满级）` : `等级 ${Lev}/${top}`;
    this.fvLab.string = `战力 ${worth}`;
    this.fvUpIcon.active = !!rival && worth > soulFightValue(rival);
    this.self_Attr.show(soulBase(soul, Lev));
    this.add_Attr.show(extras);
    this.add_Attr.node.active = extras.attrs.length > 0;
    this.AttrTips.string = extrasHint(soul);
    this.AttrTips.node.active = this.AttrTips.string !== '';
    this.drawSkill(soul, top);

    this.btn_node.active = buttons !== SoulButtons.none;
    this.unbtn.active = isInlaid(soul) && buttons !== SoulButtons.levelUp;
    this.chabtn.active = buttons === SoulButtons.change || buttons === SoulButtons.inlay;
    this.chabtn.need('img_hongdian').active = isFlagged;
    this.changeText.string = buttons === SoulButtons.inlay ? '镶嵌' : '更换';
  }

  onChange(): void {
    const select = DrgInl.I;
    const slot = DragonM.I.slotOf(this._tId);
    if (select) DragonN.I.dragMosaic(this._tId, select._selIndex + 1);
    else if (slot) DrgInl.Show(slot - 1);
    this.onDone();
  }

  onTakeOff(): void {
    const slot = DragonM.I.slotOf(this._tId);
    if (slot) DragonN.I.dragMosaic('', slot);
    this.onDone();
  }

  onLevelUp(): void {
    DrgInl.I?.colse();
    Views.DrgGUp.Show(this._tId);
    this.onDone();
  }

  private drawSkill(soul: HeldItem, top: number): void {
    const id = soulRow(soul)?.SkillId ?? 0;
    const { Lev } = soul.itemData;
    const level = skillLevelAt(Config.I, Lev);
    const skill = SkillM.I.describe(id, level);
    this.skIcon.fill({ ...skill, Level: 0 });
    this.skName.string = `${skill?.Name ?? ''} Lv.${level}`;
    this.curDesc.string = skill?.Desc ?? '';
    let raisedAt = Lev + 1;
    while (raisedAt <= top && skillLevelAt(Config.I, raisedAt) === level) raisedAt++;
    this.nextDesc.node.active = raisedAt <= top;
    this.nextDesc.string = DragonM.I.gSkillDesc(id, raisedAt);
    this.limitRich.string = raisedAt <= top ? `龙魂升至${raisedAt}级：` : '技能已满级';
  }
}

export function extrasHint(soul: HeldItem): string {
  const { Lev, IId } = soul.itemData;
  if (!soulRow(soul)?.MaxCount2) return '当前品质龙魂没有随机属性';
  const next = DragonM.I.gHaveDescLv(Lev);
  return next && next <= DragonM.I.gQualMaxLv(IId) ? `升至${next}级可增加或增强一条随机属性` : '';
}
