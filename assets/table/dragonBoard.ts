/** The dragon board of the daily window. */

import { ACTION_DIRECT } from '#m/cfg/actorKinds';
import type { Sample } from '#m/cfg/tables/index';
import { DailyFn } from '#s/m/daily/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { BOARD_RULES, XldxEventType } from '#s/m/newAct/fndBao/xldx/ids';
import { CURRENCY } from '#s/m/shop/ids';
import { ITEM } from './items';
import { fn, goods, range, settings } from './rows';
import { MALL, quickShop, shelf } from './shelves';

export const DRAGON_ITEM = { token: 120_104, needle: 120_105 };
const { token, needle } = DRAGON_ITEM;

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  goods(token, '寻龙令', token, 4, '执此令转动罗盘，在寻龙点穴中前行。'),
  goods(needle, '定穴金针', needle, 5, '分金定穴，直达心仪的穴位。'),
];
const PRICES = { [token]: 15, [needle]: 60 };
export const Cfg_ShopCity = [
  ...quickShop(PRICES, CURRENCY.jade),
  ...shelf(
    MALL.materials,
    CURRENCY.jade,
    Object.entries(PRICES).map(([item, price]) => ({ item: Number(item), price })),
  ),
];

export const Cfg_Config: Sample<'Cfg_Config_Data'> = settings({
  SeekingDragonMaxTimes: 20,
  SeekingDragonNeedItem: `${token}:1`,
  SeekingDragonNeedItemFixed: `${needle}:1`,
});

/** The way winds up the board in rows of five. */
export const FLOOR_CELLS = 30;
const IN_A_ROW = 5;
const ACROSS = 122;
const UP = 138;
const { LEFT_UP, LEFT_DOWN, RIGHT_UP, RIGHT_DOWN } = ACTION_DIRECT;

export const Cfg_SeekingDragonPos: Sample<'Cfg_SeekingDragonPos_Data'> = range(FLOOR_CELLS).map((Id) => {
  const row = Math.floor((Id - 1) / IN_A_ROW);
  const at = (Id - 1) % IN_A_ROW;
  const isBack = row % 2 === 1;
  const isLast = at === IN_A_ROW - 1;
  const X = (at - (IN_A_ROW - 1) / 2) * ACROSS * (isBack ? -1 : 1);
  const FX = isLast ? (isBack ? RIGHT_UP : LEFT_UP) : isBack ? LEFT_DOWN : RIGHT_DOWN;
  return { Id, X, Y: row * UP - 368, FX };
});

const event = (Id: number, EventType: XldxEventType, Name: string, Desc: string, Prize: string, Minutes: number) => ({
  Id,
  EventType,
  Name,
  Desc,
  Prize,
  Minutes,
  ModelType: 3,
  Model: `i/m/daily/xldx/event-${EventType}`,
  ModelScale: 46,
  ModelPos: '0|24',
});
export const Cfg_SeekingDragonEvent: Sample<'Cfg_SeekingDragonEvent_Data'> = [
  event(
    1,
    XldxEventType.CSD,
    '财神到',
    '财神途经此地，借走一锭元宝，许诺片刻之后加倍奉还。',
    `${ITEM.ingot}:300|${ITEM.jade}:30`,
    30,
  ),
  {
    ...event(
      2,
      XldxEventType.HXHB,
      '好心好报',
      '你救下一只受伤的灵狐，它转身没入林间，似要去寻谢礼。',
      `${ITEM.pearl}:2|${ITEM.peach}:3`,
      60,
    ),
    ModelType: 1,
    AniType: FuncType.Pet,
    Model: '7002',
    ModelScale: 40,
    ModelPos: '0|0',
  },
  event(
    3,
    XldxEventType.XRZD,
    '仙人指点',
    '白发仙人拂袖一指，前路豁然开朗，还留下了一份见面礼。',
    `${ITEM.book}:5|${ITEM.purplePill}:1`,
    0,
  ),
];

export const Cfg_SeekingDragonPrize: Sample<'Cfg_SeekingDragonPrize_Data'> = [2, 3, 5, 8, 12, 18, 25].map(
  (Floor, at) => ({
    Id: at + 1,
    Floor,
    Prize: `${[ITEM.peach, ITEM.pearl, ITEM.goldPill, ITEM.phoenixFeather, ITEM.trueFire, ITEM.goldChest, ITEM.lotus][at]}:3|${ITEM.jade}:${50 * (at + 1)}|${token}:${at + 2}`,
  }),
);

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [fn(DailyFn.board, '寻龙点穴', 34)];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: BOARD_RULES,
    MSG: '1.消耗1枚寻龙令转动罗盘，按点数前行，每日限20次。\n2.途经穴位的奖励放入临时背包。\n3.到达龙穴即进入下一层，累计层数可领取奖励。\n4.途中奇遇会在稍后带回谢礼。\n5.定穴金针可直达前方八步之内的任意穴位。',
  },
];
