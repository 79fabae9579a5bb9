import type { Feature } from '#s/reg/Feature';
import { QieCuoN } from './QieCuoN';

export default { packets: () => QieCuoN.I } satisfies Feature;
