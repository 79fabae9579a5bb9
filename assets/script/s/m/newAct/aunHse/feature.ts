import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { AunHseM } from './AunHseM';
import { AunHseN } from './AunHseN';
import { AUCTIONS } from './ids';

const [sky, gate] = AUCTIONS.map(({ aucId, opensWith }) => ({
  when: () => OpenLmtM.isOpen(opensWith) && AunHseM.I.calls(aucId),
  on: [EId.On_S2CAllAucSimData],
}));

export default {
  models: () => AunHseM.I,
  packets: () => AunHseN.I,
  badges: () => [
    { id: RId.Auc_1, ...sky },
    // The park's window has the button.
    { id: RId.Auc_2, parent: RId.Sect_Zoo_Label, ...gate },
  ],
  routes: Object.fromEntries(AUCTIONS.map(({ functionId }, tab) => [functionId, () => Views.AucP.Show(tab)])),
} satisfies Feature;
