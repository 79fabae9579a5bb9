export enum CpState {
  ahead,
  current,
  passed,
}

/** Of a checkpoint's box, and of its elf's goods. */
export enum OfferState {
  notYet,
  open,
  had,
}

export const FOREST_RULES = 20169;
export const FOREST_ART = 'i/m/fuBen/xlsl/';
export const FULL_LIFE = 100;
export const PET_POSITIONS = [1, 2, 3];
/** The `BuffEffect` that raises the attribute `Param1` by `Param2` ten-thousandths. */
export const RAISES_ATTRIBUTE = 5;
export const VIP_FUNCTION = 113;
