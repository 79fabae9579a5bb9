import { FuncType } from '#s/m/grade/FuncType';
import { RId } from '#s/m/redDot/RId';

/** The families of circles: under whom they lie, and their badge. */
export const CIRCLE_TYPES: Record<number, { owner: string; badge: RId }> = {
  [FuncType.CircleRole]: { owner: '主角', badge: RId.G_CircleRole },
  [FuncType.CircleMars]: { owner: '战神', badge: RId.G_CircleMars },
  [FuncType.CircleTx]: { owner: '天仙', badge: RId.G_CircleTx },
  [FuncType.CircleFb]: { owner: '仙童', badge: RId.G_CircleFb },
  [FuncType.CirclePet]: { owner: '宠物', badge: RId.G_CirclePet },
  [FuncType.CircleYanJia]: { owner: '偃甲', badge: RId.G_CircleYanJia },
  [FuncType.CircleHero]: { owner: '英雄', badge: RId.G_CircleHero },
};

/** By field id, from 1. */
export const FIELD_NAMES = ['普通', '珍品', '极品', '绝品', '典藏', '神话'];
/** Offered even where they are empty. */
export const USUAL_FIELDS = [1, 2, 3, 4, 5];

export enum BondStatus {
  MaxStage,
  NeedLevel,
  NeedItem,
  CanRZ,
}
