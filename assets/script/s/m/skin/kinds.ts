/** The fixed numbers of role skins and suits, and the text in which the server keeps the outfit suits. */
import { str2ArrayEx } from '#m/uts/itemTexts';

/** The kind of a suit's row. */
export enum SKINTYPE {
  /** Single role skins, which have no suit row. */
  SZ = 0,
  /** Immortal outfits: two bonuses, then levels. The figure is whole, without mount, weapon and wings. */
  XZ = 1,
  /** Role skin, mount, wings and weapon, owned as one. */
  HD = 2,
  /** Role skin, weapon, wings and mount, with bonuses for two, three and four parts. */
  SZT = 3,
  YYT = 4,
  RYXZ = 5,
}

export const isOutfit = (kind: number) => kind === SKINTYPE.XZ || kind === SKINTYPE.RYXZ;
export const isFashionSuit = (kind: number) => kind === SKINTYPE.SZT || kind === SKINTYPE.YYT;

/** Where the parts of a worn suit show, in the order of its row. */
export const FASHION_SLOTS = ['Show_Role_Skin', 'Show_God_Skin', 'Show_Wing_Skin', 'Show_Horse_Skin'] as const;
export const HD_SLOTS = ['Show_Role_Skin', 'Show_Horse_Skin', 'Show_Wing_Skin', 'Show_God_Skin'] as const;

export enum BonusState {
  Lacking,
  CanActivate,
  Active,
}

export enum ExtState {
  Idle,
  /** It can be unlocked or raised. */
  Ready,
  Top,
}

export const SPIRIT_PILL = 2200502;

export interface OutfitState {
  /** 1 once the bonus for that many parts is active. */
  ActNum2: number;
  ActNum4: number;
  /** -1 until both are. */
  Level: number;
}

/** Reads the role attribute `SkinSuitState`: "suit:two:four:level|...". */
export function outfitState(text: string, suitId: number): OutfitState {
  const [, ActNum2 = 0, ActNum4 = 0, Level = -1] = str2ArrayEx(text).find(([id]) => id === suitId) ?? [];
  return { ActNum2, ActNum4, Level };
}
