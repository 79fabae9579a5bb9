/** What a companion has waiting for the player: the rules of the badges. `id` is the companion's, from 1. */
import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { held } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import { ZORVAN_SKINS, ZORVAN_WEAPONS } from '#s/m/grade/lines';
import { hasSkinWork } from '#s/m/skin/chances';
import { SkinFn } from '#s/m/skin/ids';
import { SkinM } from '#s/m/skin/SkinM';
import type { EquipData } from '#types/proto';
import { EQUIPMENT_PARTS } from '../ids';
import { GhostM, starOf } from './GhostM';
import { PIECES_PER_STAR, SKILL_ROWS } from './ids';
import { levelRow, skillRows, starRow, starRows, weaponLevelRow, weaponRow } from './rows';

const recordOf = (id: number) => GhostM.I.currZVNData(id - 1);
const isActive = (id: number) => recordOf(id).Zorvan.Unlock > 0;
const slotsOf = (id: number) => recordOf(id).Equips.EquipData;

export const isDressed = (id: number) => GhostM.I.gZVEquipsByIdx(id - 1) === EQUIPMENT_PARTS.length;

export const canActivate = (id: number) => !isActive(id) && !GhostM.I.gUnlockLimit(id - 1);

/** The slot is empty, and the bag has a piece for it. */
export const canWear = (id: number, { ItemId, Pos }: EquipData) =>
  isActive(id) && !ItemId && held(GhostM.I.gEquip(id - 1)[Pos - 1]?.Id ?? 0) > 0;

export const canWearAny = (id: number) => slotsOf(id).some((slot) => canWear(id, slot));

/** Whether a piece of that part can be made at that star. */
export function canCombine(id: number, star: number, part: number): boolean {
  const row = starRow(id, star);
  if (!row || GhostM.I.gUpSInf(id, star, part).nItems.length < PIECES_PER_STAR) return false;
  return !row.Item || canPay(row.Item);
}

export function canRaiseWorn(id: number, slot: EquipData): boolean {
  const worn = GhostM.I.wornPiece(slot);
  return isActive(id) && worn !== null && canCombine(id, starOf(worn) + 1, slot.Pos);
}

export const canRaiseAnyWorn = (id: number) => slotsOf(id).some((slot) => canRaiseWorn(id, slot));

/** The lowest star and its first part that can be made; at the one star, if it is given. */
export function firstCombination(id: number, onlyStar = 0): { star: number; part: number } | undefined {
  for (const star of onlyStar ? [onlyStar] : starRows(id).map(({ Star }) => Star)) {
    const part = EQUIPMENT_PARTS.find((each) => canCombine(id, star, each));
    if (part) return { star, part };
  }
  return undefined;
}

/** The bag pays for a whole level. */
export function canLevel(id: number): boolean {
  const { Level, Exp } = recordOf(id).Zorvan;
  const next = levelRow(id, Level + 1);
  if (!next || !isActive(id) || !isDressed(id)) return false;
  const uses = Math.floor(held(next.ItemId) / (next.ItemNum || 1));
  return uses * Config.I.Cfg_ZVConfig.ZVLevelItemPerExp >= next.Exp - Exp;
}

export function canDevour(id: number): boolean {
  const { Zorvan, LingDan } = recordOf(id);
  const hasRoom = LingDan.DrugLevel < (levelRow(id, Zorvan.Level)?.DevourMax ?? 0);
  return hasRoom && canPay({ id: Config.I.Cfg_Zorvan_Data[id]?.Devour ?? 0, num: 1 });
}

/** Slot 0 is the weapon's skill, which comes with the weapon. */
export function checkSkillRedDot(id: number, slot: number): boolean {
  const row = skillRows(id).find(({ Id }) => Id % SKILL_ROWS === slot);
  const skill = row && GhostM.I.skillRecord(row);
  if (!row || !skill || !isActive(id) || skill.Level === row.MaxLevel) return false;
  if (skill.Unlock) return canPay({ id: row.ItemId, num: row.ItemNum + row.ItemNumInc * skill.Level });
  return slot > 0 && row.Unlock <= recordOf(id).Zorvan.Level && canPay({ id: row.UnlockItem, num: row.UnlockItemNum });
}

export function canRaiseWeapon(id: number): boolean {
  const { Zorvan, LingWu } = recordOf(id);
  const weapon = weaponRow(id);
  const next = weapon && weaponLevelRow(weapon.Id, LingWu.Level + 1);
  return Boolean(next && Zorvan.Level >= weapon.NeedLevel && canPay(next.CostItem));
}

export const hasSkinChance = (id: number) => isActive(id) && hasSkinWork(ZORVAN_SKINS[id - 1]);

export const hasWeaponSkinChance = (id: number) =>
  recordOf(id).LingWu.Unlock > 0 && hasSkinWork(ZORVAN_WEAPONS[id - 1]);

export const hasWeaponChance = (id: number) => canRaiseWeapon(id) || checkSkillRedDot(id, 0) || hasWeaponSkinChance(id);

export function canTransform(id: number): boolean {
  const skin = isActive(id) && OpenLmtM.isOpen(SkinFn.companionTransform) && GhostM.I.transformSkin(id - 1);
  return Boolean(skin && SkinM.I.skinExtRedList([skin], ZORVAN_SKINS[id - 1])[0]);
}

/** What is done on the main view itself. */
export const needsCare = (id: number) =>
  canActivate(id) ||
  canWearAny(id) ||
  canDevour(id) ||
  hasSkinChance(id) ||
  [1, 2, 3, 4].some((slot) => checkSkillRedDot(id, slot));
