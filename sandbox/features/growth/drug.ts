/*
 * Lets a player eat attribute pills up to a limit for each pill, and feed god pills that climb by
 * grades. Counts of eaten pills and the god records are kept per player; both requests check room,
 * take payment, then change the records and send them to the client. Strength is worked out from
 * those same counts, so they must change only after a payment succeeded.
 */
import { getR } from '#m/uts/packedNumbers';
import { ALL_PILLS, DrugFn, GOD_KINDS, GOD_RATE_WHOLE, GodOp, pillLimit } from '#s/m/drug/ids';
import {
  attrs,
  countOf,
  feature,
  grant,
  isOpen,
  type Player,
  pay,
  raise,
  rowsOf,
  slice,
  sumOf,
  TAG,
  tables,
} from '#sandbox/services';
import { FURNACE_FIRE, godPill } from '#table/drug';
import { type PlayerGoldDrug, ProtoId } from '#types/proto';
import { pillsOfStars } from './ownedSkins';

const eaten = slice(() => new Map<number, number>());
/**
 * `Exp` is the progress within the grade and starts over with each one, while `Sum` keeps counting
 * the pills over all grades.
 */
const gods = slice((): PlayerGoldDrug[] => GOD_KINDS.map((Type) => ({ Type, Grade: 0, Exp: 0, Sum: 0 })));

const pills = () => rowsOf(tables._Cfg_Drug).flatMap((levels) => rowsOf(levels));
const setOfItem = (itemId: number) => tables.Cfg_Item_Data[itemId]?.AttrId;
const gradeRow = (kind: number, grade: number) => tables.Cfg_GoldDrug_Data[`${kind}_${grade}`];

function tellPills(player: Player): void {
  player.send(ProtoId.S2CPlayerDrugs_ID, { Drugs: [...eaten(player)].map(([ItemId, Count]) => ({ ItemId, Count })) });
}

function tellGods(player: Player): void {
  player.send(ProtoId.S2CPlayerGetAllGoldDrug_ID, { PlayerAllGoldGrade: gods(player).filter(({ Sum }) => Sum > 0) });
}

function eat(player: Player, itemId: number): number {
  if (!isOpen(player, DrugFn.pills)) return TAG.closed;
  const isAll = itemId === ALL_PILLS;
  const limitOf = (row: ReturnType<typeof pills>[number]) =>
    pillLimit(row, getR(attrs(player).Level), pillsOfStars(player));
  // Room is the limit less what was eaten. Pills without room drop out here, so an empty list
  // means the limit, not a lack of items.
  const open = pills()
    .filter(({ Id }) => isAll || Id === itemId)
    .map((row) => ({ IId: row.Id, room: limitOf(row) - (eaten(player).get(row.Id) ?? 0) }))
    .filter(({ room }) => room > 0);
  if (open.length === 0) return TAG.atTop;
  // With room for 5 and 3 in the bag, eating all takes 3 and eating a single kind takes 1. Pills
  // the player does not hold drop out, so they cannot make the joint payment fail.
  const meal = open
    .map(({ IId, room }) => ({ IId, N: Math.min(isAll ? room : 1, countOf(player, IId)) }))
    .filter(({ N }) => N > 0);
  const tag = meal.length ? pay(player, meal) : TAG.fewItems;
  if (tag) return tag;
  for (const { IId, N } of meal) eaten(player).set(IId, (eaten(player).get(IId) ?? 0) + N);
  tellPills(player);
  return TAG.done;
}

function raiseGod(player: Player, kind: number, op: number): number {
  if (!isOpen(player, DrugFn.godPills)) return TAG.closed;
  const god = gods(player).find(({ Type }) => Type === kind);
  const row = god && gradeRow(kind, god.Grade);
  // An unknown `op` must stop here, or it would be handled as a grade-up below.
  if (!god || !row || !(op in GodOp)) return TAG.failed;
  // Full progress shuts one operation and opens the other: no more pills can be eaten, and only
  // now may the grade rise.
  const isFull = god.Exp >= row.MaxExp;
  const tag =
    op === GodOp.eat
      ? raise(player, god, 'Exp', {
          step: () => (isFull ? undefined : row),
          cost: ({ ItemId }) => ({ IId: ItemId, N: 1 }),
        })
      : raise(player, god, 'Grade', {
          step: (grade) => gradeRow(kind, grade + 1),
          cost: () => row.Cost,
          refusal: () => (isFull ? TAG.done : TAG.failed),
        });
  if (tag) return tag;
  if (op === GodOp.eat) god.Sum++;
  else god.Exp = 0;
  tellGods(player);
  return TAG.done;
}

function shareOf({ Type, Grade, Sum }: PlayerGoldDrug) {
  const row = gradeRow(Type, Grade);
  // The special set is scaled by pills times rate: 12 pills at a rate of half of `GOD_RATE_WHOLE`
  // count it 6 times.
  return row && [sumOf(setOfItem(row.ItemId), Sum), sumOf(row.SpeAttrId, (Sum * row.SpeAttrRate) / GOD_RATE_WHOLE)];
}

/** Attribute pills up to a limit, and the four god pills by grades. */
export default feature({
  client: 's/m/drug',
  strength: (player) => [
    [...eaten(player)].map(([id, count]) => sumOf(setOfItem(id), count)),
    gods(player).map(shareOf),
  ],
  onVeteran(player) {
    // Higher pill levels start with fewer eaten: 12 at level 1, 8 at level 2, 4 at level 3.
    for (const { Id, Level } of pills()) eaten(player).set(Id, 16 - 4 * Level);
    Object.assign(gods(player)[0], { Grade: 1, Exp: 7, Sum: 12 });
    grant(player, [
      pills().map(({ Id, Level }) => ({ IId: Id, N: 60 / Level })),
      GOD_KINDS.map((kind) => ({ IId: godPill(kind), N: 80 })),
      { IId: FURNACE_FIRE, N: 60 },
    ]);
  },
  onLogin(player) {
    tellPills(player);
    tellGods(player);
  },
  answers: {
    C2SEatDrug: (player, { ItemId }, respond) => respond({ Tag: eat(player, ItemId) }),
    C2SPlayerGetAllGoldDrug: tellGods,
    C2SPlayerGoldDrugGradeUp: (player, { Type, Op }, respond) => respond({ Tag: raiseGod(player, Type, Op), Op }),
  },
});
