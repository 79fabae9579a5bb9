import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import type { Feature } from '#s/reg/Feature';
import { CHANNEL_GIFT_KIND } from './kinds';
import { ZSFLN } from './ZSFLN';

/** Gift of the channel (专属福利). */
export default {
  models: () => ActKinds.I.add(CHANNEL_GIFT_KIND, { open: () => Views.ZSFL.Show() }),
  packets: () => ZSFLN.I,
} satisfies Feature;
