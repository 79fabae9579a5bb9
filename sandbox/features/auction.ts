import { AUCTIONS, AucState, BidLog, BidType, LotState } from '#s/m/newAct/aunHse/ids';
import {
  appoint,
  attrs,
  between,
  feature,
  grant,
  grantOrMail,
  luck,
  NEIGHBOURS,
  type Player,
  pay,
  postMail,
  rowsOf,
  secondsOf,
  setAttrs,
  slice,
  TAG,
  tables,
  timetable,
} from '#sandbox/services';
import { AUCTION_TAG } from '#table/auction';
import { ProtoId } from '#types/proto';

const RIVAL_SECONDS = 15;
/** How many times others raise the price of a lot before they leave it to the player. */
const RAISES = 2;

const house = timetable({
  title: 'Auction house',
  phases: { open: '10:00', closed: '22:00', delivered: '22:10' },
  onPhase(player, { phase, round }, before) {
    if (before.phase === 'open' && (phase !== 'open' || round !== before.round)) deliver(player);
    tellAuctions(player);
  },
});

const newLots = () =>
  rowsOf(tables.Cfg_Auction_Item).map(({ Id, AucId, StartPrice }, index) => ({
    GoodsId: Id,
    AucId,
    Bid: StartPrice,
    BidUserId: 0,
    BidNick: '',
    State: LotState.open,
    raises: 0,
    // Some have found their bidder before the player comes.
    ...(index % 3 === 1 && { BidUserId: NEIGHBOURS[index].UserId, BidNick: NEIGHBOURS[index].Nick }),
  }));
type Lot = ReturnType<typeof newLots>[number];

const fresh = (round: number) => ({
  round,
  lots: newLots(),
  logs: [] as { AucId: number; Time: number; GoodsId: number; LogType: BidLog; BidPrice: number }[],
});

const sales = slice(() => fresh(-1));

function sale(player: Player) {
  const own = sales(player);
  const { round, phase } = house.at(player);
  if (own.round === round) return own;
  Object.assign(own, fresh(round));
  if (phase !== 'open') deliver(player);
  return own;
}

const rowOf = (lot: Lot) => tables.Cfg_Auction_Item[lot.GoodsId]!;
const costOf = (lot: Lot, price: number) => `${rowOf(lot).CostItemId}:${price}`;
const prizeOf = (lot: Lot) => `${rowOf(lot).ItemID}:${rowOf(lot).ItemNum}`;
const isOwn = (player: Player, lot: Lot) => lot.BidUserId === attrs(player).UserId;

function tellAuctions(player: Player): void {
  const State = AucState[house.at(player).phase];
  player.send(ProtoId.S2CAllAucSimData_ID, { List: AUCTIONS.map(({ aucId }) => ({ AucId: aucId, State })) });
}

function tellLot(player: Player, { raises: _raises, AucId, ...goods }: Lot): void {
  player.send(ProtoId.S2CAucGoodsList_ID, { AucId, GoodsList: [goods] });
}

function log(player: Player, { AucId, GoodsId }: Lot, LogType: BidLog, BidPrice: number): void {
  sale(player).logs.unshift({ AucId, Time: secondsOf(player), GoodsId, LogType, BidPrice });
}

function lead(lot: Lot, { UserId, Nick }: { UserId: number; Nick: string }, price: number): void {
  lot.BidUserId = UserId;
  lot.BidNick = Nick;
  lot.Bid = price;
}

/** Somebody of the own server bids more, and the player has the money back. */
function outbid(player: Player, lot: Lot, price: number): void {
  if (house.at(player).phase !== 'open' || lot.State === LotState.sold || !isOwn(player, lot) || lot.Bid !== price)
    return;
  lot.raises++;
  log(player, lot, BidLog.outbid, price);
  grant(player, costOf(lot, price));
  lead(lot, NEIGHBOURS[between(luck(player, 'auction'), 0, NEIGHBOURS.length - 1)], price + rowOf(lot).AddPrice);
  tellLot(player, lot);
  const { functionId } = AUCTIONS.find(({ aucId }) => aucId === lot.AucId)!;
  setAttrs(player, { Auction_BeOvertaken: `${functionId}|${lot.AucId}` });
}

/** New lots take the place of all in that auction but those for which the player has the highest bid. */
export function putUpLots(player: Player, aucId: number): void {
  if (house.at(player).phase !== 'open') return;
  const own = sale(player);
  const isKept = (lot: Lot) => lot.AucId !== aucId || (isOwn(player, lot) && lot.State === LotState.open);
  const latest = newLots();
  own.lots = own.lots.map((lot, at) => (isKept(lot) ? lot : latest[at]));
  for (const lot of own.lots) if (lot.AucId === aucId) tellLot(player, lot);
}

function bid(player: Player, lot: Lot): number {
  if (isOwn(player, lot)) return AUCTION_TAG.leading;
  const price = lot.Bid + rowOf(lot).AddPrice;
  const Tag = pay(player, costOf(lot, price));
  if (Tag) return Tag;
  lead(lot, attrs(player), price);
  log(player, lot, BidLog.bid, price);
  if (lot.raises < RAISES) appoint(player, RIVAL_SECONDS, () => outbid(player, lot, price));
  return TAG.done;
}

function buy(player: Player, lot: Lot): number {
  const { OnePrice } = rowOf(lot);
  // The own bid is paid already.
  const rest = OnePrice - (isOwn(player, lot) ? lot.Bid : 0);
  const Tag = pay(player, costOf(lot, rest));
  if (Tag) return Tag;
  lead(lot, attrs(player), OnePrice);
  lot.State = LotState.sold;
  log(player, lot, BidLog.purchase, OnePrice);
  grantOrMail(player, prizeOf(lot));
  return TAG.done;
}

/** The auctions have ended: what the player leads is theirs. */
function deliver(player: Player): void {
  for (const lot of sales(player).lots) {
    if (lot.State === LotState.sold || !lot.BidUserId) continue;
    lot.State = LotState.sold;
    if (isOwn(player, lot))
      postMail(player, { title: '竞拍成功', text: '恭喜你以最高价拍得以下物品，请查收。', goods: prizeOf(lot) });
  }
  if (attrs(player).Auction_BeOvertaken) setAttrs(player, { Auction_BeOvertaken: '' });
}

/** Two auctions that open each day. Others bid against the player. */
export default feature({
  client: 's/m/newAct/aunHse',
  timetables: [house],
  onLogin: tellAuctions,
  answers: {
    C2SAllAucSimData: tellAuctions,
    C2SAuctionInfo(player, { AucId }, respond) {
      const GoodsList = sale(player)
        .lots.filter((lot) => lot.AucId === AucId)
        .map(({ raises: _raises, AucId: _auction, ...goods }) => goods);
      const EndTimestamp = house.at(player).starts.closed;
      const Tag = GoodsList.length ? TAG.done : TAG.failed;
      respond({ Tag, AucId, EndTimestamp, GoodsList });
    },
    C2SBidding(player, { AucId, GoodsId, BidType: type }, respond) {
      const lot = sale(player).lots.find((other) => other.AucId === AucId && other.GoodsId === GoodsId);
      const isOpen = house.at(player).phase === 'open';
      const act = type === BidType.purchase ? buy : bid;
      const open = isOpen && lot?.State === LotState.open ? lot : undefined;
      const Tag = open ? act(player, open) : isOpen && lot ? AUCTION_TAG.sold : TAG.closed;
      respond({ Tag, BidType: type });
      if (lot) tellLot(player, lot);
    },
    C2SGetBiddingLog(player, { AucId }, respond) {
      const Logs = sale(player).logs.filter((entry) => entry.AucId === AucId);
      respond({ AucId, Logs });
    },
    C2SAuctionBeOvertaken(player, { AucId }) {
      const isIts = attrs(player).Auction_BeOvertaken.endsWith(`|${AucId}`);
      if (isIts) setAttrs(player, { Auction_BeOvertaken: '' });
    },
  },
});
