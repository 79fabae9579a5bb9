/** Sword souls: inlaying, levels, synthesis, resolving and the catalogue. */
import { numbersOf } from '#m/uts/itemTexts';
import { WORN } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { CATALOGUE_FLOOR, REPORT, SYNTHESIS_FLOOR } from '#s/m/swordH/ids';
import { absorbed, costsIn, essenceFor, inherited, levelOf, resolveYield } from '#s/m/swordH/soulCosts';
import {
  attrs,
  feature,
  findItems,
  grant,
  type Held,
  isOpen,
  type Player,
  pay,
  removeItems,
  setAttrs,
  TAG,
  tables,
  tellItems,
  userData,
} from '#sandbox/services';
import { SWORD_ITEM, SWORD_TAG, soulId } from '#table/swordSoul';
import type { SwordSoulInfo } from '#types/proto';
import { catalogueShare, inlaidOf, inlaidShare, soulsOf, swordSouls as state } from './souls';

const VETERAN_FLOOR = 120;
/**
 * Functions that are not listed here need no floor, as `changing` falls back on 0.
 */
const FLOORS: Record<number, number> = { [FuncType.SwdHHC]: SYNTHESIS_FLOOR, [FuncType.SwrdTL]: CATALOGUE_FLOOR };
const VETERAN_SOULS = {
  锐金: 10,
  长春: 3,
  磐石: 2,
  破军: 2,
  沧海: 1,
  玄武: 1,
  穿云: 2,
  经验: 1,
  金币: 1,
  诛邪: 1,
  镇岳: 1,
  疾风: 1,
  圣·苍龙: 1,
  纯钧: 1,
  轩辕: 1,
  湛卢: 1,
};

const floorOf = (player: Player) => attrs(player).SwordSoulTowerStageMax;
/**
 * A condition that has no row asks for floor 0, which leaves whatever depends on it open.
 */
const hasCleared = (player: Player, conditionId = 0) =>
  floorOf(player) >= (tables.Cfg_LimitCondition_Data[conditionId]?.Param2 ?? 0);
const kindsOf = ({ IId }: Held) => numbersOf(tables.Cfg_SwordSoul_Data[IId]?.AttrType);
const essence = (N: number) => ({ IId: SWORD_ITEM.essence, N });

/**
 * The floor belongs to the catalogue group whose list holds the soul. A soul in no group falls
 * back on condition 0 in `hasCleared`.
 */
function isUnlocked(player: Player, id: number): boolean {
  const group = tables.Cfg_SwordSoul_TuJian_Data.find(({ SwordSoulId }) => numbersOf(SwordSoulId).includes(id));
  return hasCleared(player, group?.LimitConditionId);
}

/**
 * Turns the maps of the state into lists of pairs. Replies and the copy in the user data share
 * this form.
 */
function infoOf(player: Player): SwordSoulInfo {
  const { cells, steps, master, qualities, auto } = state(player);
  return {
    SwordSoulCells: [...cells].map(([CellId, ItemId]) => ({ CellId, ItemId })),
    Tulu: [...steps].map(([k, v]) => ({ k, v })),
    StrengthLv: master,
    ResolveQuality: qualities,
    AutoResolve: auto,
  };
}

/**
 * Tests the function and its floor before `change` runs, so a closed function alters nothing. A
 * falsy tag means success and brings the whole Info; a refusal brings the tag alone.
 */
function changing(player: Player, fn: number, change: () => number) {
  const Tag = isOpen(player, fn) && floorOf(player) >= (FLOORS[fn] ?? 0) ? change() : TAG.closed;
  return Tag ? { Tag } : { Tag, Info: infoOf(player) };
}

/** A soul that has a level is not new, and so is never resolved by itself. */
function give(player: Player, IId: number, N = 1, Lev = 1): Held[] {
  const souls = grant(player, { IId, N });
  // The level has to be there before `welcomeNewSouls` next runs, or these souls would count as
  // fresh and might be resolved.
  for (const soul of souls) soul.Lev = Lev;
  tellItems(player, souls);
  return souls;
}

/**
 * Puts a soul into a cell, or empties the cell when the id is falsy and no soul is found. All
 * refusals come before the first write, so a refused request leaves the cells as they were.
 */
function inlay(player: Player, cellId: number, id: string): number {
  const cell = tables.Cfg_SwordSoul_Cell_Data[cellId];
  if (!cell || !hasCleared(player, cell.LimitConditionId)) return SWORD_TAG.cellClosed;
  const { cells } = state(player);
  const old = inlaidOf(player).find(({ Id }) => Id === cells.get(cellId));
  const [soul] = findItems(player, [id]) ?? [];
  // An id that finds nothing must fail here, or it would pass for a wish to empty the cell. A soul
  // must also have the core type that the cell asks for.
  if (id && (!soul || tables.Cfg_SwordSoul_Data[soul.IId]?.CoreType !== cell.LimitCoreType)) return TAG.failed;
  if (soul && !isUnlocked(player, soul.IId)) return SWORD_TAG.soulLocked;
  // To be called only once `soul` is known to exist, since `kindsOf` destructures its argument and
  // would throw on undefined.
  const shares = (each: Held) => kindsOf(each).some((kind) => kindsOf(soul).includes(kind));
  // One that replaces its own kind may share another slot's.
  if (soul && !(old && shares(old)) && inlaidOf(player).some(shares)) return SWORD_TAG.sameKind;
  cells.delete(cellId);
  // A soul that moves here gives up its former cell, so that no item sits in two. Without a soul
  // the comparison is with undefined and matches no cell.
  for (const [otherId, inlaidId] of cells) if (inlaidId === soul?.Id) cells.delete(otherId);
  // This comes before the new soul is marked as worn. When a soul is put into the cell it already
  // fills, both are the same object, and the other order would leave it marked as not worn.
  if (old) old.Pos = 0;
  if (soul) cells.set(cellId, Object.assign(soul, { Pos: WORN }).Id);
  // `flat` drops the empty lists that stand in for a missing old or new soul.
  tellItems(player, [old ?? [], soul ?? []].flat());
  return TAG.done;
}

/**
 * Raises inlaid souls alone; one that lies in the bag is refused.
 */
function levelUp(player: Player, id: string): number {
  const soul = inlaidOf(player).find(({ Id }) => Id === id);
  if (!soul) return TAG.failed;
  const level = levelOf(soul);
  // The row of the next level only proves that there is one, while the price is worked out from
  // the present level: a soul at 4 needs row 5 to exist and pays for level 4.
  const tag = tables.Cfg_SwordSoul_LevelUp_Data[level + 1]
    ? pay(player, essence(essenceFor(tables, soul.IId, level)))
    : TAG.atTop;
  if (!tag) tellItems(player, [Object.assign(soul, { Lev: level + 1 })]);
  return tag;
}

/**
 * Makes one soul out of others. The return value is the tag, so the made soul goes out through
 * `onMade`, which is not called on a refusal.
 */
function synthesise(player: Player, resultId: number, ids: string[], onMade: (soul: Held) => void): number {
  const row = tables.Cfg_SwordSoul_HeCheng_Data[resultId];
  if (!row || !isUnlocked(player, resultId)) return SWORD_TAG.soulLocked;
  // Filtering the held souls drops unknown ids and counts a repeated id once, so one soul cannot
  // stand for two.
  const used = soulsOf(player).filter(({ Id }) => ids.includes(Id));
  // One entry for each piece: two of 301 and one of 305 become 301, 301, 305.
  const needed = costsIn(row.NeedItem).flatMap(({ id, num }) => Array<number>(num).fill(id));
  // Both lists are sorted and compared as text, so the souls must match the recipe exactly,
  // without extras. The default sort orders numbers as text too, which does no harm as both sides
  // get the same order. Payment is tried only after a match.
  const tag =
    String(needed.sort()) === String(used.map(({ IId }) => IId).sort()) ? pay(player, row.Qualit) : TAG.fewItems;
  if (tag) return tag;
  const { cells } = state(player);
  // Read while the used souls still exist. What they held goes into the level of the new soul, and
  // the rest returns as essence.
  const { level, left } = inherited(tables, resultId, used);
  // Used souls may be inlaid, so their cells are cleared, or they would point to items that are
  // gone.
  for (const [cellId, id] of cells) if (ids.includes(id)) cells.delete(cellId);
  removeItems(player, used);
  grant(player, essence(left));
  onMade(give(player, resultId, 1, level)[0]);
  return TAG.done;
}

/**
 * All or nothing: a missing list, or one item that yields nothing, refuses the request before
 * anything is removed.
 */
function resolve(player: Player, items: Held[] | undefined): number {
  const gains = items?.map((item) => resolveYield(tables, item));
  if (!items || !gains?.every(({ length }) => length)) return TAG.failed;
  removeItems(player, items);
  grant(
    player,
    gains.flat().map(({ id, num }) => ({ IId: id, N: num })),
  );
  return TAG.done;
}

/** The lowest spare souls are taken, and the essence in them comes back. */
function starUp(player: Player, id: number): number {
  const step = state(player).steps.get(id) ?? 0;
  // The price stands in the row of the present step. Going from 3 to 4 takes the NeedItem of row 3
  // and needs row 4 to exist.
  const need = tables.Cfg_SwordSoul_StarUp_Data[step]?.NeedItem ?? 0;
  if (!tables.Cfg_SwordSoul_StarUp_Data[step + 1]) return TAG.atTop;
  if (!isUnlocked(player, id)) return SWORD_TAG.soulLocked;
  // Inlaid souls are left out, so raising a step never empties a cell.
  const spare = soulsOf(player).filter(({ IId, Pos }) => IId === id && Pos !== WORN);
  const used = spare.sort((a, b) => levelOf(a) - levelOf(b)).slice(0, need);
  if (used.length < need) return TAG.fewItems;
  removeItems(player, used);
  grant(player, essence(absorbed(tables, used)));
  state(player).steps.set(id, step + 1);
  return TAG.done;
}

/**
 * Undoes one `starUp`: going from 4 to 3 gives back the NeedItem of row 3. The souls return at
 * level 1, since the essence in them was paid out on the way up. At step 0 the lookup goes to row
 * -1 and fails.
 */
function starDown(player: Player, id: number): number {
  const before = tables.Cfg_SwordSoul_StarUp_Data[(state(player).steps.get(id) ?? 0) - 1];
  if (!before) return TAG.failed;
  state(player).steps.set(id, before.Id);
  give(player, id, before.NeedItem);
  return TAG.done;
}

/**
 * Costs nothing, but asks for NumLimit souls at step LevelIdLimit or above. With limits of 2 souls
 * and step 3, steps of 5, 3 and 1 are enough.
 */
function raiseMaster(player: Player): number {
  const own = state(player);
  const next = tables.Cfg_SwordSoul_Strength_Data[own.master + 1];
  if (!next) return TAG.atTop;
  if ([...own.steps.values()].filter((step) => step >= next.LevelIdLimit).length < next.NumLimit)
    return SWORD_TAG.fewKinds;
  own.master++;
  return TAG.done;
}

/**
 * A soul without a level is new. It gets level 1 here, so the next call passes over it, and is
 * then resolved if `auto` is on and its quality is among those chosen.
 */
function welcomeNewSouls(player: Player): void {
  const { auto, qualities } = state(player);
  const fresh = soulsOf(player).filter(({ Lev }) => !Lev);
  for (const soul of fresh) soul.Lev = 1;
  tellItems(player, fresh);
  const unwanted = fresh.filter(({ IId }) => auto && qualities.includes(tables.Cfg_Item_Data[IId]?.Quality ?? 0));
  // The tag is ignored: if one of them yields nothing, `resolve` refuses them all and they stay in
  // the bag.
  if (unwanted.length) resolve(player, unwanted);
}

function bringUp(player: Player): void {
  const inlaid = { 1: '诛邪', 2: '沧海', 3: '玄武', 4: '经验', 5: '镇岳', 7: '轩辕' };
  // The level falls as the cell number rises: cell 1 gets a soul of level 13, cell 7 one of level
  // 7. A refusal by `inlay` is ignored and leaves that soul in the bag.
  for (const [cell, name] of Object.entries(inlaid))
    inlay(player, Number(cell), give(player, soulId(name), 1, 14 - Number(cell))[0].Id);
  for (const [name, step] of Object.entries({ 圣·苍龙: 3, 诛邪: 8, 破军: 17, 经验: 2, 锐金: 5 }))
    state(player).steps.set(soulId(name), step);
}

export default feature({
  client: 's/m/swordH',
  strength: (player) => [inlaidShare(player), catalogueShare(player)],
  onVeteran(player) {
    const { flux, crystal } = SWORD_ITEM;
    // The larger value is kept, so a player who is already higher does not fall back.
    setAttrs(player, { SwordSoulTowerStageMax: Math.max(floorOf(player), VETERAN_FLOOR) });
    grant(player, [essence(5000), `${flux}:300|${crystal}:10|${crystal + 1}:2`]);
    for (const [name, count] of Object.entries(VETERAN_SOULS)) give(player, soulId(name), count);
  },
  visits: [
    ...[0, SYNTHESIS_FLOOR, CATALOGUE_FLOOR].map((swordFloor) => ({
      title: `Sword souls: floor ${swordFloor}`,
      query: { veteran: 1, swordFloor },
    })),
    { title: 'Sword souls: inlaid, with a catalogue and a formation', query: { veteran: 1, swords: 1 } },
  ],
  onVisit(player, { swordFloor, swords }) {
    // Replaces the floor outright, so it can also lower it.
    if (swordFloor) setAttrs(player, { SwordSoulTowerStageMax: Number(swordFloor) });
    // Filled cells stop this, or a repeated visit would give the souls again.
    if (swords && state(player).cells.size === 0) player.quietly(() => bringUp(player));
  },
  /** What somebody pays for is wanted, whatever its quality. */
  onBought(player, items) {
    const souls = items.filter(({ IId }) => IId in tables.Cfg_SwordSoul_Data);
    // `||=` keeps a level that is already there. The 1 makes `welcomeNewSouls` pass over the soul,
    // so this has to come before `afterChange`.
    for (const soul of souls) soul.Lev ||= 1;
    if (souls.length > 0) tellItems(player, souls);
  },
  afterChange(player) {
    welcomeNewSouls(player);
    // Built anew from the state after each change, so anything written straight into SwordSouls is
    // lost.
    userData(player).SwordSouls = infoOf(player);
  },
  attrReports: {
    [REPORT.souls]: (player) => [
      { Key: [REPORT.souls], share: inlaidShare(player) },
      { Key: [REPORT.souls, REPORT.catalogue], share: catalogueShare(player) },
    ],
  },
  answers: {
    C2SSwordSoulEquip: (player, { CellId, ItemId }, respond) =>
      respond({
        CellId,
        ItemId,
        ...changing(player, FuncType.SwordH, () => inlay(player, CellId, ItemId)),
      }),
    C2SSwordSoulLvUp: (player, { ItemId }, respond) =>
      respond(changing(player, FuncType.SwordH, () => levelUp(player, ItemId))),
    C2SSwordSoulHeCheng(player, { Id, ItemIds }, respond) {
      // Filled by the callback while `changing` runs, thus before the reply is sent; it stays
      // undefined on a refusal.
      let Item: Held | undefined;
      const reply = changing(player, FuncType.SwdHHC, () => synthesise(player, Id, ItemIds, (made) => (Item = made)));
      respond({ ...reply, Item });
    },
    C2SSwordSoulResolve: (player, { ItemIds }, respond) =>
      respond(changing(player, FuncType.SwordH, () => resolve(player, findItems(player, ItemIds)))),
    C2SSwordSoulResolveQuality(player, { Quality, Auto }, respond) {
      // Concerns souls that arrive later; those already held have a level and are not looked at
      // again.
      Object.assign(state(player), { qualities: Quality, auto: Auto });
      respond({ Info: infoOf(player) });
    },
    C2SSwordSoulStarUp: (player, { ItemIId }, respond) =>
      respond({
        ItemIId,
        ...changing(player, FuncType.SwrdTL, () => starUp(player, ItemIId)),
      }),
    C2SSwordSoulStarDown: (player, { ItemIId }, respond) =>
      respond({
        ItemIId,
        ...changing(player, FuncType.SwrdTL, () => starDown(player, ItemIId)),
      }),
    C2SSwordSoulStrength(player, _, respond) {
      const reply = changing(player, FuncType.SwrdTL, () => raiseMaster(player));
      // Sent on a refusal too, and then holds the unchanged level.
      respond({ ...reply, Level: state(player).master });
    },
  },
});
