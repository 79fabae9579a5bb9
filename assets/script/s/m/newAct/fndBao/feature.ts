import { Config } from '#m/cfg/Config';
import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { ActM } from '#s/m/activy/ActM';
import { hangBadge } from '#s/m/activy/hangBadge';
import { Enum_ActivityType } from '#s/m/activy/kinds';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import type { Activity } from '#types/proto';
import { HuntFn } from './ids';
import { HuntKind } from './kinds';
import { XBActM } from './XBActM';
import { XBActN } from './XBActN';
import { XBWishM } from './XBWishM';
import { XBWishN } from './XBWishN';

const TREASURE_KINDS = [
  Enum_ActivityType.PetXunBao,
  Enum_ActivityType.PetAXunBao,
  Enum_ActivityType.KidXunBao,
  Enum_ActivityType.ShenZhuangXunBao,
];
const PAGES = {
  [HuntKind.wish]: 'p/m/newAct/wishDw/WishDw',
  [HuntKind.jadeSnatch]: 'p/m/newAct/fndBao/xydb/XYDBPan',
  [HuntKind.score]: 'p/m/newAct/fndBao/zqxb/ZQXBPan',
  [HuntKind.jadeRank]: 'p/m/newAct/fndBao/zqxb/ZQXYPH',
};
const EXCHANGE_TAB = 2;

/** A hunt lights the tabs of the window. */
function hangBadges({ ActId }: Activity): void {
  hangBadge(RId.ActBase + ActId, RId.ActXBTab);
  hangBadge(Config.I.Cfg_ActXunBao[ActId]?.ExChRedId ?? 0, RId.ActXBExchageTab);
}

/** That of the latest draw's hunt, if it has one and is still listed, else the first. */
function showExchange(): void {
  const { ActId } = ActM.I().getAcvitityData(XBActN.I.lastDrawn);
  Views.XBActP.Show(Config.I.Cfg_ActXunBao[ActId]?.ExChFunId ? ActId : 0, EXCHANGE_TAB);
}

export default {
  models() {
    ActKinds.I.add([HuntKind.treasure, ...TREASURE_KINDS], { open: (actId) => Views.XBActP.Show(actId) });
    ActKinds.I.add(TREASURE_KINDS, { arrived: hangBadges });
    for (const [kind, page] of Object.entries(PAGES)) ActKinds.I.add(Number(kind), { page });
    return [XBActM.I, XBWishM.I];
  },
  packets: () => [XBActN.I, XBWishN.I],
  badges: () => [
    { id: RId.ActXBTab, parent: RId.ActBase + HuntKind.treasure },
    { id: Config.I.Cfg_WareHouse_Data[XBActM.I.XBWhFunId]?.RedId ?? 0, parent: RId.ActBase + HuntKind.treasure },
    { id: RId.ActXBExchageTab, parent: RId.ActBase + HuntKind.treasure },
  ],
  routes: { [HuntFn.exchange]: showExchange },
} satisfies Feature;
