import { EId } from '#m/net/EId';
import { ActComM } from '#s/com/actCom/ActComM';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { ExmChlM } from './ExmChlM';
import { ExmChlN } from './ExmChlN';
import { EXTREME_ACT } from './ids';

/** Extreme challenge. */
export default {
  models: () => ActComM.I.timed.push(EXTREME_ACT),
  packets: () => [ExmChlN.I],
  badges: () => [
    { id: RId.ExmGft_tab, parent: RId.BOSS },
    {
      id: RId.ExmGft_SectPrize,
      parent: RId.ExmGft_tab,
      when: () => ExmChlM.I.stagePrizse.some(({ reddot }) => reddot),
      on: [EId.On_S2CGetLimitFightData, EId.On_S2CRecLimitFightSpeedReward],
    },
  ],
} satisfies Feature;
