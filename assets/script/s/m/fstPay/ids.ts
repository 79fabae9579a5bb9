export enum FirstPayFn {
  firstRecharge = 116,
}

export enum FirstPayBadge {
  FirstPay_Prize = 476_302,
}

/** `FirstRechargeGiftStateNew`. */
export enum FirstPayState {
  offered,
  bought,
  allClaimed,
}

/** `FirstRechargeInvest_FinishFlag`. */
export enum InvestFlag {
  running,
  prizeWaits,
  finished,
}

/** The `MallType` of the first recharge's goods. */
export const FIRST_PAY_MALL = 2;
