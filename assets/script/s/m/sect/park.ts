/** The records and table lookups of the spirit-beast park and the cross-server pasture. */
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { getNamecolor } from '#m/uts/colors';
import { numbersOf } from '#m/uts/itemTexts';
import { gtSkId } from '#m/uts/pictures';
import { tinted } from '#m/uts/tints';
import { BagM } from '#s/m/bag/BagM';
import type { ParkBuff, ParkSearchRecord, PastureTrap, S2CAniParkSearch, SeizablePet } from '#types/proto';
import { ParkEvent } from './zoo/ids';

export type SearchResult = Pick<Partial<S2CAniParkSearch>, 'Pet' | 'Buff'>;
export interface Seizable {
  SeizePet: SeizablePet;
  SeiCfg_Pet: Row<'Cfg_Sect_C_Seize_Data'> | undefined;
}

const EVENT_QUALITY = { lucky: 4, other: 6 };

const white = (text: string) => tinted(text, '#ffffff');

function grouped<Entry, Value>(entries: Entry[], keyOf: (entry: Entry) => number, take: (entry: Entry) => Value) {
  const groups: Record<number, Value[]> = {};
  for (const entry of entries) groups[keyOf(entry)] = [...(groups[keyOf(entry)] ?? []), take(entry)];
  return groups;
}

/** Unit ids by rarity. */
export function previewOf(pets: readonly Row<'Cfg_Sect_C_Seize_Data'>[]) {
  const shown = pets.filter(({ IsPreview, Rarity }) => IsPreview === 1 && Rarity);
  shown.sort((a, b) => a.Quality - b.Quality || a.Id - b.Id);
  return grouped(
    shown,
    ({ Rarity }) => Rarity,
    ({ Id }) => Id,
  );
}

/** Item rows by quality. */
export function dropsOf(rows: readonly Row<'Cfg_Sect_C_ShowDrop_Data'>[]) {
  const items = rows.toSorted((a, b) => a.Order - b.Order).flatMap(({ ItemId }) => Config.I.GetCfgItem(ItemId) ?? []);
  return grouped(
    items,
    ({ Quality }) => Quality,
    (item) => item,
  );
}

export function searchText(record: ParkSearchRecord | null | undefined): string {
  const item = record && Config.I.GetCfgItem(record.ItemId);
  if (!item) return '';
  const { PetId, Event } = record;
  const unit = Config.I.Cfg_Sect_Pets_Data[PetId ?? 0];
  if (PetId && !unit) return '';
  const used = tinted('我', '#6ce1fc') + white('使用') + tinted(item.Name, getNamecolor(item.Quality));
  if (Event) {
    const color = getNamecolor(Event === ParkEvent.blessing ? EVENT_QUALITY.lucky : EVENT_QUALITY.other);
    return used + white(',触发了') + tinted(Config.I.Cfg_Sect_Event_Data[Event]?.Name ?? '', color) + white('事件');
  }
  const pet = unit && Config.I.Cfg_Pet2_D[unit.PetId];
  return pet ? used + white(',发现了') + tinted(pet.Name, getNamecolor(pet.Rarity)) : used;
}

export function searchItem(itemId: number) {
  const row = Config.I.Cfg_Sect_Item_Data.find(({ ItemId }) => ItemId === itemId);
  const PicID = row ? gtSkId(Config.I.GetCfgItem(itemId)?.PicID ?? 0) : 0;
  return { haveNum: BagM.I.getNumByIId(itemId), needNum: row?.UseNum ?? 0, integral: row?.Integral ?? 0, PicID };
}

export function withBuff(buffs: readonly ParkBuff[], buff: ParkBuff): ParkBuff[] {
  const isSame = ({ BuffId }: ParkBuff) => BuffId === buff.BuffId;
  if (buff.Flag === 1) return buffs.filter((held) => !isSame(held));
  return buffs.some(isSame) ? buffs.map((held) => (isSame(held) ? buff : held)) : [...buffs, buff];
}

/** Empty traps come first. */
export function withTrap(traps: readonly PastureTrap[], trap: PastureTrap): PastureTrap[] {
  const all = [...traps];
  const at = all.findIndex(({ ItemId, X, Y }) => ItemId === trap.ItemId && X === trap.X && Y === trap.Y);
  if (trap.ItemId && !trap.PetId) all.push(trap);
  else if (trap.ItemId && at >= 0) all[at] = trap;
  return all.sort((a, b) => a.PetId - b.PetId);
}

/** The best first. */
export function seizables(pets: readonly SeizablePet[]): Seizable[] {
  const entries = pets.map((SeizePet) => ({ SeizePet, SeiCfg_Pet: Config.I.Cfg_Sect_C_Seize_Data[SeizePet.PetId] }));
  return entries.sort(({ SeiCfg_Pet: a }, { SeiCfg_Pet: b }) => {
    if (!a || !b) return Number(!a) - Number(!b);
    return b.Rarity - a.Rarity || b.Type - a.Type || b.Quality - a.Quality || a.Id - b.Id;
  });
}

export const groupPets = (groupId: number) =>
  rowsOf(Config.I.Cfg_Sect_Pets_Data).filter(({ GroupId }) => GroupId === groupId);
export const pasturePets = () => rowsOf(Config.I.Cfg_Sect_C_Pets_Data);
export const parkPet = (unitId: number) => Config.I.Cfg_Sect_Pets_Data[unitId];
export const pasturePet = (unitId: number) => Config.I.Cfg_Sect_C_Pets_Data[unitId];
export const seizablePet = (unitId: number) => Config.I.Cfg_Sect_C_Seize_Data[unitId];
export const buffRow = (buffId: number) => Config.I.Cfg_Sect_Buff_Data[buffId];
export const trapItems = () => Config.I.Cfg_Sect_C_Trap_Data;
export const trapItem = (itemId: number) => trapItems().find(({ ItemId }) => ItemId === itemId);
export const pastureBoss = (unitId: number) => Config.I.Cfg_Sect_C_Boss_Data[unitId];
/** The top and the bottom row of the ground where the fallen pets are fought for. */
export function areaPoint(): { T: number; B: number } {
  const [T = 0, B = 0] = numbersOf(Config.I.Cfg_Config_Sect_Data.CrossTJArea);
  return { T, B };
}
export const catchTime = () => String(Config.I.Cfg_Config_Sect_Data.CrossCatchTime ?? '');

export function bossRankPrize(rank: number, kind: number) {
  const row = Config.I.Cfg_Sect_C_BossRank_Data.find(
    ({ Type, From, To }) => Type === kind && From <= rank && rank <= To,
  );
  return { d_i: row?.Icon ?? 0, priz_S: row?.DropId ?? 0 };
}
