export enum TotalBadge {
  Total_Recharge = 488_000,
}

export const TOTAL_RULES = 20_209;
