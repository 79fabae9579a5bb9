/** A prize with its chance, as the two popups show it. */
export interface ShownPrize {
  ItemId: number;
  ItemNum: number;
  OddClient: string;
  Sort: number;
}
