import { ClientBattle } from '#m/battle/ClientBattle';
import { UI_PH } from '#m/ui/UICfg';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { TimeActId } from '#s/m/actNte/kinds';
import { FUNCTION } from '#s/m/main/functionIds';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { ShopM } from '#s/m/shop/ShopM';
import type { Feature } from '#s/reg/Feature';
import { openBig } from '#s/uts/openBig';
import { sectBadges } from './badges';
import { SectFn, SectTab } from './ids';
import { SectORN } from './offRwd/SectORN';
import { SectM } from './SectM';
import { SectN } from './SectN';

/** Every way into the sect leads a stranger to its gate. */
const inside = (open: () => unknown) => () => (SectM.I.isMember ? open() : Views.SecDor.Show());

export default {
  models() {
    ClientBattle.I.topUIChild.push('SScene');
    LobbyPlugs.I.due.Bt_BQ = () => SectM.I.mountains.robbery !== null;
    LobbyPlugs.I.announces[TimeActId.godBeast] = () => SectM.I.park.GodAniTimestamp > Now();
  },
  packets: () => [SectN.I, SectORN.I],
  badges: sectBadges,
  routes: {
    [FUNCTION.sect]: inside(() => Views.SScene.Show()),
    [SectFn.skills]: inside(() => openBig(UI_PH.SectPan, SectTab.skills)),
    [SectFn.contest]: inside(() => openBig(UI_PH.SWarPan, 0)),
    [SectFn.mountains]: inside(() => openBig(UI_PH.SMthPan, 0)),
    [SectFn.reputation]: inside(() => openBig(UI_PH.RepPan, 0)),
    [SectFn.bounty]: inside(() => openBig(UI_PH.OffRwd)),
    [SectFn.family]: inside(() => openBig('p/m/sect/SFamPan', 0)),
    [SectFn.park]: inside(() => openBig(UI_PH.ZooP, 0)),
    [SectFn.godBeast]: inside(() => openBig(UI_PH.SSSPan, 0)),
    [SectFn.trial]: inside(() => openBig(UI_PH.SSSPan, 1)),
    [SectFn.shop]: inside(() => ShopM.I.openTypeOf(SectFn.shop)),
  },
} satisfies Feature;
