export enum RealmBadge {
  /** The warehouse has something. */
  Red_BOSS_MJ_Store = 456_010,
  /** The further layers follow it. */
  Red_BOSS_MJ_1 = 456_011,
}

export const MOST_LAYERS = 14;

export const layerBadge = (layer: number) => RealmBadge.Red_BOSS_MJ_1 + layer - 1;
