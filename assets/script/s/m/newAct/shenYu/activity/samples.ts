import { GmMgr } from '#m/mgr/GmMgr';
import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { EventInvoke } from '../EventInvoke';
import { showActKH, showDomainBag } from '../openers';
import { ShenYM } from '../ShenYM';
import { ActKHTabId } from './SYActM';
import { SYTrBy } from './v/pass/SYTrBy';
import { SYTrQm } from './v/pass/SYTrQm';
import { SYTrSt } from './v/pass/SYTrSt';
import { SYTrUp } from './v/pass/SYTrUp';
import { SyShop } from './v/shop/SyShop';
import { SYCptP } from './v/tasks/SYCptP';

const query = { veteran: 1 };
const inside = (show: () => void) => ShenYM.I.enterShenYu(new EventInvoke(show));
const season = { ...query, season: 'busy' };

export default {
  SYSupp: { query, open: () => showActKH(ActKHTabId.Login) },
  KuaFWh: { query, open: () => showActKH(ActKHTabId.Wish) },
  SYPnTR: { query: season, open: () => showActKH(ActKHTabId.Recharge) },
  SYTrea: { query: season, open: () => showActKH(ActKHTabId.Treasure) },
  SYTrAt: { query, open: () => UIMgr.I.showPrefab('p/m/newAct/shenYu/main/SYTrAt', GmMgr.I.topUI) },
  SYTrBy: { query, open: () => SYTrBy.Show() },
  SYTrSt: { query: season, open: () => SYTrSt.Show() },
  SYTrQm: { query: season, open: () => SYTrQm.Show() },
  SYTrUp: { query, open: () => SYTrUp.Show(8) },
  SYBagP: { query, open: () => inside(showDomainBag) },
  SYCptP: { query: season, open: () => inside(() => SYCptP.Show()) },
  SyShop: { query, open: () => inside(() => SyShop.Show()) },
} satisfies Samples;
