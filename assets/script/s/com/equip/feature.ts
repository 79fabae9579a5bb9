import type { Feature } from '#s/reg/Feature';
import { CEquipN } from './CEquipN';

export default { packets: () => CEquipN.I } satisfies Feature;
