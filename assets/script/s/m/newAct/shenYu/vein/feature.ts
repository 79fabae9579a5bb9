import type { Feature } from '#s/reg/Feature';
import { DragN } from './DragN';

export default {
  packets: () => [DragN.I],
} satisfies Feature;
