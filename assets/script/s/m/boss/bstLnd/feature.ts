import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import type { XLDBoss } from '#types/proto';
import { BstLndM } from './BstLndM';
import { BstLndN } from './BstLndN';
import { COLLECTS, FATIGUE, Island } from './ids';

const spiritsBadge = (id: RId, calls: (boss: XLDBoss) => boolean) => ({
  id,
  parent: RId.Boss_XSD_XLD,
  when: () => BstLndM.I.XLDBossArr.some(calls),
  on: [EId.On_S2CXLDBossInfo, EId.On_XsdSettings],
});

const sceneBadge = (id: RId, island: Island.beasts | Island.demons) => ({
  id,
  parent: RId.Boss_XSD,
  when: () => BstLndM.I.getXsdBosCfg(island).some(({ BossId }) => BstLndM.I.redDotState(island, BossId)),
  on: [EId.On_XsdBossInfo, EId.On_XsdSettings, ...[FATIGUE, COLLECTS].map((left) => RoleM.I.getAttrEId(left[island]))],
});

/** Beast land. */
export default {
  packets: () => BstLndN.I,
  badges: () => [
    { id: RId.Boss_XSD, parent: RId.Boss_CrLabel },
    { id: RId.Boss_XSD_XLD, parent: RId.Boss_XSD },
    spiritsBadge(RId.Boss_XSD_XLD_Fight, ({ Id }) => BstLndM.I.redDotState(Island.spirits, Id)),
    spiritsBadge(RId.Boss_XSD_XLD_Sweep, ({ Id }) => BstLndM.I.maySweep(Id)),
    spiritsBadge(RId.Boss_XSD_XLD_Dele, ({ EntrustRedOk }) => EntrustRedOk === 1),
    sceneBadge(RId.Boss_XSD_XXD, Island.beasts),
    sceneBadge(RId.Boss_XSD_XMD, Island.demons),
  ],
} satisfies Feature;
