export const CASH_KIND = 119_440;
export const FEN_PER_YUAN = 100;

export enum CashType {
  jade = 1,
  cash,
}

export enum CashCondition {
  level = 1,
  balance,
}

/** Client messages. */
export const CHANNEL_RULES = { jade: 20_216, cash: 20_217, cashPackets: 20_218, redBag: 20_162 } as const;

export enum LiveStatus {
  notMet = 1,
  claimable,
  claimed,
}
