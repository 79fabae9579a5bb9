/*
 * Turns things in the bag into materials, or into experience for a refining level. Melting and
 * decomposing find the pieces, require a yield for every one, add the yields up, and only then
 * remove the pieces and grant the total. A hook melts newly gained gear by the same table before
 * it is stored. Refining pays with the items and carries the experience over as many levels as it
 * reaches. Since the checks come first, one unsuitable item refuses the whole request and nothing
 * is lost.
 */
import { getDateToMs } from '#m/uts/calendar';
import { WHOLE } from '#m/uts/numbers';
import { BagFn, MeltTab } from '#s/m/bag/ids';
import { EquipType } from '#s/m/bag/itemKinds';
import { meltTabOf, starFactor } from '#s/m/bag/meltRules';
import { decomposeGear } from '#sandbox/features/fairy/gear';
import { isBetter } from '#sandbox/features/forge/parts';
import {
  type Amount,
  amountsOf,
  attrs,
  feature,
  findItems,
  grant,
  type Held,
  isInGame,
  isOpen,
  luck,
  type Player,
  pay,
  removeItems,
  secondsOf,
  setAttrs,
  TAG,
  tables,
} from '#sandbox/services';
import { gearId } from '#table/items';
import { LEFTOVER_IDS, SEASON_OVER } from '#table/smelting';
import { type C2SBagEquipBreak, type ItemData, ProtoId } from '#types/proto';
import { bagSettings } from './bag';

const SWITCHES = [SEASON_OVER];
/**
 * Doubles as the list of types that can be decomposed: a type that is missing here is refused.
 */
const BREAK_FUNCTIONS: Partial<Record<number, BagFn>> = {
  [EquipType.Beast]: BagFn.breakBeast,
  [EquipType.Zorvan]: BagFn.breakZorvan,
  [EquipType.KingSuit]: BagFn.breakKing,
};

const rowOf = ({ IId }: Amount) => tables.Cfg_Item_Data[IId];
/**
 * A piece without stars of its own takes those of its item row, and 0 if that has none either.
 */
const timesOf = (piece: Held) => starFactor(piece.Star || rowOf(piece)?.Star || 0);

/**
 * Undefined for an unknown item or a missing pair of tab and quality; `melt` takes that as a
 * refusal.
 */
function meltRowOf(piece: Amount) {
  const row = rowOf(piece);
  return row && tables.Cfg_EquipMelt[`${meltTabOf(row)}_${row.Quality}`];
}

function melt(player: Player, ids: string[]) {
  const pieces = findItems(player, ids);
  if (!pieces?.every(meltRowOf)) return { Tag: TAG.failed };
  const roll = luck(player, 'melt');
  const NewEquip = amountsOf(
    pieces.map((piece) => {
      const { Gain, LuckyItem = 0, Rate = 0 } = meltRowOf(piece) ?? {};
      // Each piece rolls for itself, and Rate counts in parts of WHOLE: a quarter of WHOLE
      // succeeds one time in four. The default of 0 can't succeed, as the roll is never below 0.
      return [amountsOf(Gain, timesOf(piece)), roll() * WHOLE < Rate ? { IId: LuckyItem, N: 1 } : undefined];
    }),
  );
  removeItems(player, pieces);
  grant(player, NewEquip);
  return { NewEquip };
}

/** An ordinary piece that makes the role no stronger never reaches the bag. */
function meltOnArrival(player: Player, gain: Amount): boolean {
  const row = rowOf(gain);
  // False lets the gain go on to the bag; true means that it has been used up here.
  if (!bagSettings(player).Auto || !row || meltTabOf(row) !== MeltTab.normal) return false;
  if (isBetter(player, gain)) return false;
  // Multiplies the yield by the number gained. Unlike in `melt`, neither stars nor a lucky item
  // play a part.
  const Items = amountsOf(meltRowOf(gain)?.Gain, gain.N);
  grant(player, Items);
  if (isInGame(player)) player.send(ProtoId.S2CAutoMeltGain_ID, { Items });
  return true;
}

function decompose(player: Player, { Type, ItemId }: C2SBagEquipBreak) {
  const pieces = findItems(player, ItemId);
  const gate = BREAK_FUNCTIONS[Type];
  // Empty for a piece of another type and undefined for one without a yield row. Both are falsy,
  // so the check below refuses a mixed request.
  const gainOf = (piece: Held) =>
    rowOf(piece)?.EquipType === Type ? tables.Cfg_BagEquipBreak[`${Type}_${rowOf(piece)?.Quality}`]?.Gain : '';
  if (!gate || !pieces?.every(gainOf)) return { Tag: TAG.failed };
  if (!isOpen(player, gate)) return { Tag: TAG.closed };
  const Items = amountsOf(pieces.map((piece) => amountsOf(gainOf(piece), timesOf(piece))));
  removeItems(player, pieces);
  grant(player, Items);
  return { Items };
}

/**
 * An item is worth 0 while its condition isn't met: type 0 waits for a date by the player's clock,
 * type 1 for a switch in SWITCHES. With Exp 5, three of them give 15.
 */
function refiningExp(player: Player, { IId, N }: Amount): number {
  const row = tables.Cfg_LianHua_Item_Data[IId];
  if (!row) return 0;
  const isDue = row.ConditionType === 0 && secondsOf(player) * 1000 >= getDateToMs(row.ConditionValue);
  return isDue || (row.ConditionType === 1 && SWITCHES.includes(row.ConditionValue)) ? row.Exp * N : 0;
}

function refine(player: Player, items: ItemData[]): number {
  let { LianHuaLevel, LianHuaExp } = attrs(player);
  // Reads the level anew at each call, so it follows the loop below. No further row means an
  // infinite need, which marks the top and ends that loop.
  const need = () => tables.Cfg_LianHua_Level_Data[LianHuaLevel + 1]?.NeedExp ?? Number.POSITIVE_INFINITY;
  if (!isOpen(player, BagFn.refine)) return TAG.closed;
  if (!Number.isFinite(need())) return TAG.atTop;
  const gains = items.map((item) => refiningExp(player, item));
  // An empty list fails too; `every` alone would let it through.
  const tag = gains.length > 0 && gains.every((exp) => exp > 0) ? pay(player, items) : TAG.failed;
  if (tag) return tag;
  LianHuaExp += gains.reduce((sum, exp) => sum + exp, 0);
  // The need is subtracted before the level rises. With 250 experience and needs of 100 and 120,
  // the role gains two levels and keeps 30.
  for (; LianHuaExp >= need(); LianHuaLevel++) LianHuaExp -= need();
  // What is left over at the top level is dropped.
  setAttrs(player, { LianHuaLevel, LianHuaExp: Number.isFinite(need()) ? LianHuaExp : 0 });
  return TAG.done;
}

/**
 * The three remainders together repeat after 20 pieces. Piece 13, for instance, is gearId(1, 4,
 * 2).
 */
const spareGear = (count: number) =>
  Array.from({ length: count }, (_, at) => ({ IId: gearId(at % 2, 1 + (at % 10), 1 + (at % 4)), N: 1 }));

/** The ways in which things leave the bag for materials: melting, decomposing and refining. */
export default feature({
  client: 's/m/bag',
  strength: (player) => tables.Cfg_LianHua_Level_Data[attrs(player).LianHuaLevel]?.AttrId,
  takes: meltOnArrival,
  onVeteran: (player) => grant(player, [spareGear(12), LEFTOVER_IDS.map((IId) => ({ IId, N: 10 }))]),
  visits: [{ title: 'Bag: nearly full of spare equipment', query: { veteran: 1, spares: 150 } }],
  onVisit(player, { spares }) {
    if (spares) player.quietly(() => grant(player, spareGear(Number(spares))));
  },
  answers: {
    C2SMeltEquip: (player, request, respond) =>
      respond(request.Kind ? decomposeGear(player, request) : melt(player, request.ItemId)),
    C2SAutoMelt(player, _, respond) {
      const settings = bagSettings(player);
      // Switching off is open to everybody; only switching on asks for the VIP level.
      const isAllowed = settings.Auto || attrs(player).VipLevel >= Number(tables.Cfg_Config_Data.AutoMeltVip);
      if (isAllowed) settings.Auto = 1 - settings.Auto;
      respond({ Tag: isAllowed ? TAG.done : TAG.closed, Auto: settings.Auto });
    },
    C2SBagEquipBreak: (player, request, respond) => respond(decompose(player, request)),
    C2SListLianHua: (_player, _, respond) => respond({ SysState: SWITCHES.map((Value) => ({ Value })) }),
    C2SItemLianHua(player, { Items }, respond) {
      const Tag = refine(player, Items);
      // Read after `refine`, so the answer carries the new level, or the old one after a refusal.
      const { LianHuaLevel, LianHuaExp } = attrs(player);
      respond({ Tag, CurrLevel: LianHuaLevel, CurrExp: LianHuaExp });
    },
  },
});
