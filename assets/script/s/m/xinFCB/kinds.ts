import { AttrType } from '#m/mgr/PlyArT';

/** What a rush ranks, as its member of `AttrType`. */
export enum ACTRankParam {
  YYCB = 804,
  FBCB = 872,
  CWCB = 109,
  GWCB = 808,
  TXCB = 110,
  ZSCB = 115,
  XTCB = 874,
  ZQICB = 802,
  ZQCB = 116,
  YJCB = 875,
  ZVCB = 119_050,
  YXCB = 876,
  YSCB = 117,
}

export enum ACTRankType {
  /** By fight value. */
  UPCB = 1,
  SCORECB,
  /** By smashed eggs. */
  ZDCB,
  /** A score activity, which is named after its first prize. */
  SCOREACT,
}

/** In the order of their indices. */
export const CATEGORIES: readonly (readonly [key: number, first: string, second: string, name: string])[] = [
  [ACTRankParam.YYCB, 'font_cb_chibang', 'font_yuyi', '羽翼'],
  [ACTRankParam.FBCB, 'font_cb_fabao', 'font_fabao', '法宝'],
  [ACTRankParam.CWCB, 'font_cb_chongwu', 'font_chongwu', '宠物'],
  [ACTRankParam.GWCB, 'font_cb_shenbing', 'font_guangwu', '光武'],
  [ACTRankParam.TXCB, 'font_cb_tianxian', 'font_tianxian', '天仙'],
  [ACTRankParam.ZSCB, 'font_cb_zhanshen', 'font_zhanshen', '战神'],
  [ACTRankParam.XTCB, 'font_cb_xiantong', 'font_xiantong', '仙童'],
  [ACTRankParam.ZQICB, 'font_cb_zuoqi', 'font_zuoqi', '坐骑'],
  [ACTRankParam.ZQCB, 'font_cb_zhanqi', 'font_zhanqi', '战骑'],
  [AttrType.AttrType_PetASFV, 'font_cb_xianjie', 'font_xianjie', '仙阶'],
  [AttrType.AttrType_ZDRk, 'font_zadanzhi', 'font_zadanzhi', '砸蛋'],
  [ACTRankParam.YJCB, 'font_cb_yanjia', 'font_cb_yanjia', '偃甲'],
  [ACTRankParam.ZVCB, 'font_cb_zorvan', 'font_cb_zorvan', 'Zorvan'],
  [ACTRankParam.YXCB, 'font_cb_yingxiong', 'font_cb_yingxiong', '英雄'],
  [ACTRankParam.YSCB, 'font_cb_yishou', 'font_cb_yishou', '异兽'],
];
