/** A player's fairies, and the merged fairy that follows from those in her positions. */
import { str2Array } from '#m/uts/itemTexts';
import { AWAKE_POSITIONS, MERGE_POSITIONS } from '#s/m/fairy/ids';
import { atBest, skinSkills } from '#sandbox/features/growth/skinSkills';
import {
  type Amount,
  amountsOf,
  attrs,
  exchangeSpares,
  grant,
  type Learnt,
  type Player,
  rowsOf,
  type Share,
  slice,
  sumOf,
  tables,
} from '#sandbox/services';
import { Msg, type PetA } from '#types/proto';

export interface Fairy {
  Id: number;
  L: number;
  S: number;
  E: number;
}

/** Stands for the merged fairy, whatever her form. */
export const MERGED = -1;
/** Two fairies of this quality give the first awakening. */
const FIRST_AWAKE_QUALITY = 3;

export const fairies = slice(() => ({
  owned: new Map<number, Fairy>(),
  /** By position. */
  placed: new Map<number, Fairy>(),
  fighter: 0,
  battlePos: 0,
  isActivated: false,
  isAwakeOpen: false,
}));

export const rowOf = (fairyId: number) => tables.Cfg_PetA_ById[fairyId];
export const isPlaced = (player: Player, fairyId: number) =>
  [...fairies(player).placed.values()].some(({ Id }) => Id === fairyId);

export function giveFairy(player: Player, Id: number, L = 1): void {
  const row = rowOf(Id);
  if (!row || fairies(player).owned.has(Id)) return;
  fairies(player).owned.set(Id, { Id, L, S: 1, E: 0 });
  exchangeSpares(player, row.UnlockItem);
}

/** A token can only unlock her. That of an owned fairy comes as the fragments that raise her stars. */
export function takeAsFragments(player: Player, { IId, N }: Amount): boolean {
  const fairy = tables.Cfg_PetA_Data.find(({ UnlockItem }) => UnlockItem === IId);
  if (!fairy || !fairies(player).owned.has(fairy.PetAId)) return false;
  grant(player, amountsOf(fairy.UnlockItemTatter, N));
  return true;
}

/** Rounded down; 0 while one of the positions is empty. */
function meanOf(player: Player, positions: number[], value: (fairy: Fairy) => number): number {
  const standing = positions.flatMap((position) => fairies(player).placed.get(position) ?? []);
  const sum = standing.reduce((total, fairy) => total + value(fairy), 0);
  return standing.length < positions.length ? 0 : Math.floor(sum / standing.length);
}

const qualityOf = ({ Id }: Fairy) => rowOf(Id)?.Quality ?? 0;

/** The form that the four would take, activated or not. */
export function formInReach(player: Player) {
  const quality = meanOf(player, MERGE_POSITIONS, qualityOf);
  return rowsOf(tables.Cfg_PetAMerge_Data).findLast(({ Quality }) => Quality <= quality);
}

export const formOf = (player: Player) => (fairies(player).isActivated ? formInReach(player) : undefined);

/** The merged fairy has another id in each form. Whoever was lined up by one of them is the present form. */
export function presentFairyId(player: Player, id: number): number {
  const form = id in tables.Cfg_PetAMerge_Data ? formOf(player) : undefined;
  return form?.Id ?? id;
}

export function awakeQualityOf(player: Player): number {
  const quality = formOf(player) ? meanOf(player, AWAKE_POSITIONS, qualityOf) : 0;
  return quality && Math.min(quality - FIRST_AWAKE_QUALITY + 1, tables.Cfg_PetAMergeAwake_Data.length);
}

/** Every skill has the level of her star. */
function withSkills(fairy: Fairy, row?: { Name: string; ActiveSkillId: string; PassiveSkills: string }): PetA {
  const levels = (cell?: string) => str2Array(cell).map(({ a }) => new Msg.PetASkill({ I: a, L: fairy.S }));
  return new Msg.PetA({ ...fairy, N: row?.Name, AS: levels(row?.ActiveSkillId), PS: levels(row?.PassiveSkills) });
}

export function recordsOf(player: Player): PetA[] {
  const { owned, fighter, battlePos } = fairies(player);
  const posOf = (id: number) => (fighter === id ? battlePos : 0);
  const records: PetA[] = [...owned.values()].map((fairy) =>
    Object.assign(withSkills(fairy, rowOf(fairy.Id)), { B: posOf(fairy.Id), Use: Number(isPlaced(player, fairy.Id)) }),
  );
  const form = formOf(player);
  if (!form) return records;
  const [L, S] = (['L', 'S'] as const).map((field) => meanOf(player, MERGE_POSITIONS, (fairy) => fairy[field]));
  return [...records, Object.assign(withSkills({ Id: form.Id, L, S, E: 0 }, form), { M: 1, B: posOf(MERGED) })];
}

export const fighterOf = (player: Player) => recordsOf(player).find(({ B }) => B);

export function shareOf(player: Player, { Id, L, S, M }: PetA): Share {
  if (!M) {
    const star = tables.Cfg_PetAStar_Data[Id]?.find(({ Star }) => Star === S);
    return [rowOf(Id)?.Attr, tables.Cfg_PetALevel_Data[L]?.AttrId, star?.Attr];
  }
  const base = tables.Cfg_PetAMerge_Data[Id]?.Attr;
  const byLevel = sumOf(base, (tables.Cfg_PetAMergeLev_Data[L - 1]?.AttrPresent ?? 0) / 10_000);
  return [base, byLevel, tables.Cfg_PetAMergeAwake_Data[awakeQualityOf(player) - 1]?.AwakeAttrId];
}

/** Her own, and those of the merged fairy's awakening and of the skin that she wears. */
export function fairySkills(player: Player, { AS, PS, M }: PetA): Learnt[] {
  const own = [...AS, ...PS].map(({ I, L }) => ({ id: I, level: L }));
  if (!M) return own;
  const awakening = tables.Cfg_PetAMergeAwake_Data[awakeQualityOf(player) - 1];
  const awakened = awakening ? [{ id: awakening.AwakeSkillId, level: awakening.Quality }] : [];
  return atBest([...awakened, ...skinSkills(player, attrs(player).Show_MergePetA_Skin), ...own]);
}
