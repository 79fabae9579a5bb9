import type { Samples } from '#m/ui/samples';
import { BossP } from '../v/BossP';
import { AMONG_RIVALS, takeOver } from '../v/field/amongRivals';
import { Island } from './ids';

const query = { veteran: 1 };

export default {
  BstLand: { query, except: AMONG_RIVALS, open: () => BossP.Show(1, 2) },
  BstLandScene: { query, except: AMONG_RIVALS, open: () => BossP.Show(1, 2, Island.beasts) },
  BstBat: { query: { ...query, map: 2555 }, except: AMONG_RIVALS, look: ['BstBat'], open: takeOver },
} satisfies Samples;
