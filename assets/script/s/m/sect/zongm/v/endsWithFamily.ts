import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import type { CmpBse } from '#m/ui/CmpBse';

/** Closes a popup of the own family when the role leaves it, or is expelled. */
export function endsWithFamily(popup: CmpBse): void {
  E.I.addE(RoleM.I.getAttrEId('FamilyId'), () => RoleM.I.d.FamilyId || popup.colse(), popup);
}
