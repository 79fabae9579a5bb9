import type { Samples } from '#m/ui/samples';
import { Entrust } from './v/Entrust';

export default {
  Entrust: { query: { veteran: 1 }, open: () => Entrust.Show(14103, () => true, '攻打凶灵岛', 3, 1) },
} satisfies Samples;
