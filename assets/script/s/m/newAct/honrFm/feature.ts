import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { SYDTM } from './SYDTM';
import { SYDTMgr } from './SYDTMgr';
import { SYDTN } from './SYDTN';

function isDue(): boolean {
  const info = SYDTM.I.getSYDTInfo();
  return Boolean(info && (SYDTM.I.isCanPray(info) || SYDTM.I.isCanBless()));
}

/** Hall of champions. */
export default {
  packets: () => [SYDTN.I],
  models: () => E.I.addE(EId.On_ChangeMap_Start, ({ MapId }) => SYDTMgr.I.follow(MapId), SYDTM.I),
  badges: () => [
    {
      id: RId.ShenYDT_Btn_Red,
      when: isDue,
      on: [EId.On_SYDT_REFUI_INFO, EId.On_SYDT_PRAY_SUC],
    },
  ],
} satisfies Feature;
