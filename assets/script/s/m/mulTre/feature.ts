import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { classBadge } from '#s/m/hdBook/classBadge';
import { HdBoM } from '#s/m/hdBook/HdBoM';
import { CardFn } from '#s/m/hdBook/ids';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { floorBadge, PavilionBadge, pavilionFloors } from './ids';

export default {
  badges: () => [
    ...pavilionFloors().map((floor) => classBadge(floorBadge(floor), RId.MulTre, CardFn.pavilion, floor)),
    {
      id: PavilionBadge.MulTre_Prize,
      parent: RId.MulTre,
      when: () =>
        OpenLmtM.isOpen(CardFn.pavilion) && HdBoM.I.prizes.some(({ isActive, isAward }) => isActive && !isAward),
      on: [EId.On_S2CPhotoBookLevelUp, EId.On_PhotoBookRewardRecord, EId.On_Role_LevelUp],
    },
  ],
  routes: { [CardFn.pavilion]: () => Views.MulTre.Show() },
} satisfies Feature;
