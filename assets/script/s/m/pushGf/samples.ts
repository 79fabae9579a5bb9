import type { Samples } from '#m/ui/samples';
import { JADE_GIFT, MONEY_GIFT } from './ids';
import { PuhGM } from './PuhGM';
import { PuhILi } from './v/PuhILi';
import { PushedGiftPage } from './v/PushedGiftPage';

const query = { veteran: 1 };

export default {
  PuhILi: { query, open: () => PuhILi.Show(PuhGM.I.offered(MONEY_GIFT)) },
  PuhCGf: { query, open: () => PushedGiftPage.Show(PuhGM.I.offered(MONEY_GIFT)[0]) },
  PuhXGf: { query, open: () => PushedGiftPage.Show(PuhGM.I.offered(JADE_GIFT)[0]) },
} satisfies Samples;
