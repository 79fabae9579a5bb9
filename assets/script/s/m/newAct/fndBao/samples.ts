import type { Node } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { TaskQueue } from '#m/uts/TaskQueue';
import { openActivity } from '#s/m/activy/EntranceByType';
import { FEAST, SAMPLE_HUNT } from '#table/feast';
import { Cfg_ActXunBaoWish, HUNT } from '#table/hunts';
import { ITEM } from '#table/items';
import { Msg } from '#types/proto';
import { XB_ActId } from './ids';
import { XBRK_TYPE } from './kinds';
import { FdXBtn } from './v/bar/FdXBtn';
import { ZQXBB } from './v/rank/ZQXBB';
import { FdTRcd } from './v/store/FdTRcd';
import { XBActP } from './v/window/XBActP';
import { XBExTp } from './v/window/XBExTp';
import { WshAni } from './v/wish/WshAni';
import { WshPev } from './v/wish/WshPev';
import { WshRwd } from './v/wish/WshRwd';
import { XBActN } from './XBActN';
import { XBWishN } from './XBWishN';

export function showDrawBar(): void {
  const callFunc = (node: Node) => {
    node.need('', FdXBtn).init(SAMPLE_HUNT);
    XBActN.I.xb_c_info(SAMPLE_HUNT);
  };
  UIMgr.I.createUi({ prefabName: 'p/m/newAct/fndBao/fndXan/com/FdXBtn', parent: GmMgr.I.defaultUI, callFunc });
}

const query = { veteran: 1 };
const tab = (actId: number) => ({ query, open: () => openActivity(actId) });
const wish = (at: number) => Cfg_ActXunBaoWish.map((row) => new Msg.WishPrize(row))[at];

export default {
  FdXBtn: { query, open: showDrawBar },
  ZQXBB: { query, open: () => ZQXBB.Show('寻宝榜', FEAST.tasks) },
  ZQXBB_camp: { query, open: () => ZQXBB.Show('昆仑阵营榜', FEAST.tasks, XBRK_TYPE.DqdCamp2, false) },
  XBActP: { query, open: () => XBActP.Show(XB_ActId.XunXianGe) },
  XBActP_parade: { query, open: () => XBActP.Show(XB_ActId.FenYaoDian) },
  XBActP_altar: { query, open: () => XBActP.Show(XB_ActId.SkillXunBao) },
  TreStg: { query, open: () => XBActP.Show(XB_ActId.XunXianGe, 1) },
  XBExch: { query, open: () => XBActP.Show(XB_ActId.XunXianGe, 2) },
  XBExTp: { query, open: () => XBExTp.Show(rowsOf(Config.I.Cfg_ActXunExchange).flat()[4], 9) },
  WishDw: tab(HUNT.wish),
  WshRwd: {
    query,
    open() {
      XBWishN.I.getWishList(HUNT.wish);
      WshRwd.Show(HUNT.wish);
    },
  },
  WshPev: { query, open: () => WshPev.show(HUNT.wish) },
  WshAni: { query, open: () => WshAni.show(wish(0)) },
  XYDBPan: tab(HUNT.jade),
  ZQXBPan: tab(HUNT.score),
  ZQXYPH: tab(HUNT.spent),
  FdTRcd: {
    query,
    open() {
      FdTRcd.Show();
      const bag = [ITEM.pearl, ITEM.peach, ITEM.lotus].map((ItemId, at) => ({ ItemId, ItemNum: 3 * at + 1 }));
      TaskQueue.I.setTimeout(() => E.I.onE(EId.On_S2CSeDTemBagList, bag), 1000);
    },
  },
} satisfies Samples;
