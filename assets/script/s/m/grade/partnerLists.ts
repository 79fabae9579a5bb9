/** The partners that the player has of each kind, in one form. */

import { Config, type Keyed, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { FairyM } from '#s/m/fairy/FairyM';
import { FayBoyM } from '#s/m/fayBoy/FayBoyM';
import { HeroM } from '#s/m/hero/HeroM';
import { PetM } from '#s/m/pet/PetM';
import { RahiM } from '#s/m/rahi/RahiM';
import { SInfo } from '#s/m/skin/SInfo';
import type { Pet2 } from '#types/proto';
import { FuncType } from './FuncType';
import { skinList } from './gradeSkins';

/** The war god that every role starts with. No table needs to have it. */
export const PLAIN_WAR_GOD = { id: 1_116_101, name: '真武大帝', quality: 3, item: 2_030_100 };

export interface FairyRecord {
  Cfg_Item: { PetAId?: number; Id?: number; Quality: number; UnlockItem: number };
  /** Set once she is obtained. */
  Get_Item?: { N: string } | null;
}

/** Each feature's own record. They name the same things differently. */
export interface PartnerRecord extends Partial<FairyRecord> {
  Id?: number | string;
  id?: number;
  Q?: number;
  q?: number;
  Quality?: number;
  Fv?: number;
}

export interface PartnerEntry {
  func_type: number;
  partner: PartnerRecord;
  /** The fight value: a pet's own, or one that a view has fetched. */
  fv?: number;
}

export function getId({ Id, id, Cfg_Item }: PartnerRecord): number | string {
  return Id ?? id ?? Cfg_Item?.PetAId ?? Cfg_Item?.Id ?? 0;
}

export function getQuality({ Q, q, Quality, Cfg_Item }: PartnerRecord): number {
  return Q ?? q ?? Quality ?? Cfg_Item?.Quality ?? 1;
}

/** In place, the best first. */
export function sortQuality(list: PartnerEntry[]): PartnerEntry[] {
  return list.sort((a, b) => getQuality(b.partner) - getQuality(a.partner));
}

/** In place: the used ones last or, with `remove`, dropped; the others by fight value, then quality. */
export function partnerSortByFightValue(
  list: PartnerEntry[],
  usedIds: readonly (number | string)[],
  remove = false,
): PartnerEntry[] {
  const used = new Set(usedIds.map(String));
  const isUsed = ({ partner }: PartnerEntry) => used.has(String(getId(partner)));
  const worth = ({ fv, partner }: PartnerEntry) => fv || partner.Fv || 0;
  sortQuality(list).sort((a, b) => Number(isUsed(a)) - Number(isUsed(b)) || worth(b) - worth(a));
  if (remove) list.length -= Math.min(usedIds.length, list.filter(isUsed).length);
  return list;
}

export function mergedFairy(): FairyRecord | undefined {
  return FairyM.I.getMergedFairy() ?? undefined;
}

const standIn = (fields: Partial<SInfo>) => Object.assign(new SInfo(), fields);
const ownedSkins = (type: number, belong?: number) => skinList(type, { belong }).filter(({ act }) => act);

function fairyBoys(): PartnerRecord[] {
  const rows = Config.I.Cfg_Partner_Data;
  const owned = FayBoyM.I.gAllPartner().flatMap(({ Id }) => rows[Id] ?? []);
  const activated = rowsOf(rows).filter(({ Id }) => FayBoyM.I.gActPtLimt(Id)?.bAct);
  return [
    ...owned.map(({ Id, Name, UnlockItem, Quality }) => standIn({ id: Id, n: Name, i: UnlockItem, q: Quality })),
    ...activated.flatMap(({ Id }) => ownedSkins(FuncType.FairyBoy, Id)),
  ];
}

function mechas(): PartnerRecord[] {
  const row = Config.I.Cfg_YanJia_Data[RoleM.I.d.Show_YanJiaId];
  return [...(row ? [standIn({ id: row.Id, q: row.Quality })] : []), ...ownedSkins(FuncType.YanJa)];
}

function warGods(): PartnerRecord[] {
  const { id, name, quality, item } = PLAIN_WAR_GOD;
  const skins = ownedSkins(FuncType.Warrior).filter((skin) => skin.id !== id);
  return [standIn({ id, n: name, q: quality, i: item }), ...skins];
}

const OWNED: Keyed<() => readonly PartnerRecord[]> = {
  [FuncType.Pet]: () => PetM.I.petLis,
  [FuncType.Fairy]: () => [mergedFairy() ?? [], FairyM.I.getFairyList().filter(({ Get_Item }) => Get_Item)].flat(),
  [FuncType.Warrior]: warGods,
  [FuncType.FairyBoy]: fairyBoys,
  [FuncType.YanJia]: mechas,
  [FuncType.Hero]: () => rowsOf(Config.I.Cfg_Hero).flatMap(({ Id }) => HeroM.I.gHero(Id) ?? []),
  [FuncType.YIShow]: () => RahiM.I.gFightList().flatMap((id) => Config.I.Cfg_Alien[id] ?? []),
};

/** Empty while the kind's function is closed. */
export function getPartnersByType(type: number, sort = true): PartnerEntry[] {
  const partners = OpenLmtM.isOpen(type) ? (OWNED[type]?.() ?? []) : [];
  const fightValue = (partner: PartnerRecord) => (type === FuncType.Pet ? PetM.I.figPt2(partner as Pet2) : undefined);
  const list = partners.map((partner) => ({ func_type: type, partner, fv: fightValue(partner) }));
  return sort ? sortQuality(list) : list;
}
