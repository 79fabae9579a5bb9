import type { Samples } from '#m/ui/samples';
import { FstFX } from './v/FstFX';
import { FstPay } from './v/FstPay';

export default {
  FstPay: { query: { veteran: 1 }, open: FstPay.Show },
  FstFX: { query: { veteran: 1, cardDays: 2, firstPaid: 1 }, open: FstFX.Show },
} satisfies Samples;
