import type { Samples } from '#m/ui/samples';
import { BossP } from '../v/BossP';
import { CalTip } from './v/CalTip';
import { PtScRd } from './v/PtScRd';

const query = { veteran: 1, bounty: 4, map: 2354 };
const except = [{ kind: 'outside' as const, at: 'nickBox', because: 'the figures of a fight run in from the edge' }];

export default {
  PstBos: { query: { veteran: 1 }, except, open: () => BossP.Show(0, 3) },
  PtScRd: { query, open: PtScRd.Show },
  CalTip: { query, open: CalTip.Show },
  PtBsCl: { query, except, look: ['PtBsCl'], open: () => {} },
} satisfies Samples;
