import { Views } from '#m/ui/Views';
import type { Feature } from '#s/reg/Feature';
import { flyTargets } from '#s/uts/flyTargets';
import { AmeN } from './AmeN';

/** Quick tips: better equipment, items to use. */
export default {
  models() {
    flyTargets.wearTip = () => Views.Ame.I?.nItem.node;
  },
  packets: () => AmeN.I,
} satisfies Feature;
