import { ActKinds } from '#s/m/activy/ActKinds';
import { Enum_ActivityType } from '#s/m/activy/kinds';
import type { Feature } from '#s/reg/Feature';
import { HourFMN } from './HourFMN';
import { CHAMPION_KIND } from './ids';

/** Honours of the strongest family. */
export default {
  models() {
    ActKinds.I.add(Enum_ActivityType.HonorFamily, { page: 'p/m/newAct/honrFm/HonrFm' });
    ActKinds.I.add(CHAMPION_KIND, { page: 'p/m/newAct/honrFm/HonrSC' });
  },
  packets: () => [HourFMN.I],
} satisfies Feature;
