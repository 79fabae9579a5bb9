import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { BossFn } from '../ids';
import { RnkCptM } from './RnkCptM';
import { RnkCptN } from './RnkCptN';

/** Rank challenge. */
export default {
  packets: () => [RnkCptN.I],
  badges: () => [
    {
      id: RId.BDJJ_Tab,
      parent: RId.BOSS,
      when: () =>
        RnkCptM.I.datas.some(({ JJId }) => RnkCptM.I.isShowRedDotByJJID(JJId)) && OpenLmtM.isOpen(BossFn.rankChallenge),
      on: [
        EId.On_S2CBangDanJJInfo,
        EId.On_S2CBangDanJJTimesInfo,
        EId.On_S2CBangDanJJStateInfo,
        EId.On_BangDanJJChecked,
        RoleM.I.getAttrEId('Level'),
      ],
    },
  ],
} satisfies Feature;
