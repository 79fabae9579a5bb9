/*
 * Shows a bond's group skill with its text, two passive extras, current and next attributes and
 * the cost of raising it. The skill level picks the config rows: the current one, and the one
 * after it, whose absence marks the highest level. draw paints everything and ends in drawCost,
 * which bag changes also trigger alone. onUp takes the same cost that drawCost shows, so button
 * and display agree on the item.
 */
import type { Label, Node, RichText, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { numbersOf, String2Item } from '#m/uts/itemTexts';
import { setState } from '#m/uts/sprites';
import { inGreen } from '#m/uts/tints';
import { ShowNeedItem1 } from '#s/com/item/itemNeeds';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import { ensure } from '#s/m/bag/costs';
import { SkillM } from '#s/m/skill/SkillM';
import { SkillIcon } from '#s/uts/SkillIcon';
import type { SkinsExtData } from '#types/proto';
import { canRaiseGroup } from '../../chances';
import { HeroM } from '../../HeroM';
import { HeroN } from '../../HeroN';
import { HERO_STATUS } from '../../ids';
import { setOfRow } from '../sets';
import { BondDialog } from './BondDialog';

const inColour = (isOn: boolean, text: string) => `<color=${isOn ? '#8D4A2C' : '#808080'}>${text}</c>`;

/** The group skill (组合技) of a bond. */
export class HroCmb extends BondDialog {
  declare static readonly I: HroCmb | null;

  static Show(saint?: SkinsExtData, bondId = 0): void {
    UIMgr.I.showWinFSmall1<HroCmb>({ prefabName: 'p/m/hero/HroCmb', title: '组合技' }, bondId, saint);
  }

  static Close(): void {
    HroCmb.I?.colse();
  }

  skillNameNode!: Label;
  skillNode!: Sprite;
  lv!: Label;
  skillDesc!: RichText;
  NodeL!: AttrBlock;
  NodeR!: AttrBlock;
  arrow!: Node;
  skillUpDesc!: Node;
  SpriteProp!: Sprite;
  LabelProp!: Label;
  needLinkDesc!: Node;
  btnUp!: Node;
  btnActive!: Node;
  tips!: RichText;
  full!: Node;

  /** Of the hero through whom the window was opened. */
  saint?: SkinsExtData;

  /**
   * A bond without an entry counts as level 0, meaning the skill is not active yet.
   */
  private get lev(): number {
    return HeroM.I.groupLevels.get(this.bondId) ?? 0;
  }

  /**
   * Belongs to the next level, and is undefined when that row does not exist.
   */
  private get cost(): string | undefined {
    return this.rowAt(this.lev + 1)?.ItemData;
  }

  override onLoad(): void {
    this.addE(EId.On_Bag_Item_Change, this.drawCost);
  }

  override onShow(opening: [bondId: number, saint?: SkinsExtData]): void {
    [, this.saint] = opening;
    super.onShow(opening);
  }

  /**
   * The bond's status is tested before the cost, so a bond that is not activated gets the hint and
   * is never led to item sources.
   */
  onUp(): void {
    if (HeroM.I.getBondStatus(this.bondId) === HERO_STATUS.UNUSE)
      MsgToast.Show(`激活${HeroM.I.gBondNames(this.bondId)}可自动激活此技能`);
    else if (ensure(this.cost, showSources)) HeroN.I.cGroupSkillUp(this.bondId);
  }

  onSources(): void {
    showSources(String2Item(this.cost).id);
  }

  onPreview(): void {
    // The preview uses row 1 at any level. Without that row id 0 is passed, for which HroSklShow
    // has no staging.
    Views.HroSklShow.Show(this.rowAt(1)?.SkillId ?? 0);
  }

  protected askServer(): void {
    HeroN.I.cGroupSkill(this.bondId);
  }

  protected draw(): void {
    const { lev, bondId } = this;
    // Level 0 borrows row 1, so a skill that is not active can still show its name, icon and text.
    const now = this.rowAt(lev || 1);
    const next = this.rowAt(lev + 1);
    // A bond without skill rows leaves the window unpainted.
    if (!now) return;
    this.tips.string = `激活${inGreen(HeroM.I.gBondNames(bondId))}可自动激活此技能`;
    this.skillNameNode.string = now.SkillName;
    this.lv.string = `Lv.${now.Level}`;
    SkillIcon.I.setSpriteBySId(now.SkillId, this.skillNode);
    setState(this.skillNode, !lev);
    // Joined without separators: each passive brings its own leading line break, and one that is
    // not configured adds an empty text.
    this.skillDesc.string = [
      `${now.SkillName}：集齐[${Config.I.Cfg_HeroBond[bondId]?.Name}]\n`,
      inColour(lev > 0, `    ${this.textOf(now.SkillId)}`),
      this.passiveText(now.PassiveSkillId1, now.PS1HeroIds),
      this.passiveText(now.PassiveSkillId2, now.PS2HeroIds),
    ].join('');
    // At level 0 the borrowed row is multiplied by 0, from level 1 upwards by 1.
    this.NodeL.show(setOfRow(now)?.mul(Math.sign(lev)));
    this.NodeR.node.active = this.arrow.active = Boolean(next);
    if (next) this.NodeR.show(setOfRow(next));
    // The button and the hint for activation show at level 0, the raise button from level 1, and
    // neither once there is no next row.
    this.btnActive.active = this.tips.node.active = Boolean(next) && lev === 0;
    this.btnUp.active = Boolean(next) && lev > 0;
    this.full.active = !next;
    this.drawCost();
  }

  private drawCost(): void {
    const { id, num } = String2Item(this.cost);
    // The cost is shown only for an item id the config knows, which keeps ShowNeedItem1 from being
    // called without an item.
    this.skillUpDesc.active = this.needLinkDesc.active = Boolean(id && Config.I.GetCfgItem(id));
    if (this.skillUpDesc.active) ShowNeedItem1(this.SpriteProp, this.LabelProp, id, num);
    this.btnUp.need('img_hongdian').active = canRaiseGroup(this.bondId);
  }

  private textOf(skillId: number): string {
    // Level 0 is described with the values of level 1.
    return SkillM.I.gDesc(skillId, this.lev || 1, HeroM.I.gSaintSkAddByBond(this.bondId, skillId));
  }

  private passiveText(skillId: number, heroIds: string): string {
    const heroes = numbersOf(heroIds);
    if (!skillId || heroes.length === 0) return '';
    // Heroes of the same bond name it once, and heroes without a bond add nothing. Names A, A and
    // B become [A]、[B] in the text below.
    const bonds = [...new Set(heroes.flatMap((id) => HeroM.I.gBond(id)?.Name ?? []))];
    // The passive is coloured by owning all its listed heroes, whatever the level of the group
    // skill.
    const isGathered = heroes.every((id) => HeroM.I.gHero(id));
    const name = Config.I.Cfg_Skill_Data[skillId]?.SkillName ?? '';
    return `\n${name}：集齐[${bonds.join(']、[')}]\n    ${inColour(isGathered, this.textOf(skillId))}`;
  }

  private rowAt(level: number) {
    return Config.I.Cfg_HeroGroupSkill[`${this.bondId}_${level}`];
  }
}
