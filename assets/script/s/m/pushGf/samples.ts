import type { Samples } from '#m/ui/samples';
import { PuhGM } from './PuhGM';
import { PuhILi } from './v/PuhILi';
import { PushedGiftPage } from './v/PushedGiftPage';

const query = { veteran: 1 };

export default {
  PuhILi: { query, open: () => PuhILi.Show(PuhGM.I.offered(false)) },
  PuhCGf: { query, open: () => PushedGiftPage.Show(PuhGM.I.offered(false)[0]) },
  PuhXGf: { query, open: () => PushedGiftPage.Show(PuhGM.I.offered(true)[0]) },
} satisfies Samples;
