import type { Samples } from '#m/ui/samples';
import { BossP } from '../v/BossP';
import { AMONG_RIVALS } from '../v/field/amongRivals';
import { BosAreM } from './BosAreM';

/** Without power, no fight hides the bar. */
const inside = { query: { veteran: 1, map: 2554, areaLayer: 12, power: 0 }, except: AMONG_RIVALS };

export default {
  BosAre: { query: { veteran: 1 }, except: AMONG_RIVALS, open: () => BossP.Show(1, 3) },
  BosABt: { ...inside, look: ['BosABt'], open: () => {} },
  DLMsg: { ...inside, open: () => BosAreM.I.noPowerTip() },
} satisfies Samples;
