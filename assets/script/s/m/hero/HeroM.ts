import { Label, Node, Sprite } from '#engine';
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { setSprite } from '#m/uts/sprites';
import type { Attribute } from '#s/com/attr/AttrModel';
import { CEquipM } from '#s/com/equip/CEquipM';
import { held } from '#s/m/bag/BagM';
import { canPay, lackOf } from '#s/m/bag/costs';
import type { SkillInfo } from '#s/m/fairy/records';
import { FuncType } from '#s/m/grade/FuncType';
import { SkillM } from '#s/m/skill/SkillM';
import type { ExtRow } from '#s/m/skin/extensions';
import { SkillIcon } from '#s/uts/SkillIcon';
import type { S2CGetHeroBondInfo, S2CHeroSkillInfo, SkinsExtData } from '#types/proto';
import { hasWork } from './chances';
import { type HeroOwner, ownRole, viewedOwner } from './HeroOwner';
import { heroAttrs, heroFightValue, sumOfSets } from './heroAttrs';
import { EquipWork, HERO_PARTS, HERO_STATUS, type WeaponState } from './ids';
import {
  activeSkill,
  bondOf,
  gAllStar,
  type HeroRecord,
  membersOf,
  nextSkillLevel,
  passiveLevel,
  sharesOf,
  skillCondition,
} from './rules';
import * as saints from './saints';

export { HERO_STATUS };

export type ThreeSlots = Record<'role1' | 'role2' | 'role3', Node>;
type Template = Row<'Cfg_Hero'>;

const { Hero } = FuncType;

const WEAPON_MARKS = [
  { name: 'kIcon', picture: 'i/com/g/img_skillsq', look: { scale: 1.25 } },
  { name: 'lIcon', picture: 'i/m/hero/saint/img_sqjineng', look: { x: -42, y: 35 } },
];

/**
 * The player's heroes, their bonds and their saints. A hero without a record is not activated. A last argument `other`
 * of 1 asks about the player in `viewed` instead of the own role.
 */
export class HeroM extends ModBse {
  static get I(): HeroM {
    return single(HeroM);
  }

  readonly heroData = new Map<number, HeroRecord>();
  readonly own = ownRole(this.heroData);
  readonly sknExtGrade = saints.SAINT_GRADES;
  readonly sknExtLev = saints.SAINT_LEVELS;
  readonly bondSkillMap = new Map<number, S2CHeroSkillInfo>();
  /** Whoever shows another player's heroes sets it. */
  viewed: HeroOwner = viewedOwner({});

  readonly gSaintSkAdd = saints.skillAdd;

  private readonly _heroSkinMap = new Map<number, number[]>();

  /** By bond: the battle array, and the level of the group skill. */
  readonly arrays = new Map<number, S2CGetHeroBondInfo>();
  readonly groupLevels = new Map<number, number>();

  readonly gAllStar = gAllStar;

  get refineItem(): number {
    return Number.parseInt(String(Config.I.Cfg_EquipConfig.HeroEquipRefineItemId), 10) || 0;
  }

  sHeroList(heroes: readonly HeroRecord[]): void {
    this.heroData.clear();
    for (const hero of heroes) this.sHero(hero);
  }

  sHero(hero: HeroRecord): void {
    this.heroData.set(hero.Id, hero);
  }

  gHero(heroId: number): HeroRecord | undefined {
    return this.heroData.get(heroId);
  }

  gHeroCfg(heroId: number): Template | undefined {
    return Config.I.Cfg_Hero[heroId];
  }

  gQuality(heroId: number): number {
    return this.gHero(heroId)?.Quality || this.gHeroCfg(heroId)?.Quality || 0;
  }

  /** The strongest first. */
  gFightList(): number[] {
    return [...this.heroData.keys()].sort((a, b) => this.gHeroFv(b) - this.gHeroFv(a) || a - b);
  }

  getSkinCfgById(heroId: number) {
    return Config.I.Cfg_Skin_Data[this.gHeroSkinMap(heroId)[0] ?? 0];
  }

  gBond(heroId: number) {
    return bondOf(Config.I, heroId);
  }

  gBondHeros(bondId: number): number[] {
    return membersOf(Config.I, bondId);
  }

  gBondOther(heroId: number): number[] {
    return this.gBondHeros(this.gBond(heroId)?.BondId ?? 0).filter((id) => id !== heroId);
  }

  /** The names of a bond's heroes, joined by commas. */
  gBondNames(bondId: number): string {
    return this.gBondHeros(bondId)
      .map((id) => this.gHeroCfg(id)?.Name ?? '')
      .join(',');
  }

  getHeroStatus(heroId: number): HERO_STATUS {
    if (!this.gHero(heroId)) return HERO_STATUS.UNUSE;
    return RoleM.I.d.Show_HeroId === heroId ? HERO_STATUS.USE : HERO_STATUS.IDLE;
  }

  getBondStatus(bondId: number): HERO_STATUS {
    const states = this.gBondHeros(bondId).map((id) => this.getHeroStatus(id));
    if (states.length === 0 || states.includes(HERO_STATUS.UNUSE)) return HERO_STATUS.UNUSE;
    return states.includes(HERO_STATUS.USE) ? HERO_STATUS.USE : HERO_STATUS.IDLE;
  }

  gPSkillLv(heroId: number, skillId: number): number {
    return passiveLevel(this.gHero(heroId), skillId);
  }

  gHeroFv(heroId: number): number {
    const hero = this.gHero(heroId);
    return hero ? heroFightValue(hero, this.own) : 0;
  }

  /** All seven sources at once. */
  gAttrs(heroId: number): ReturnType<typeof heroAttrs> | undefined {
    const hero = this.gHero(heroId);
    return hero && heroAttrs(hero, this.own);
  }

  readonly hBaseAttr = (heroId: number) => this.share(heroId, 'base');
  readonly hUpAttr = (heroId: number) => this.share(heroId, 'level');
  readonly hGrdAttr = (heroId: number) => this.share(heroId, 'grade');
  readonly hStarAttr = (heroId: number) => this.share(heroId, 'star');
  readonly hSkillAttr = (heroId: number) => this.share(heroId, 'skills');
  readonly hEqpAttr = (heroId: number) => this.share(heroId, 'pieces');
  readonly hSthAttr = (heroId: number) => this.share(heroId, 'strengthened');
  readonly hJLAttr = (heroId: number) => this.share(heroId, 'refined');
  readonly hSthAPart = (heroId: number, part: number) => this.share(heroId, 'strengthened', part);
  readonly hJLAPart = (heroId: number, part: number) => this.share(heroId, 'refined', part);
  readonly hEqpAllAttr = (heroId: number) => this.gAttrs(heroId)?.equipment;
  readonly hSkinFv = (heroId: number) => this.gAttrs(heroId)?.skins;

  gDefaultEquip(heroId: number): number[] {
    return HERO_PARTS.map((part) => CEquipM.I.gPartCfg(Hero, heroId, part)?.ItemId ?? 0);
  }

  /** What the first piece of a part costs, as an item list. */
  gMakingCost(heroId: number, part: number): string | undefined {
    const row = CEquipM.I.gPartCfg(Hero, heroId, part);
    return row && [row.CostItem, row.CostMoney].filter(Boolean).join('|');
  }

  strEnough(list: string | undefined): boolean {
    return canPay(list);
  }

  strEnoughItemId(list: string | undefined): number {
    return lackOf(list ?? '')?.id ?? 0;
  }

  rUpLv(heroId: number, levels = 1): boolean {
    const hero = this.gHero(heroId);
    if (!hero) return false;
    const ahead = Array.from({ length: levels }, (_, at) => Config.I.Cfg_HeroLevel[(hero.Lev || 1) + at + 1]);
    const need = ahead.reduce((sum, row) => sum + (row?.ExpMax ?? 0), 0);
    const available = Config.I.Cfg_HeroLevelUpItem.reduce((sum, { Id, Exp }) => sum + held(Id) * Exp, 0);
    return need > 0 && available >= need - hero.LevExp;
  }

  rEquipTPart(heroId: number, work: EquipWork, part: number): boolean {
    if (!this.gHero(heroId)) return false;
    const equipment = CEquipM.I;
    const piece = equipment.gPartEquip(part, Hero, heroId);
    if (!piece?.ItemId) return work === EquipWork.forge && canPay(this.gMakingCost(heroId, part));
    if (work === EquipWork.forge) {
      const next = equipment.gNextQEquip(Hero, heroId, piece.ItemId);
      return !!next && piece.SL >= next.StrengthSLev && canPay(next.CostItem);
    }
    if (work === EquipWork.strengthen) {
      const need = equipment.gSthNeed(Hero, heroId, part, piece.SL + 1);
      return Boolean(need && canPay({ id: need.i, num: need.n }));
    }
    const next = work === EquipWork.refine && equipment.gJLCfg(piece.RL + 1, part, Hero, heroId);
    return !!next && piece.SL >= next.StrengthSLev && held(this.refineItem) > 0;
  }

  rEquipType(heroId: number, work: EquipWork): boolean {
    return HERO_PARTS.some((part) => this.rEquipTPart(heroId, work, part));
  }

  isCardRed(tab: number, heroId: number): boolean {
    return hasWork(tab, heroId);
  }

  /** The hero in battle, else the first that is activated, else the first. */
  gFirstHero(): number {
    const ids = rowsOf(Config.I.Cfg_Hero).map(({ Id }) => Id);
    return RoleM.I.d.Show_HeroId || (ids.find((id) => this.gHero(id)) ?? ids[0] ?? 0);
  }

  /** Seats a bond; by default that of the hero whom the hero window shows. */
  showThreeRole(view: ThreeSlots, bondId = this.gBond(Views.HeroMn.I?.curHeroId ?? 0)?.BondId ?? 0): void {
    Views.HoBTAI.Seat(view, bondId);
  }

  /** The node is an `FSkItm`. Only mode 0 has a skill. */
  showHeroSkill(hero: HeroRecord | undefined, template: Template, node: Node, mode = 0, saint?: SkinsExtData | null) {
    const { id, level } = activeSkill(template, hero);
    node.active = mode === 0 && id > 0;
    if (!node.active) return;
    const skinExtInfo = saint === undefined ? hero && this.gSknExtState(hero.Id) : saint;
    const { SkillName: name = '', SkillIconID: iconId = 0 } = Config.I.Cfg_Skill_Data[id] ?? {};
    const NLev = nextSkillLevel(level);
    const textAt = (each: number) => SkillM.I.gDesc(id, each, this.gSaintSkAdd(skinExtInfo, id));
    const Desc = textAt(level);
    const NDesc = textAt(NLev);
    const limitDesc = skillCondition(hero);
    const info: SkillInfo = { id, name, iconId, level, type: 1, Desc, NDesc, NLev, skinExtInfo, limitDesc };
    const cell = Views.FSkItm.of(node);
    cell?.upUi(info, Boolean(hero), true, hero?.Quality || template.Quality);
    cell?.upSkinExtData(skinExtInfo);
    if (cell) cell.extMark.need('Label', Label).string = '圣';
  }

  ownerOf(other = 0): HeroOwner {
    return other ? this.viewed : this.own;
  }

  gSknExtState(heroId: number, other = 0, anySkin = false): SkinsExtData | undefined {
    return saints.heroSaint(heroId, this.ownerOf(other), anySkin);
  }

  gSKinActState(skinId: number, other = 0): SkinsExtData | undefined {
    return saints.skinSaint(skinId, this.ownerOf(other));
  }

  gHeroSkinCfgMap(heroId: number): number[] {
    const skins = this._heroSkinMap.get(heroId) ?? saints.skinsOf(heroId);
    this._heroSkinMap.set(heroId, skins);
    return skins;
  }

  gHeroSkinMap(heroId: number, other = 0): number[] {
    return this.gHeroSkinCfgMap(heroId).filter((id) => this.ownerOf(other).wears(id, heroId));
  }

  gHeroWeapCfg(heroId: number) {
    return Config.I.Cfg_HeroWeaponList[bondOf(Config.I, heroId)?.BondId ?? 0];
  }

  gGodSkillBaseAdd(bondId: number, other = 0): number[] {
    return saints.weaponBaseAdd(bondId, this.ownerOf(other));
  }

  gHeroSknExtParams(_skillId: number, parameter: number | string, _index = 1): number {
    return saints.saintValue(parameter);
  }

  gSaintZuHeSkAdd(heroIds: readonly number[], skillId: number, other = 0): number[] {
    return saints.sharedSkillAdd(heroIds, skillId, this.ownerOf(other));
  }

  gSaintSkAddByBond(bondId: number, skillId: number, other = 0): number[] {
    return this.gSaintZuHeSkAdd(membersOf(Config.I, bondId), skillId, other);
  }

  gHeroSaintSkill(skills: saints.SaintSkills, row: ExtRow, other = 0): string {
    return saints.saintSkillText(skills, row, this.ownerOf(other));
  }

  gSknExtShenqiState(bondId: number, other = 0): WeaponState {
    return saints.weaponState(bondId, this.ownerOf(other));
  }

  gSknExtShenqiDesc(bondId: number, other = 0): string {
    return saints.weaponText(bondId, this.ownerOf(other));
  }

  gSaiShenQAddList(bondId: number, other = 0): saints.SaintAddition[] {
    return saints.weaponAdditions(bondId, this.ownerOf(other));
  }

  /** Dresses a skill cell as that of a saint weapon. */
  sShenQiIcon(iconId: number, cell: Node, icon: Sprite): void {
    for (const { name, picture, look } of cell.getChildByName('kIcon') ? [] : WEAPON_MARKS) {
      const mark = new Node(name);
      Object.assign(mark, look);
      setSprite(mark.addComponent(Sprite), picture);
      cell.addChild(mark);
    }
    SkillIcon.I.setSprite(iconId, icon);
  }

  private share(heroId: number, source: keyof ReturnType<typeof sharesOf>, part = 0): Attribute | undefined {
    const hero = this.gHero(heroId);
    const pieces = this.own.piecesOf(heroId).filter(({ Pos }) => !part || Pos === part);
    const ids = hero ? sharesOf(Config.I, hero, pieces)[source] : [];
    return ids.some(Boolean) ? sumOfSets(ids) : undefined;
  }
}
