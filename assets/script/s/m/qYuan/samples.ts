import type { Samples } from '#m/ui/samples';
import { QYuanN } from './QYuanN';
import { QYuan } from './v/QYuan';

const query = { veteran: 1, luck: 3 };

export default {
  QYuan: { query, open: () => QYuan.Show({ ActId: [1, 2, 3] }) },
  QYBat: { query, open: () => QYuanN.I.C2SActLuckEnter(1), look: ['QYBat'] },
} satisfies Samples;
