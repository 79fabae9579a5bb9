import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { DICE_KIND } from './ids';
import { SGGZN } from './SGGZN';

/** Dice boards (四象仙途). */
export default {
  models: () => ActKinds.I.add(DICE_KIND, { page: 'p/m/newAct/sggz/CBZD' }),
  packets: () => SGGZN.I,
} satisfies Feature;
