import type { Feature } from '#s/reg/Feature';
import { OpnActN } from './OpnActN';

export default {
  packets: () => OpnActN.I,
} satisfies Feature;
