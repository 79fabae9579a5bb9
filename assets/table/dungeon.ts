import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapID, MapSceneType, MapType } from '#m/cfg/mapKinds';
import type { Sample } from '#m/cfg/tables/index';
import { DungeonFn, digMapOf, MATERIAL_RULES, SWEEP_VIP, TEAM_KINDS, TrialKind } from '#s/m/fuBen/ids';
import { CURRENCY } from '#s/m/shop/ids';
import { ITEM } from './items';
import { ground } from './map';
import { fn, goods, range, settings } from './rows';
import { MALL, shelf } from './shelves';
import { Cfg_VIP } from './vip';

const LIMITS = { material: 115_000, trial: 115_010, team: 115_020 };
const PRICES = { ingots: 115_000, jade: 115_001 };
const FIRST_RANKING = 15_100;
const DIG_MAP_TYPE = 6;

export const trialMapOf = (kind: TrialKind) => (kind === TrialKind.gold ? MapID.FuBenFJ_1 : MapID.FuBenFJ);

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(DungeonFn.itemInfo, '物品信息'),
  fn(DungeonFn.material, '材料副本', 18),
  fn(DungeonFn.trial, '试炼副本', 24),
  fn(DungeonFn.dig, '仙境挖宝', 28),
  fn(DungeonFn.team, '组队副本', 34),
  fn(DungeonFn.teamAdvance, '进阶秘境', 45),
  fn(DungeonFn.teamPetGear, '兽装秘境', 60),
  fn(DungeonFn.teamStarChart, '星图秘境', 90),
];

/** Name, the figure of its guardian, its prize, and the level that unlocks it. */
export const MATERIALS: [name: string, guardian: number, prize: string, level: number][] = [
  ['天马原', 2106, '108010:10|3:2000', 18],
  ['熔铁窟', 2102, '2200101:20|3:2000', 18],
  ['落羽崖', 2104, '108016:10|3:3000', 25],
  ['万兽林', 2108, '2010001:10|3:3000', 32],
  ['葬剑渊', 2103, '108022:10|3:4000', 40],
  ['藏珍海', 2105, '108028:10|3:4000', 50],
  ['青丘境', 2101, '110020:10|3:5000', 60],
  ['修罗场', 2114, '110300:10|3:5000', 70],
];

export const Cfg_Instance_Material: Sample<'Cfg_Instance_Material_Data'> = MATERIALS.map(
  ([Name, Pic_id, ShowPrize, level], at) => ({
    Id: at + 1,
    OpenSort: at + 1,
    Name,
    TextPic_id: at + 1,
    Pic_id,
    ShowPrize,
    MaxStar: 5,
    StartUp: '1|3|6|10|15',
    LimitTimesId: LIMITS.material + at,
    Unlock: at === MATERIALS.length - 1 ? `4:${level}|2:55` : `4:${level}`,
  }),
);

export const Cfg_Config_Instance = settings({
  OneKeySweepVip: SWEEP_VIP.material,
  SLInspireInc: 10,
  SLInspireCoin3Max: 5,
  SLInspireCoin4Max: 5,
  SLInspireVip: SWEEP_VIP.trial,
});

export const Cfg_Instance_SL: Sample<'Cfg_Instance_SL_Data'> = [
  { Id: TrialKind.experience, LimitTimesId: LIMITS.trial, Unlock: '2:5' },
  { Id: TrialKind.gold, LimitTimesId: LIMITS.trial + 1, Unlock: '2:15' },
];

const BANDS = [24, 40, 60, 80, 100, 150, 2 ** 31];

export const Cfg_Instance_SL_Level: Sample<'Cfg_Instance_SL_Level_Data'> = range(2).flatMap((InsType) =>
  BANDS.slice(0, -1).map((MinLevel, at) => ({
    Id: 100 * InsType + at,
    InsType,
    MinLevel,
    MaxLevel: BANDS[at + 1] - 1,
    ...(InsType === TrialKind.gold ? { DropGold: 27_000 * (at + 1) } : { DropExp: 2700 * (at + 1) ** 2 }),
  })),
);

export const Cfg_SLIns_Inspire: Sample<'Cfg_SLIns_Inspire_List'> = range(5).map((Id) => ({
  Id,
  Coin3: 2 * Id,
  Coin4: 10 * Id,
}));

const TEAM_PRIZES = [
  '7:200|3:5000|2100104:2',
  '108010:5|108016:5|108022:5|108028:5',
  '2020099:3|2010002:5|3:8000',
  '107302:5|107307:5|2:30',
];

export const Cfg_Instance_Team_Cfg: Sample<'Cfg_Instance_Team_Cfg_Data'> = TEAM_KINDS.map((InstanceType, at) => ({
  InstanceType,
  NewBuyTimes: LIMITS.team + at,
  RankAttr: FIRST_RANKING + at,
  BG: `bg_${at + 1}`,
  SweepSVip: at < 2 ? 0 : SWEEP_VIP.teamSvip,
  SweepLevel: 20,
  ShowPrize: TEAM_PRIZES[at],
  Jump: '2:9|4:4|6:1',
  MaxLevel: 100,
}));

const limit = (LimitId: number, MaxTimes: number, CoinId: number) => ({
  LimitId,
  MaxTimes,
  CoinId,
  BuyValue: 1,
  VipBuyTimes: '1|1|2|2|3|3|4|4|5|5',
});

export const Cfg_LimitTimes: Sample<'Cfg_LimitTimes_Data'> = [
  ...MATERIALS.map((_, at) => limit(LIMITS.material + at, 2, at < 4 ? PRICES.ingots : PRICES.jade)),
  ...[0, 1].map((at) => limit(LIMITS.trial + at, 2, PRICES.ingots)),
  ...TEAM_KINDS.map((_, at) => limit(LIMITS.team + at, 2, PRICES.ingots)),
];

export const Cfg_LimitTimesCoin: Sample<'Cfg_LimitTimesCoin_Data'> = range(5).flatMap((Times) => [
  { Id: PRICES.ingots, Times, Coin_Type: ITEM.ingot, Coin_Num: 50 * Times },
  { Id: PRICES.jade, Times, Coin_Type: ITEM.jade, Coin_Num: 10 * Times },
]);

export const SPADES = [115_010, 115_011, 115_012];

/** The first two prizes of a scene are its special ones. */
export const Cfg_FairyTreasure: Sample<'Cfg_FairyTreasure_Data'> = [
  ['上仙别院', '2010002:2|107307:2|2200101:5|2010001:2|3:2000'],
  ['聚灵幽谷', '108011:1|107302:3|108010:5|108016:5|7:100'],
  ['圣宝仙山', '2100106:1|107309:1|108029:1|107308:2|2:30'],
].map(([Name, ShowPrize], at) => ({ Id: at + 1, Name, NeedItemId: SPADES[at], NeedNum: 1, ShowPrize }));

export const Cfg_Item: Sample<'Cfg_Item_Data'> = ['桃木', '白银', '鎏金'].map((metal, at) =>
  goods(SPADES[at], `${metal}寻宝铲`, SPADES[at], 2 + at, `可在【${Cfg_FairyTreasure[at].Name}】挖宝一次。`),
);

export const Cfg_ShopCity = shelf(
  MALL.materials,
  CURRENCY.jade,
  SPADES.map((item, at) => ({ item, price: 5 * 2 ** at })),
);

const instance = { MapType: MapSceneType.FB, MaxNum: 1, WalkType: 1, JumpNFrame: 1 };

export const Cfg_Map: Sample<'Cfg_Map_Data'> = [
  { ...ground(trialMapOf(TrialKind.experience), '经验试炼', 'arena'), ...instance, InstanceType: MapType.SLFB },
  { ...ground(trialMapOf(TrialKind.gold), '银两试炼', 'hall'), ...instance, InstanceType: MapType.SLFB },
  ...(['park', 'valley', 'cloud'] as const).map((place, at) => ({
    ...ground(digMapOf(at + 1), Cfg_FairyTreasure[at].Name ?? '', place),
    ...instance,
    InstanceType: DIG_MAP_TYPE,
  })),
];

const WITH_RESULT = { IsBoss: 1, FightReportWin: 1, FightReportFail: 11 };

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [
  ...[BATTLE_TYPE.FB_Material, BATTLE_TYPE.FB_Treasure, ...TEAM_KINDS].map((kind) => ({
    FBType: `${kind}`,
    ...WITH_RESULT,
  })),
  ...[BATTLE_TYPE.FB_SL_JY, BATTLE_TYPE.FB_SL_JB].map((kind) => ({ FBType: `${kind}`, KillFight: 1 })),
].map((row, at) => ({ ...row, Id: 115_000 + at }));

export const Cfg_MiJing_Box_Vip: Sample<'Cfg_MiJing_Box_Vip_Data'> = range(Cfg_VIP.length + 1, 0).map((VipLevel) => ({
  VipLevel,
  ExtOpenTimes: VipLevel,
}));

const FOR_SVIP = `达到SVIP${SWEEP_VIP.teamSvip}并`;
const teamRules = (prize: string, limit = '') =>
  [
    '1. 匹配两名道友，三人并肩连续闯关，直到战败为止。',
    '2. 在较少的回合内获胜，可以直接跳过若干关卡。',
    `3. 通过的关卡越多，获得的${prize}越多。`,
    `4. ${limit}通关一定关卡后可按最佳记录扫荡，挑战次数每日0点恢复。`,
  ].join('\n');

export const NO_STARS = 115_050;
export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [{ Id: NO_STARS, MSG: '副本达到1星后可扫荡' }];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  { Id: 10211, MSG: '{0}回合通关{1}关' },
  {
    Id: 10303,
    MSG: [
      '1. 试炼分为经验与银两两种，每场共有270只妖物分批来袭。',
      '2. 首次出手时消耗1次挑战。收益按击杀数量结算，战败或中途离开也能获得已得的部分。',
      '3. 可消耗元宝或仙玉提升本场的伤害，最高提升100%。',
      `4. VIP${SWEEP_VIP.trial}可以扫荡，按最佳记录发放收益；挑战次数每日0点恢复。`,
    ].join('\n'),
  },
  { Id: 10311, MSG: '空空如也...' },
  { Id: 10312, MSG: '惊动了守宝妖兽！' },
  { Id: 20077, MSG: teamRules('奖励') },
  { Id: 20280, MSG: teamRules('兽装材料', FOR_SVIP) },
  { Id: 20315, MSG: teamRules('升星材料', FOR_SVIP) },
  {
    Id: MATERIAL_RULES,
    MSG: [
      '1. 击败守护妖兽即可获得材料，战败不消耗挑战次数。',
      '2. 每次通关都会积累星级经验，星级越高，材料越多，妖兽也越强。',
      `3. VIP${SWEEP_VIP.material}可以一键扫荡达到1星的副本，挑战次数每日0点恢复。`,
    ].join('\n'),
  },
];
