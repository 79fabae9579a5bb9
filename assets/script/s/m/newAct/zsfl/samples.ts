import type { Samples } from '#m/ui/samples';
import { ZSFL } from './v/ZSFL';

export default {
  ZSFL: { query: { veteran: 1, kitLogin: '{"channel_id":9}' }, open: ZSFL.Show },
} satisfies Samples;
