/** The skin functions. The first two are also the `Type` of their skins. */
export enum SkinFn {
  fashion = 11080,
  outfit = 11081,
  fairyAscension = 33,
  fairyBoyPotential = 14006,
  companionTransform = 14091,
  mechaArmour = 15031,
}
