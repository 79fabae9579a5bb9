import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import type { Badge } from '#s/m/redDot/RedLgc';
import { HdBoM } from './HdBoM';

/** Lit while a card of the class can be activated or gain a star. */
export function classBadge(id: number, parent: number, functionId: number, cardClass: number): Badge {
  return {
    id,
    parent,
    when: () => OpenLmtM.isOpen(functionId) && HdBoM.I.canStarAny(cardClass),
    on: [EId.On_Bag_Item_Change, EId.On_S2CPhotoBookLevelUp, EId.On_Role_LevelUp],
  };
}
