import { Label, type Node, type RichText } from '#engine';
import { Config, type Keyed } from '#m/cfg/Config';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { RoleM } from '#m/mgr/RoleM';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { num2Word } from '#m/uts/numbers';
import { AttrModel } from '#s/com/attr/AttrModel';
import { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { SkItem } from '#s/com/v/SkItem';
import { BagInf } from '#s/m/bag/BagInf';
import { BagM } from '#s/m/bag/BagM';
import { RedDot } from '#s/m/redDot/RedDot';
import { SkillM } from '#s/m/skill/SkillM';
import type { PlayerKingEquip } from '#types/proto';
import { EQUIPMENT_PARTS } from '../../ids';
import { showFigure } from '../../showFigure';
import type { PieceTrack } from '../../v/track/PieceTrack';
import { WZTZN } from '../WZTZN';
import { KingPage } from './KingPage';
import { type SuitSkill, WZSkTip } from './WZSkTip';

/** The suit on the role's figure: its ten pieces, how far they are collected, and its skill. */
export class WZSuit extends KingPage {
  nEquips: Node[] = [];
  nAvatar!: Node;
  bSrc!: Node;
  bOKEquip!: Node;
  bWear!: Node;
  tProgName!: Label;
  tProg!: Label;
  nProg!: PieceTrack;
  iSkill!: SkItem;
  tSkillDesc!: RichText;
  nAttr!: AttrBlock;

  /** For each suit the piece that was first found missing, whose source is offered from then on. */
  private readonly needItemIdMap: Keyed<number> = {};
  private skill: SuitSkill | undefined;

  override start(): void {
    for (const [at, slot] of this.nEquips.entries()) UIMgr.I.clk(slot, () => this.tapSlot(at + 1), this);
  }

  override onDisable(): void {
    this.nAvatar.clearChildren();
  }

  wearAll(): void {
    if (this.isOpen() && this.model.canEquip(this.suit)) WZTZN.I.cOKWear(this.suit);
  }

  wearLook(): void {
    WZTZN.I.cHuanHua(this.suit);
  }

  showSource(): void {
    const item = this.needItemIdMap[this.suit];
    if (item) showSources(item);
  }

  showSkill(): void {
    if (this.skill) WZSkTip.Show(this.skill);
  }

  protected draw({ SuitLev }: PlayerKingEquip): void {
    const { model, suit } = this;
    const isOpen = !model.gLimit(suit);
    const { lv, num } = model.gCollectLvNum(suit);
    const sets = [model.gEquipAttr(suit), model.gSuitLvAttr(suit), model.gCollectAttr(suit)];
    this.showPower(sets, ['装备属性加成', '套装属性加成', '收集属性加成']);
    this.drawFigure();
    this.bWear.active = RoleM.I.d.Show_kingSuit !== suit;
    for (const [at, slot] of this.nEquips.entries()) {
      const piece = this.wornOn(at + 1);
      slot.need('cell').active = Boolean(piece);
      if (piece) BgItem.of(slot.need('cell'))?.fill(piece.itemData, { ...BARE, needName: true, needLink: false });
      else this.needItemIdMap[suit] ??= model.gCfgItem(suit, at + 1);
      RedDot.add1(slot, null, isOpen && model.ownBetter(suit, at + 1));
    }
    this.bSrc.active = Boolean(this.needItemIdMap[suit]);
    this.bOKEquip.need('Label', Label).string = isOpen ? '一键装备' : '激活';
    RedDot.add1(this.bOKEquip, null, isOpen && model.canEquip(suit));

    this.tProgName.string = `收集【${model.gBigBtnName(suit)}】${num2Word(lv)}阶装备`;
    this.tProg.string = `(${num}/10)`;
    this.tProg.node.color = num >= EQUIPMENT_PARTS.length ? this.color_g : this.color_r;
    this.nProg.show(num);
    const now = model.gSuitCfg(suit, lv, num);
    const next = model.gSuitNextCfg(suit, lv, num);
    this.nAttr.show(now && AttrModel.GetAttribute(now.BaseAttr), next && AttrModel.GetAttribute(next.BaseAttr));
    this.drawSkill(SuitLev, lv);
  }

  private wornOn(part: number) {
    return BagM.I.getItemDataById(this.model.gPartEquip(this.suit, part) ?? '');
  }

  private tapSlot(part: number): void {
    const worn = this.wornOn(part);
    if (this.model.ownBetter(this.suit, part)) WZTZN.I.cWear(this.suit, part);
    else if (worn) BagInf.Show(worn.itemData);
    else this.showSourceOf(part);
  }

  private showSourceOf(part: number): void {
    const item = this.model.gCfgItem(this.suit, part);
    if (item) showSources(item);
    else console.error('配置错误');
  }

  private drawFigure(): void {
    const record = Object.assign(RoleM.I.deepClone(RoleM.I.d), { Show_Role_Skin_Suit: 0, Show_kingSuit: this.suit });
    showFigure(this.nAvatar, AiaMgr.I.figureOf(record), false);
  }

  private drawSkill(level: number, nLevel: number): void {
    const row = Config.I.Cfg_Skill_Data[Config.I.Cfg_King_Suit_Data[this.suit]?.SuitSkillId ?? 0];
    const quality = Config.I.GetCfgItem(this.model.gCfgItem(this.suit, 1) ?? 0)?.Quality ?? 1;
    this.skill = row && {
      name: row.SkillName,
      iconId: row.SkillIconID,
      quality,
      level,
      nLevel,
      desc: SkillM.I.gDesc(row.SkillId, level || 1),
      nDesc: SkillM.I.gDesc(row.SkillId, nLevel),
    };
    this.tSkillDesc.string = this.skill ? `<color=#17741a>${this.skill.name}</c>：${this.skill.desc}` : '';
    this.iSkill.fill({ Icon: row?.SkillIconID, Quality: quality, Level: level, Active: level > 0 });
  }
}
