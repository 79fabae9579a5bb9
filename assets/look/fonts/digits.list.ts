import type { Ink } from '#look/interface/parts/words';

export const DIGIT_SIGNS = '0123456789+-.,:/%xX万亿';

/** Bitmap fonts by path, with the label size up to which they are crisp. */
export const DIGITS: Record<string, [ink: Ink, size: number]> = {
  'e/prefab/zhandoupiaozi/bjZiFont': ['fire', 52],
  'f/num/crit': ['fire', 52],
  'f/num/hurt': ['red', 40],
  'f/num/skill': ['purple', 44],
  'f/num/heal': ['green', 40],
  'f/num/shield': ['blue', 36],
  'f/num/power': ['gold', 40],
  'f/num/plain': ['white', 32],
  'f/vip/vipUpFont': ['gold', 64],
  'f/vip/svipUpFont': ['purple', 64],
};
