import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapSceneType, MapType } from '#m/cfg/mapKinds';
import type { Sample } from '#m/cfg/tables/index';
import { FuncType } from '#s/m/grade/FuncType';
import {
  DOMAIN_ITEM,
  DOMAIN_RULES,
  DOMAIN_TAG,
  DomainBuff,
  DomainFn,
  ReportKind,
  VEIN_BUFF,
} from '#s/m/newAct/shenYu/ids';
import { OperType, SYConfig } from '#s/m/newAct/shenYu/SYConfig';
import { ground } from './map';
import { MONSTER_IDS } from './monsters';
import { fn, goods, range } from './rows';

const OPENS_AT = 60;
const { merit, essence, smallOrder, greatOrder, points, chest } = DOMAIN_ITEM;
const BY_ALTARS = 123_000;
const BY_SHOP = 123_001;

/** When the parts of a season begin: its day, counted from that of the opening, and the hour. */
export const SEASON = {
  WyFbStart: '4 20:00',
  WyFbReadyEnd: '4 20:10',
  WyFbEnd: '4 21:00',
  NyStart: '6 10:00',
  NyFbStart: '11 20:00',
  NyFbReadyEnd: '11 20:10',
  NyFbEnd: '11 21:00',
  NyEnd: '12 22:00',
};

/**
 * Action points that are bought: with which currency, for how much, how many, and how often a day. Both bring equally many,
 * since one item tells of either purchase.
 */
const PURCHASES = { 1: { Coin: 1, Price: 20, Points: 50, Times: 3 }, 2: { Coin: 2, Price: 100, Points: 50, Times: 3 } };

export const Cfg_ShenyuCfg: Sample<'Cfg_ShenyuCfg_Data'> = Object.entries({
  ...SEASON,
  ...Object.fromEntries(
    Object.entries(PURCHASES).flatMap(([type, terms]) =>
      Object.entries(terms).map(([name, value]) => [`Buy${name}${type}`, value]),
    ),
  ),
  RecoverValue: 1,
  /** The items that restore action points. */
  StrengthItems: `${smallOrder}|${greatOrder}`,
  ShenYuFirstReward: `${essence}:200|${smallOrder}:5|${chest}:1`,
  ShenyuGuideBattleRefreshId: 123_101,
  /** The reward of each page of the guide book. */
  GuideBook: [50, 80, 100, 120].map((amount) => `${essence}:${amount}`).join(';'),
}).map(([CfgKey, CfgValue]) => ({ CfgKey, CfgValue: String(CfgValue) }));

const text = (Id: number, StringValue: string) => ({ Id, StringValue });
const amount = (Id: number, IntValue: number) => ({ Id, IntValue });
const C = SYConfig;

export const Cfg_GodAttribute: Sample<'Cfg_GodAttribute_Data'> = [
  // The relic essence lies in the ordinary bag, which announces it.
  text(C.key21, JSON.stringify([merit, smallOrder, greatOrder])),
  amount(C.key28, 50),
  text(C.key43, '外域纷争：占领土地与神坛，积累战功'),
  text(C.key64, '各仙宗争夺关隘。前往后点击关隘，选择攻击'),
  text(C.key65, '休整期：休养生息，静待下一阶段'),
  text(C.key44, '内域开启：夺取阵营神兽，争夺内域神坛'),
  text(C.key66, '四大阵营决战天宫。前往后点击天宫，选择攻击'),
  text(C.key68, '休战期：结算排名，领取赛季奖励'),
  amount(C.key50, 50),
  amount(C.key51, 51),
  amount(C.key61, 61),
  amount(C.key62, 5),
  amount(C.key63, 10),
];

const LAND = `${OperType.Share},${OperType.Capture}|${OperType.Seize}`;
const BUILT = `${OperType.Help},${OperType.Share}`;
const refreshId = (section: number) => 123_100 + (section % 5400);
const LAND_NAMES = ['青草地', '灵草地', '秋枫地', '玄石地', '晶石地', '古迹地'];
const ALTAR_NAMES = ['凡', '灵', '宝', '玄', '地', '天', '仙', '圣', '神'];
const CAMPS = ['风', '花', '雪', '月'];
const BEASTS = ['暗黑苍龙', '怒炎朱雀', '大地玄武', '裂空白虎'];
/** A water dragon, a bird, a tortoise and a tiger. */
const BEAST_MONSTERS = [2105, 2104, 2107, 2004];
const CITY_INCOME = { AfkOut: essence, SettleTime: 60, PerQty: 2, HordeQty: 0, ValidTime: 8 * 3600 };

export const Cfg_SectionMap: Sample<'Cfg_SectionMap_Data'> = [
  ...LAND_NAMES.map((Name, at) => ({
    ID: 1001 + at,
    Name,
    Occupy: 1,
    Function: LAND,
    Help: '123201',
    AttackUse: 2 + at,
    Military: 5 * (at + 1),
    ProtectTime: 300,
  })),
  { ID: 5101, Name: '主城', Building: 1, MainCity: 1, Function: BUILT, Help: '123202', ...CITY_INCOME },
  ...CAMPS.map((camp, at) => ({
    ID: 5102 + at,
    Name: `${camp}之城`,
    Building: 1,
    MainCity: 1,
    Horde: at + 1,
    Function: BUILT,
    Help: '123202',
    ...CITY_INCOME,
  })),
  { ID: 5201, Name: '关隘', Building: 1, Function: `${BUILT},${OperType.Attack}`, Help: '123203' },
  { ID: 5301, Name: '云顶天宫', Building: 1, Function: `${BUILT},${OperType.Attack}`, Help: '123204' },
  ...ALTAR_NAMES.map((grade, at) => ({
    ID: 5401 + at,
    Name: `${grade}阶神坛`,
    Building: 1,
    Occupy: 1,
    Function: `${BUILT},${LAND.split(',')[1]}`,
    Help: '123205|123206',
    AttackUse: 5 + at,
    ExtractUse: 2 + at,
    GodId: Math.max(1, at),
    ProtectTime: 1800,
    MonsterId: `[[${refreshId(5401 + at)},1]]`,
    Military: 30 * (at + 1),
    Quality: 3 + Math.floor(at / 3),
    AfkOut: essence,
    SettleTime: 60,
    PerQty: 3 + 2 * at,
    HordeQty: 1 + at,
    ValidTime: 4 * 3600,
    OutAddNum: 20 + 5 * at,
    Garrison: [FuncType.Pet, FuncType.Fairy, FuncType.Warrior, FuncType.FairyBoy][at % 4],
    ShowPrize: `${essence}:${50 * (at + 1)}|${smallOrder}:1|${chest}:1`,
  })),
  ...BEASTS.map((Name, at) => ({
    ID: 5501 + at,
    Name,
    Building: 1,
    Horde: at + 1,
    Function: `${BUILT},${OperType.Attack}`,
    Help: '123207',
    AttackUse: 5,
    MonsterId: `[[${123_150 + at},1]]`,
    BeastSeal: '1|0:0',
    BeastBuff: JSON.stringify([
      [DomainBuff.tireless, 1],
      [DomainBuff.swift, 1],
    ]),
  })),
];

const GUARD_ATTRS = 123_100;
const BEAST_ATTRS = 123_150;
/** The guards of altars by their grade, then the beasts. */
export const Cfg_Refresh: Sample<'Cfg_Refresh_Data'> = [
  ...ALTAR_NAMES.map((_, at) => ({
    Id: refreshId(5401 + at),
    MonsterIds: `${MONSTER_IDS[at % MONSTER_IDS.length]}`,
    AttrId_Boss: GUARD_ATTRS,
    MonsterLevel: at + 1,
  })),
  ...BEASTS.map((_, at) => ({
    Id: BEAST_ATTRS + at,
    MonsterIds: `${BEAST_MONSTERS[at]}`,
    AttrId_Boss: BEAST_ATTRS,
    MonsterLevel: 1,
  })),
];
const strength = (Id: number, Level: number, size: number, health = 10) => ({
  Id,
  Level,
  Attr_1: health * size,
  Attr_2: size,
  Attr_3: Math.round(size / 2),
  FightValue: 12 * size,
});
export const Cfg_Attr_Monster = [
  ...ALTAR_NAMES.map((_, at) => strength(GUARD_ATTRS, at + 1, Math.round(600 * 1.6 ** at))),
  strength(BEAST_ATTRS, 1, 3000, 400),
];

/** What the places of the season's rankings win: the last place of each tier, its essence and its chests. */
const TIERS = [
  [1, 1000, 5],
  [2, 800, 4],
  [3, 600, 3],
  [10, 400, 2],
  [20, 250, 1],
];
const tierPrize = ([, amount, chests]: number[]) => `${essence}:${amount}|${chest}:${chests}`;
const RANK_PRIZES = 200;

const TERMS = { MinTimes: 1, MaxTimes: 9999, MinPlay: 0, MaxPlay: 9999 };
const reward = (GroupId: number, ShowItems: string) => ({ Id: GroupId, GroupId, ShowItems, ...TERMS });

/** By day. */
const SIGN_IN = [
  `${essence}:50`,
  `${smallOrder}:3`,
  `${essence}:100`,
  `${DOMAIN_ITEM.horn}:1`,
  `${greatOrder}:1`,
  `${DOMAIN_ITEM.swiftness}:1`,
  `${chest}:2`,
];
export const Cfg_SY_RewardGroup: Sample<'Cfg_SY_RewardGroup_Data'> = [
  reward(50, `${essence}:500|${merit}:500|${chest}:2`),
  reward(51, `${essence}:1000|${merit}:1000|${chest}:5`),
  // Of one attack.
  reward(61, `${essence}:30|${merit}:40`),
  ...TIERS.map((tier, at) => reward(RANK_PRIZES + at, tierPrize(tier))),
  ...range(4).map((at) => reward(70 + at, `${essence}:${100 * at}|${smallOrder}:${at}`)),
  ...SIGN_IN.map((items, at) => reward(101 + at, items)),
  ...range(8).map((at) => reward(120 + at, `${essence}:${150 * at}|${smallOrder}:${2 * at}|${chest}:${at}`)),
];

export const Cfg_ShenWeiShenShou: Sample<'Cfg_ShenWeiShenShou_Data'> = range(4).map((Id) => ({
  Id,
  HPPercent: 25 * Id,
  Prize: 70 + Id,
}));

const POSITIONS = ['天兵', '天将', '星君', '真君', '天王', '天尊', '帝君', '神皇'];
/** Each position asks for three deeds. */
export const Cfg_ShenWeiTask: Sample<'Cfg_ShenWeiTask_Data'> = POSITIONS.slice(1).flatMap((_, at) =>
  [
    { Name: '占领土地', TargetCount: 5 + 5 * at },
    { Name: '祈祷神坛', TargetCount: 1 + at },
    { Name: '消耗行动值', TargetCount: 20 + 40 * at },
  ].map((task, index) => ({
    Id: 10 * (at + 1) + index + 1,
    ...task,
    CounterType: index + 1,
    ClientFuncId: DomainFn.domain,
    Prize: `${essence}:${20 * (at + 1)}`,
  })),
);
export const Cfg_ShenWei: Sample<'Cfg_ShenWei_Data'> = POSITIONS.map((GodName, at) => ({
  Id: at + 1,
  GodName,
  Icon: `i/m/newAct/shenYu/shenwei_${at + 1}`,
  Show: 1,
  AltarLevel: at + 2,
  AltarNum: 2 + at,
  Strength: 100 + 20 * at,
  RecoverTime: 60 - 3 * at,
  Prize: `${essence}:${100 * (at + 1)}|${smallOrder}:${at + 1}${at === 1 ? '|111250:1' : ''}`,
  TaskId: JSON.stringify(at < POSITIONS.length - 1 ? range(3).map((index) => 10 * (at + 1) + index) : []),
}));

const buff = (BuffId: number, BuffName: string, BuffIcon: number, BuffType: number, ParamClient: string) => ({
  BuffId,
  BuffName,
  BuffIcon: `${BuffIcon}`,
  BuffType,
  ParamClient,
  Priority: 1,
  Character: 4,
});
export const Cfg_GodBuff: Sample<'Cfg_GodBuff_Data'> = [
  { ...buff(DomainBuff.tireless, '不知疲倦', 10, 13, '任何行动都不受行动值限制'), Round: 1800 },
  { ...buff(DomainBuff.horn, '战争号角', 14, 17, '守卫的实力降低{0}%'), Round: 3600, Param1: 10 },
  { ...buff(DomainBuff.swift, '疾行如风', 6, 19, '行动值不足时仍可占领土地'), Round: 1800 },
  { ...buff(DomainBuff.thrifty, '事半功倍', 15, 30, '每次行动少消耗2点行动值'), Round: 3600, Param1: 2 },
  { ...buff(1601, '龙脉之力', 640_014, VEIN_BUFF, '龙脉开启期间实力提升'), Index: 5 },
].map((row) => ({
  ...row,
  Itmid: { 1301: 2_502_013, 1701: 2_502_017, 1901: 2_502_019, 3001: 2_502_030 }[row.BuffId] ?? 0,
}));

export const Cfg_GodMail: Sample<'Cfg_GodMail_Data'> = [
  { Id: ReportKind.altar, Tpl_Title: '{0}失守', Tpl_Content: '您的{0}被敌方阵营夺走，快去夺回！' },
  { Id: ReportKind.reward, Tpl_Title: '神坛收益', Tpl_Content: '神坛祈祷结束，获得以下奖励' },
  { Id: ReportKind.eliteKill, Tpl_Title: '龙脉精英', Tpl_Content: '阵营击败龙脉精英，获得以下奖励' },
];

const RANKS = [
  { Name: '个人', RankAll: 20 },
  { Name: '本阵营', RankAll: 20 },
  { Name: '仙宗', RankAll: 4 },
  { Name: '阵营', RankAll: 4 },
];
export const Cfg_GodRank: Sample<'Cfg_GodRank_Data'> = [...RANKS, ...RANKS].map((row, at) => ({
  // For taking part. The listed places win more.
  Id: at + 1,
  ...row,
  Prize: `${essence}:100`,
}));
/** Their ids are those of reward groups. */
export const Cfg_GodRankPrize: Partial<{ ID: number; RankType: number; RankMin: number; RankMax: number }>[] = [
  ...RANKS,
  ...RANKS,
].flatMap(({ RankAll }, at) =>
  TIERS.map(([last], tier) => ({
    ID: RANK_PRIZES + tier,
    RankType: at + 1,
    RankMin: (TIERS[tier - 1]?.[0] ?? 0) + 1,
    RankMax: Math.min(last, RankAll),
  })).filter(({ RankMin, RankMax }) => RankMin <= RankMax),
);

export const Cfg_GodScene: Sample<'Cfg_GodScene_Data'> = [
  { Id: 1, Term: 0, Stage: 1, ResId: 'shenyuwy', Name: '外域' },
  { Id: 2, Term: 0, Stage: 2, ResId: 'shenyuny', Name: '内域' },
];

export const Cfg_GodSeason: Sample<'Cfg_GodSeason_Data'> = [
  { Id: 1, TaskId: '[1,2]', Prize: `${essence}:300|${chest}:1` },
  { Id: 2, TaskId: '[3,4]', Prize: `${essence}:500|${chest}:2` },
];
export const Cfg_SeasonTask: Sample<'Cfg_SeasonTask_Data'> = [
  { Id: 1, Name: '占领土地', TargetCount: 20, CounterType: 1 },
  { Id: 2, Name: '祈祷神坛', TargetCount: 5, CounterType: 2 },
  { Id: 3, Name: '占领土地', TargetCount: 40, CounterType: 1 },
  { Id: 4, Name: '攻击阵营神兽', TargetCount: 5, CounterType: 4 },
].map((row) => ({ ...row, Prize: `${essence}:100`, ClientFuncId: DomainFn.domain }));

export const Cfg_SY_Activity: Sample<'Cfg_SY_Activity'> = [
  { Id: 45_101, Name: '每日签到', Type: 1, ContainerCircle: 451 },
  { Id: 45_102, Name: '个人许愿榜', Type: 2, ContainerCircle: 451 },
  { Id: 45_103, Name: '阵营许愿榜', Type: 3, ContainerCircle: 451 },
  { Id: 45_104, Name: '累计充值', Type: 4, ContainerCircle: 451 },
];
export const Cfg_SY_ActTask: Sample<'Cfg_SY_ActTask'> = [
  ...range(7).map((day) => ({ Id: day, ActId: 45_101, TargetCount: day, GroupPrize: 100 + day })),
  ...[6, 30, 68, 128, 328, 648, 1000, 2000].map((yuan, at) => ({
    Id: 101 + at,
    ActId: 45_104,
    TargetCount: yuan,
    GroupPrize: 121 + at,
    ShowCond: at > 3 ? 1 : 0,
  })),
];
export const Cfg_SY_ActRank: Sample<'Cfg_SY_ActRank'> = [
  { Id: 45_102, Name: '个人榜', RankAll: 20 },
  { Id: 45_103, Name: '阵营榜', RankAll: 4 },
];
export const Cfg_ActRankPrize: Sample<'Cfg_ActRankPrize_Data'> = Cfg_SY_ActRank.flatMap(({ Id = 0, RankAll = 0 }) =>
  TIERS.map((tier, at) => ({ Id: 10 * Id + at, ActId: Id, RankMax: tier[0], BasePrize: tierPrize(tier) })).filter(
    (_, at) => (TIERS[at - 1]?.[0] ?? 0) < RankAll,
  ),
);

/** In the domain's own bag. */
const USABLE = { Type: 4, OneKeyUse: 1 };
const own = (Id: number, name: string, picture: number, quality: number, words: string) => ({
  ...goods(Id, name, picture, quality, words),
  FromID: `${BY_ALTARS}`,
});
const gives = (Id: number, name: string, words: string) => ({
  ...own(Id, name, Id, 4, words),
  ...USABLE,
  TypeDes: 3,
  FromID: `${BY_SHOP}`,
});
export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  { ...own(merit, '战功', merit, 4, '在神域中攻城略地所得的功勋。'), Type: 1, TypeDes: 1 },
  own(essence, '圣物精华', essence, 5, '神坛与主城产出的精华，可在神域商店换取奇珍。'),
  {
    ...own(smallOrder, '行动令', smallOrder, 3, '在神域中使用，恢复10点行动值。'),
    ...USABLE,
    TypeDes: 4,
    FromID: `${BY_SHOP}|${BY_ALTARS}`,
  },
  {
    ...own(greatOrder, '大行动令', greatOrder, 5, '在神域中使用，恢复50点行动值。'),
    ...USABLE,
    TypeDes: 4,
    FromID: `${BY_SHOP}`,
  },
  own(points, '行动值', smallOrder, 4, '在神域中行动时消耗。'),
  own(chest, '神域宝匣', chest, 5, '神域赛季的奖励，可在神域商店兑换珍宝。'),
  gives(DOMAIN_ITEM.tirelessness, '不倦符', '使用后30分钟内行动不受行动值限制。'),
  gives(DOMAIN_ITEM.horn, '战争号角', '使用后60分钟内守卫的实力降低。'),
  gives(DOMAIN_ITEM.swiftness, '疾行符', '使用后30分钟内行动值不足仍可占领土地。'),
  gives(DOMAIN_ITEM.thrift, '省力符', '使用后60分钟内行动消耗减少。'),
];
export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: BY_ALTARS, Desc: '神域', FuncId: DomainFn.domain, Desc2: '占领土地、祈祷神坛即可获得' },
  { Id: BY_SHOP, Desc: '神域商店', FuncId: DomainFn.shop, Desc2: '可用圣物精华兑换' },
];

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [
  BATTLE_TYPE.SY_PVE,
  BATTLE_TYPE.SY_PVP,
  BATTLE_TYPE.SY_ZYSS,
].map((kind) => ({ Id: kind, FBType: String(kind), KillFight: 1, FightReportWin: 1, FightReportFail: 11 }));

export const Cfg_Map: Sample<'Cfg_Map_Data'> = [
  { ...ground(3002, '神域', 'waste'), MapType: MapSceneType.SY, InstanceType: MapType.SYMAP, IsCross: 1 },
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(DomainFn.domain, '神域', OPENS_AT),
  fn(DomainFn.activities, '神域狂欢', OPENS_AT),
  fn(DomainFn.shop, '神域商店', OPENS_AT),
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: DOMAIN_TAG.closed, MSG: '神域暂未开启' },
  { Id: DOMAIN_TAG.notBordering, MSG: '只能占领与本阵营相邻的地块' },
  { Id: DOMAIN_TAG.fewPoints, MSG: '行动值不足' },
  { Id: DOMAIN_TAG.protected, MSG: '处于保护时间' },
  { Id: DOMAIN_TAG.altarLimit, MSG: '神坛占领数量已达到上限' },
  { Id: DOMAIN_TAG.lowPosition, MSG: '神位不足' },
  { Id: DOMAIN_TAG.noPurchases, MSG: '今日购买次数不足' },
  { Id: DOMAIN_TAG.occupied, MSG: '同阵营祈祷中' },
  { Id: DOMAIN_TAG.notHeld, MSG: '该神坛已不属于您' },
  { Id: DOMAIN_TAG.truce, MSG: '已进入休战期，神域活动即将结束' },
  { Id: DOMAIN_TAG.ownLand, MSG: '已是阵营领地' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = Object.entries({
  [DOMAIN_RULES.welcome]: [
    '1.每个赛季，四大阵营在神域中争夺土地与神坛。',
    '2.赛季分为外域、内域与休战期三个阶段。',
    '3.点击与本阵营相邻的土地，花费行动值即可占领，并获得战功；土地越好，花费与战功越多。',
    '4.神坛与本阵营的土地有一条边相接时，击败守卫即可占领；派伙伴祈祷会不断产出圣物精华。',
    '5.外域第四天20:00攻打关隘，内域第六天20:00决战云顶天宫。',
  ].join('\n'),
  [DOMAIN_RULES.godPosition]: '1.完成神位任务可提升神位。\n2.神位越高，行动值上限、可占领的神坛数量越多。',
  [DOMAIN_RULES.city]: '1.主城会持续产出圣物精华。\n2.收益累积到上限后不再增加，请及时领取。',
  [DOMAIN_RULES.income]: '1.神坛祈祷期间会不断产出收益。\n2.领取后重新累积。',
  [DOMAIN_RULES.ranks]: '1.排行榜在内域结束时结算。\n2.休战期内可在此领取排名奖励。',
  123201: '花费行动值即可占领与本阵营相邻的土地，并获得战功。有一条边相接才算相邻，只碰到一角不算。',
  123202: '阵营主城会为每位成员持续产出圣物精华。',
  123203: '外域阶段的关隘之战在此进行。',
  123204: '内域阶段的天宫决战在此进行。',
  123205: '神坛与本阵营的土地有一条边相接时，击败守卫即可占领。神位决定可占领的数量。',
  123206: '派出伙伴祈祷，可提升圣物精华的产量。',
  123207: '攻击阵营神兽可获得奖励。',
}).map(([Id, MSG]) => ({ Id: Number(Id), MSG }));
