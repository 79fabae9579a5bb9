/** What a made-up player has follows from their might and the tables alone, so it is the same at every request. */
import { rowsOf } from '#m/cfg/Config';
import { WORN } from '#s/m/bag/itemKinds';
import { EXTENSION_KINDS } from '#s/m/skin/extensionKinds';
import { type Person, tables } from '#sandbox/services';

/** Below this might a player has nothing but the clothes they wear. */
const BEGINNER = 0.1;

export const isBeginner = ({ might }: Person) => might < BEGINNER;

/** How far the strongest of all have got. More would make the parts of a player worth more than the whole. */
const REACHED = { levels: 0.25, things: 0.5 };

/** By the level alone, as the player's own functions open. */
export const hasOpened = (who: Person, functionId: number) =>
  who.Level >= (tables.Cfg_Client_Func_Data[functionId]?.LimitLv ?? 0);

/** Their share of `most`, at least 1: it grows steeply, as their fight value does. Each `step` down a list takes a tenth off. */
export const upTo = ({ might }: Person, most: number, step = 0) =>
  Math.max(1, Math.round(most * REACHED.levels * might ** 2.5 * 0.9 ** (step + 1)));

/** Their step on a ladder of titles, which is worth nothing by itself. */
export const stepOf = ({ might }: Person, steps: number) => Math.max(1, Math.round(steps * might ** 2));

/** The first of a list, as many as they have got to. Half of a single thing would be none. */
export function firstOf<T>(who: Person, all: readonly T[]): T[] {
  const most = all.length === 1 ? 1 : all.length * REACHED.things;
  return isBeginner(who) ? [] : all.slice(0, Math.round(most * who.might ** 3));
}

export const countOf = (table: object | undefined) => Object.keys(table ?? {}).length;

const byType = new Map<number, ReturnType<typeof itemRows>>();
const itemRows = () => rowsOf(tables.Cfg_Item_Data);

export function itemsFor(type: number, objId = 0) {
  if (!byType.has(type))
    byType.set(
      type,
      itemRows().filter(({ ObjType }) => ObjType === type),
    );
  return byType.get(type)?.filter(({ ObjId }) => ObjId === objId) ?? [];
}

export const instanceOf = (who: Person, IId: number, tag = '') => ({
  Id: `${who.UserId}:${IId}${tag}`,
  IId,
  N: 1,
  Pos: WORN,
});

/** One piece for each part, as good as they are strong. */
export function piecesFor(who: Person, type: number, objId = 0) {
  const rows = itemsFor(type, objId).filter(({ EquipPart }) => EquipPart);
  const parts = [...new Set(rows.map(({ EquipPart }) => EquipPart))].sort((a, b) => a - b);
  return parts.flatMap((EquipPart) => {
    const choices = rows.filter((row) => row.EquipPart === EquipPart);
    const best = firstOf(
      who,
      choices.sort((a, b) => a.Quality - b.Quality || a.Level - b.Level),
    ).at(-1);
    return best ? { ...instanceOf(who, best.Id), EquipPart, Quality: best.Quality } : [];
  });
}

/** The last is worn. The extensions are those of the skins that have any. */
export function skinsFor(who: Person, type: number, belong?: number) {
  const rows = (tables.Cfg_SkinIds_Type_Dict[type] ?? [])
    .flatMap((id) => tables.Cfg_Skin_Data[id] ?? [])
    .filter(({ UnlockItem, BelongToId }) => UnlockItem && (belong === undefined || BelongToId === belong));
  const owned = firstOf(who, rows);
  const topStar = Number(tables.Cfg_Config_Data.SkinLevel_Grade);
  const skins = owned.map(({ Id }, at) => ({ Id, L: upTo(who, topStar, at + 2), W: Number(at === owned.length - 1) }));
  const extensions = skins.flatMap(({ Id, L }) => {
    const kind = EXTENSION_KINDS[type];
    const steps = kind ? rowsOf(tables[kind.table][Id]).flat() : [];
    const step = firstOf(
      who,
      steps.filter(({ LimitStar }) => LimitStar <= L),
    ).at(-1);
    return step ? { Id, FuncId: type, Status: 1, Grade: step.GCGrade, Level: step.GCLevel } : [];
  });
  return { skins, extensions, wornId: owned.at(-1)?.Id ?? 0 };
}
