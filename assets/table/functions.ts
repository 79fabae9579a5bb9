import type { Sample } from '#m/cfg/tables/index';
import { BagFn } from '#s/m/bag/ids';
import { FUNCTION, LobbySlot } from '#s/m/main/functionIds';
import { StageFn } from '#s/m/stage/ids';
import { opensAt } from './growth';

export { FUNCTION };

type FunctionRow = Sample<'Cfg_Client_Func_Data'>[number];

const SHOWN_WHEN_OPEN = -1;

function fn(Id: number, Name: string, limits: FunctionRow = {}) {
  return { Id, FuncId: Id, UI: Id, Name, LimitLv: 0, LimitStage: 0, ...limits };
}

/** Its button shows, with a lock, from the first level on. */
const from = (LimitLv: number, ShowLv = 0) => ({ ...opensAt(LimitLv), ShowLv });

export const Cfg_Client_Func = [
  fn(BagFn.bag, '背包', { Pos2: LobbySlot.bag }),
  fn(BagFn.smelt, '熔炼'),
  fn(StageFn.stage, '闯关', { Pos2: LobbySlot.stage }),
  fn(StageFn.idle, '挂机收益', { ...from(2, SHOWN_WHEN_OPEN), Pos2: LobbySlot.idle }),
  fn(StageFn.wheel, '闯关转盘', { LimitStage: 10 }),
  fn(StageFn.autoStage, '自动闯关', { LimitStage: 30, Pos2: LobbySlot.autoStage }),
  fn(FUNCTION.openingTip, '功能预告'),
  fn(FUNCTION.shop, '商城'),
  fn(FUNCTION.vip, 'VIP'),

  fn(FUNCTION.pet, '灵宠', { ...from(8), Pos2: LobbySlot.pet }),
  fn(FUNCTION.grade, '进阶', { ...from(16), Pos2: LobbySlot.grade }),
  fn(FUNCTION.realm, '修仙', { ...from(20), Pos2: LobbySlot.realm }),
  fn(FUNCTION.sect, '仙宗', { ...from(35), Pos2: LobbySlot.sect }),

  fn(FUNCTION.daily, '日常', from(6)),
  fn(FUNCTION.bosses, '首领', from(15)),
  fn(FUNCTION.dungeons, '副本', from(18)),
  fn(FUNCTION.arena, '竞技', from(25, 5)),
  fn(FUNCTION.crossServer, '跨服', from(60, 30)),

  fn(24, '天仙', from(30)),
  fn(14001, '仙童', from(50, 30)),
  fn(11160, '战神', from(55, 30)),
  fn(11161, '战神', from(55, 30)),
  fn(14115, '英雄', from(60, 35)),
  fn(11201, '战队', from(65, 40)),
  fn(14302, '圣物', from(70, 40)),
  fn(14500, '异兽', from(80, 30)),
  fn(14130, '奇门遁甲', from(85, 30)),
  fn(FUNCTION.dragon, '神龙', from(100, 50)),
] satisfies FunctionRow[];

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
];
