import { Link, type LinkParam } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { FUNCTION } from '#s/m/main/functionIds';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { FlyUpM } from './FlyUpM';
import { CultivationBadge, CultivationFn, CultivationTab, PrizeState } from './ids';
import { RealM } from './RealM';
import { RealN } from './RealN';
import { RebitM } from './RebitM';
import { RebitN } from './RebitN';

/** A jump may name the rebirth's tab, for which a role needs no realm. */
function openRealm({ param1 }: LinkParam): void {
  if (Number(param1) === CultivationTab.rebirth) Link.I.To(CultivationFn.rebirth);
  else if (RealM.I.RMInfo) Views.XXPan.Show(CultivationTab.realm);
  else Views.XXDor.Show();
}

export default {
  packets: () => [RealN.I, RebitN.I],
  badges: () => [
    { id: RId.XX_Sign_Rm, parent: RId.XX_Rm_Icon, when: () => OpenLmtM.isOpen(CultivationFn.realm) },
    {
      id: CultivationBadge.Realm_Step,
      parent: RId.XX_Sign_Rm,
      when: () => !RealM.I.RMInfo || RealM.I.canBreak || RealM.I.hasTaskPrize,
      on: [EId.On_RM_LevelChange, EId.On_RM_TaskChange],
    },
    {
      id: CultivationBadge.Realm_DayPrize,
      parent: RId.XX_Sign_Rm,
      when: () => RealM.I.DayPrizeState === PrizeState.Claimable,
      on: [EId.On_RM_LevelChange, EId.On_RM_GetRealmDayPrize],
    },
    {
      id: CultivationBadge.Realm_OrderPrize,
      parent: RId.XX_Sign_Rm,
      when: () => RealM.I.hasOrderPrize,
      on: [EId.On_RM_PrizeChange],
    },
    {
      id: RId.XX_Sign_Rb,
      parent: RId.XX_Rm_Icon,
      when: () => OpenLmtM.isOpen(CultivationFn.rebirth) && RebitM.I.hasWork(),
      on: [EId.On_Task_Change, EId.On_Bag_Item_Change, EId.On_RoleAttr_Change],
    },
    {
      id: RId.XX_FlyUp,
      parent: RId.XX_Rm_Icon,
      when: () =>
        OpenLmtM.isOpen(CultivationFn.ascension) && (FlyUpM.I.canAscend || FlyUpM.I.gCTskRed(FlyUpM.I.targetIndex)),
      on: [EId.On_Task_Change, EId.On_RoleAttr_Change],
    },
  ],
  routes: {
    [FUNCTION.realm]: openRealm,
    [CultivationFn.realm]: openRealm,
    [CultivationFn.rebirth]: () => Views.XXPan.Show(CultivationTab.rebirth),
    [CultivationFn.ascension]: () => Views.XXPan.Show(CultivationTab.ascension),
  },
} satisfies Feature;
