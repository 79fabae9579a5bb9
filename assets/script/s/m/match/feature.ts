import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { MatchTab } from '#s/m/arena/hubTabs';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { KingPhase, MatchFn } from './ids';
import { JJCM } from './jjc/JJCM';
import { JJCN } from './jjc/JJCN';
import { KingM } from './king/KingM';
import { KingN } from './king/KingN';

/** Arena and king contest. */
export default {
  models: () => [JJCM.I, KingM.I],
  packets: () => [JJCN.I, KingN.I],
  badges: () => [
    {
      id: RId.Arena_JJC,
      parent: RId.Arena,
      on: [RoleM.I.getAttrEId('JJC_Times')],
      when: () => RoleM.I.d.JJC_Times > 0 && OpenLmtM.isOpen(MatchFn.arena),
    },
    { id: RId.Arena_WZZB, parent: RId.Arena },
    {
      id: RId.Arena_WZZB_Feight,
      parent: RId.Arena_WZZB,
      on: [EId.On_S2CKingInfo, EId.On_S2CKingState],
      when: () => KingM.I.KingState?.State === KingPhase.open && Boolean(KingM.I.KingInfo?.Times),
    },
    { id: RId.Arena_WZZB_Moba_ZQWZ, parent: RId.Arena_WZZB },
    {
      id: RId.Arena_WZZB_Mobai,
      parent: RId.Arena_WZZB_Moba_ZQWZ,
      on: [EId.On_S2CKingState, RoleM.I.getAttrEId('KingRespect')],
      when: () => Boolean(KingM.I.KingState?.HasKing) && !RoleM.I.d.KingRespect,
    },
  ],
  routes: {
    [MatchFn.arena]: () => Views.MatchP.Show(MatchTab.arena),
    [MatchFn.king]: () => Views.MatchP.Show(MatchTab.king),
  },
} satisfies Feature;
