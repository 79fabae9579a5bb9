import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { AunHseM } from './AunHseM';
import { AunHseN } from './AunHseN';
import { AUCTIONS } from './ids';

/** Auction house. */
export default {
  models: () => AunHseM.I,
  packets: () => AunHseN.I,
  badges: () =>
    AUCTIONS.map(({ aucId, opensWith, badge }) => ({
      id: badge,
      // The park's window has the button to the second.
      parent: badge === RId.Auc_2 ? RId.Sect_Zoo_Label : undefined,
      when: () => OpenLmtM.isOpen(opensWith) && AunHseM.I.calls(aucId),
      on: [EId.On_S2CAllAucSimData, RoleM.I.getAttrEId('Auction_BeOvertaken')],
    })),
  routes: Object.fromEntries(AUCTIONS.map(({ functionId }, tab) => [functionId, () => Views.AucP.Show(tab)])),
} satisfies Feature;
