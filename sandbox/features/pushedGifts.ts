import { HOUR } from '#m/uts/timeUnits';
import { JADE_GIFT, PushFn, PushState } from '#s/m/pushGf/ids';
import {
  feature,
  grant,
  isInGame,
  isOpen,
  type Player,
  pay,
  secondsOf,
  slice,
  TAG,
  tables,
  userData,
} from '#sandbox/services';
import { PUSHED } from '#table/privilegeCard';
import { ProtoId, type PushGift } from '#types/proto';
import { takeDirectGift } from './themeGifts';

/** They are offered once, when their function opens: for so many seconds, and under which icon. */
const OFFERS: [id: number, seconds: number, icon: string][] = [
  [PUSHED.growth, 2 * HOUR, 'push-money'],
  [PUSHED.pet, 12 * HOUR, 'push-lotus'],
  [PUSHED.flash, 600, 'push-flash'],
  [PUSHED.pills, 2 * HOUR, 'push-jade'],
  [PUSHED.forge, 6 * HOUR, 'push-forge'],
];

const gifts = slice(() => new Map<number, PushGift>());

function setStatus(player: Player, gift: PushGift, status: PushState): void {
  gift.status = status;
  userData(player).pushGiftList = [...gifts(player).values()].filter((known) => known.status);
  if (isInGame(player)) player.send(ProtoId.S2CAutoPushGift_ID, gift);
}

function follow(player: Player): void {
  const all = gifts(player);
  for (const gift of all.values()) {
    if (!gift.status || gift.EndTime > secondsOf(player)) continue;
    if (gift.status === PushState.paid) handOver(player, gift);
    else setStatus(player, gift, PushState.withdrawn);
  }
  if (all.size || !isOpen(player, PushFn.pushedGifts)) return;
  for (const [Id, seconds, IconSrc] of OFFERS) {
    const GiftType = tables.Cfg_PushGift_Data[Id]?.CostItemId ? JADE_GIFT : 1;
    const gift = { Id, GiftType, IconSrc, EndTime: secondsOf(player) + seconds, status: PushState.offered };
    all.set(Id, gift);
    setStatus(player, gift, PushState.offered);
  }
}

function offered(player: Player, id: number): PushGift | undefined {
  const gift = gifts(player).get(id);
  return gift?.status === PushState.offered && gift.EndTime > secondsOf(player) ? gift : undefined;
}

function handOver(player: Player, gift: PushGift): void {
  grant(player, tables.Cfg_PushGift_Data[gift.Id]?.ItemStr ?? '');
  setStatus(player, gift, PushState.withdrawn);
}

/** Gifts for a limited time: some for money or gold diamonds, some for jade. */
export default feature({
  client: 's/m/pushGf',
  onLogin: follow,
  afterChange: follow,
  refusesCharge: (player, { GoodsId }) =>
    tables.Cfg_PushGift_Data[GoodsId] && !offered(player, GoodsId) ? TAG.closed : TAG.done,
  onCharged(player, _yuan, goods) {
    const gift = goods && gifts(player).get(goods.GoodsId);
    if (gift) setStatus(player, gift, PushState.paid);
  },
  answers: {
    C2SPushGiftShopBuy(player, { GoodsId, Num }, respond) {
      const gift = offered(player, GoodsId);
      const row = tables.Cfg_PushGift_Data[GoodsId];
      const Tag =
        gift && row?.CostItemId && Num === 1 ? pay(player, { IId: row.CostItemId, N: row.CostItemNum }) : TAG.closed;
      respond({ Tag, GoodsId });
      if (gift && !Tag) handOver(player, gift);
    },
    C2SGetDirectGiftPrize(player, { GoodID }, respond) {
      const taken = takeDirectGift(player, GoodID);
      if (taken !== undefined) return respond({ Tag: taken, GoodID });
      const gift = gifts(player).get(GoodID);
      const isPaid = gift?.status === PushState.paid;
      respond({ Tag: isPaid ? TAG.done : TAG.failed, GoodID });
      if (isPaid) handOver(player, gift);
    },
  },
});
