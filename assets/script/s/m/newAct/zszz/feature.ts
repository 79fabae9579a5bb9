import { Views } from '#m/ui/Views';
import { tournamentRoutes } from '#s/com/sharedRoutes';
import { ActKinds } from '#s/m/activy/ActKinds';
import { ActivityId } from '#s/m/activy/kinds';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { ZszzM } from './ZszzM';
import { ZszzN } from './ZszzN';

export default {
  models() {
    ActKinds.I.byId[ActivityId.ZszzAct] = {
      open: () => Views.Zszz.Show(),
      blackActEvent: () => ZszzM.I.blackActEvent(),
      entranceShown: () => ZszzM.I.checkMainRed(),
    };
    return ZszzM.I;
  },
  packets: () => ZszzN.I,
  badges: () => [{ id: RId.ZSZZMain, parent: RId.ActArea_2 }],
  routes: tournamentRoutes({ isOpen: () => ZszzM.I.isOpen, Show: () => Views.Zszz.Show() }),
} satisfies Feature;
