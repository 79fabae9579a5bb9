/** The kinds of the festival's games. */
export enum FestivalKind {
  bags = 120_501,
  wheels,
  fireworks,
}

/** The `BuyType` of a lucky bag. */
export enum BagPrice {
  item = 1,
  money,
}

/** The `Types` of the bag that is bought with medals from the other bags. */
export const MEDAL_BAG = 2;
