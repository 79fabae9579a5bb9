/** What client and server must both know of the bag. */
import { getL, getR } from '#m/uts/packedNumbers';

/** The items that are no items: the role attribute that holds their count. */
export const CURRENCY_ATTRS = {
  1: 'Coin3',
  2: 'Coin4',
  3: 'Coin1',
  5: 'Coin11',
  9: 'Coin9',
  10: 'Coin10',
  52: 'Coin8',
  55: 'Coin6',
  56: 'Coin7',
  71: 'SectPrestige',
  78: 'Shenyu_Military',
} as const;

export const PLACES_PER_EXTENSION = 5;
export const MOST_EXTENSIONS = 160;

/** The level of a piece's row in words: "30级", "2转". */
export function wearLevelText(pieceLevel: number, unit = '级'): string {
  const rebirth = getR(pieceLevel) ? `${getR(pieceLevel)}转` : '';
  return getL(pieceLevel) ? `${rebirth}${getL(pieceLevel)}${unit}` : rebirth;
}
