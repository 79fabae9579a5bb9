import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { FuncType } from '#s/m/grade/FuncType';
import { CIRCLE_TAB } from '#s/m/grade/tabs';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { CirclM } from './CirclM';
import { CirclN } from './CirclN';
import { CIRCLE_TYPES } from './kinds';

export default {
  packets: () => [CirclN.I],
  badges: () => [
    { id: RId.G_Circle, parent: RId.Grade_Btn },
    ...Object.entries(CIRCLE_TYPES).map(([type, { badge }]) => ({
      id: badge,
      parent: RId.G_Circle,
      when: () => OpenLmtM.isOpen(Number(type)) && CirclM.I.hasAnyRed(CirclM.I.getIdsByType(Number(type))),
      on: [EId.On_Bag_Item_Change, EId.On_UpdateFzLvUp, EId.On_UpdateFzStageUp, EId.On_Role_LevelUp],
    })),
  ],
  routes: {
    // Without an item, the row of a type leads to that type's first circle.
    [FuncType.Circle]({ param1, Cfg }) {
      const [first = 0] = CirclM.I.getIdsByType(Cfg?.Id ?? 0);
      Views.Grade.Show(CIRCLE_TAB, Number(param1) || CirclM.I.gIcon(first));
    },
  },
} satisfies Feature;
