import type { Feature } from '#s/reg/Feature';
import { DragN } from './DragN';

/** Dragon veins of the divine domain. */
export default {
  packets: () => [DragN.I],
} satisfies Feature;
