export enum DrugFn {
  pills = 11079,
  godPills = 11092,
}

export enum DrugTab {
  pills,
  godPills,
}

export enum DrugBadge {
  /** + the kind, from 1. */
  Role_God_Drug = 425_550,
}

export enum GodOp {
  eat = 1,
  gradeUp,
}

export const GOD_KINDS = [1, 2, 3, 4];
/** As the item to eat: every pill that can be eaten. */
export const ALL_PILLS = 0;
export const GOD_RATE_WHOLE = 10_000;

/** `ofSkins` is what the stars of the role's skins add. */
export const pillLimit = (row: { Limit: number; RebornLimit: number }, rebirths: number, ofSkins: number) =>
  row.Limit + row.RebornLimit * rebirths + ofSkins;
