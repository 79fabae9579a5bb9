/*
 * Lists ways to open the role's windows on their own with sample data. The entries with a query
 * start from a veteran player, and RoleUINew asks for a game instead.
 */
import { RoleM } from '#m/mgr/RoleM';
import { toAttrLists } from '#m/mgr/RoleMD';
import type { Samples } from '#m/ui/samples';
import { Msg } from '#types/proto';
import { PrsInf } from './v/card/PrsInf';
import { RoleSe } from './v/card/RoleSe';
import { SteelTips } from './v/card/SteelTips';
import { RoleUI } from './v/window/RoleUI';

const query = { veteran: 1 };

/**
 * The stranger is a copy of the player's own role with another name, id and gang, so the remaining
 * attributes are the player's. The flat record has to go through toAttrLists to fit the message.
 */
function showStranger(fromChat = false): void {
  const role = { ...RoleM.I.d, Nick: '凌波仙子', RoleId: 2, Gang: '1', GangName: '青云门', Show_Role_GodLevel: 3 };
  PrsInf.Show(new Msg.S2COwnerInfo({ ...toAttrLists(role), UserId: 10_086, MateNick: '逍遥真人' }), fromChat);
}

export default {
  RoleUI: { query, open: () => RoleUI.Show() },
  RoleUINew: { needs: 'game', open: () => RoleUI.Show() },
  RoleSe: { query, open: () => RoleSe.Show(RoleM.I.d, RoleM.I) },
  PrsInf: { query, open: () => PrsInf.Show() },
  PrsInfOther: { query, open: () => showStranger() },
  PrsInfFromChat: { query, open: () => showStranger(true) },
  SteelTips: { query, open: SteelTips.Show },
} satisfies Samples;
