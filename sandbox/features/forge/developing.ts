/** The steps that develop a part. Each answers a tag. */
import { rowsOf } from '#m/cfg/Config';
import { String2Item } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { getR } from '#m/uts/packedNumbers';
import { ConstItem } from '#s/m/bag/itemKinds';
import { ForgeCounter } from '#s/m/eqpDev/ids';
import { countTo, DivineStep, LUCK_BONUS } from '#s/m/eqpDev/kinds';
import type { Player } from '#sandbox/feature';
import { attrs, setAttrs } from '#sandbox/features/role';
import { between, count, countOf, draw, grant, luck, pay, raise, TAG, tables } from '#sandbox/services';
import type { C2SEquipSteel, C2SEquipWash } from '#types/proto';
import { capsOn, type ForgedPart, forgedParts, pieceOn } from './parts';

const setting = (name: string) => Number(tables.Cfg_EquipConfig[name]);
const one = (IId: number, N = 1) => ({ IId, N });

/**
 * Raises one part by a level, up to the cap for that part; without a cap nothing can rise. The row
 * at the present level holds the price of the next one.
 */
export function strengthen(player: Player, part: ForgedPart): number {
  const cap = capsOn(player, part.Part)?.MaxStrength ?? 0;
  const tag = raise(player, part, 'Level', {
    step: (level) => (level < cap ? tables.Cfg_EquipStrength_Data[level] : undefined),
    cost: ({ Coin, Stone }) => [one(ConstItem.Coin1, Coin), one(ConstItem.StroneStone, Stone)],
  });
  if (!tag) count(player, ForgeCounter.strengthenings);
  return tag;
}

/** Always the lowest part, for as long as the bag pays. One payment, so that the client hears of the bag once. */
export function strengthenAll(player: Player): { Tag: number; risen: ForgedPart[] } {
  // `to` is a planned level. The records stay untouched until the payment has gone through.
  const plans = forgedParts(player).map((part) => ({
    part,
    to: part.Level,
    cap: capsOn(player, part.Part)?.MaxStrength ?? 0,
  }));
  let [coins, stones, Tag] = [0, 0, TAG.atTop as number];
  for (;;) {
    // Sorted anew in each round: from levels 3, 5 and 4 the first goes to 4, and the two parts at
    // 4 come before the 5.
    const [next] = plans.filter(({ to, cap }) => to < cap).toSorted((a, b) => a.to - b.to);
    const row = next && tables.Cfg_EquipStrength_Data[next.to];
    if (!row) break;
    // Holds only if not even the first step can be paid; once something has risen, the payment's
    // own tag replaces it.
    Tag = TAG.fewItems;
    // Nothing has left the bag yet, so the running total is compared with it, not the single
    // price.
    if (coins + row.Coin > countOf(player, ConstItem.Coin1)) break;
    if (stones + row.Stone > countOf(player, ConstItem.StroneStone)) break;
    coins += row.Coin;
    stones += row.Stone;
    next.to++;
  }
  const risen = plans.filter(({ part, to }) => to > part.Level);
  if (risen.length > 0) Tag = pay(player, [one(ConstItem.Coin1, coins), one(ConstItem.StroneStone, stones)]);
  if (Tag) return { Tag, risen: [] };
  // Must come before the levels are written, because the sum needs the old ones.
  count(
    player,
    ForgeCounter.strengthenings,
    risen.reduce((sum, { part, to }) => sum + to - part.Level, 0),
  );
  for (const { part, to } of risen) part.Level = to;
  return { Tag, risen: risen.map(({ part }) => part) };
}

/** By quality, from 1. Each takes its fifth of the way to the cap. */
const WASH_WEIGHTS = [25, 30, 25, 14, 6];
const PURPLE = 3;
const ORANGE = 4;
/**
 * Indexed by the request's `Luck`; 0 stands for no charm.
 */
const CHARMS = [undefined, { item: ConstItem.XiLianFu1, least: PURPLE }, { item: ConstItem.XiLianFu2, least: ORANGE }];

const washCap = (level: number, key: number) => tables.Cfg_EquipForge_Data[`${level}_${key}`]?.MaxValue ?? 0;

function rollAttr(player: Player, level: number, least: number) {
  const random = luck(player, 'wash');
  const { AttrKey: k, MaxValue } = draw(
    random,
    rowsOf(tables.Cfg_EquipForge_Data).filter((row) => row.Level === level),
  );
  const q = draw(random, countTo(WASH_WEIGHTS.length, least), (quality) => WASH_WEIGHTS[quality - 1]);
  const fifth = MaxValue / WASH_WEIGHTS.length;
  // Each quality owns one fifth of the range: with a cap of 100, quality 3 gives a value between
  // 41 and 60. `advanceWash` reckons the quality back from the value by the same division, so the
  // two must change together.
  return { k, v: between(random, Math.floor(fifth * (q - 1)) + 1, Math.floor(fifth * q)), q };
}

export function wash(player: Player, part: ForgedPart, { Locks, Luck, UseJade }: C2SEquipWash): number {
  const { Level, VipLevel, EquipForegFree } = attrs(player);
  if (getR(Level) < (tables.Cfg_EquipPart_Data[part.Part]?.ForgeReborn ?? 0)) return TAG.lowLevel;
  const slots = rowsOf(tables.Cfg_EquipForgeSlot_Data).flatMap(({ Slot, Vip }) => (Vip <= VipLevel ? Slot : []));
  // Every open slot that isn't locked is rolled anew, including those still empty.
  const washed = slots.filter((slot) => !Locks.includes(slot));
  const charm = CHARMS[Luck];
  // At least one slot must be left to wash, a lock needs an attribute to hold, and a charm must be
  // a known one and can't be joined with jade.
  const isSound =
    washed.length > 0 && Locks.every((slot) => part.WashAttrs[slot - 1]) && (!Luck || (charm && !UseJade));
  if (!isSound) return TAG.failed;

  // The price of the locks goes by their number: with five slots open and three washed, it is row
  // 2.
  const extras = [
    tables.Cfg_EquipForgeSlot_Data[slots.length - washed.length]?.LockCost,
    charm && one(charm.item),
    UseJade ? one(ConstItem.Coin3, setting('ForgeJade')) : undefined,
  ];
  // Free washes are for plain ones only; any extra makes the whole wash a paid one, and the free
  // count stays as it is.
  const isFree = !extras.some(Boolean) && EquipForegFree < setting('ForgeFree');
  const tag = isFree ? TAG.done : pay(player, [one(ConstItem.XiLianShi, setting('ForgeStone')), extras]);
  if (tag) return tag;
  if (isFree) setAttrs(player, { EquipForegFree: EquipForegFree + 1 });
  // The promise of a charm or of jade holds for the first washed slot alone; the others start from
  // quality 1.
  const promised = UseJade ? PURPLE : (charm?.least ?? 1);
  for (const slot of washed)
    part.WashAttrs[slot - 1] = rollAttr(player, part.WashLevel, slot === washed[0] ? promised : 1);
  return TAG.done;
}

/**
 * The values stay, and count as what they are under the higher caps: a good one is still asked about before it is washed
 * away. The least of them falls short, so the next level must be washed for.
 */
export function advanceWash(part: ForgedPart): number {
  const needed = tables.Cfg_EquipForgeLevel_Data[part.WashLevel]?.Quality;
  if (!needed) return TAG.atTop;
  // All attributes must have the needed quality, and a part never washed can't advance.
  if (part.WashAttrs.length === 0 || part.WashAttrs.some(({ q }) => q < needed)) return TAG.failed;
  part.WashLevel++;
  for (const attr of part.WashAttrs) {
    // Uses the raised level's cap: a value of 60 is quality 3 under a cap of 100, but ceil(5 * 60
    // / 150) = 2 under 150.
    attr.q = Math.ceil((WASH_WEIGHTS.length * attr.v) / washCap(part.WashLevel, attr.k));
  }
  const least = part.WashAttrs.reduce((low, attr) => (attr.q < low.q ? attr : low));
  // Only ever lowers: with 4 needed, a 5 becomes 3 and a 2 stays 2.
  least.q = Math.min(needed - 1, least.q);
  return TAG.done;
}

export function refine(player: Player, part: ForgedPart, { UseLuck, UseGold, AutoBuy }: C2SEquipSteel): number {
  const row = tables.Cfg_Equip_Steel_Data[part.SteelLevel + 1];
  if (!row || row.Id > (capsOn(player, part.Part)?.MaxSteel ?? 0)) return TAG.atTop;
  // Gold takes precedence: `UseLuck` is then ignored.
  const chosen = UseGold ? String2Item(row.GoldItem) : { id: ConstItem.LianQiLucky, num: Number(UseLuck) };
  // Where success is certain, nothing is taken for it.
  const aid = { ...chosen, num: row.Rate < WHOLE ? chosen.num : 0 };
  // Automatic buying is for the essence alone.
  if (countOf(player, aid.id) < aid.num) return TAG.fewItems;
  const tag = pay(player, [row.Item, aid], { autoBuy: AutoBuy });
  const rate = UseGold ? WHOLE : row.Rate + aid.num * LUCK_BONUS;
  // A failed roll keeps the level but has used up the materials, and the tag still says done. The
  // caller must compare levels to learn of success.
  if (!tag && luck(player, 'refine')() * WHOLE < rate) part.SteelLevel++;
  return tag;
}

const gemLevel = (gem: number | undefined) => tables.Cfg_EquipStone_Data[gem ?? 0]?.Level ?? 0;

export function inlay(player: Player, part: ForgedPart): number {
  const reborn = pieceOn(player, part.Part)?.Reborn ?? 0;
  const open = rowsOf(tables.Cfg_EquipSocket_Data).filter((socket) => socket.Reborn <= reborn);
  const gems = rowsOf(tables.Cfg_EquipStone_Level_Data[tables.Cfg_EquipPosStone_Data[part.Part]?.Stone ?? 0]);
  // The weakest sockets come first, and empty ones count as level 0.
  const sockets = open
    .map(({ Socket }) => Socket - 1)
    .toSorted((a, b) => gemLevel(part.Stones[a]) - gemLevel(part.Stones[b]));
  let tag: number = TAG.fewItems;
  for (const at of sockets) {
    const old = part.Stones[at];
    const best = gems.findLast(({ Id, Level }) => Level > gemLevel(old) && countOf(player, Id) > 0);
    // What can't improve the weakest socket can't improve a stronger one either, so the rest
    // needn't be tried.
    if (!best) break;
    tag = pay(player, one(best.Id));
    part.Stones[at] = best.Id;
    if (old) grant(player, one(old));
  }
  return tag;
}

export function raiseGem(player: Player, part: ForgedPart, gemId: number): number {
  const gem = tables.Cfg_EquipStone_Data[gemId];
  if (!gem || !part.Stones.includes(gemId)) return TAG.failed;
  // The recipe is that of the same type's gem one level higher.
  const recipe = tables.Cfg_Stick_Data[tables.Cfg_EquipStone_Level_Data[gem.Type]?.[gem.Level + 1]?.Id ?? 0];
  if (!recipe) return TAG.atTop;
  // The gem in the socket counts as one of those needed: a recipe for 3 takes 2 from the bag.
  const tag = pay(player, one(gemId, String2Item(recipe.NeedItem).num - 1));
  if (!tag) part.Stones[part.Stones.indexOf(gemId)] = recipe.ItemId;
  return tag;
}

/** Another soul starts over, and the stones of the old one come back. */
export function castSoul(player: Player, { soul }: ForgedPart, soulId: number): number {
  const levels = tables.Cfg_Equip_ZhuHun_Data[soulId];
  // The same soul goes on from its level, a different one starts at 0.
  const from = soul.MingHunID === soulId ? soul.Level : 0;
  const row = levels?.[from];
  if (!row) return TAG.failed;
  // The present level's row is paid only if a next one exists: from level 2, row 2 is paid and
  // level 3 reached.
  const tag = levels[from + 1] ? pay(player, one(row.HunShiItemID, row.NeedHunShi)) : TAG.atTop;
  if (tag) return tag;
  // Gathered while `soul` still describes the old one. At level 3 these are the rows below 3, the
  // ones paid on the way up.
  const spent = rowsOf(tables.Cfg_Equip_ZhuHun_Data[soul.MingHunID]).filter(({ Level }) => Level < soul.Level);
  if (soul.MingHunID !== soulId)
    grant(
      player,
      spent.map((each) => one(each.HunShiItemID, each.NeedHunShi)),
    );
  soul.MingHunID = soulId;
  soul.Level = from + 1;
  return TAG.done;
}

export function gild(player: Player, { gilding }: ForgedPart): number {
  // Looked up by the present level, whereas `forgeDivinely` looks up the level to be reached.
  const step = (level: number) => tables.Cfg_Equip_DuJin_Cost_Data.at(level);
  return raise(player, gilding, 'DuJinLevel', { step, cost: ({ CostItem }) => CostItem });
}

export function forgeDivinely(player: Player, { Part, gilding, divine }: ForgedPart, step: DivineStep): number {
  if (gilding.DuJinLevel < setting('ShenDuanDuJinLv')) return TAG.lowLevel;
  // Activation is allowed only at level 0, and the other steps only above it.
  if ((step === DivineStep.activate) !== (divine.Level === 0)) return TAG.failed;
  if (step === DivineStep.grade) {
    return raise(player, divine, 'Grade', {
      step: (grade) => tables.Cfg_Equip_ShenDuanGrade_Data[Part]?.[grade + 1],
      refusal: ({ NeedLevel }) => (divine.Level < NeedLevel ? TAG.lowLevel : TAG.done),
      cost: ({ Cost }) => Cost,
    });
  }
  // Activation takes this path too: part 3 at level 0 looks up `3_1`. Level and grade hold each
  // other back, as each one's row can demand a minimum of the other.
  return raise(player, divine, 'Level', {
    step: (level) => tables.Cfg_Equip_ShenDuanLv_AwardId[`${Part}_${level + 1}`],
    refusal: ({ NeedGrade }) => (divine.Grade < NeedGrade ? TAG.lowLevel : TAG.done),
    cost: ({ Cost }) => Cost,
  });
}
