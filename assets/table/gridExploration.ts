import type { Sample } from '#m/cfg/tables/index';
import { DungeonFn } from '#s/m/fuBen/ids';
import { GRID_RULES, GridEventType, NO_POWER, STAGES } from '#s/m/fuBen/mjtx/ids';
import { CURRENCY } from '#s/m/shop/ids';
import { fn, goods, settings } from './rows';
import { alsoQuick, MALL, shelf } from './shelves';

export const POWER_PILL = 115_100;
export const GRID_WAREHOUSE = 15_051;
export const GRID_TAG = { locked: 115_100, doneToday: 115_101, nothingToSweep: 115_102 };
const FIRST_GROUP = 115_100;

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [fn(DungeonFn.grid, '秘境探险', 65)];

export const Cfg_YanJiaFuBen: Sample<'Cfg_YanJiaFuBen_Data'> = ['青木遗迹', '流沙古城', '寒渊秘府'].map((Name, at) => ({
  Id: at + 1,
  Name,
  Icon: `bg_${at + 1}_1`,
  LimitFBId: at,
  LimitStage: 10 * at,
}));

export const Cfg_YJFB_GuanQia: Sample<'Cfg_YJFB_GuanQia_Data'> = [1, 2, 3].flatMap((FuBenId) =>
  STAGES.map((GuanQiaId) => ({
    FuBenId,
    GuanQiaId,
    MapX: 5 + 2 * GuanQiaId,
    MapY: 5 + 2 * GuanQiaId,
    BGMap: `bg_${FuBenId}_${GuanQiaId}`,
    ExplorePrize: FIRST_GROUP + 2 * FuBenId + GuanQiaId,
    FirstPrize: GuanQiaId === 1 ? `2:${50 * FuBenId}|${POWER_PILL}:2|2100106:1` : '',
  })),
);

export const Cfg_RewardGroup: Sample<'Cfg_RewardGroup'> = Cfg_YJFB_GuanQia.map(({ ExplorePrize }, at) => ({
  GroupId: ExplorePrize,
  ShowItems: `108028:${5 + at}|2200101:${10 + 5 * at}|7:${100 + 50 * at}|3:${10_000 * (at + 1)}`,
}));

const { monster, chest, spring, coins, mystery } = GridEventType;

export const Cfg_YJFB_Event: Sample<'Cfg_YJFB_Event_Data'> = (
  [
    [monster, '遗迹守卫', '一头妖兽拦住了去路，击败它才能通过。', '挑战', 5, '2200101:5|3:3000', 2003],
    [chest, '尘封宝箱', '箱上的禁制已经松动，注入神力即可开启。', '开启', 3, '108028:2|7:50', 0],
    [spring, '灵泉', '泉水灵气充盈，饮下可以恢复神力。', '饮用', -15, '', 0],
    [coins, '散落的铜钱', '前人遗落的钱袋。', '拾取', 0, '3:2000', 0],
    [mystery, '神秘石碑', '碑文若隐若现，触碰后不知会发生什么。', '触碰', 2, '', 0],
    [monster, '秘境妖将', '镇守此地的妖将，远比寻常妖兽凶猛。', '挑战', 8, '108022:3|2:5', 2009],
  ] as const
).map(([EventType, Name, Desc, Verb, Power, Prize, AnimId], at) => ({
  Id: at + 1,
  EventType,
  Name,
  Desc,
  Verb,
  Power,
  Prize,
  AnimId,
}));

export const Cfg_YJFB_Cfg = settings({
  YJFBPowerMax: 200,
  YJFBPowerExchangeCostItemId: `${POWER_PILL}`,
  YJFBPowerExchangeAddPower: 50,
  YJFBWareHouseId: `${GRID_WAREHOUSE}`,
});

export const Cfg_WareHouse: Sample<'Cfg_WareHouse_Data'> = [{ Id: DungeonFn.grid, WhId: GRID_WAREHOUSE }];

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  goods(POWER_PILL, '聚神丹', POWER_PILL, 4, '在【秘境探险】中服用，增加50点神力。'),
];

const materials = shelf(MALL.materials, CURRENCY.jade, [{ item: POWER_PILL, price: 20 }]);
export const Cfg_ShopCity = [...materials, ...alsoQuick(materials)];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: NO_POWER, MSG: '神力不足' },
  { Id: GRID_TAG.locked, MSG: '此副本尚未解锁' },
  { Id: GRID_TAG.doneToday, MSG: '今日已完成该关卡' },
  { Id: GRID_TAG.nothingToSweep, MSG: '暂无可扫荡的关卡' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: GRID_RULES,
    MSG: '1.点击格子前进，每走一步消耗1点神力，并驱散周围的迷雾。\n2.完成关卡内的全部事件即可通关，所得存入收益仓库。\n3.第一关通关后，次日起每天可扫荡一次；第二关每天可探索一次。\n4.通关一章的两关后解锁下一章。\n5.神力每天0点恢复，也可服用聚神丹补充。',
  },
];
