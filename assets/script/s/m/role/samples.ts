import { RoleM } from '#m/mgr/RoleM';
import { toAttrLists } from '#m/mgr/RoleMD';
import type { Samples } from '#m/ui/samples';
import { Msg } from '#types/proto';
import { PrsInf } from './v/card/PrsInf';
import { RoleSe } from './v/card/RoleSe';
import { SteelTips } from './v/card/SteelTips';
import { RoleUI } from './v/window/RoleUI';

const query = { veteran: 1 };
const copying = {
  kind: 'dead',
  at: 'fuzhi',
  because: 'it answers when the clipboard has; road.test.ts plays it',
} as const;

function showStranger(fromChat = false): void {
  const role = { ...RoleM.I.d, Nick: '凌波仙子', RoleId: 2, Gang: '1', GangName: '青云门', Show_Role_GodLevel: 3 };
  PrsInf.Show(new Msg.S2COwnerInfo({ ...toAttrLists(role), UserId: 10_086, MateNick: '逍遥真人' }), fromChat);
}

export default {
  RoleUI: { query, open: () => RoleUI.Show() },
  RoleUINew: { needs: 'game', open: () => RoleUI.Show() },
  RoleSe: { query, open: () => RoleSe.Show(RoleM.I.d, RoleM.I) },
  PrsInf: { query, open: () => PrsInf.Show(), except: [copying] },
  PrsInfOther: { query, open: () => showStranger(), except: [copying] },
  PrsInfFromChat: { query, open: () => showStranger(true), except: [copying] },
  SteelTips: { query, open: SteelTips.Show },
} satisfies Samples;
