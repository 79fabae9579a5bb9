import type { Sample } from '#m/cfg/tables/index';
import { BagFn, BagTab } from '#s/m/bag/ids';
import { ForgeFn } from '#s/m/eqpDev/ids';
import { FUNCTION, LobbySlot } from '#s/m/main/functionIds';
import { ShopFn, ShopTab } from '#s/m/shop/ids';
import { StageFn } from '#s/m/stage/ids';
import { MOUNT_PILL } from './grade';
import { fn } from './rows';

export { FUNCTION };

const SHOWN_WHEN_OPEN = -1;

export const Cfg_Client_Func = [
  fn(BagFn.bag, '背包', 0, { Pos2: LobbySlot.bag }),
  fn(BagFn.items, '道具', 0, { UI: BagFn.bag, Param1: BagTab.Items }),
  fn(BagFn.smelt, '熔炼'),
  fn(StageFn.stage, '闯关', 0, { Pos2: LobbySlot.stage }),
  fn(StageFn.idle, '挂机收益', 2, { ShowLv: SHOWN_WHEN_OPEN, Pos2: LobbySlot.idle }),
  fn(StageFn.wheel, '闯关转盘', 0, { LimitStage: 10 }),
  fn(StageFn.autoStage, '自动闯关', 0, { LimitStage: 30, Pos2: LobbySlot.autoStage }),
  fn(FUNCTION.openingTip, '功能预告'),
  fn(FUNCTION.shop, '商城'),
  fn(ShopFn.ingotMall, '元宝商城', 0, { UI: FUNCTION.shop, Param1: ShopTab.ingots }),
  fn(FUNCTION.vip, 'VIP'),

  fn(FUNCTION.pet, '灵宠', 8, { Pos2: LobbySlot.pet }),
  fn(FUNCTION.grade, '进阶', 16, { Pos2: LobbySlot.grade }),
  fn(FUNCTION.realm, '修仙', 20, { Pos2: LobbySlot.realm }),
  fn(FUNCTION.sect, '仙宗', 35, { Pos2: LobbySlot.sect }),

  fn(FUNCTION.daily, '日常', 6),
  fn(FUNCTION.bosses, '首领', 15),
  fn(FUNCTION.dungeons, '副本', 18),
  fn(FUNCTION.arena, '竞技', 25, { ShowLv: 5 }),
  fn(FUNCTION.crossServer, '跨服', 60, { ShowLv: 30 }),

  fn(24, '天仙', 30),
  fn(14001, '仙童', 50, { ShowLv: 30 }),
  fn(11160, '战神', 55, { ShowLv: 30 }),
  fn(11161, '战神', 55, { ShowLv: 30 }),
  fn(14115, '英雄', 60, { ShowLv: 35 }),
  fn(11201, '战队', 65, { ShowLv: 40 }),
  fn(14302, '圣物', 70, { ShowLv: 40 }),
  fn(14500, '异兽', 80, { ShowLv: 30 }),
  fn(14130, '奇门遁甲', 85, { ShowLv: 30 }),
  fn(FUNCTION.dragon, '神龙', 100, { ShowLv: 50 }),
] satisfies Sample<'Cfg_Client_Func_Data'>;

/** The dungeon that gives them away opens two levels later. */
const FIRST_PILLS = `|${MOUNT_PILL}:10`;

const MAIN_BUTTONS = [
  [FUNCTION.pet, 8, 'pet', '灵宠', LobbySlot.pet, '收服灵宠随你出战，升级、进化，越养越强。'],
  [ForgeFn.forge, 12, 'forge', '锻造', LobbySlot.forge, '强化、镶嵌、洗炼，让一身装备脱胎换骨。'],
  [FUNCTION.bosses, 15, 'boss', '首领', LobbySlot.bosses, '各方首领现世，击败它们可得珍稀装备。'],
  [FUNCTION.grade, 16, 'grade', '进阶', LobbySlot.grade, '坐骑、羽翼、神兵、法宝，逐阶蜕变，外观随之焕然一新。'],
  [FUNCTION.dungeons, 18, 'secret', '副本', LobbySlot.dungeons, '每日挑战材料副本，获取养成所需。'],
  [FUNCTION.realm, 20, 'realm', '修仙', LobbySlot.realm, '突破境界，步步登仙，属性与仙术同增。'],
  [FUNCTION.arena, 25, 'arena', '竞技', LobbySlot.arena, '与四方道友一较高下，名次越高奖励越丰。'],
  [FUNCTION.sect, 35, 'sect', '仙宗', LobbySlot.sect, '加入仙宗，与同门共修，共赴宗门盛事。'],
  [FUNCTION.crossServer, 60, 'map', '跨服', LobbySlot.crossServer, '走出本服，与各服豪杰同场争锋。'],
] as const;

/** Only what can be played is announced. `Order` is about the level at which it opens. */
export const Cfg_Client_Fn: Sample<'Cfg_Client_Fn'> = [
  {
    ID: StageFn.idle,
    PicId: 'idle',
    Decs: '挂机收益',
    Pos: LobbySlot.idle,
    Order: 2,
    Intro: '离线也能积累银两与经验，通关越多收益越高。',
    Prize: '2:10|3:2000',
  },
  {
    ID: StageFn.wheel,
    PicId: 'wheel',
    Decs: '闯关转盘',
    Pos: LobbySlot.stage,
    Order: 10,
    Intro: '每通过若干关卡，即可转动转盘抽取奖励。',
    Prize: '2:50|3:10000',
  },
  {
    ID: StageFn.autoStage,
    PicId: 'auto',
    Decs: '自动闯关',
    Pos: LobbySlot.autoStage,
    Order: 30,
    Intro: '自动挑战关卡首领，一路过关斩将。',
    Prize: '1:10|2:150',
  },
  ...MAIN_BUTTONS.map(([ID, Order, PicId, Decs, Pos, Intro]) => ({
    ID,
    Order,
    PicId,
    Decs,
    Pos,
    Intro,
    Prize: `2:${5 * Order}|3:${1000 * Order}${ID === FUNCTION.grade ? FIRST_PILLS : ''}`,
  })),
];
