import { RId } from '#s/m/redDot/RId';

/** The functions that lead to the auctions. */
export enum AuctionFn {
  sky = 11064,
  gate = 122_650,
}

export enum PMH_TYPE {
  /** What the sky tower's boss leaves behind. */
  ONE = 1,
  /** The finds of the demon gate. */
  TWO,
}

/** The window's tabs: what must be open for each. */
export const AUCTIONS = [
  { aucId: PMH_TYPE.ONE, opensWith: 11059, functionId: AuctionFn.sky, badge: RId.Auc_1, banner: 'auction' },
  { aucId: PMH_TYPE.TWO, opensWith: 11066, functionId: AuctionFn.gate, badge: RId.Auc_2, banner: 'auction-gate' },
] as const;

export enum AucState {
  hidden,
  open,
  /** From here on nobody can bid. */
  closed = 4,
  delivered,
}

export enum LotState {
  open = 1,
  sold,
}

export enum BidType {
  bid = 1,
  purchase,
}

export enum BidLog {
  outbid,
  bid,
  purchase,
}

export const AUCTION_RULES = 122_650;
