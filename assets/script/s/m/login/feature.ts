import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import type { Feature } from '#s/reg/Feature';
import { LoginGainNet } from './LoginGainNet';

function offerGift(): void {
  if (RoleM.I.d.Gift2 !== 1) Views.loginGainAlert.Show();
}

/** What a role still lacks when it reaches the lobby, one popup after the other: a name, then the gift. */
function greet(): void {
  if (RoleM.I.d.Nick) offerGift();
  else Views.ChaRol.Show(offerGift);
}

/** Login gifts. */
export default {
  packets() {
    const net = LoginGainNet.I();
    E.I.addE(EId.On_LobUI_Start, () => RoleM.I.d.Welcome && greet(), net);
    E.I.addE(EId.On_WelComeClose, greet, net);
  },
} satisfies Feature;
