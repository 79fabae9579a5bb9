/** The skin functions. The first two are also the `Type` of their skins. */
export enum SkinFn {
  fashion = 11080,
  outfit = 11081,
  fairyAscension = 33,
  fairyBoyPotential = 14006,
  companionTransform = 14091,
  mechaArmour = 15031,
  /** Their links carry the function type and a skin; the partners' also the owner. */
  gradeSkins = 108_000,
  partnerSkins = 108_001,
  /** The use button of a skin's item. */
  skinItem = 108_002,
}

export enum SkinBadge {
  Skin_Singles = 432_300,
}
