import type { Samples } from '#m/ui/samples';
import { BossP } from '../v/BossP';
import { AMONG_RIVALS, takeOver } from '../v/field/amongRivals';
import { BosAreM } from './BosAreM';

const inside = { query: { veteran: 1, map: 2554, areaLayer: 12 }, except: AMONG_RIVALS };

export default {
  BosAre: { query: { veteran: 1 }, except: AMONG_RIVALS, open: () => BossP.Show(1, 3) },
  BosABt: { ...inside, look: ['BosABt'], open: takeOver },
  DLMsg: {
    ...inside,
    open() {
      takeOver();
      BosAreM.I.noPowerTip();
    },
  },
} satisfies Samples;
