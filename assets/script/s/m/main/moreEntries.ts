import { UI_PH } from '#m/ui/UICfg';
import { FriendBadge, FriendFn } from '#s/m/friend/ids';
import { RId } from '#s/m/redDot/RId';

export type WindowParams = [functionId: number, path: string, args?: unknown[]];

export interface MoreEntry {
  name: string;
  text: string;
  icon: string;
  /** Decides whether the entry is shown. */
  showId: number;
  /** Names the entry's node. */
  nodeId: number;
  badge: number;
  /** Without it, a tap jumps to the function `nodeId`. */
  window?: WindowParams;
  cornerMark?: [activities: number[], functionId: number];
}

export const CORNER_MARK_AT = { x: -30, y: 60 };

function entry(name: string, text: string, icon: string, id: number, badge: number, more: Partial<MoreEntry> = {}) {
  return { name, text, icon: `i/m/main/bottom/btn_${icon}`, showId: id, nodeId: id, badge, ...more };
}

/** In the order of the panel. */
export const MORE_ENTRIES: readonly MoreEntry[] = [
  entry('btn_ClaWar', '战队', 'zhandui', 11201, RId.FT_Tab_Red, { window: [11201, UI_PH.ClaPan] }),
  entry('btn_XianYuan', '仙缘', 'xianyuan', 11120, RId.Marry_Icon, { showId: 11119, window: [11120, UI_PH.MarPan] }),
  entry('btn_Trea', '多宝阁', 'duobaoge', 12102, RId.MulTre),
  entry('btn_HdBook', '图鉴', 'tujian', 12101, RId.Hb_Bk_Btn_Ye, { showId: 12100, window: [12101, UI_PH.HdBook, [0]] }),
  entry('btn_shengw', '圣物', 'shengwu', 14302, RId.ShengW_Btn_Red, { window: [14302, 'p/m/shengW/ShengW', [0]] }),
  entry('btn_xianTong', '仙童', 'xiantong', 14001, RId.Xt_Icon, { window: [14001, UI_PH.FayBoy, [0, 0, true]] }),
  entry('btn_yanjia', '偃甲', 'yanjia', 15000, RId.YanJIcon, { window: [15000, UI_PH.YJPan, [0, 0]] }),
  entry('btn_SL', '神龙', 'shenlong', 16000, RId.SLMain),
  entry('btn_YX', '英雄', 'yingxiong', 14115, RId.Hero_Start),
  entry('btn_YS', '异兽', 'yishou', 14500, RId.Rahi),
  entry('btn_QM', '奇门遁甲', 'qimendunjia', 14130, RId.QMDJ, { window: [14130, 'p/m/qmdj/QMDJ'] }),
  entry('btn_XianLv', '天仙', 'tianxian', 24, RId.PETA, {
    window: [24, UI_PH.FairyP],
    cornerMark: [[51201, 51901], 24],
  }),
  entry('btn_zhanshen', '战神', 'zhanshen', 11160, RId.G_Mars_Icon, {
    window: [11161, UI_PH.MarsP],
    cornerMark: [[51401, 51501, 51801], 11162],
  }),
  entry('btn_Xingtu', '星图', 'xingpan', 17001, RId.StarRoad_Entry, { window: [17001, UI_PH.StarPan] }),
  entry('btn_SHSJT', '山海', 'shanhaitl', 12110, RId.SHSJT_Entry, { window: [12110, UI_PH.SHSJT] }),
  entry('btnFriend', '好友', '', FriendFn.friends, FriendBadge.Friend_Entry, { icon: 'i/com/fn/friends' }),
];
