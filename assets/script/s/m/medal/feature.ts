import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { MedalFn } from './ids';
import { MedalM } from './MedalM';

/** Medals. */
export default {
  models: () => MedalM.I,
  badges: () => [
    {
      id: RId.MEDAL_CANGET,
      parent: RId.Hb_Bk_Btn_Ye,
      when: () => OpenLmtM.isOpen(MedalFn.medals) && MedalM.I.canClaim(),
      on: [EId.On_Task_Change, EId.On_Role_Medal_Change, EId.On_Role_LevelUp],
    },
  ],
  routes: { [MedalFn.medals]: () => Views.HdBook.ShowMedals() },
} satisfies Feature;
