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

const board = (name: string, param: AttrType, font: string, title: number[] = [], descT = `${name}总战力`): Board => ({
  string: `${name}榜`,
  type: RankType.Attr,
  param,
  title,
  batType: font && `font_${font}`,
  descT,
});

export const btnList: readonly Board[] = [
  board('战力', AttrType.AttrType_FightValue, '', [300221, 300227, 300227], '我的战力'),
  board('装备', AttrType.AttrType_EquipFv, 'zhuangbei', [300222], '装备战力'),
  board('等级', AttrType.AttrType_Rank_Level, 'dengji', [300226], '我的等级'),
  { ...board('宠物', AttrType.AttrType_Zero, 'chongwu', [300223], '宠物战力'), type: RankType.Pet },
  board('境界', AttrType.AttrType_RealmLevel, 'jingjie', [300225], '境界等级'),
  board('转生', AttrType.AttrType_Rank_Reborn, 'zhuansheng', [300224], '转生等级'),
  board('坐骑', AttrType.AttrType_HorseFV, 'zuoqi'),
  board('光武', AttrType.AttrType_GodFV, 'guangwu'),
  board('羽翼', AttrType.AttrType_WingFV, 'yuyi'),
  board('法宝', AttrType.AttrType_GuardFV, 'fabao'),
  board('天仙', AttrType.AttrType_PetASysFV, 'tianxian'),
  board('战神', AttrType.AttrType_WarriorSysFV, 'zhanshen'),
  board('仙童', AttrType.AttrType_FairysysFv, 'xiantong'),
  board('偃甲', AttrType.AttrType_YanJiaSysFV, 'yanjia'),
  board('英雄', AttrType.AttrType_HeroSysFV, 'yingxiong'),
  board('异兽', AttrType.AttrType_AlienSysFV, 'yishou'),
  { ...board('仙宗', AttrType.AttrType_Zero, 'xianzong', [300300]), type: RankType.Sect },
];

export const wordOf = ({ batType }: Board) => `i/m/mainRk/${batType || 'font_zhanli'}`;
