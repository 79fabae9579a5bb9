export enum ForgeFn {
  forge = 30,
  strengthen = 11034,
  wash = 11035,
  starUp = 11038,
  build = 11040,
  divine = 11044,
  refine = 107_300,
  inlay = 107_301,
  gems = 107_302,
  soul = 107_303,
  gilding = 107_304,
  runes = 107_305,
}

/** Deeds that tasks can count. */
export enum ForgeCounter {
  strengthenings = 107_300,
}

export enum ForgeBadge {
  /** + tab. */
  Forge_Tab = 428_800,
  /** + the gem type's place in `GEM_TYPES`. */
  Forge_GemType = 428_820,
  /** + rebirth. */
  Forge_StarUp = 428_840,
  /** + 50 x the system's place in the recipes + level. */
  Forge_Build = 428_900,
}
