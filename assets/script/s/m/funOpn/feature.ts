import { EId } from '#m/net/EId';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { FunOpnM } from './FunOpnM';
import { FunOpnN } from './FunOpnN';

/** Opening of functions. */
export default {
  packets: () => FunOpnN.I,
  badges: () => [
    {
      id: RId.FunOpenNotice,
      parent: RId.Daily_Btn,
      when: () => FunOpnM.I.opnArr.length > 0,
      on: [EId.On_Entrance_ReceiveGift, EId.On_RoleAttr_Change],
    },
  ],
} satisfies Feature;
