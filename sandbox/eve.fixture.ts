/*
 * Brings a player to earn and claim as much as the features offer, and makes the result
 * comparable. One function does the deeds, purchases, draws and votes, and a second claims in
 * rounds until the purse stops changing. A third flattens goods, attributes, pets and login
 * messages into one map of named values, and the last lists where two such maps differ. Requests
 * go directly to the handlers in the player's world, so the functions run the afterChange hooks
 * themselves.
 */
import { GiftType } from '#s/m/newAct/pttq/kinds';
import { DIE } from '#s/m/newAct/sggz/ids';
import { DOMAIN_ITEM } from '#s/m/newAct/shenYu/ids';
import { SectFn } from '#s/m/sect/ids';
import { firstOfGroup } from '#sandbox/activity/choices';
import { tellWarOutcome } from '#sandbox/activity/firstWars';
import { RANK_KINDS } from '#sandbox/domain/dungeonPrizes';
import { petsOf } from '#sandbox/pet/pets';
import { BOARD } from '#table/boards';
import { VOTE, VOTE_ITEM } from '#table/campVotes';
import { GIFT_RANK } from '#table/giftRank';
import { HUNT } from '#table/hunts';
import { ITEM } from '#table/items';
import { FAIR, WHEEL_SLOTS } from '#table/luckyBags';
import { CHOICE, PAID, SALES } from '#table/paidOffers';
import { RUSH } from '#table/rush';
import { BEAST } from '#table/ssBoss';
import { WELFARE } from '#table/welfare';
import { defaultsOf } from '#tests/support/leftOut';
import { purseOf } from '#tools/laws/purse';
import { listModules } from '#tools/lib/files';
import { ProtoId } from '#types/proto';
import type { Feature, Player } from './feature';
import { openFights } from './features/fight';
import { claim } from './features/task';
import * as s from './services';
import type { Prizes } from './services/claims';

export const DAY_MS = 86_400_000;
/**
 * Loaded while the module is imported, so whoever imports it waits for the feature files once and
 * then shares the same definitions.
 */
export const FEATURES = [...(await defaultsOf<Feature>(listModules('sandbox/features'))).values()];

/** Straight to the features: what follows from all requests is brought up to date once, at the end. */
const askOf =
  (player: Player) =>
  (name: string, request = {}) =>
    player.world.answers.get(name)?.(player, request);

/** Buys all that is sold, does every deed, and draws, votes and offers wherever it counts. It claims nothing. */
export function earnAll(player: Player): void {
  const ask = askOf(player);
  // The commands of all features are merged into one record. Should two features use the same
  // word, the later one wins.
  const commands = Object.assign({}, ...player.world.features.map((feature) => feature.commands));
  for (const { GoodsId } of s.rowsOf(s.tables.Cfg_ChargeMall_D)) commands.buy(player, GoodsId);
  s.setAttrs(player, { FirstRechargeGiftStateNew: 2, SectPrestige: s.attrs(player).SectPrestige + 1000 });
  s.pay(player, `${ITEM.jade}:5000`);
  ask('C2SBuyInvest', { ActId: PAID.jadeInvest });
  // They can be had on any day, but bring prestige, which opens boxes on the day that it comes.
  for (const { Level } of s.rowsOf(s.tables.Cfg_Family_Level_Data)) ask('C2SFamilyGetLevelPrize', { Level });
  const rows = player.world.tasks.flatMap((list) => list.rows(player));
  // The set matters, for many task rows can share a counter: each counter rises by 10,000 once,
  // not once for every row.
  for (const counter of new Set(rows.map(({ CounterType }) => CounterType))) s.count(player, counter, 10_000);
  // Runs through deeds 1 to 39, with 50 as the second value of the command.
  for (let deed = 1; deed < 40; deed++) commands.deed(player, deed, 50);
  // The divine domain is fought for until the day before.
  const spoils = [DOMAIN_ITEM.merit, DOMAIN_ITEM.essence].map((IId) => ({ IId, N: 500 }));
  player.at(player.now() - DAY_MS, () => s.grant(player, spoils));

  // Slots without a group have nothing to choose and are left out.
  const wheelPicks = WHEEL_SLOTS.filter(({ GroupId }) => GroupId);
  const Items = wheelPicks.map(({ Id, GroupId }) => ({ Pos: Id, ItemId: firstOfGroup(GroupId)?.id }));
  // The choices for the wheels and the wish are sent before the draws further down, which go to
  // the same activities.
  ask('C2SXBSelectItem', { ActId: FAIR.wheels, Items });
  for (const [Pos, group] of [
    [1, CHOICE.rare],
    [5, CHOICE.fine],
  ]) {
    ask('C2SZSRechXBChoose', { ActId: PAID.chosenWheel, Pos, ItemId: firstOfGroup(group)?.id });
  }
  ask('C2SSelectWishReward', { ActId: HUNT.wish, WishId: s.tables.Cfg_ActXunBaoWish[HUNT.wish]?.[0].Id });
  // Six activities with three types each make 18 requests, with type 3 first.
  for (const ActId of [HUNT.wish, HUNT.jade, HUNT.score, BOARD.pool, FAIR.wheels, PAID.chosenWheel])
    for (const Type of [3, 2, 1]) ask('C2SActXunBaoDraw', { ActId, Type });
  ask('C2SActTurntabDraw', { ActId: RUSH.wheel, Type: 2 });
  ask('C2SChargeReturnDraw', { ActId: PAID.rebate });
  for (let cell = 0; cell < 30; cell++) ask('C2SDoPlayDice', { ActId: BOARD.dice, ItemId: DIE.chosen, Pos: 1 });

  // A camp is chosen in both votes before the first vote is cast below.
  for (const ActId of [VOTE.heat, VOTE.popularity]) ask('C2SSelectCamp', { ActId, Camp: 1 });
  // Each round sends four requests for the item: two votes, one for the cake and one for the
  // worship. Thirty rounds make 120 for every item.
  for (const ItemId of Object.values(VOTE_ITEM)) {
    for (let use = 0; use < 30; use++) {
      for (const ActId of [VOTE.heat, VOTE.popularity]) ask('C2SDoVote', { ActId, ItemId });
      ask('C2SDoCake', { ActId: VOTE.cake, ItemId });
      ask('C2SActWorship', { ActId: VOTE.worship, ItemId });
    }
  }
  for (const { Id, Type } of s.rowsOf(s.tables.Cfg_ActWishTree[VOTE.tree]))
    ask('C2SSelectWishTreeReward', { ActId: VOTE.tree, Type, Id });
  // The odd spelling is the request's own field name, which the shorthand below relies on. The
  // gifts go to the player himself.
  const recevieUserId = s.attrs(player).UserId;
  ask('C2SActRushRankGive', { ActId: GIFT_RANK.received, recevieUserId, giveCount: 500 });
  ask('C2SSSBossFight', { ActId: BEAST.page });
  // The list is read after the boss fight has been asked for, so that this fight is ended along
  // with whatever else is open.
  for (const { outcome } of openFights(player)) ask('C2SEndFight', { Idx: outcome.report.Idx });

  for (const ActId of [WELFARE.celebration, WELFARE.sevenDays]) {
    ask('C2SRecPuTianTongQing', { ActId, Types: GiftType.daily, Day: 7 });
    for (const Day of [1, 2, 3]) ask('C2SRepairSign', { ActId, Types: GiftType.daily, Day });
  }
  ask('C2SSign');
  tellWarOutcome(player, SectFn.war, true);
  // Keep this last: what is worked out from the deeds above is not up to date before it.
  player.runHooks('afterChange');
}

/**
 * The cast lets tables with different rows through, so the compiler does not check that they have
 * an Id. Pass only tables whose rows do.
 */
const idsOf = (rows: Parameters<typeof s.rowsOf>[0]) =>
  s.rowsOf(rows as Record<number, { Id: number }>).map(({ Id }) => Id);
/**
 * Counts from 1 and includes the last number: upTo(3) gives 1, 2, 3.
 */
const upTo = (last: number) => Array.from({ length: last }, (_, at) => at + 1);

/** The claims of pages that keep their own accounts: a request's name, its field, and all values of that. */
const CLAIMS: [name: string, field?: string, values?: () => readonly number[]][] = [
  ['C2SFirstRechargePrize', 'Day', () => upTo(7)],
  ['C2SRechargeInvestGift', 'Day', () => upTo(7)],
  ['C2SGetDirectGiftPrize', 'GoodID', () => s.rowsOf(s.tables.Cfg_ChargeMall_D).map(({ GoodsId }) => GoodsId)],
  ['C2SReceiveTitleGift', 'GoodId', () => s.rowsOf(s.tables.Cfg_ChargeMall_D).map(({ GoodsId }) => GoodsId)],
  ['C2SZsSessionAward'],
  ['C2SWeddingIntimacyReward', 'Level', () => upTo(20)],
  ['C2JSZGetTaskPrize', 'TaskId', () => idsOf(s.tables.Cfg_ShenWeiTask_Data)],
  ['C2JSZGetStateTaskPrize', 'SzState', () => upTo(2)],
  ['C2JSZGetMainPrize', 'TaskId', () => idsOf(s.tables.Cfg_SY_LinkTask_Data)],
  ['C2SShenYuHelpGetReward', 'Page', () => upTo(9)],
  ['C2JSZGetActTaskPrize', 'TaskId', () => Object.values(s.tables.Cfg_SY_ActTask).flatMap(idsOf)],
  ['C2JSZGetPassTaskPrize', 'TaskId', () => Object.values(s.tables.Cfg_SY_PassCheckTask).flatMap(idsOf)],
  ['C2JSZGetPassCheckPrize'],
  ['C2JSZGetRankPrize', 'Type', () => idsOf(s.tables.Cfg_GodRank_Data)],
  ['C2JSZZoneAchPrize', 'Id', () => idsOf(s.tables.Cfg_GodActivityAch_Data)],
  ['C2JSZZoneRankPrize', 'Kind', () => RANK_KINDS],
  ['C2JSZShenshouReward', 'AwardId', () => idsOf(s.tables.Cfg_ShenWeiShenShou_Data)],
  ['C2JSZReceiveExploreLevelReward', 'Level', () => upTo(20)],
];

/** Claims whatever waits, and what that leads to. */
export function tapAll(player: Player): void {
  const ask = askOf(player);
  const types = new Set(player.world.tasks.map(({ type }) => type));
  // The purse is spread into an array because a Map itself turns into an empty object in JSON, and
  // no change would ever show.
  const before = () => JSON.stringify([...purseOf(player)]);
  let known = '';
  // One claim can open another, so the rounds go on until one leaves the purse as it was. A claim
  // that paid out in every round would keep this loop from ending.
  while (known !== before()) {
    known = before();
    for (const list of player.world.claims) if ('claim' in list) (list as Prizes).claim(player);
    for (const type of types) claim(player, type, 0);
    // An entry with a name alone is sent once, for its values default to a single 0. The value
    // functions are called afresh in each round.
    for (const [name, field = '', values = () => [0]] of CLAIMS)
      for (const value of values()) ask(name, { [field]: value });
    // Follows the claims, so that letters they post can be opened in the same round.
    ask('C2SGetMailAttach', { MailId: 0, MailType: 0 });
    for (const [Aid, offers] of Object.entries(SALES))
      for (const { Gid } of offers) ask('C2SActGiftNewReceive', { Aid: Number(Aid), Gid });
    // Runs inside the loop, so that what the hooks add to the purse is seen by the next
    // comparison.
    player.runHooks('afterChange');
  }
}

/**
 * Turns the table of names around, so that a message that is sent by its number can be noted under
 * its name.
 */
const NAMES = new Map(Object.entries(ProtoId).map(([name, id]) => [Number(id), name]));
/** What the purse and the role say already. */
const TOLD_ELSEWHERE = [
  'S2CRoleInfo_ID',
  'S2CRoleBag_ID',
  'S2CBagChange_ID',
  'S2CMailList_ID',
  'S2CFamilyJJCData_ID',
  'S2CAllPet2_ID',
];

/** All that the player has: the goods, the attributes, and whatever a login tells. */
export function fortuneOf(player: Player): Map<string, unknown> {
  const goods = [...purseOf(player)].map(([id, N]) => [`${s.tables.Cfg_Item_Data[id]?.Name} (${id})`, N] as const);
  const all = new Map<string, unknown>([...goods, ...Object.entries(s.attrs(player))]);
  // By their kinds, for their talents depend on which came first.
  for (const { IId } of petsOf(player)) all.set(`pet ${IId}`, Number(all.get(`pet ${IId}`) ?? 0) + 1);
  // The trip through JSON drops undefined fields and makes a copy, so later changes to the message
  // do not reach the map.
  const send = (id: number, message?: object) =>
    note(all, NAMES.get(Number(id)) ?? '', JSON.parse(JSON.stringify(message ?? {})));
  // The player's own property goes before the method of the class, and deleting it uncovers that
  // method again. Only what is sent during the login request itself is noted.
  Object.assign(player, { send });
  askOf(player)('C2SLoginStart');
  Reflect.deleteProperty(player, 'send');
  return all;
}

/** What a list holds is known by itself, for its order depends on what came first. */
function note(all: Map<string, unknown>, path: string, value: unknown): void {
  // This matches whole messages only, for the path of a nested value has a dot and a key behind
  // the name.
  if (TOLD_ELSEWHERE.includes(path)) return;
  // Null counts as an object for typeof, hence the second test. Under the path P, { A: { B: 1 } }
  // becomes "P.A.B" with 1, and { L: [5, 7] } becomes "P.L 5" and "P.L 7", both true. Equal parts
  // of a list fall together into one entry.
  if (typeof value !== 'object' || !value) all.set(path, value);
  else if (Array.isArray(value)) for (const part of value) all.set(`${path} ${JSON.stringify(part)}`, true);
  else for (const [key, part] of Object.entries(value)) note(all, `${path}.${key}`, part);
}

/** What one has and the other has not, or not as much of. */
export function differences(one: Map<string, unknown>, other: Map<string, unknown>): string[] {
  // Takes the keys of both sides, so a thing that only one side has is reported too, with
  // undefined for the other.
  const keys = new Set([...one.keys(), ...other.keys()]);
  return [...keys]
    .filter((key) => one.get(key) !== other.get(key))
    .map((key) => `${key}: ${one.get(key)} and ${other.get(key)}`);
}
