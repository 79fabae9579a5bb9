import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { CHANNEL_GIFT_KIND } from './kinds';

export default {
  ZSFL: { query: { veteran: 1, kitLogin: '{"channel_id":9}' }, open: () => openActivity(CHANNEL_GIFT_KIND) },
} satisfies Samples;
