import { ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { MONSTER_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import type { Row } from '#m/cfg/tables/index';
import { numbersOf } from '#m/uts/itemTexts';

export type UnitLook = Pick<
  Row<'Cfg_Monster_Data'>,
  'Name' | 'AnimId' | 'UnitType' | 'ResType' | 'Scale' | 'Hight' | 'ShowName' | 'MustRide'
>;

/** The `MT` of a pet in the own sect's pasture. */
export const SECT_PET = 1;

/** By `MT`. */
const PASTURE_TABLES = [null, 'Cfg_Sect_Pets_Data', 'Cfg_Sect_C_Pets_Data', 'Cfg_Sect_C_Seize_Data'] as const;

const { NPC, ROLE, PET } = ACTION_RES_TYPE;
const SHEET_KINDS: Record<number, ACTION_RES_TYPE | undefined> = {
  [MONSTER_TYPE.NPC]: NPC,
  [MONSTER_TYPE.Goods]: NPC,
  [MONSTER_TYPE.BSJ_NPC]: NPC,
  [MONSTER_TYPE.Zoo_NPC]: NPC,
  [MONSTER_TYPE.Soul_MONSTER]: ROLE,
  [MONSTER_TYPE.Soul_NPC]: ROLE,
};

/** The template of a unit; for a pasture pet, one made from its pet rows. */
export function unitLook(templateId: number, kind = 0): UnitLook | undefined {
  const pasture = PASTURE_TABLES[kind];
  if (!pasture) return Config.I.Cfg_Monster_Data[templateId];
  const entry = Config.I[pasture][templateId];
  const pet = entry && Config.I.Cfg_Pet2_D[entry.PetId];
  if (!entry || !pet) return undefined;
  const AnimId = numbersOf(pet.RebornAnimId)[entry.Type - 1] ?? pet.AnimId;
  return { ...pet, AnimId, Hight: 0, ShowName: 1, MustRide: 0 };
}

export function sheetKindOf({ ResType, UnitType }: UnitLook): ACTION_RES_TYPE {
  return (ResType as ACTION_RES_TYPE) || (SHEET_KINDS[UnitType] ?? PET);
}
