/** What client and server must both know of items that can do nothing more for a player. */
import type { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { numbersOf } from '#m/uts/itemTexts';
import { PortraitSkin } from '#s/m/set/PortraitSkin';
import { SkinFn } from '#s/m/skin/ids';

export type Tables = Pick<
  Config,
  'Cfg_PetA_Data' | 'Cfg_Partner_Data' | 'Cfg_SkinTitle' | 'Cfg_Skin_Data' | 'Cfg_FaZheng_Data' | 'Cfg_Config_Data'
>;

/** What a player has. What he does not own has the level 0. */
export interface Owner {
  hasFairy(fairyId: number): boolean;
  hasKid(kidId: number): boolean;
  /** Of a skin or a title. */
  starOf(skinId: number): number;
  circleLevel(circleId: number): number;
}

const ROLE_KINDS: number[] = [SkinFn.fashion, SkinFn.outfit];

/** The star at which a skin stops, whatever its extension allows. */
export function topStarOf({ Cfg_Config_Data }: Tables, { Type, IsSuit }: { Type: number; IsSuit: number }): number {
  if (Type in PortraitSkin) return Number(Cfg_Config_Data.SkinLevel_HeadFram) || 0;
  const isOfRole = ROLE_KINDS.includes(Type) || IsSuit > 0;
  return Number(isOfRole ? Cfg_Config_Data.SkinLevel_Role : Cfg_Config_Data.SkinLevel_Grade) || 0;
}

/** Whether all that the item unlocks or raises is owned, and at its top. */
export function isOutgrown(tables: Tables, itemId: number, owner: Owner): boolean {
  const unlockedBy = <R extends { UnlockItem: number }>(rows: readonly R[]) =>
    rows.filter(({ UnlockItem }) => UnlockItem === itemId);
  const topTitle = Number(tables.Cfg_Config_Data.SkinLevel_Title) || 0;
  const isDone = [
    ...unlockedBy(tables.Cfg_PetA_Data).map(({ PetAId }) => owner.hasFairy(PetAId)),
    ...unlockedBy(rowsOf(tables.Cfg_Partner_Data)).map(({ Id }) => owner.hasKid(Id)),
    ...unlockedBy(rowsOf(tables.Cfg_SkinTitle)).map((row) => owner.starOf(row.Id) >= (row.CanLevelUp ? topTitle : 1)),
    ...unlockedBy(rowsOf(tables.Cfg_Skin_Data)).map((row) => owner.starOf(row.Id) >= topStarOf(tables, row)),
    ...rowsOf(tables.Cfg_FaZheng_Data)
      .filter(({ ItemId }) => ItemId === itemId)
      .map(({ Id, Costs }) => owner.circleLevel(Id) >= numbersOf(Costs).length),
  ];
  return isDone.length > 0 && isDone.every(Boolean);
}
