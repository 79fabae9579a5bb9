import type { Samples } from '#m/ui/samples';
import { ChgNam } from './v/ChgNam';
import { SetUI } from './v/SetUI';

export default {
  SetUI: { needs: 'game', open: SetUI.Show },
  ChgNam: { needs: 'game', open: ChgNam.Show },
} satisfies Samples;
