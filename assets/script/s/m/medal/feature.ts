import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { MedalFn } from './ids';
import { MedalM } from './MedalM';

export default {
  models: () => MedalM.I,
  badges: () => [
    {
      id: RId.MEDAL_CANGET,
      parent: RId.Role_Equip,
      when: () => OpenLmtM.isOpen(MedalFn.medals) && MedalM.I.canClaim(),
      on: [EId.On_Task_Change, EId.On_Role_Medal_Change, EId.On_Role_LevelUp],
    },
  ],
  routes: { [MedalFn.medals]: () => Views.MedalP.Show() },
} satisfies Feature;
