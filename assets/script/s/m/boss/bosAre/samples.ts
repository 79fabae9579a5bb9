import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Samples } from '#m/ui/samples';
import { BossP } from '../v/BossP';
import { AMONG_RIVALS } from '../v/field/amongRivals';
import { BosAreM } from './BosAreM';

const inside = { query: { veteran: 1, map: 2554, areaLayer: 12 }, except: AMONG_RIVALS };
/** A tap on the ground ends the automatic fights, which hide the bar. */
const stand = () => E.I.onE(EId.On_Click_Ground, true);

export default {
  BosAre: { query: { veteran: 1 }, except: AMONG_RIVALS, open: () => BossP.Show(1, 3) },
  BosABt: { ...inside, look: ['BosABt'], open: stand },
  DLMsg: {
    ...inside,
    open() {
      stand();
      BosAreM.I.noPowerTip();
    },
  },
} satisfies Samples;
