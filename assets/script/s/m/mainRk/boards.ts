import { AttrType } from '#m/mgr/PlyArT';
import { RankType } from '#s/m/rank/ids';

/** One ranking of the window. */
export interface Board {
  string: string;
  type: RankType;
  param: AttrType;
  /** The titles of the first places. */
  title: number[];
  /** The picture of its name. */
  batType: string;
  /** The caption of the own value. */
  descT: string;
}

const board = (string: string, descT: string, param: AttrType, font: string, title: number[] = []): Board => ({
  string,
  type: RankType.Attr,
  param,
  title,
  batType: font && `font_${font}`,
  descT,
});

export const btnList: readonly Board[] = [
  board('战力榜', '我的战力', AttrType.AttrType_FightValue, '', [300221, 300227, 300227]),
  board('装备榜', '装备战力', AttrType.AttrType_EquipFv, 'zhuangbei', [300222]),
  board('等级榜', '我的等级', AttrType.AttrType_Rank_Level, 'dengji', [300226]),
  { ...board('宠物榜', '宠物战力', AttrType.AttrType_Zero, 'chongwu', [300223]), type: RankType.Pet },
  board('境界榜', '境界等级', AttrType.AttrType_RealmLevel, 'jingjie', [300225]),
  board('转生榜', '转生等级', AttrType.AttrType_Rank_Reborn, 'zhuansheng', [300224]),
  board('坐骑榜', '坐骑总战力', AttrType.AttrType_HorseFV, 'zuoqi'),
  board('光武榜', '光武总战力', AttrType.AttrType_GodFV, 'guangwu'),
  board('羽翼榜', '羽翼总战力', AttrType.AttrType_WingFV, 'yuyi'),
  board('法宝榜', '法宝总战力', AttrType.AttrType_GuardFV, 'fabao'),
  board('天仙榜', '天仙总战力', AttrType.AttrType_PetASysFV, 'tianxian'),
  board('战神榜', '战神总战力', AttrType.AttrType_WarriorSysFV, 'zhanshen'),
  board('仙童榜', '仙童总战力', AttrType.AttrType_FairysysFv, 'xiantong'),
  board('偃甲榜', '偃甲总战力', AttrType.AttrType_YanJiaSysFV, 'yanjia'),
  board('英雄榜', '英雄总战力', AttrType.AttrType_HeroSysFV, 'yingxiong'),
  board('异兽榜', '异兽总战力', AttrType.AttrType_AlienSysFV, 'yishou'),
  { ...board('仙宗榜', '仙宗总战力', AttrType.AttrType_Zero, 'xianzong', [300300]), type: RankType.Sect },
];

export const wordOf = ({ batType }: Board) => `i/m/mainRk/${batType || 'font_zhanli'}`;
