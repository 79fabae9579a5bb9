import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { type BatUnitData, getDtByType } from '#s/com/batUnits';
import { FairyM } from '#s/m/fairy/FairyM';
import type { BangDanJJUnitData } from '#types/proto';
import { PET_SEATS } from '../ids';

type Seat = keyof BangDanJJUnitData;

const SEATS: Partial<Record<UNIT_TYPE, readonly Seat[]>> = {
  [UNIT_TYPE.Pet]: PET_SEATS,
  [UNIT_TYPE.PetA]: ['PetAId'],
  [UNIT_TYPE.Hero]: ['HeroId'],
  [UNIT_TYPE.Alien]: ['AlienId'],
};

export const seatsOf = (type: UNIT_TYPE) => SEATS[type] ?? [];
/** What a seat holds of a partner. */
export const keyOf = ({ Id, IdStr }: BatUnitData) => IdStr ?? Id;

/** The merged fairy first, then the one in the line-up. Those that are part of the merged one cannot fight. */
function fairies(placedId: number): BatUnitData[] {
  const entryOf = ({ Id }: BatUnitData) => FairyM.I.getActPets().find(({ Cfg_Item }) => Cfg_Item.PetAId === Id);
  const lead = ({ Id }: BatUnitData) => (Config.I.Cfg_PetAMerge_Data[Id] ? 2 : Number(Id === placedId));
  const rarity = (unit: BatUnitData) => entryOf(unit)?.Cfg_Item.Rarity ?? 0;
  const byWorth = (a: BatUnitData, b: BatUnitData) =>
    a.Quality === b.Quality ? b.Id - a.Id : rarity(b) - rarity(a) || (b.Quality ?? 0) - (a.Quality ?? 0);
  return getDtByType(UNIT_TYPE.PetA)
    .filter((unit) => !entryOf(unit)?.Get_Item?.Use)
    .sort((a, b) => lead(b) - lead(a) || byWorth(a, b));
}

/** The partners of a kind in the order of the line-up's list. */
export function placeable(type: UNIT_TYPE, lineUp: BangDanJJUnitData): BatUnitData[] {
  if (type === UNIT_TYPE.PetA) return fairies(lineUp.PetAId);
  if (type !== UNIT_TYPE.Pet) return getDtByType(type);
  const seatOf = ({ IdStr }: BatUnitData) => [...PET_SEATS.map((seat) => lineUp[seat]), IdStr].indexOf(IdStr);
  return getDtByType(type).sort((a, b) => seatOf(a) - seatOf(b));
}
