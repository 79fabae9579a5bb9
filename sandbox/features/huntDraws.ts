import {
  attrs,
  countOf,
  daily,
  draw,
  feature,
  grant,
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
import { ProtoId, type S2CGetActXunBaoInfo, type Sent, type XunBaoLogEntry, type XunBaoPrize } from '#types/proto';

type Prize = Pick<XunBaoPrize, 'ItemId' | 'ItemCount' | 'Odd'> & Partial<XunBaoPrize>;

/** Its draw item, price and free draws a day are its row of `Cfg_ActXunBao`. */
export interface Hunt {
  /** `Odd` is the weight; the chances shown follow from it. */
  prizes: Prize[];
  /** For odds that change. */
  prizesNow?(player: Player): Prize[];
  /** A tag above 0 forbids the draw. */
  refusal?(player: Player): number;
  onDrawn?(player: Player): void;
  /** Discounts, score and guaranteed prize. */
  info?: Sent<S2CGetActXunBaoInfo>;
  /** For a hunt whose slots the player fills: in place of `prizes`, when he draws. */
  prizesOf?(player: Player): Prize[];
  /** For a hunt whose draws are earned: in place of the price. It answers a `TAG`. */
  spend?(player: Player, draws: number): number;
  /** Takes what was drawn in place of the bag: a warehouse. */
  deliver?(player: Player, prizes: { IId: number; N: number }[]): void;
}

const TIMES = [1, 1, 10, 50];
const WITH_CURRENCY = 1;
const LOG_LINES = 20;
const OWN_LOG = 1;
/** The log tells of every quality but `ORDINARY` as a rarity. */
const [ORDINARY, RARE_FROM] = [3, 5];

const hunts = new Map<number, Hunt>();
const freeTaken = daily(() => new Map<number, number>());
export const huntState = perRound(() => ({ TotalTimes: 0, Score: 0, log: [] as Sent<XunBaoLogEntry>[] }));

/** Call it at the top of a feature's module. */
export const hunt = (actId: number, rules: Hunt) => void hunts.set(actId, rules);

function huntFor(player: Player, actId: number): Hunt | undefined {
  const rules = hunts.get(actId);
  return rules?.prizesNow ? { ...rules, prizes: rules.prizesNow(player) } : rules;
}

export const freeDraws = (player: Player, actId: number) =>
  (tables.Cfg_ActXunBao[actId]?.MaxKeepFree ?? 0) - (freeTaken(player).get(actId) ?? 0);

function logEntry(who: { Nick: string; WorldName: string }, { ItemId, ItemCount }: Prize, Timestamp: number) {
  const quality = tables.Cfg_Item_Data[ItemId]?.Quality ?? 0;
  const ItemQuality = quality >= RARE_FROM ? quality : ORDINARY;
  return { World: who.WorldName, Nick: who.Nick, ItemId, ItemNum: ItemCount, ItemQuality, Timestamp };
}

/** Free draws first, then draw items, then currency for those that are missing. */
function charge(player: Player, actId: number, need: number, payMode: number): number {
  const row = tables.Cfg_ActXunBao[actId];
  if (!row) return TAG.closed;
  if (freeDraws(player, actId) >= need) {
    freeTaken(player).set(actId, (freeTaken(player).get(actId) ?? 0) + need);
    return TAG.done;
  }
  const missing = payMode === WITH_CURRENCY ? Math.max(0, need - countOf(player, row.OneTimeItemId)) : 0;
  const cost = [
    { IId: row.OneTimeItemId, N: need - missing },
    { IId: row.GoldType, N: missing * row.GoodsPrice },
  ];
  return pay(
    player,
    cost.filter(({ N }) => N),
  );
}

function drawFor(player: Player, actId: number, rules: Hunt, times: number) {
  const { info = {}, deliver = grant } = rules;
  const prizes = rules.prizesOf?.(player) ?? rules.prizes;
  const state = huntState(player, actId);
  const { Type3ItemId, Type3ItemCount = 1, Type3ItemNeedTotalTimes, Score = 0 } = info;
  const drawn = Array.from({ length: times }, (): Prize => {
    const isGuaranteed = ++state.TotalTimes % (Type3ItemNeedTotalTimes || Infinity) === 0;
    if (isGuaranteed && Type3ItemId) return { ItemId: Type3ItemId, ItemCount: Type3ItemCount, Odd: 0 };
    return draw(luck(player, `hunt${actId}`), prizes, ({ Odd }) => Odd) ?? prizes[0];
  });
  state.Score += Score * times;
  state.log = [...state.log, ...drawn.map((prize) => logEntry(attrs(player), prize, secondsOf(player)))].slice(
    -LOG_LINES,
  );
  deliver(
    player,
    drawn.map(({ ItemId, ItemCount }) => ({ IId: ItemId, N: ItemCount })),
  );
  const DrawPrize = drawn.map((prize) => ({
    ...{ Prize: { ItemId: prize.ItemId, ItemNum: prize.ItemCount }, Pos: prizes.indexOf(prize) + 1 },
    ...{ PrizeType: prize.PrizeType, PrizeParam: prize.ExtParam },
  }));
  return { DrawPrize, Score: state.Score, AddScore: Score * times };
}

function tellCounters(player: Player, ActId: number): void {
  const counters = { FreeTimes: freeDraws(player, ActId), TotalTimes: huntState(player, ActId).TotalTimes };
  player.send(ProtoId.S2CGetActXunBaoData_ID, { Tag: hunts.has(ActId) ? TAG.done : TAG.closed, ActId, ...counters });
}

function crowdLog(player: Player, actId: number) {
  const random = randomFor(`huntLog${actId}`);
  return NEIGHBOURS.slice(0, LOG_LINES).flatMap((who, index) => {
    const prize = draw(random, hunts.get(actId)?.prizes ?? [], ({ ItemId, Odd }) => (ItemId ? Math.sqrt(Odd) : 0));
    return prize ? logEntry(who, prize, secondsOf(player) - 3600 - 431 * index) : [];
  });
}

hunt(SAMPLE_HUNT, {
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
});

/** The one draw routine of the treasure hunts. */
export default feature({
  answers: {
    C2SGetActXunBaoInfo(player, { ActId }) {
      const { prizes = [], info } = huntFor(player, ActId) ?? {};
      const { OneTimeItemId, GoodsPrice, GoldType } = tables.Cfg_ActXunBao[ActId] ?? {};
      const total = prizes.reduce((sum, { Odd }) => sum + Odd, 0);
      const XunBaoItem = prizes.map((prize, index) => ({
        ...{ Id: index + 1, SortId: index + 1, OddClient: `${Number(((100 * prize.Odd) / total).toFixed(2))}%` },
        ...prize,
      }));
      const Tag = total ? TAG.done : TAG.closed;
      player.send(ProtoId.S2CGetActXunBaoInfo_ID, {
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
    C2SActXunBaoDraw(player, { ActId, Type, PayMode }) {
      const [rules, times] = [huntFor(player, ActId), TIMES[Type]];
      if (!rules || !times) return player.send(ProtoId.S2CActXunBaoDraw_ID, { Tag: TAG.closed, ActId });
      const discount = [0, 0, rules.info?.TenTimeDiscount, rules.info?.FiftyTimeDiscount][Type] || 10;
      const cost = () =>
        rules.spend?.(player, times) ?? charge(player, ActId, Math.ceil((times * discount) / 10), PayMode);
      const Tag = rules.refusal?.(player) || cost();
      player.send(ProtoId.S2CActXunBaoDraw_ID, { Tag, ActId, ...(!Tag && drawFor(player, ActId, rules, times)) });
      tellCounters(player, ActId);
      if (!Tag) rules.onDrawn?.(player);
    },
    C2SGetXunBaoLog(player, { ActId, Type }) {
      const all = [...(Type === OWN_LOG ? [] : crowdLog(player, ActId).reverse()), ...huntState(player, ActId).log];
      player.send(ProtoId.S2CGetXunBaoLog_ID, { ActId, Type, Log: all.slice(-LOG_LINES) });
    },
    C2SGetXunBaoScoreLog(player, { ActId }) {
      player.send(ProtoId.S2CGetXunBaoScoreLog_ID, { ActId, Log: huntState(player, ActId).log });
    },
  },
});
