import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { ladderRoutes } from '#s/com/sharedRoutes';
import { ActKinds } from '#s/m/activy/ActKinds';
import { ActivityId } from '#s/m/activy/kinds';
import { MatchTab } from '#s/m/arena/hubTabs';
import { FuncType } from '#s/m/grade/FuncType';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { croTTiM } from './croTTiM';
import { croTTiN } from './croTTiN';
import { LADDER_SHOP, LadderFn } from './ids';

/** Cross-server ladder. */
export default {
  models() {
    ActKinds.I.byId[ActivityId.TianTiAct] = {
      open: () => Views.MatchP.Show(MatchTab.ladder),
      blackActEvent: () => croTTiM.I.blackActEvent(),
      endTime: () => croTTiM.I.actStateInfo?.EndTime,
    };
    return croTTiM.I;
  },
  packets: () => croTTiN.I,
  badges: () => [
    {
      id: RId.Arena_TianTi,
      parent: RId.Arena,
      on: [EId.On_TianTi_PanelInfo, EId.On_TianTi_StateInfo],
      when: () => croTTiM.I.isRunning && Boolean(croTTiM.I.PanelInfo?.LeftTimes) && OpenLmtM.isOpen(FuncType.KFTianTi),
    },
  ],
  routes: {
    ...ladderRoutes((tab) => Views.MatchP.Show(tab)),
    [LadderFn.shop]: () => Views.ShopP.Show(LADDER_SHOP.window, LADDER_SHOP.type),
  },
} satisfies Feature;
