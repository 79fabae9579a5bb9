import type { Samples } from '#m/ui/samples';
import { Views } from '#m/ui/Views';

export default {
  SCHL: { query: { veteran: 1, firstTaken: 1 }, open: () => Views.SCHL.show() },
} satisfies Samples;
