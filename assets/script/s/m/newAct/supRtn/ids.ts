export enum RebateBadge {
  Rebates = 488_050,
}

/** The activities that give back what was recharged or spent, and those that bind an account. */
export enum RebateActId {
  Rebate1 = 122_051,
  Rebate2,
  Rebate3,
  RebateBig,
  RebateSup,
  RebateSup2,
  RebateGifg,
  BindPhone,
  BindPhone1,
  FocusMp0,
}
