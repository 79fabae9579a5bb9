/*
 * Draws the main page of the viewed hero and passes its buttons on to other windows, to another
 * tab or to a server request. Drawing starts from the hero's template and adds the owned hero's
 * data when there is one, so a hero not yet activated still gets a page. Equipment slots go to a
 * shared helper, while badges and passive skills have their own steps at the middle and the end of
 * draw. Everything is keyed by the viewed hero's id, which is read anew at each tap and each draw.
 */
import type { Label, Node, Sprite, Vec2 } from '#engine';
import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import { UtilsCC } from '#m/uts/UtilsCC';
import { AttrModel } from '#s/com/attr/AttrModel';
import { PartnerTab } from '#s/com/pet/v/PBstIm';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { RedDot } from '#s/m/redDot/RedDot';
import { canActivate } from '../chances';
import { HeroM } from '../HeroM';
import { HeroN } from '../HeroN';
import { HERO_ATTR_TITLES } from '../heroAttrs';
import { HERO_STATUS, HeroControl, HeroFn, HeroTab, heroBadge } from '../ids';
import { passivesOf } from '../rules';
import { HeroMn } from './HeroMn';
import { HeroPage } from './HeroPage';
import { HSkill } from './HSkill';
import { showQuality } from './quality';
import { PIECE_DOT, showPieces } from './slots';

/** The first page of the hero window: all that a hero is and has, and the ways to his bond. */
export class HroPag extends HeroPage {
  equipList: Node[] = [];
  bSkin!: Node;
  bFight!: Node;
  bActive!: Node;
  bComSkill!: Node;
  bFormation!: Node;
  bTie!: Node;
  tFight!: Label;
  nFighting!: Node;
  tLevel!: Label;
  iQuality!: Sprite;
  tTie!: Label;
  nAttr!: AttrBlock;
  nFv!: ZhanLiNode;
  nSkill!: Node;
  tSkill!: Label;
  nPSkill!: Node;

  protected override readonly follows = [
    EId.On_Bag_Item_Change,
    EId.On_EquipInfo,
    EId.On_RoleAttr_Change,
    EId.On_SkinExtChange,
    EId.On_S2CWearSkin,
    EId.On_S2CDropSkin,
    EId.On_Skin_SkinUp,
  ];

  /**
   * Needs an owned hero; without one the tap ends in a toast. If no hero window stands, the
   * optional call makes the tap do nothing.
   */
  onAdd(): void {
    if (this.hero) HeroMn.I?.changeTab(HeroTab.equipment);
    else MsgToast.Show('当前英雄未激活');
  }

  onSkin(): void {
    // The limit check comes first, so a closed function opens no window. A hero id of 0 is
    // replaced by 1.
    if (OpenLmtM.CalcLimit(HeroFn.skins)) GradeM.I.showPartnerSkinWin(FuncType.HeroSknExt, 0, this.heroId || 1);
  }

  onFight(): void {
    Views.PetBSt.Show(PartnerTab.Hero, this.heroId);
  }

  /**
   * A tap that cannot activate the hero leads to the sources of his unlocking item; without a
   * template the item id falls back to 0.
   */
  onActive(): void {
    if (canActivate(this.heroId)) HeroN.I.cActive(this.heroId);
    else showSources(HeroM.I.gHeroCfg(this.heroId)?.UnLockItem ?? 0);
  }

  onComSkill(): void {
    // For a hero who is not owned the argument is undefined, so the window opens without a skin
    // state. No bond id is given, and BondDialog then takes the viewed bond.
    Views.HroCmb.Show(this.hero && HeroM.I.gSknExtState(this.heroId));
  }

  onFormation(): void {
    Views.HoBatA.Show();
  }

  onTie(): void {
    Views.HroJBP.Show();
  }

  protected draw(): void {
    const { heroId, hero } = this;
    const model = HeroM.I;
    const template = model.gHeroCfg(heroId);
    // All that follows reads the template, so an id without one leaves the page as it was.
    if (!template) return;
    // Kept as a function, so the attribute sets are read when the details are opened and not when
    // the page is drawn.
    const sets = () => Object.values(model.gAttrs(heroId) ?? {});
    this.nFv.show(model.gHeroFv(heroId), () => Views.AttrDetail.Show(sets(), '为角色加成属性', HERO_ATTR_TITLES));
    this.bindBadges();
    showPieces(this.equipList, heroId, true);

    this.nFighting.active = model.getHeroStatus(heroId) === HERO_STATUS.USE;
    // Reads the node state set just above, so the two lines must keep their order.
    this.tFight.string = this.nFighting.active ? '调整' : '出战';
    // Exactly one of these two buttons shows: fighting for an owned hero, activating for any
    // other.
    this.bFight.active = Boolean(hero);
    this.bActive.active = !hero;
    this.tLevel.string = `${hero?.Lev ?? 1}`;
    showQuality(this.iQuality, model.gQuality(heroId));
    this.tTie.string = model.gBond(heroId)?.Name ?? '';
    this.nAttr.show(AttrModel.GetAttribute(template.AttrId));

    model.showHeroSkill(hero, template, this.nSkill);
    // The skill id is stored as text, and parseInt takes the number at its start. Without a
    // matching row the label is emptied.
    this.tSkill.string = Config.I.Cfg_Skill_Data[Number.parseInt(template.ActiveSkillId, 10)]?.SkillName ?? '';
    this.drawPassives();
  }

  /**
   * Badge keys contain the hero id, so the same nodes have to be bound again when another hero is
   * viewed. Slot controls count from 1: the slot at index 0 gets control 1.
   */
  private bindBadges(): void {
    const bind = (control: number, node: Node, at?: Vec2) => RedDot.Add(heroBadge(this.heroId, control), node, at);
    for (const [at, slot] of this.equipList.entries()) bind(at + 1, slot, PIECE_DOT);
    bind(HeroControl.skin, this.bSkin);
    bind(HeroControl.groupSkill, this.bComSkill);
    bind(HeroControl.array, this.bFormation);
    bind(HeroControl.bond, this.bTie);
    bind(HeroControl.activate, this.bActive);
  }

  /** The saint weapon takes the cell after the last slot. */
  private drawPassives(): void {
    const { heroId, hero, nPSkill } = this;
    const slots = passivesOf(Config.I, heroId);
    if (slots.length === 0) console.warn('英雄技能配置错误:', heroId);
    // Four passives give 4 && 5, so five cells, the last for the weapon. None gives 0 && 1, so 0
    // cells.
    UtilsCC.I.ensureListableChildren(nPSkill, slots.length && slots.length + 1);
    for (const [at, slot] of slots.entries()) {
      // Both the name and the badge follow the slot's part, not its position in the list.
      const cell = Object.assign(nPSkill.children[at], { name: `passive${slot.Part}` });
      cell.need('', HSkill).setData(slot, hero, hero && HeroM.I.gSknExtState(heroId));
      RedDot.Add(heroBadge(heroId, HeroControl.skill + slot.Part), cell);
    }
    // Without slots no weapon cell was asked for, so there is nothing to fill.
    if (slots.length === 0) return;
    const weapon = Object.assign(nPSkill.children[slots.length], { name: 'weapon' });
    weapon.need('', HSkill).setSknExtSkil(heroId);
  }
}
