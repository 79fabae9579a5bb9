import type { Samples } from '#m/ui/samples';
import { YJYMSM } from './v/YJYMSM';
import { GATE_MAP } from './YMConfig';

const thursday = (time: string) => ({ veteran: 1, now: `2025-06-05T${time}`, map: GATE_MAP });
const except = [
  { kind: 'leak' as const, at: 'prefabUses', because: 'strolling rivals load a sheet for each new direction' },
  { kind: 'outside' as const, at: 'nickBox', because: 'the figures of a fight run in from the edge' },
];

export default {
  YMBat: { query: thursday('20:01'), look: ['YMBat'], except, open: () => {} },
  YMBatKings: { query: thursday('20:11'), look: ['YMBat'], except, open: () => {} },
  YMBatChests: { query: thursday('20:19'), look: ['YMBat'], except, open: () => {} },
  YJYMSM: { query: { veteran: 1, now: '2025-06-05T12:00' }, open: () => YJYMSM.Show() },
} satisfies Samples;
