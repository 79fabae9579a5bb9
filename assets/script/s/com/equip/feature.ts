import type { Feature } from '#s/reg/Feature';
import { CEquipN } from './CEquipN';

/** Partners' equipment. */
export default { packets: () => CEquipN.I } satisfies Feature;
