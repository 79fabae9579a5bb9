/*
 * Turns recharged money into turns on two wheels and runs a card game paid with items or jade.
 * `onCharged` adds each charge to a sum per wheel and round, and the turns left are worked out
 * from that sum and the turns already made. The rebate wheel holds one win until it is claimed,
 * while the chosen wheel is played through the `hunts` interface. Rewards still owed are offered
 * as claims. The card floors keep their dealt cards in `tower`, so the same cards lie there on the
 * next request until the floor is finished.
 */
import { String2Items } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { ActFn } from '#s/m/activy/ids';
import { Enum_ActivityType } from '#s/m/activy/kinds';
import { OfferKind } from '#s/m/newAct/gftAct/kinds';
import { firstOfGroup } from '#sandbox/activity/choices';
import {
  activity,
  actPrizes,
  attrs,
  daily,
  draw,
  drawApart,
  feature,
  GROUP,
  grant,
  isRunning,
  luck,
  NEIGHBOURS,
  type Player,
  pay,
  perRound,
  TAG,
  tables,
} from '#sandbox/services';
import { ITEM } from '#table/items';
import { CHOICE, PAID, REBATE_TIMES, RULES, rebateWeight, YUAN_PER_DRAW } from '#table/paidOffers';
import { JADE_PER_YUAN } from '#table/shop';
import { type ChargeReturnEntry, type FlopCard, ProtoId } from '#types/proto';
import { claimedRewards } from './activityRewards';
import { type Hunt, huntState } from './huntDraws';
import { holdPrizes } from './prize';

const WEEKLY = { functionId: ActFn.activities, repeats: 7, until: '7 23:59:59' };
/**
 * The sum is kept per activity and round, so the wheels do not use up each other's money and a new
 * round starts from zero.
 */
const recharged = perRound(() => ({ yuan: 0 }));
/**
 * `TAG.done` is falsy, so callers can chain further checks with `||`. The id must match as well,
 * which keeps a request for one activity from passing as another.
 */
const closedUnless = (player: Player, actId: number, own: number) =>
  actId === own && isRunning(player, own) ? TAG.done : TAG.over;

// The rebate wheel

const MULTIS = REBATE_TIMES.map((times) => Math.round(times * WHOLE));
/**
 * A round stakes half the jade worth of the yuan added since the round before: the second one
 * covers 30 - 6 = 24 yuan. The amounts must rise, because `spinsLeft` skips as many rounds from
 * the front as were spun.
 */
const ROUNDS = [6, 30, 98, 198, 328, 648].map((Recharge, at, all) => ({
  Recharge,
  Stake: ((Recharge - (all[at - 1] ?? 0)) * JADE_PER_YUAN) / 2,
}));
/**
 * `Spins` counts the turns made in this round and so is also the index of the next entry in
 * `ROUNDS`. `Prize` holds a win that waits to be claimed.
 */
const rebate = perRound(() => ({ Spins: 0, Prize: '', log: [] as ChargeReturnEntry[] }));

/** The rounds that are paid for and not spun. */
const spinsLeft = (player: Player) =>
  ROUNDS.filter(({ Recharge }) => Recharge <= recharged(player, PAID.rebate).yuan).slice(
    rebate(player, PAID.rebate).Spins,
  );
/**
 * There is room for one waiting prize, so the next spin has to wait for the claim or it would
 * overwrite the win.
 */
const maySpin = (player: Player) => !rebate(player, PAID.rebate).Prize && spinsLeft(player).length > 0;

/**
 * Draws a multiple and works out the jade without touching the wheel's state. Multiples are stored
 * times `WHOLE`, so a stake of 100 at 1.5 gives 100 * 1.5 * WHOLE / WHOLE = 150 jade.
 */
function spin(player: Player, { Stake }: { Stake: number }) {
  const Multi = draw(luck(player, 'rebate'), MULTIS, (multi) => rebateWeight(multi / WHOLE)) ?? MULTIS[0];
  return { Multi, Prize: `${ITEM.jade}:${Math.round((Stake * Multi) / WHOLE)}` };
}

/**
 * Covers rounds that were paid for but not spun: each becomes a claim of its own, and its prize is
 * drawn in `goods`.
 */
const leftSpins = actPrizes(PAID.rebate, {
  reached: (player) => spinsLeft(player).map((round) => ({ Id: round.Recharge, round })),
  isLater: () => true,
  goods: (player, { round }) => spin(player, round).Prize,
});
/**
 * The id is the number of spins made, so the first win has id 1 and the second id 2, and an
 * earlier claim does not block a later one.
 */
const wonRebate = actPrizes(PAID.rebate, {
  reached(player) {
    const { Spins, Prize } = rebate(player, PAID.rebate);
    return Prize ? [{ Id: Spins, Prize }] : [];
  },
  goods: (_, { Prize }) => Prize,
});

// The wheel with chosen slots

const SLOTS = [
  [0, 0, 2, CHOICE.rare],
  [ITEM.silver, 20_000, 22],
  [ITEM.peach, 3, 16],
  [ITEM.ingot, 200, 16],
  [0, 0, 8, CHOICE.fine],
  [ITEM.bluePill, 5, 16],
  [ITEM.purplePill, 2, 12],
  [ITEM.jade, 60, 8],
].map(([ItemId, ItemCount, Odd, GroupId = 0], at) => ({ Id: at + 1, Sort: at + 1, ItemId, ItemCount, Odd, GroupId }));
/**
 * Picks are keyed by the slot's `Id`, which counts from 1. The slots with a `GroupId` start
 * without an item and are the ones to be filled.
 */
const picks = perRound(() => new Map<number, { ItemId: number; ItemCount: number }>());

/**
 * A pick is spread over the slot and replaces its empty item and count; without one the slot stays
 * as it is. The odds add up to 100 and are not changed by a pick.
 */
const slotsOf = (player: Player) => SLOTS.map((slot) => ({ ...slot, ...picks(player, PAID.chosenWheel).get(slot.Id) }));
const drawsMade = (player: Player) => huntState(player, PAID.chosenWheel).TotalTimes;
/**
 * Turns are rounded down, but the rest is not lost: the sum keeps growing, and the next charge may
 * complete another turn.
 */
const drawsLeft = (player: Player) =>
  Math.floor(recharged(player, PAID.chosenWheel).yuan / YUAN_PER_DRAW) - drawsMade(player);

const leftDraws = actPrizes(PAID.chosenWheel, {
  reached(player) {
    const slots = slotsOf(player);
    return Array.from({ length: drawsLeft(player) }, (_, Id) => ({ Id, slots }));
  },
  isLater: () => true,
  goods(player, { slots }) {
    const { ItemId, ItemCount, GroupId } = draw(luck(player, 'left draws'), slots, ({ Odd }) => Odd);
    // Unused turns can exist although the player never filled the chosen slots. Such a slot then
    // gives the first item of its group.
    return ItemId ? { IId: ItemId, N: ItemCount } : firstOfGroup(GroupId);
  },
});

const wheelHunt: Hunt = {
  prizes: SLOTS,
  prizesOf: slotsOf,
  deliver: holdPrizes,
  // Nothing is deducted here, because `drawsLeft` falls as the hunt's `TotalTimes` rises. All
  // chosen slots must be filled first, and a request for more turns than are left is refused as a
  // whole.
  spend(player, draws) {
    if (!isRunning(player, PAID.chosenWheel)) return TAG.over;
    if (slotsOf(player).some(({ ItemId }) => !ItemId)) return TAG.closed;
    return drawsLeft(player) < draws ? TAG.noTimes : TAG.done;
  },
};

// The card floors

const GROUP_SIZE = 3;
const JADE_FLIPS = 10;
const tower = perRound(() => ({ Floor: 1, cards: [] as FlopCard[] }));
/**
 * This limit belongs to the day and not to the round, so moving to a new floor does not renew it.
 */
const flipsToday = daily(() => ({ LeftTimes: JADE_FLIPS }));
const floorRow = (floor: number) => tables.Cfg_Flop_Floor[PAID.floors]?.[floor];

function cardsOf(player: Player): FlopCard[] {
  const state = tower(player, PAID.floors);
  // Cards already dealt are returned as the stored objects, so turning a card changes the state
  // itself. An empty list is the signal to deal.
  if (state.cards.length) return state.cards;
  const deck = String2Items(floorRow(state.Floor)?.Rewards).flatMap(({ id, num }, at) =>
    Array.from({ length: GROUP_SIZE }, () => ({ Group: at + 1, State: 0, Reward: { ItemId: id, ItemNum: num } })),
  );
  // Drawing the whole deck with equal weights shuffles it. The ids are given afterwards, so they
  // follow the shuffled places and not the groups: four rewards make 12 cards with ids 1 to 12.
  state.cards = drawApart(luck(player, 'floors'), deck, deck.length, () => 1).map((card, at) => ({
    ...card,
    CardId: at + 1,
  }));
  return state.cards;
}

function tellFloor(player: Player, ActId: number): void {
  const Tag = closedUnless(player, ActId, PAID.floors);
  const data = !Tag && { FlopCards: cardsOf(player), Floor: tower(player, ActId).Floor, ...flipsToday(player) };
  player.send(ProtoId.S2CGetFlopFloor_ID, { Tag, ActId, ...data });
}

/** The floor's item, or else jade. */
function payFlip(player: Player, floor: number): number {
  const lack = pay(player, floorRow(floor)?.CostItem ?? '');
  // A paid floor item ends it here with a falsy tag. If it is lacking and no jade flips are left
  // today, the answer is the reason for that first failure.
  if (!lack || !flipsToday(player).LeftTimes) return lack;
  const Tag = pay(player, tables.Cfg_Flop_BuyTimes[PAID.floors]?.CostItem ?? '');
  // The day's count goes down after the jade was paid, so a failed payment does not use up a flip.
  if (!Tag) flipsToday(player).LeftTimes--;
  return Tag;
}

/** The two wheels that recharging turns, and the card floors. */
export default feature({
  client: 's/m/newAct/gftAct',
  activities: [
    activity({
      ActId: PAID.rebate,
      Type: Enum_ActivityType.TurnTable,
      Name: '返利转盘',
      container: GROUP.rebates,
      ...WEEKLY,
      HelpId: RULES.rebate,
      lit: maySpin,
      claims: [wonRebate, leftSpins],
    }),
    activity({
      ActId: PAID.chosenWheel,
      Type: OfferKind.chosenWheel,
      Name: '天赐洪福',
      container: GROUP.wheels,
      ...WEEKLY,
      HelpId: RULES.chosenWheel,
      score: drawsMade,
      lit: (player) => drawsLeft(player) > 0,
      claims: [leftDraws],
    }),
    activity({
      ActId: PAID.floors,
      Type: OfferKind.floors,
      Name: '翻牌探宝',
      container: GROUP.games,
      HelpId: RULES.floors,
      ...WEEKLY,
    }),
  ],
  onCharged(player, yuan) {
    // A charge counts in full for both wheels while they run; it is not split between them.
    for (const actId of [PAID.rebate, PAID.chosenWheel])
      if (isRunning(player, actId)) recharged(player, actId).yuan += yuan;
  },
  hunts: { [PAID.chosenWheel]: wheelHunt },
  answers: {
    C2SGetChargeReturnInfo(player, { ActId }, respond) {
      const { Spins, Prize } = rebate(player, ActId);
      respond({
        Tag: closedUnless(player, ActId, PAID.rebate),
        ActId,
        Multis: MULTIS,
        Rounds: ROUNDS,
        Spins,
        Prize,
        Recharge: recharged(player, ActId).yuan,
      });
    },
    C2SChargeReturnDraw(player, { ActId }, respond) {
      const Tag = closedUnless(player, ActId, PAID.rebate) || (maySpin(player) ? TAG.done : TAG.noTimes);
      if (Tag) return respond({ Tag, ActId });
      const state = rebate(player, ActId);
      // The index is read before the increment, so with no spins made the first round is played
      // and `Spins` becomes 1. `maySpin` has already made sure that this round is paid for.
      const { Multi, Prize } = spin(player, ROUNDS[state.Spins++]);
      state.Prize = Prize;
      state.log.unshift({ Nick: attrs(player).Nick, Multi });
      respond({ ActId, Slot: MULTIS.indexOf(Multi), Prize: state.Prize });
    },
    C2SChargeReturnReceivePrize(player, { ActId }, respond) {
      const Tag = closedUnless(player, ActId, PAID.rebate) || wonRebate.claim(player);
      // The claim reads `Prize`, so it must be emptied afterwards. Emptying it also opens the
      // wheel for the next spin.
      if (!Tag) rebate(player, ActId).Prize = '';
      respond({ Tag, ActId });
    },
    C2SGetChargeReturnLog(player, { ActId }, respond) {
      // The neighbours' entries are made up by a fixed rule, so they look the same on each
      // request; the player's own spins stand in front, newest first.
      const crowd = NEIGHBOURS.slice(0, 15).map(({ Nick }, at) => ({ Nick, Multi: MULTIS[(3 * at) % MULTIS.length] }));
      const Log = [...rebate(player, ActId).log, ...crowd];
      respond({ Tag: closedUnless(player, ActId, PAID.rebate), ActId, Log });
    },
    C2SZSRechXBInfo: (player, { ActId }, respond) =>
      respond({
        Tag: closedUnless(player, ActId, PAID.chosenWheel),
        ActId,
        RewardId: [...claimedRewards(player, ActId)],
        Score: drawsMade(player),
        FreeTimes: drawsLeft(player),
        Amount: recharged(player, ActId).yuan,
        Items: slotsOf(player).map((slot) => ({ ...slot, ItemNum: slot.ItemCount, ShowPos: slot.Id })),
      }),
    C2SZSRechXBChoose(player, { ActId, Pos, ItemId }, respond) {
      const group = tables.Cfg_ChoosePrizeGroup[SLOTS[Pos - 1]?.GroupId];
      // The pick must come from the slot's own group, and the count is taken from the table and
      // not from the request.
      const pick = String2Items(group?.Items).find(({ id }) => id === ItemId);
      const Tag = closedUnless(player, ActId, PAID.chosenWheel) || (pick ? TAG.done : TAG.failed);
      // Choosing again for the same place replaces the earlier pick, and later turns use the new
      // one.
      if (pick && !Tag) picks(player, ActId).set(Pos, { ItemId, ItemCount: pick.num });
      respond({ Tag, ActId });
    },
    C2SGetFlopFloor: (player, { ActId }) => tellFloor(player, ActId),
    C2SFlopCard(player, { ActId, Floor, CardId }, respond) {
      const state = tower(player, PAID.floors);
      const cards = cardsOf(player);
      // A card can be turned once and on the current floor alone; a request that still names an
      // earlier floor finds no card and is not charged.
      const card = cards.find((one) => one.CardId === CardId && !one.State && Floor === state.Floor);
      const Tag = closedUnless(player, ActId, PAID.floors) || (card ? payFlip(player, Floor) : TAG.failed);
      if (card && !Tag) card.State = 1;
      respond({ Tag, ActId, ...card, ...flipsToday(player) });
      // The reward comes with the last of a group's three cards. The turned card was marked above,
      // so it counts here; without that mark the group would never look complete.
      if (Tag || !card?.Reward || cards.some(({ Group, State }) => Group === card.Group && !State)) return;
      grant(player, { IId: card.Reward.ItemId, N: card.Reward.ItemNum });
      // Completing the first group finishes the floor, and its unturned cards are dropped. On the
      // last floor there is no next row, so the cards stay and the other groups can still be
      // completed.
      if (card.Group !== 1 || !floorRow(Floor + 1)) return;
      state.Floor = Floor + 1;
      // Clearing the cards makes `cardsOf` deal again. The new floor number has to be set before
      // `tellFloor` runs, or the old floor's rewards would be dealt.
      state.cards = [];
      tellFloor(player, ActId);
    },
  },
});
