/** Four rushes that follow one another day by day, and the pages that accompany each. */
import type { Sample } from '#m/cfg/tables/index';
import { String2Item } from '#m/uts/itemTexts';
import { FuncType } from '#s/m/grade/FuncType';
import { RUSH_TEXT, RushFn } from '#s/m/xinFCB/ids';
import { ACTRankParam, ACTRankType } from '#s/m/xinFCB/kinds';
import { type ActOffer, actGoods, paidGoods } from './actGoods';
import { leadsTo } from './activity';
import { Cfg_Grade_Horse, Cfg_Grade_Precious, Cfg_Grade_Weapon, Cfg_Grade_Wing, GRADE_ITEM } from './grade';
import { ITEM } from './items';
import { goods } from './rows';

export const RUSH = {
  window: 119_150,
  wheel: 119_151,
  offers: 119_152,
  gifts: 119_153,
  recharge: 119_154,
  singleRecharge: 119_155,
  spending: 119_156,
};
export const WHEEL_TICKET = 119_150;

const FIRST_STEPS = [Cfg_Grade_Horse, Cfg_Grade_Weapon, Cfg_Grade_Wing, Cfg_Grade_Precious].map(([first]) => first);
const stoneOf = (line: FuncType) => String2Item(FIRST_STEPS.find(({ Type }) => Type === line)?.NeedItem ?? '').id;

/** `skin` is the item of the line's finest look; `best` about what the leader reaches. */
export const RUSHES = [
  { id: 51_001, name: '坐骑', line: FuncType.Horse, param: ACTRankParam.ZQICB, icon: 30_000, skin: 108_085 },
  { id: 51_101, name: '光武', line: FuncType.Weapon, param: ACTRankParam.GWCB, icon: 30_001, skin: 108_127 },
  { id: 51_301, name: '羽翼', line: FuncType.Wing, param: ACTRankParam.YYCB, icon: 30_003, skin: 108_105 },
  { id: 51_601, name: '法宝', line: FuncType.Precious, param: ACTRankParam.FBCB, icon: 30_006, skin: 108_143 },
].map((rush) => {
  const byScore = rush.line === FuncType.Precious;
  return { ...rush, byScore, stone: stoneOf(rush.line), least: byScore ? 200 : 2000, best: byScore ? 6000 : 30_000 };
});

export const Cfg_ActRank: Sample<'Cfg_ActRank_Data'> = RUSHES.map((rush, at) => ({
  Id: rush.id,
  RankAll: 20,
  RankCond: rush.least,
  RankType: 1,
  FuncId: rush.line,
  Tag: 1,
  Param: rush.param,
  Type: rush.byScore ? ACTRankType.SCORECB : ACTRankType.UPCB,
  ScoreItems: rush.byScore ? `${rush.stone}:10|${GRADE_ITEM.skillBook}:20|${GRADE_ITEM.soulPill}:50` : '',
  NextName: `${RUSHES[(at + 1) % RUSHES.length].name}冲榜`,
  BubbleStep: rush.least / 10,
}));

export const Cfg_ActRankPrize: Sample<'Cfg_ActRankPrize_Data'> = RUSHES.flatMap(({ id, skin, stone, least }) =>
  [
    { RankMax: 1, BasePrize: `${skin}:1|${stone}:200|${ITEM.jade}:500` },
    { RankMax: 2, BasePrize: `${skin - 1}:1|${stone}:120|${ITEM.jade}:300` },
    { RankMax: 3, BasePrize: `${skin - 2}:1|${stone}:80|${ITEM.jade}:200` },
    { RankMax: 20, BasePrize: `${GRADE_ITEM.soulPill}:2|${stone}:30|${ITEM.ingot}:500` },
  ].map((tier, at) => ({ Id: id * 10 + at, ActId: id, RankLimit: least, ...tier })),
);

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  {
    ...goods(WHEEL_TICKET, '夺魁令', WHEEL_TICKET, 4, '冲榜期间，可在冲榜转盘中抽奖一次。'),
    FromID: `${RushFn.gifts}`,
  },
];
export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: RushFn.gifts, Desc: '冲榜礼包', FuncId: RushFn.gifts },
];
export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [leadsTo(RushFn.gifts, '冲榜礼包', RUSH.gifts)];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  { Id: RUSH_TEXT.scoreHelp, MSG: '{1}冲榜期间按数值排名，结束时按名次发放奖励。\n{0}' },
  { Id: RUSH_TEXT.eggHelp, MSG: '{1}冲榜期间，消耗以下道具可获得砸蛋值：\n{0}' },
];

export const Cfg_ActTurntab: Sample<'Cfg_ActTurntab'> = [
  { Id: RUSH.wheel, UnitPriceOfTurntable: `${WHEEL_TICKET}:1`, ActTurnTabGearAdd: 10 },
];

const [MOUNT, WEAPON, WING, TREASURE] = RUSHES.map(({ stone }) => stone);

export const Cfg_ActTurntabItem: Sample<'Cfg_ActTurntabItem'> = [
  [ITEM.lotus, 1, 1],
  [MOUNT, 10, 13],
  [ITEM.ingot, 100, 10],
  [GRADE_ITEM.skillBook, 2, 8],
  [WEAPON, 10, 13],
  [ITEM.silver, 20_000, 11],
  [ITEM.trueFire, 1, 2],
  [WING, 10, 13],
  [GRADE_ITEM.soulPill, 1, 5],
  [ITEM.jade, 30, 5],
  [TREASURE, 10, 13],
  [GRADE_ITEM.forgePill, 1, 6],
].map(([ItemId, ItemNum, Odd], at) => ({ Id: 119_150 + at, ActId: RUSH.wheel, SortId: at + 1, ItemId, ItemNum, Odd }));

const tickets = (count: number) => `${WHEEL_TICKET}:${count}`;

export const Cfg_ActShop = [
  ...actGoods(RUSH.offers, 119_150, [
    ...RUSHES.map(({ name, stone }) => ({
      name: `${name}特惠`,
      items: `${stone}:20|${ITEM.silver}:10000`,
      limit: 2 as const,
      cost: [ITEM.ingot, 200] as [number, number],
    })),
    { name: '秘籍特惠', items: `${GRADE_ITEM.skillBook}:5`, cost: [ITEM.jade, 20], limit: 5 },
    { name: '灵丹特惠', items: `${GRADE_ITEM.soulPill}:1|${GRADE_ITEM.forgePill}:1`, cost: [ITEM.jade, 60] },
    ...(
      [
        ['金丹特惠', ITEM.goldPill, 48],
        ['宝箱特惠', ITEM.goldChest, 72],
        ['蟠桃特惠', ITEM.peach, 18],
      ] as const
    ).map(
      ([name, item, price]): ActOffer => ({
        name,
        items: `${item}:1`,
        cost: [ITEM.jade, price],
        limit: 3,
      }),
    ),
  ]),
  ...actGoods(RUSH.gifts, 119_160, [
    { name: '冲榜助力礼', items: `${tickets(1)}|${ITEM.silver}:5000`, limit: 1 },
    { name: '夺魁令礼包', items: tickets(10), cost: [ITEM.jade, 180], limit: 10 },
    { name: '登榜礼包', items: `${ITEM.jade}:60|${tickets(5)}|${GRADE_ITEM.skillBook}:3`, yuan: 6, limit: 1 },
    { name: '争锋礼包', items: `${ITEM.jade}:300|${tickets(20)}|${GRADE_ITEM.soulPill}:3`, yuan: 30, limit: 2 },
    { name: '夺魁礼包', items: `${ITEM.jade}:980|${tickets(60)}|${ITEM.lotus}:1`, yuan: 98, limit: 3 },
  ]),
];

export const Cfg_ChargeMall = paidGoods(Cfg_ActShop);
