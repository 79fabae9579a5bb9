import { ActFn } from '#s/m/activy/ids';
import { ShelfKind, TitleState } from '#s/m/newAct/thmGft/kinds';
import { TIMED } from '#sandbox/activity/timedDays';
import {
  activity,
  actPrizes,
  dayOf,
  feature,
  GROUP,
  grant,
  isRunning,
  type Player,
  postMail,
  slice,
  startOfDay,
  TAG,
  tables,
  timetable,
} from '#sandbox/services';
import { CHAIN, giftsOnShelf, NOVELTY, SHELF, TITLE_GIFT } from '#table/themeGifts';
import { ProtoId } from '#types/proto';

const INTO_THE_BAG = 1;
const PAID = 2;
const CLAIMED = 3;
const FINISHED = 11;
const OFFERED_AT_ONCE = 6;
const REFRESHES = 3;
const ICONS: Partial<Record<number, string>> = { [NOVELTY]: 'theme-new' };

/** One title gift and one direct gift at a time, so that their buttons fit into the lobby's row. */
const sale = timetable({
  title: 'Theme gifts',
  phases: {
    soon: '00:00',
    pixiu: '8 00:00',
    amulet: '10 00:00',
    luckyCat: '12 00:00',
    bargain: '14 00:00',
    over: '15 00:00',
  },
  repeats: 'never',
  onPhase: tellAll,
});
type Phase = ReturnType<typeof sale.at>['phase'];
const DIRECT: Partial<Record<Phase, number[]>> = {
  pixiu: CHAIN,
  amulet: CHAIN,
  luckyCat: [NOVELTY],
  bargain: [NOVELTY],
};

const till = slice(() => ({
  paid: new Set<number>(),
  /** By gift id, the day on which its prize was taken. */
  taken: new Map<number, number>(),
  isQuiet: false,
  hasOpened: false,
  refreshed: { day: 0, times: 0 },
}));

function titleState(player: Player, giftId: number): TitleState {
  const { paid, taken } = till(player);
  if (taken.has(giftId)) return TitleState.taken;
  if (paid.has(giftId)) return TitleState.paid;
  const sold: Partial<Record<Phase, number>> = TITLE_GIFT;
  return sold[sale.at(player).phase] === giftId ? TitleState.onSale : TitleState.notYet;
}

function tellTitles(player: Player): void {
  const { phase, until } = sale.at(player);
  const TitleGift = Object.values(TITLE_GIFT).map((GoodId) => {
    const State = titleState(player, GoodId);
    const isPaid = State === TitleState.paid;
    return { GoodId, State, EndTimestamp: phase in TITLE_GIFT && !isPaid ? until : 0 };
  });
  player.send(ProtoId.S2CGetTitleGiftList_ID, { TitleGift });
}

/** The second of the chain follows the first at once, the third the second on the next day, if there is one. */
function hasBegun(player: Player, giftId: number): boolean {
  const { taken } = till(player);
  const at = CHAIN.indexOf(giftId);
  const before = taken.get(CHAIN[at - 1]);
  const isLastDay = sale.at(player).starts.luckyCat <= startOfDay(dayOf(player) + 1);
  return at <= 0 || (before !== undefined && (at === 1 || isLastDay || before < dayOf(player)));
}

function directGifts(player: Player): number[] {
  const { paid, taken } = till(player);
  const offered = DIRECT[sale.at(player).phase] ?? [];
  const waiting = [...CHAIN, NOVELTY].filter((id) => paid.has(id) && !taken.has(id));
  return [...new Set([...offered.filter((id) => hasBegun(player, id)), ...waiting])];
}

function tellDirect(player: Player): void {
  const { paid, taken, isQuiet, hasOpened } = till(player);
  const { pixiu, luckyCat, over } = sale.at(player).starts;
  const List = directGifts(player).map((id) => {
    const { BuyTimes: TotalTimes = 0, ...row } = tables.Cfg_DirectBuyGift_Data[id] ?? {};
    return {
      ...row,
      TotalTimes,
      IconImg: ICONS[id] ?? 'theme-sky',
      ...(id === NOVELTY ? { OpenTime: luckyCat, EndTime: over } : { OpenTime: pixiu, EndTime: luckyCat }),
      State: taken.has(id) ? FINISHED : paid.has(id) ? PAID : 0,
      BuyTimes: Number(paid.has(id)),
      OpenWin: Number(id === NOVELTY && !isQuiet && !hasOpened && !paid.has(id)),
    };
  });
  till(player).hasOpened ||= List.some(({ OpenWin }) => OpenWin);
  player.send(ProtoId.S2CDirectGift_ID, { List });
}

function tellAll(player: Player): void {
  tellTitles(player);
  tellDirect(player);
}

const shelfOf = (giftId: number) => Object.values(SHELF).find((shelf) => giftsOnShelf(shelf).includes(giftId));

/** What is paid for stays until it is taken, whatever a refresh brings. */
function onShelf(player: Player, shelf: number): number[] {
  const { paid, taken, refreshed } = till(player);
  const all = giftsOnShelf(shelf);
  if (shelf !== SHELF.timed) return all;
  const first = 2 * (dayOf(player) + refreshed.times);
  const offered = all.map((_, at) => all[(first + at) % all.length]).slice(0, OFFERED_AT_ONCE);
  return all.filter((id) => offered.includes(id) || (paid.has(id) && !taken.has(id)));
}

function tellShelf(player: Player, shelf: number): void {
  const { paid, taken } = till(player);
  const List = onShelf(player, shelf).map((GoodID) => ({
    GoodID,
    TotalTimes: 1,
    BuyTimes: Number(paid.has(GoodID)),
    State: taken.has(GoodID) ? CLAIMED : paid.has(GoodID) ? PAID : 0,
  }));
  if (shelf === SHELF.timed) player.send(ProtoId.S2CTimeShopGift_ID, { List });
  else player.send(ProtoId.S2CMoonlightBox_ID, { List });
}

function contentsOf(giftId: number): string {
  const row = tables.Cfg_ThemeGift_Data[giftId] ?? tables.Cfg_DirectBuyGift_Data[giftId];
  const items = (row?.ItemStr ?? '').split('|').map((entry) => entry.split(':').slice(0, 2).join(':'));
  return items.join('|');
}

function take(player: Player, giftId: number): number {
  const { paid, taken } = till(player);
  if (!paid.has(giftId) || taken.has(giftId)) return TAG.failed;
  taken.set(giftId, dayOf(player));
  grant(player, contentsOf(giftId));
  return TAG.done;
}

/** Undefined for a gift of another feature. */
export function takeDirectGift(player: Player, giftId: number): number | undefined {
  if (![...CHAIN, NOVELTY].includes(giftId)) return;
  const Tag = take(player, giftId);
  if (!Tag) tellDirect(player);
  return Tag;
}

function takeFromShelf(player: Player, giftId: number, shelf: number): number {
  const Tag = shelfOf(giftId) === shelf ? take(player, giftId) : TAG.failed;
  if (!Tag) tellShelf(player, shelf);
  return Tag;
}

function refresh(player: Player): number {
  const { refreshed } = till(player);
  if (!isRunning(player, SHELF.timed)) return TAG.over;
  if (refreshed.day !== dayOf(player)) {
    refreshed.day = dayOf(player);
    refreshed.times = 0;
  }
  if (refreshed.times >= REFRESHES) return TAG.noTimes;
  refreshed.times++;
  return TAG.done;
}

/** A shelf goes with its sale, and what is paid for and not taken must not go with it. */
const paidOn = (shelf: number) =>
  actPrizes(shelf, {
    reached: (player) =>
      giftsOnShelf(shelf)
        .filter((id) => till(player).paid.has(id))
        .map((Id) => ({ Id })),
    goods: (_, { Id }) => contentsOf(Id),
    taken: (player) => [...till(player).taken.keys()],
    take(player, ids) {
      for (const id of ids) till(player).taken.set(id, dayOf(player));
    },
  });

const shelf = (ActId: number, Type: number, Name: string) =>
  activity({
    ActId,
    Type,
    Name,
    container: GROUP.gifts,
    functionId: ActFn.activities,
    ...TIMED.gifts,
    claims: [paidOn(ActId)],
  });

/** The gifts that the lobby advertises, the timed shop and the moonlight box. All are paid for, and then taken. */
export default feature({
  client: 's/m/newAct/thmGft',
  timetables: [sale],
  activities: [
    shelf(SHELF.timed, ShelfKind.timed, '限时特卖'),
    shelf(SHELF.moonlight, ShelfKind.moonlight, '月光宝盒'),
  ],
  onVisit(player, { heralds }) {
    till(player).isQuiet = heralds === '0';
  },
  onLogin: tellDirect,
  onNewDay: tellDirect,
  refusesCharge(player, { GoodsId }) {
    const title = tables.Cfg_ThemeGift_Data[GoodsId];
    if (!title && !tables.Cfg_DirectBuyGift_Data[GoodsId]) return undefined;
    const home = shelfOf(GoodsId);
    const isOffered = home ? isRunning(player, home) : directGifts(player).includes(GoodsId);
    const isOnSale = title
      ? titleState(player, GoodsId) === TitleState.onSale
      : isOffered && !till(player).paid.has(GoodsId);
    return isOnSale ? TAG.done : TAG.closed;
  },
  onCharged(player, _yuan, goods) {
    const id = goods?.GoodsId ?? 0;
    const title = tables.Cfg_ThemeGift_Data[id];
    if (!title && !tables.Cfg_DirectBuyGift_Data[id]) return;
    till(player).paid.add(id);
    if (title && title.GiveType !== INTO_THE_BAG) {
      till(player).taken.set(id, dayOf(player));
      postMail(player, { title: title.GoodName, text: '感谢支持，礼包奖励请查收。', goods: title.ItemStr });
    }
    const home = shelfOf(id);
    if (title) tellTitles(player);
    else if (home) tellShelf(player, home);
    else tellDirect(player);
  },
  answers: {
    C2SGetTitleGiftList: tellTitles,
    C2SReceiveTitleGift(player, { GoodId }, respond) {
      const Tag = tables.Cfg_ThemeGift_Data[GoodId] ? take(player, GoodId) : TAG.failed;
      if (!Tag) tellTitles(player);
      respond({ Tag, GoodId });
    },
    C2STimeShopGift: (player) => tellShelf(player, SHELF.timed),
    C2SRefreshTimeShop: (player, _, respond) => respond({ Tag: refresh(player) }),
    C2SGetTimeShopGiftPrize: (player, { GiftId }, respond) =>
      respond({ Tag: takeFromShelf(player, GiftId, SHELF.timed) }),
    C2SMoonlightBox: (player) => tellShelf(player, SHELF.moonlight),
    C2SGetMoonlightBoxPrize: (player, { GiftId }, respond) =>
      respond({ Tag: takeFromShelf(player, GiftId, SHELF.moonlight) }),
  },
});
