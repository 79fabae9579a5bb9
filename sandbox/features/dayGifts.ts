import { LAST_PLAIN_VIP } from '#m/uts/numbers';
import { ActFn } from '#s/m/activy/ids';
import { Area, ENTRANCE_KIND } from '#s/m/activy/kinds';
import { GiftKind, GiftState } from '#s/m/newAct/gftAct/kinds';
import {
  activity,
  attrs,
  daily,
  feature,
  grant,
  isRunning,
  type Player,
  serverAge,
  slice,
  TAG,
} from '#sandbox/services';
import { PAID, SALES, WHOLE_SVIP_PACK } from '#table/paidOffers';
import { ProtoId } from '#types/proto';

type Offer = (typeof SALES)[number][number];

const CLAIM_DAYS = 7;

const boughtToday = daily(() => new Set<number>());
/** The gifts that are paid for and not claimed. They outlast the day. */
const unclaimed = slice(() => new Set<number>());
/** The daily-claim pack: the server day on which it begins, and how many of its days are claimed. */
const subscription = slice(() => ({ from: 0, claimed: 0 }));

const store = slice(() => ({ isIos: false }));

function offersOf(player: Player, actId: number): Offer[] {
  const ofOtherStore = store(player).isIos ? WHOLE_SVIP_PACK.elsewhere : WHOLE_SVIP_PACK.onIos;
  return (SALES[actId] ?? []).filter(({ Gid }) => Gid !== ofOtherStore);
}

const today = (player: Player) => serverAge(player).ServerOpenAge;
const ofKind = (actId: number, kind: GiftKind) => SALES[actId].filter(({ GoodType }) => GoodType === kind);
const hasBought = (player: Player, actId: number, kind: GiftKind) =>
  ofKind(actId, kind).some(({ Gid }) => boughtToday(player).has(Gid));

function coversToday(player: Player, actId: number): boolean {
  const { from } = subscription(player);
  return actId === PAID.dayGift && from > 0 && today(player) >= from && today(player) < from + CLAIM_DAYS;
}

function subscriptionState(player: Player): GiftState {
  const { from, claimed } = subscription(player);
  if (!from) return GiftState.buyable;
  if (claimed < CLAIM_DAYS) return from + claimed <= today(player) ? GiftState.claimable : GiftState.bought;
  return coversToday(player, PAID.dayGift) ? GiftState.claimed : GiftState.buyable;
}

function stateOf(player: Player, actId: number, { Gid, GoodType, vip }: Offer): [state: GiftState, why?: string] {
  if (GoodType === GiftKind.dailyClaim) return [subscriptionState(player)];
  if (unclaimed(player).has(Gid)) return [GiftState.claimable];
  if (boughtToday(player).has(Gid)) return [GiftState.claimed];
  if (coversToday(player, actId)) return [GiftState.bought, '已包含在七日连购中'];
  if (hasBought(player, actId, GiftKind.whole)) return [GiftState.bought, '已包含在全包中'];
  if (attrs(player).VipLevel < vip) return [GiftState.barred, `SVIP${vip - LAST_PLAIN_VIP}可购买`];
  const isBroken = GoodType === GiftKind.whole && hasBought(player, actId, GiftKind.single);
  return isBroken ? [GiftState.barred, '今日已购买单个礼包'] : [GiftState.buyable];
}

function tell(player: Player, Aid: number): void {
  const { from, claimed } = subscription(player);
  const isKept = subscriptionState(player) !== GiftState.buyable;
  const RecRcord = Array.from({ length: claimed }, (_, Day) => ({ Day, State: 1 }));
  const List = (isRunning(player, Aid) ? offersOf(player, Aid) : []).map((offer) => {
    const [CanBuy, LimConDes] = stateOf(player, Aid, offer);
    const days = offer.GoodType === GiftKind.dailyClaim && {
      ExistDay: CLAIM_DAYS,
      ...(isKept && { BuyDay: from, RecRcord }),
    };
    return { ...offer, ...days, CanBuy, LimConDes };
  });
  player.send(ProtoId.S2CGetActGiftNewList_ID, { Aid, List });
}

function tellAll(player: Player): void {
  for (const actId of [PAID.dayGift, PAID.svipGift]) if (isRunning(player, actId)) tell(player, actId);
}

function find(goodsId = 0): [actId: number, offer: Offer] | undefined {
  for (const [actId, offers] of Object.entries(SALES)) {
    const offer = offers.find(({ Gid }) => Gid === goodsId);
    if (offer) return [Number(actId), offer];
  }
}

const entrance = (ActId: number, Type: number, Name: string, when?: (player: Player) => boolean) =>
  activity({
    ActId,
    Type,
    Name,
    area: Area.second,
    functionId: ActFn.activities,
    when,
    lit: (player) => offersOf(player, ActId).some((offer) => stateOf(player, ActId, offer)[0] === GiftState.claimable),
  });

/** The two gift tabs of the recharge window. A gift is paid for, and then claimed. */
export default feature({
  client: 's/m/newAct/gftAct',
  visits: [
    { title: 'SVIP gifts: all within reach', query: { veteran: 1, vip: 13 } },
    { title: 'SVIP gifts: at the prices of the iOS store', query: { veteran: 1, vip: 13, shell: 'ios', iap: 1 } },
  ],
  onVisit(player, { shell, iap }) {
    store(player).isIos = shell === 'ios' && Boolean(iap);
  },
  activities: [
    entrance(PAID.dayGift, ENTRANCE_KIND.dayGift, '每日礼包'),
    // Nobody else could buy any of them.
    entrance(PAID.svipGift, ENTRANCE_KIND.svipGift, '至尊礼包', (player) => attrs(player).VipLevel > LAST_PLAIN_VIP),
  ],
  onNewDay: tellAll,
  onVip: tellAll,
  refusesCharge(player, { GoodsId }) {
    const sale = find(GoodsId);
    const isOffered = !sale || (isRunning(player, sale[0]) && stateOf(player, ...sale)[0] === GiftState.buyable);
    return isOffered ? TAG.done : TAG.closed;
  },
  onCharged(player, _yuan, goods) {
    const [actId, offer] = find(goods?.GoodsId) ?? [];
    if (!actId || !offer) return;
    if (offer.GoodType === GiftKind.dailyClaim) {
      const from = today(player) + Number(hasBought(player, actId, GiftKind.whole));
      Object.assign(subscription(player), { from, claimed: 0 });
    } else for (const ids of [boughtToday(player), unclaimed(player)]) ids.add(offer.Gid);
    tell(player, actId);
  },
  answers: {
    C2SGetActGiftNewList: (player, { Aid }) => tell(player, Aid),
    C2SActGiftNewReceive(player, { Aid, Gid }, respond) {
      const [actId, offer] = find(Gid) ?? [];
      if (!offer || actId !== Aid || stateOf(player, Aid, offer)[0] !== GiftState.claimable)
        return respond({ Tag: TAG.failed, Aid });
      if (offer.GoodType === GiftKind.dailyClaim) subscription(player).claimed++;
      unclaimed(player).delete(Gid);
      const contents = offer.GoodType === GiftKind.single ? [offer] : ofKind(Aid, GiftKind.single);
      grant(player, contents.map(({ ItemStr }) => ItemStr).join('|'));
      tell(player, Aid);
      respond({ Aid });
    },
  },
});
