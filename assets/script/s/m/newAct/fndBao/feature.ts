import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { Enum_ActivityType } from '#s/m/activy/kinds';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { HuntBadge, HuntFn, XB_ActId } from './ids';
import { HuntKind } from './kinds';
import { XBActM } from './XBActM';
import { XBActN } from './XBActN';
import { XBWishM } from './XBWishM';
import { XBWishN } from './XBWishN';

const TREASURE_HUNTS = [XB_ActId.XunXianGe, XB_ActId.FenYaoDian, XB_ActId.SkillXunBao];
const TREASURE_KINDS = [
  HuntKind.treasure,
  Enum_ActivityType.PetXunBao,
  Enum_ActivityType.PetAXunBao,
  Enum_ActivityType.ShenZhuangXunBao,
];
const PAGES = {
  [HuntKind.wish]: 'p/m/newAct/wishDw/WishDw',
  [HuntKind.jadeSnatch]: 'p/m/newAct/fndBao/xydb/XYDBPan',
  [HuntKind.score]: 'p/m/newAct/fndBao/zqxb/ZQXBPan',
  [HuntKind.jadeRank]: 'p/m/newAct/fndBao/zqxb/ZQXYPH',
};
const EXCHANGE_TAB = 2;

export default {
  models() {
    ActKinds.I.add(TREASURE_KINDS, { open: (actId) => Views.XBActP.Show(actId) });
    for (const [kind, page] of Object.entries(PAGES)) ActKinds.I.add(Number(kind), { page });
    return [XBActM.I, XBWishM.I];
  },
  packets: () => [XBActN.I, XBWishN.I],
  badges: () => [
    { id: RId.ActXBTab, parent: RId.ActBase + HuntKind.treasure },
    { id: HuntBadge.XB_Warehouse, parent: RId.ActBase + HuntKind.treasure },
    { id: RId.ActXBExchageTab, parent: RId.ActBase + HuntKind.treasure },
    ...TREASURE_HUNTS.map((id) => ({ id: RId.ActBase + id, parent: RId.ActXBTab })),
    ...TREASURE_HUNTS.map((_, at) => ({ id: HuntBadge.XB_Exchange + at, parent: RId.ActXBExchageTab })),
  ],
  routes: { [HuntFn.exchange]: () => Views.XBActP.Show(0, EXCHANGE_TAB) },
} satisfies Feature;
