/** The rules of the merged fairy's equipment. Each answers the tag, and the record follows by `tellGear`. */
import { numbersOf } from '#m/uts/itemTexts';
import { BreakKind, EquipFuncId, MosaicKind, PARTS, SOCKETS } from '#s/com/equip/kinds';
import { ItemType, WORN } from '#s/m/bag/itemKinds';
import {
  amountsOf,
  findItems,
  grant,
  type Held,
  itemsOf,
  type Player,
  pay,
  raise,
  removeItems,
  rowsOf,
  type Share,
  slice,
  sumOf,
  TAG,
  tables,
  tellItems,
} from '#sandbox/services';
import { FAIRY_TAG } from '#table/fairy';
import { LEVELS_A_SET_LEVEL } from '#table/fairyGear';
import { type C2SEquipStars, type C2SMeltEquip, ProtoId } from '#types/proto';

const { TXHT } = EquipFuncId;
const LEAST_FOR_A_SET = 4;

/**
 * A slot, not an item: SL and the stones belong to the position, so they stay when `wear` puts
 * another piece in.
 */
interface Part {
  Pos: number;
  SL: number;
  piece?: Held;
  /** By socket. */
  stones: Map<number, Held>;
}

/**
 * Kept per player. `ticks` holds, by kind, the qualities last chosen for decomposing, which
 * `tellGear` sends back. `dreamLand` starts at 0/0, which opens just the parts whose unlock row
 * asks for nothing more.
 */
const gear = slice(() => ({
  parts: PARTS.map((Pos): Part => ({ Pos, SL: 0, stones: new Map() })),
  ticks: { [BreakKind.Equipment]: [], [BreakKind.Stone]: [] } as Record<number, number[]>,
  dreamLand: { chapter: 0, stage: 0 },
}));

/**
 * Joins the function id, a fixed 0 and the rest with underscores. Without arguments it gives the
 * key of the tables that don't differ by part.
 */
const keyOf = (...rest: number[]) => [TXHT, 0, ...rest].join('_');
const rowOf = (held?: Held) => tables.Cfg_Item_Data[held?.IId ?? 0];
const worthOf = (held?: Held) => sumOf(rowOf(held)?.AttrId).FightValue;
const isPiece = (held: Held) => rowOf(held)?.Type === ItemType.Equipment && rowOf(held)?.ObjType === TXHT;
const isRune = (held: Held) => rowOf(held)?.Type === ItemType.Rune;
const stoneLevel = (level = 0) => tables.Cfg_EquipMosaicLevel_D[keyOf()]?.[level];
const strengthRow = (part: number, level: number) => tables.Cfg_EquipStrength_D[keyOf(part, level)];

/**
 * Quality decides first and the star counts only at equal quality. For a demand of quality 4, star
 * 2, a piece of quality 5, star 0 passes, while quality 4, star 1 does not. An empty slot fails
 * even when nothing is demanded.
 */
function reaches(piece: Held | undefined, { Quality = 0, Star = 0 } = {}): boolean {
  const row = rowOf(piece);
  return !!row && (row.Quality > Quality || (row.Quality === Quality && row.Star >= Star));
}

/**
 * Worked out anew on each call from the progress. With Param1 2 and Param2 3, stage 2/3 opens the
 * part and so does 3/0, but 2/2 does not. A part without an unlock row counts as 0/0 and is open
 * from the start.
 */
export function openParts(player: Player): Part[] {
  const { parts, dreamLand } = gear(player);
  return parts.filter(({ Pos }) => {
    const { Param1 = 0, Param2 = 0 } = tables.Cfg_EquipUnLock_D[keyOf(Pos)] ?? {};
    return dreamLand.chapter > Param1 || (dreamLand.chapter === Param1 && dreamLand.stage >= Param2);
  });
}

const wornParts = (player: Player) => openParts(player).filter(({ piece }) => piece);

/**
 * Takes the last row that is met, so the suit table must run from the weakest suit to the
 * strongest.
 */
function suitOf(player: Player) {
  const isMet = (suit: { Count: number; Quality: number; Star: number }) =>
    wornParts(player).filter(({ piece }) => reaches(piece, suit)).length >= suit.Count;
  return rowsOf(tables.Cfg_EquipSuit_D).findLast((suit) => suit.ObjType === TXHT && isMet(suit));
}

/**
 * The fourth highest strength level decides, rounded down to whole set levels. Levels 9, 3, 8, 7
 * and 9 sort to 9, 9, 8, 7, 3, so 7 is divided. With fewer than four pieces worn the result is 0.
 */
function setLevelOf(player: Player): number {
  const levels = wornParts(player).map(({ SL }) => SL);
  return Math.floor((levels.sort((a, b) => b - a)[LEAST_FOR_A_SET - 1] ?? 0) / LEVELS_A_SET_LEVEL);
}

/** The last cleared stage of the dream land, which opens the parts 5 and 6. */
export function reachDreamLand(player: Player, chapter: number, stage: number): void {
  gear(player).dreamLand = { chapter, stage };
}

export function tellGear(player: Player): void {
  const { ticks } = gear(player);
  const EquipData = openParts(player).map(({ Pos, SL, piece, stones }) => ({
    Pos,
    SL,
    ItemId: piece?.IId,
    SItemId: piece?.Id,
    MosaicInfo: [...stones].map(([Typ, { Id }]) => ({ Id, Typ })),
  }));
  player.send(ProtoId.S2CEquipInfo_ID, {
    Info: {
      FuncId: TXHT,
      EquipData,
      SuitLev: suitOf(player)?.Level,
      StrengthSLev: setLevelOf(player),
      EquipBreakType: ticks[BreakKind.Equipment],
      MosaicBreakType: ticks[BreakKind.Stone],
    },
  });
}

/**
 * Collects what the worn pieces add, with their strength rows and stones, then the suit and the
 * set level. Part 0 in the strength table holds the rows of the set level. A stone's attributes
 * are scaled by AttrInc in ten-thousandths: 12 500 makes 1.25.
 */
export function gearShare(player: Player): Share {
  const ofStone = (stone: Held) => [
    sumOf(rowOf(stone)?.AttrId, (stoneLevel(stone.Lev ?? 1)?.AttrInc ?? 0) / 10_000),
    (stone.FeatureId ?? []).map((id) => tables.Cfg_Feature_Data[id]?.[0]?.ObjId),
  ];
  return [
    wornParts(player).map(({ Pos, SL, piece, stones }) => [
      rowOf(piece)?.AttrId,
      strengthRow(Pos, SL)?.AttrId,
      [...stones.values()].map(ofStone),
    ]),
    suitOf(player)?.Attr,
    strengthRow(0, setLevelOf(player))?.AttrId,
  ];
}

/** Puts the best spare in the place of a weaker one, which goes back to the bag. */
function exchange(player: Player, old: Held | undefined, fits: (held: Held) => boolean): Held | undefined {
  // The comparison is strict, so an equally good spare changes nothing and a repeated request
  // can't swap two like items back and forth.
  const spares = itemsOf(player).filter((held) => held.Pos !== WORN && fits(held) && worthOf(held) > worthOf(old));
  const [best] = spares.sort((a, b) => worthOf(b) - worthOf(a));
  if (!best) return undefined;
  // Items move by their Pos alone. The caller has to store the returned item in its slot or
  // socket, or the record and the bag disagree.
  best.Pos = WORN;
  if (old) old.Pos = 0;
  if (isRune(best)) {
    // The level stays with the socket, so that nothing spent on it is lost.
    best.Lev = old?.Lev || 1;
    // Must follow the line that hands the level over, or the new stone would start at 1.
    if (old) old.Lev = 0;
    const { Quality, EquipPart } = rowOf(best) ?? {};
    // Features are filled in when the stone has none yet, so one that was inlaid before keeps its
    // own.
    best.FeatureId ??= numbersOf(tables.Cfg_WordsFeature_D[`${Quality}_${EquipPart}`]?.FeaturePrefab);
  }
  tellItems(player, old ? [old, best] : [best]);
  return best;
}

/** Without a part: all of them. */
export function wear(player: Player, position?: number): number {
  let tag = FAIRY_TAG.nothingBetter;
  for (const part of openParts(player).filter(({ Pos }) => !position || Pos === position)) {
    const piece = exchange(player, part.piece, (held) => isPiece(held) && rowOf(held)?.EquipPart === part.Pos);
    if (piece) [part.piece, tag] = [piece, TAG.done];
  }
  return tag;
}

export function strengthen(player: Player, position: number): number {
  const part = wornParts(player).find(({ Pos }) => Pos === position);
  if (!part) return FAIRY_TAG.notWorn;
  // The next level's row gives the price. SL is raised on the part itself, which is why a later,
  // better piece profits from it too.
  return raise(player, part, 'SL', { step: (level) => strengthRow(position, level + 1), cost: (row) => row.NeedItem });
}

/** One level for each stone, the lowest first, as far as the materials go. */
function raiseStones(player: Player): number {
  const stones = wornParts(player).flatMap((part) => [...part.stones.values()]);
  const risen: Held[] = [];
  let tag: number = TAG.atTop;
  // The order is fixed before the first rise, so a stone gains at most one level per call. Levels
  // 1, 1 and 2 with materials for two rises become 2, 2 and 2.
  for (const stone of stones.sort((a, b) => (a.Lev ?? 0) - (b.Lev ?? 0))) {
    const next = stoneLevel((stone.Lev ?? 0) + 1);
    // The stones are sorted upwards, so when this one has no next level the ones after it have
    // none either.
    if (!next) break;
    tag = pay(player, next.NeedItem);
    if (tag) break;
    stone.Lev = next.Level;
    risen.push(stone);
  }
  tellItems(player, risen);
  // A payment that fails after some rises still counts as done, because those stones are paid for
  // and stay raised.
  return risen.length > 0 ? TAG.done : tag;
}

export function inlay(player: Player, kind: MosaicKind): number {
  if (kind === MosaicKind.Raise) return raiseStones(player);
  let tag = FAIRY_TAG.nothingBetter;
  for (const { piece, stones } of wornParts(player)) {
    for (const socket of SOCKETS) {
      // Replacing looks at filled sockets, the other kind at empty ones. The piece must also reach
      // the quality and star that the socket demands.
      if (!reaches(piece, tables.Cfg_EquipMosaic_D[socket]) || stones.has(socket) !== (kind === MosaicKind.Replace))
        continue;
      const stone = exchange(player, stones.get(socket), (held) => isRune(held) && rowOf(held)?.EquipPart === socket);
      if (!stone) continue;
      stones.set(socket, stone);
      tag = TAG.done;
    }
  }
  return tag;
}

/** Answers the new piece, or a tag. */
export function combine(player: Player, { Id1, Id2, Id3, EquipPart, Quality, Star }: C2SEquipStars): Held | number {
  // Used for both sides: the result must match the asked star, the three ingredients one star
  // less. Asking for star 3 thus takes pieces of star 2.
  const isKind = (row: ReturnType<typeof rowOf>, star: number) =>
    row?.ObjType === TXHT && row.EquipPart === EquipPart && row.Quality === Quality && row.Star === star;
  const pieces = findItems(player, [Id1, Id2, Id3]);
  const step = tables.Cfg_EquipStars_D[keyOf()]?.find((row) => row.Quality === Quality && row.Star === Star);
  const result = rowsOf(tables.Cfg_Item_Data).find((row) => isKind(row, Star));
  if (!step || !result || !pieces?.every((piece) => isKind(rowOf(piece), Star - 1))) return TAG.failed;
  // Paid after the checks and before the pieces are removed, so a refused payment leaves them in
  // the bag.
  const tag = step.Item ? pay(player, step.Item) : TAG.done;
  if (tag) return tag;
  removeItems(player, pieces);
  return grant(player, { IId: result.Id, N: 1 })[0];
}

/** Only what lies unworn in the bag is found, so nothing worn or inlaid is consumed. */
export function decomposeGear(player: Player, { ItemId, Kind, Qualities }: C2SMeltEquip) {
  const items = findItems(player, ItemId);
  const yieldOf = (held: Held) =>
    tables.Cfg_EquipBreak_D[Kind]?.find(({ Quality }) => Quality === rowOf(held)?.Quality);
  // One item of the wrong kind, or one without a yield for its quality, refuses the whole request
  // before anything is removed.
  if (!items?.every((held) => (Kind === BreakKind.Stone ? isRune : isPiece)(held) && yieldOf(held)))
    return { Tag: TAG.failed };
  const NewEquip = amountsOf(items.map((held) => [yieldOf(held)?.StoneItem, yieldOf(held)?.CoinItem]));
  removeItems(player, items);
  grant(player, NewEquip);
  // Stored before `tellGear`, so that the record sent already carries the new choice.
  gear(player).ticks[Kind] = Qualities;
  tellGear(player);
  return { NewEquip };
}
