/** What the player could do for a hero right now: the rules of the badges. */
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { String2Item } from '#m/uts/itemTexts';
import { held } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import { FuncType } from '#s/m/grade/FuncType';
import { skinList } from '#s/m/grade/gradeSkins';
import { RDM } from '#s/m/redDot/RDM';
import { hasSkinWork } from '#s/m/skin/chances';
import { skinExtRedList } from '#s/m/skin/extensions';
import { HeroM } from './HeroM';
import {
  ARRAY_EXP_A_USE,
  EquipWork,
  HERO_PARTS,
  HERO_STATUS,
  HeroControl,
  HeroFn,
  HeroTab,
  heroBadge,
  WeaponState,
} from './ids';
import { nextStar, passivesOf } from './rules';

type Slot = Row<'Cfg_HeroSkill'>;

export const canActivate = (heroId: number) => !HeroM.I.gHero(heroId) && held(HeroM.I.gHeroCfg(heroId)?.UnLockItem) > 0;

function canGrade(heroId: number): boolean {
  const hero = HeroM.I.gHero(heroId);
  const next = hero && Config.I.Cfg_HeroGrade[hero.GradeLev + 1];
  return !!next && hero.Lev >= next.NeedLevel && canPay(next.ItemData);
}

function canStar(heroId: number): boolean {
  const hero = HeroM.I.gHero(heroId);
  const next = hero && nextStar(Config.I, hero);
  return !!next && canPay({ id: HeroM.I.gHeroCfg(heroId)?.UnLockItem ?? 0, num: next.NeedNum });
}

/** Nothing at the top. */
export function passiveCost({ HeroId, SkillId, MaxLevel, ItemData }: Slot) {
  const level = HeroM.I.gPSkillLv(HeroId, SkillId);
  const { id, num } = String2Item(ItemData);
  return level < MaxLevel ? { id, num: num * (level + 1) } : undefined;
}

export function canLearn(slot: Slot): boolean {
  const hero = HeroM.I.gHero(slot.HeroId);
  const cost = hero && hero.Lev >= slot.NeedHeroLevel && passiveCost(slot);
  return !!cost && canPay(cost);
}

export const canDress = (heroId: number) =>
  !!HeroM.I.gHero(heroId) && OpenLmtM.isOpen(HeroFn.skins) && hasSkinWork(FuncType.HeroSknExt, heroId);

function canSanctify(heroId: number): boolean {
  if (!HeroM.I.gHero(heroId) || !OpenLmtM.isOpen(FuncType.HeroSknExt)) return false;
  return skinExtRedList(skinList(FuncType.HeroSknExt, { belong: heroId }), FuncType.HeroSknExt).includes(1);
}

export const canChooseGodSkill = () =>
  !HeroM.I.own.WSGodSkillId &&
  rowsOf(Config.I.Cfg_HeroWeaponList).some(({ BoundId }) => HeroM.I.gSknExtShenqiState(BoundId) !== WeaponState.locked);

/** Whether the bag has the items for so many levels of a battle array, or for all that are left. */
export function canRaiseArray(bondId: number, levels = 1): boolean {
  const { Lev = 0, LevExp = 0 } = HeroM.I.arrays.get(bondId) ?? {};
  const rowAt = (level: number) => Config.I.Cfg_HeroBondLevelUp[`${bondId}_${level}`];
  const next = Lev > 0 && rowAt(Lev + 1);
  if (!next) return false;
  let need = 0;
  for (let ahead = 1; ahead <= levels; ahead++) {
    const row = rowAt(Lev + ahead);
    if (!row) break;
    need += Math.ceil((row.ExpMax - (row === next ? LevExp : 0)) / ARRAY_EXP_A_USE) * String2Item(row.ItemData).num;
  }
  return canPay({ id: String2Item(next.ItemData).id, num: need });
}

/** Once the skill is learnt. */
export function canRaiseSpecial(bondId: number): boolean {
  const skill = HeroM.I.arrays.get(bondId)?.SpeSkill;
  return !!skill && canPay(Config.I.Cfg_BondSkilLevelUp[`${bondId}_${skill.L + 1}`]?.ItemData);
}

export function canRaiseGroup(bondId: number): boolean {
  const level = HeroM.I.groupLevels.get(bondId);
  if (level === undefined || HeroM.I.getBondStatus(bondId) === HERO_STATUS.UNUSE) return false;
  return canPay(Config.I.Cfg_HeroGroupSkill[`${bondId}_${level + 1}`]?.ItemData);
}

export const canWorkOnPart = (heroId: number, part: number) =>
  [EquipWork.forge, EquipWork.strengthen, EquipWork.refine].some((work) => HeroM.I.rEquipTPart(heroId, work, part));

function hasPageWork(heroId: number): boolean {
  if (!HeroM.I.gHero(heroId)) return canActivate(heroId);
  const bondId = HeroM.I.gBond(heroId)?.BondId ?? 0;
  const ofBond = canRaiseArray(bondId) || canRaiseSpecial(bondId) || canRaiseGroup(bondId);
  const hasNewFeat = RDM.I.isRed(heroBadge(heroId, HeroControl.bond));
  return ofBond || hasNewFeat || canDress(heroId) || passivesOf(Config.I, heroId).some(canLearn);
}

const BY_TAB: Record<number, ((heroId: number) => boolean) | undefined> = {
  [HeroTab.hero]: hasPageWork,
  [HeroTab.level]: (heroId) => HeroM.I.rUpLv(heroId),
  [HeroTab.grade]: canGrade,
  [HeroTab.star]: canStar,
  [HeroTab.saint]: canSanctify,
  [HeroTab.equipment]: (heroId) => HERO_PARTS.some((part) => canWorkOnPart(heroId, part)),
};

export const hasWork = (tab: number, heroId: number) => BY_TAB[tab]?.(heroId) ?? false;
