import type { Feature } from '#s/reg/Feature';
import { ChtN } from './ChtN';

export default { packets: () => ChtN.I } satisfies Feature;
