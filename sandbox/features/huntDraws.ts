import { String2Item } from '#m/uts/itemTexts';
import { itemsFor } from '#s/m/newAct/fndBao/drawCost';
import { POOL_SHARE } from '#s/m/newAct/fndBao/kinds';
import {
  attrs,
  countOf,
  daily,
  draw,
  entryOf,
  feature,
  grant,
  isRunning,
  itemsOf,
  luck,
  NEIGHBOURS,
  type Player,
  pay,
  perRound,
  randomFor,
  secondsOf,
  TAG,
  tables,
} from '#sandbox/services';
import { SAMPLE_HUNT } from '#table/feast';
import { ITEM } from '#table/items';
import {
  ProtoId,
  type S2CGetActXunBaoInfo,
  type S2CGetScoreXunBaoData,
  type Sent,
  type XunBaoLogEntry,
  type XunBaoPrize,
} from '#types/proto';
import { claimedRewards } from './activityRewards';

type Prize = Pick<XunBaoPrize, 'ItemId' | 'ItemCount' | 'Odd'> & Partial<XunBaoPrize>;
/** `State` and `IsHit` are the sword hunt's. */
export type DrawnPrize = Prize & { State?: number; IsHit?: number };

/** Its draw item, price and free draws a day are its row of `Cfg_ActXunBao`. */
export interface Hunt {
  /** `Odd` is the weight; the chances shown follow from it. */
  prizes: Prize[];
  /** For odds and discounts that change. */
  now?(player: Player): Pick<Hunt, 'prizes' | 'info'>;
  /** A tag above 0 forbids the draw. */
  refusal?(player: Player, draws: number): number;
  onDrawn?(player: Player, draws: number): void;
  /** Discounts, score and guaranteed prize. */
  info?: Sent<S2CGetActXunBaoInfo>;
  /** For a hunt whose slots the player fills: in place of `prizes`, when he draws. */
  prizesOf?(player: Player): Prize[];
  /** For a hunt whose draws are earned: in place of the price. It answers a `TAG`. */
  spend?(player: Player, draws: number, payMode: number): number;
  /** Free draws that come by another rule than `MaxKeepFree` a day. */
  free?: { left(player: Player): number; take(player: Player, draws: number): void };
  /** Draw items in the pool when a round begins. `OncePercent` of each draw goes into it; a prize of type 4 pays `ExtParam` per cent. */
  pool?: number;
  /** What really comes of a prize that was drawn. */
  outcome?(player: Player, prize: DrawnPrize): DrawnPrize;
  /** Several draws are one with a larger prize. */
  isOneThrow?(player: Player): boolean;
  /** Prizes count double now. */
  isDouble?(player: Player): boolean;
  /** Further fields of the score data. */
  score?(player: Player): Sent<S2CGetScoreXunBaoData>;
  /** Takes what was drawn in place of the bag: a warehouse. */
  deliver?(player: Player, prizes: { IId: number; N: number }[]): void;
}

const TIMES = [1, 1, 10, 50];
const WITH_CURRENCY = 1;
const LOG_LINES = 20;
const OWN_LOG = 1;
/** The log tells of every quality but `ORDINARY` as a rarity. */
const ORDINARY = 3;
const RARE_FROM = 5;

const hunts = (player: Player) => player.world.rules('hunts');
const freeTaken = daily(() => new Map<number, number>());
export const huntState = perRound(() => ({
  TotalTimes: 0,
  Score: 0,
  spent: 0,
  added: 0,
  log: [] as Sent<XunBaoLogEntry>[],
  exchanged: new Map<number, number>(),
}));

function huntFor(player: Player, actId: number): Hunt | undefined {
  const rules = hunts(player)[actId];
  return rules?.now ? { ...rules, ...rules.now(player) } : rules;
}

export const freeDraws = (player: Player, actId: number) =>
  hunts(player)[actId]?.free?.left(player) ??
  (tables.Cfg_ActXunBao[actId]?.MaxKeepFree ?? 0) - (freeTaken(player).get(actId) ?? 0);

/** For an activity whose badge tells of free draws. */
export const litByFreeDraws = (actId: number) => ({ lit: (player: Player) => freeDraws(player, actId) > 0 });

function takeFree(player: Player, actId: number, draws: number): void {
  const own = hunts(player)[actId]?.free;
  if (own) own.take(player, draws);
  else freeTaken(player).set(actId, (freeTaken(player).get(actId) ?? 0) + draws);
}

const poolOf = (player: Player, actId: number) =>
  Math.floor((hunts(player)[actId]?.pool ?? 0) + huntState(player, actId).added);

function logEntry(who: { Nick: string; WorldName: string }, prize: Prize, Timestamp: number) {
  const { ItemId, ItemCount, PrizeType, ExtParam: Percent } = prize;
  const quality = tables.Cfg_Item_Data[ItemId]?.Quality ?? 0;
  const ItemQuality = quality >= RARE_FROM ? quality : ORDINARY;
  const winner = { World: who.WorldName, Nick: who.Nick };
  return { ...winner, ItemId, ItemNum: ItemCount, ItemQuality, Timestamp, PrizeType, Percent };
}

/** Free draws first, then draw items, then currency for those that are missing. */
export function charge(player: Player, actId: number, need: number, payMode: number, draws = need): number {
  const row = tables.Cfg_ActXunBao[actId];
  if (!row) return TAG.closed;
  if (freeDraws(player, actId) >= need) {
    takeFree(player, actId, need);
    return TAG.done;
  }
  const missing = payMode === WITH_CURRENCY ? Math.max(0, need - countOf(player, row.OneTimeItemId)) : 0;
  const cost = [
    { IId: row.OneTimeItemId, N: need - missing },
    { IId: row.GoldType, N: missing * row.GoodsPrice },
  ];
  const tag = pay(
    player,
    cost.filter(({ N }) => N),
  );
  // What the buttons say is bought: the draw comes with it.
  const { id: IId, num } = String2Item(row.ExchangeDesc);
  if (!tag && IId) grant(player, { IId, N: num * draws });
  return tag;
}

function drawFor(player: Player, actId: number, rules: Hunt, times: number) {
  const { info = {}, deliver = grant } = rules;
  const state = huntState(player, actId);
  const { Type3ItemId, Type3ItemCount = 1, Type3ItemNeedTotalTimes, Score = 0 } = info;
  const { OncePercent = 0, OneTimeItemId = 0 } = tables.Cfg_ActXunBao[actId] ?? {};
  const rolls = rules.isOneThrow?.(player) ? 1 : times;
  const factor = (rules.isDouble?.(player) ? 2 : 1) * (times / rolls);
  const drawn = Array.from({ length: rolls }, (): DrawnPrize & { Pos: number } => {
    state.added += OncePercent / 100;
    const isGuaranteed = ++state.TotalTimes === Type3ItemNeedTotalTimes;
    if (isGuaranteed && Type3ItemId) return { ItemId: Type3ItemId, ItemCount: Type3ItemCount, Odd: 0, Pos: 0 };
    // What has been won may have left the list.
    const prizes = rules.prizesOf?.(player) ?? rules.prizes;
    const prize = draw(luck(player, `hunt${actId}`), prizes, ({ Odd }) => Odd) ?? prizes[0];
    const Pos = prizes.indexOf(prize) + 1;
    if (prize.PrizeType === POOL_SHARE) {
      const share = Math.floor((poolOf(player, actId) * (prize.ExtParam ?? 0)) / 100);
      state.added -= share;
      return { ...prize, ItemId: OneTimeItemId, ItemCount: Math.max(share, 1), Pos };
    }
    const outcome = rules.outcome?.(player, prize) ?? prize;
    return { ...outcome, ItemCount: outcome.ItemCount * factor, Pos };
  });
  state.Score += Score * times;
  // A throw may miss.
  const won = drawn.filter(({ ItemCount }) => ItemCount);
  state.log = [...state.log, ...won.map((prize) => logEntry(attrs(player), prize, secondsOf(player)))].slice(
    -LOG_LINES,
  );
  const before = new Set(itemsOf(player));
  deliver(
    player,
    won.map(({ ItemId, ItemCount }) => ({ IId: ItemId, N: ItemCount })),
  );
  const pieces = itemsOf(player).filter((item) => !before.has(item));
  /** What has joined a stack has none. */
  const takePiece = (itemId: number) => {
    const at = pieces.findIndex(({ IId }) => IId === itemId);
    return at < 0 ? undefined : pieces.splice(at, 1)[0];
  };
  const DrawPrize = drawn.map(({ ItemId, ItemCount, PrizeType, ExtParam: PrizeParam, Pos, State, IsHit }) => ({
    Prize: { ItemId, ItemNum: ItemCount },
    Item: takePiece(ItemId),
    Pos,
    PrizeType,
    PrizeParam,
    State,
    IsHit,
  }));
  return { DrawPrize, Score: state.Score, AddScore: Score * times };
}

export function tellCounters(player: Player, ActId: number): void {
  const DoublePrize = Number(Boolean(hunts(player)[ActId]?.isDouble?.(player)));
  const counters = {
    FreeTimes: freeDraws(player, ActId),
    TotalTimes: huntState(player, ActId).TotalTimes,
    DoublePrize,
  };
  player.send(ProtoId.S2CGetActXunBaoData_ID, {
    Tag: hunts(player)[ActId] ? TAG.done : TAG.closed,
    ActId,
    ...counters,
  });
}

function tellScore(player: Player, ActId: number): void {
  const rules = hunts(player)[ActId];
  player.send(ProtoId.S2CGetScoreXunBaoData_ID, {
    Tag: rules ? TAG.done : TAG.closed,
    ActId,
    Score: huntState(player, ActId).Score,
    FreeTimes: freeDraws(player, ActId),
    Amount: poolOf(player, ActId),
    Reward: [...claimedRewards(player, ActId)],
    ...rules?.score?.(player),
  });
}

const scoreLeft = (player: Player, actId: number) => huntState(player, actId).Score - huntState(player, actId).spent;

/** Some row of the exchange can be had for the score that is left. */
export const canExchange = (player: Player, actId: number) =>
  (tables.Cfg_ActXunExchange[actId] ?? []).some(
    ({ Id, Score, Limit }) =>
      Score <= scoreLeft(player, actId) && (!Limit || (huntState(player, actId).exchanged.get(Id) ?? 0) < Limit),
  );

function exchange(player: Player, actId: number, id: number, count: number): number {
  const row = tables.Cfg_ActXunExchange[actId]?.find(({ Id }) => Id === id);
  const { exchanged } = huntState(player, actId);
  const taken = exchanged.get(id) ?? 0;
  if (!row || !Number.isInteger(count) || count < 1) return TAG.failed;
  if (row.Limit && taken + count > row.Limit) return TAG.noTimes;
  if (scoreLeft(player, actId) < row.Score * count) return TAG.fewItems;
  huntState(player, actId).spent += row.Score * count;
  exchanged.set(id, taken + count);
  grant(player, { IId: row.ItemId, N: row.ItemNum * count });
  return TAG.done;
}

function crowdLog(player: Player, actId: number) {
  const random = randomFor(`huntLog${actId}`);
  const { prizes = [] } = huntFor(player, actId) ?? {};
  if (!prizes.length) return [];
  return NEIGHBOURS.slice(0, LOG_LINES).flatMap((who, index) => {
    const prize = draw(random, prizes, ({ ItemId, Odd }) => (ItemId > 0 ? Math.sqrt(Odd) : 0));
    return prize ? logEntry(who, prize, secondsOf(player) - 3600 - 431 * index) : [];
  });
}

/** The one draw routine of the treasure hunts. */
export default feature({
  client: 's/m/newAct/fndBao',
  /** It brings free draws. */
  onNewDay(player) {
    for (const actId of Object.keys(hunts(player)).map(Number)) {
      if (!isRunning(player, actId)) continue;
      tellCounters(player, actId);
      tellScore(player, actId);
    }
  },
  hunts: {
    [SAMPLE_HUNT]: {
      info: { TenTimeDiscount: 9, FiftyTimeDiscount: 8, Score: 1 },
      prizes: [
        [ITEM.lotus, 1, 1],
        [ITEM.trueFire, 1, 3],
        [ITEM.phoenixFeather, 1, 6],
        [ITEM.pearl, 1, 10],
        [ITEM.purplePill, 2, 15],
        [ITEM.shard, 3, 20],
        [ITEM.bluePill, 5, 20],
        [ITEM.silver, 5000, 25],
      ].map(([ItemId, ItemCount, Odd]) => ({ ItemId, ItemCount, Odd })),
    },
  },
  answers: {
    C2SGetActXunBaoInfo(player, { ActId }, respond) {
      const { prizes = [], info } = huntFor(player, ActId) ?? {};
      const { OneTimeItemId, GoodsPrice, GoldType } = tables.Cfg_ActXunBao[ActId] ?? {};
      const total = prizes.reduce((sum, { Odd }) => sum + Odd, 0);
      const XunBaoItem = prizes.map((prize, index) => ({
        Id: index + 1,
        SortId: index + 1,
        OddClient: `${Number(((100 * prize.Odd) / total).toFixed(2))}%`,
        ...prize,
      }));
      const Tag = total ? TAG.done : TAG.closed;
      respond({
        ...info,
        Tag,
        ActId,
        OneTimeItemId,
        GoodsPrice,
        GoldType,
        XunBaoItem,
      });
    },
    C2SGetActXunBaoData: (player, { ActId }) => tellCounters(player, ActId),
    C2SActXunBaoDraw(player, { ActId, Type, PayMode }, respond) {
      const isOver = entryOf(player, ActId) && !isRunning(player, ActId);
      const rules = isOver ? undefined : huntFor(player, ActId);
      const times = TIMES[Type];
      if (!rules || !times) return respond({ Tag: TAG.closed, ActId });
      const need = itemsFor(rules.info ?? {}, Math.max(1, Type));
      const cost = () => rules.spend?.(player, times, PayMode) ?? charge(player, ActId, need, PayMode, times);
      const Tag = rules.refusal?.(player, times) || cost();
      respond({ Tag, ActId, ...(!Tag && drawFor(player, ActId, rules, times)) });
      tellCounters(player, ActId);
      if (!Tag) rules.onDrawn?.(player, times);
      if (!Tag && rules.pool) player.send(ProtoId.S2CUpdateAmount_ID, { ActId, Amount: poolOf(player, ActId) });
    },
    C2SGetScoreXunBaoData: (player, { ActId }) => tellScore(player, ActId),
    C2SXBExchData(player, { ActId }, respond) {
      const { exchanged } = huntState(player, ActId);
      const Items = (tables.Cfg_ActXunExchange[ActId] ?? []).map(({ Id }) => ({ Id, Times: exchanged.get(Id) }));
      respond({ ActId, XunBaoScore: scoreLeft(player, ActId), Items });
    },
    C2SXBExchange: (player, { ActId, Id, Num }, respond) => respond({ ActId, Tag: exchange(player, ActId, Id, Num) }),
    C2SGetXunBaoLog(player, { ActId, Type }, respond) {
      const all = [...(Type === OWN_LOG ? [] : crowdLog(player, ActId).reverse()), ...huntState(player, ActId).log];
      respond({ ActId, Type, Log: all.slice(-LOG_LINES) });
    },
    C2SGetXunBaoScoreLog: (player, { ActId }, respond) => respond({ ActId, Log: huntState(player, ActId).log }),
  },
});
