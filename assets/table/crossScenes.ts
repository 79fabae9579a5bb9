/** The extreme survival, the relic contest and the city war. */
import { ACTION_RES_TYPE } from '#m/cfg/actorKinds';
import { MONSTER_TYPE } from '#m/cfg/battleKinds';
import { MapID, MapType } from '#m/cfg/mapKinds';
import type { Sample } from '#m/cfg/tables/index';
import { TimeActId } from '#s/m/actNte/kinds';
import { MonsterIID } from '#s/m/ctyWar/ids';
import { KuaFuFn, RULES } from '#s/m/kuaFu/ids';
import { bossMap } from './boss';
import { ITEM } from './items';
import { fn, goods, settings } from './rows';

const FIRST = 118_000;
const INSTANCE = { relic: 27, cityWar: 29 };
const NUMERALS = [...'一二三'];

export const SCENE_TAG = {
  noFamily: FIRST,
  notHead: FIRST + 1,
  notAtWar: FIRST + 2,
  gone: FIRST + 3,
  noKey: FIRST + 4,
  fighting: FIRST + 5,
};
export const SPOILS = { herb: FIRST, silver: FIRST + 1, gold: FIRST + 2 };
export const SURVIVAL_UNIT = { monsters: [FIRST, FIRST + 1], box: FIRST + 2 };
export const SURVIVAL_MAPS = [MapID.Extrem_1, MapID.Extrem_2, MapID.Extrem_3];
export const SURVIVAL_HOURS = { start: '13:00', end: '13:20' };
export const RELIC_HOURS = { start: '16:20', end: '16:50' };
export const RELIC_ENTRUST = FIRST;
export const RELIC_ACT = FIRST;
/** On Saturday: declaring, the starts of the three layers, the end. */
export const CITY_HOURS = ['09:00', '20:30', '20:45', '21:00', '21:15'];

export const Cfg_RewardGroup: Sample<'Cfg_RewardGroup'> = [];

function group(...prizes: [item: number, count: number][]): number {
  const GroupId = FIRST + Cfg_RewardGroup.length;
  const ShowItems = prizes.map((prize) => prize.join(':')).join('|');
  Cfg_RewardGroup.push({ GroupId, ServerType: 1, MinDay: 1, MaxDay: 9999, ShowItems });
  return GroupId;
}

const purse = (worth: number, rarity: number) =>
  group([ITEM.ingot, 50 * worth], [rarity, worth], [ITEM.silver, 10_000 * worth]);
export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(KuaFuFn.survival, '极限生存', 60),
  fn(KuaFuFn.relic, '遗迹争夺', 60),
  fn(KuaFuFn.cityWar, '城池争夺', 60),
];

export const Cfg_Act_JXSC_ChangeSkin = [2001, 2002, 2003, 2004, 2005, 2006, 2007, 2008, 2009].map((ResourceId, at) => ({
  Id: at + 1,
  ResourceId,
  HeadType: 1,
}));
export const Cfg_Config_JXSC = settings({ JXSCInterval: 300, JXSCDayJoinTimes: 2 });
export const Cfg_Act_JXSC_RankPrize = ['0', '1|1', '2|3', '4|5'].map((Rank, at) => {
  const worth = [1, 5, 3, 2][at];
  return { Rank, FuirstRewards: purse(worth, ITEM.forgeStone), SecondRewards: purse(2 * worth, ITEM.pearl) };
});

const RELICS = [
  ['黄沙古城', 'waste', '镇沙妖王', 2103, ITEM.purplePill],
  ['寒渊神殿', 'sites', '寒渊之主', 2107, ITEM.goldPill],
  ['天穹废墟', 'arena', '天穹守护', 2111, ITEM.trueFire],
] as const;
const ENTRUST_PRIZE = group([ITEM.ingot, 50], [ITEM.woodChest, 1]);

export const Cfg_YJZDInfo = RELICS.map(([Name, , , , rarity], at) => ({
  Id: at + 1,
  Name,
  MapId: 2450 + at,
  BossId: FIRST + 10 + at,
  BossLv: 60 + 20 * at,
  AdscPrize: purse(at + 2, rarity),
  EntrustPrize: ENTRUST_PRIZE,
}));
export const Cfg_Config_YJZD = settings({
  YJZDHelpCDTimes: 60,
  YJZDEntrustShowRwd: ENTRUST_PRIZE,
  YJZDEntrustId: RELIC_ENTRUST,
  YJZDEntrustMax: 3,
});

export const Cfg_CityWarLayer = ['边城', '郡城', '皇城'].map((Name, at) => ({
  Id: at + 1,
  Name,
  StartTime: CITY_HOURS[at + 1],
  EndTime: CITY_HOURS[at + 2],
  CountDown: 10,
  ScoreMax: 300 * (at + 1),
  Desc: `周六${CITY_HOURS[at + 1]}开战，率先取得${300 * (at + 1)}积分的家族占领${Name}。`,
  WinPrize: purse(3 * (at + 1), [ITEM.jadeChest, ITEM.goldChest, ITEM.trueFire][at]),
}));
export const Cfg_CityWarMap = ['雁门关', '玉门关', '镇海城', '落霞城', '洛水郡', '云梦郡', '天都城'].map((Name, at) => {
  const Layer = [1, 1, 1, 1, 2, 2, 3][at];
  return { Id: at + 1, Name, Layer, MapId: 2550 + Layer };
});
export const Cfg_CityWarGive = [1, 2, 3].flatMap((Id) =>
  Object.values(SPOILS).map((ItemId, at) => ({ Id, ItemId, Score: 10 * (at + 1) * Id })),
);
export const Cfg_CityWarKillPrize = [
  [1, 1, 6],
  [2, 3, 4],
  [4, 10, 2],
  [11, 50, 1],
].map(([RankMin, RankMax, worth]) => ({ RankMin, RankMax, Prize: purse(worth, ITEM.purplePill) }));
export const Cfg_Config_CityWar = settings({
  CWFightCleanCDCost: `${ITEM.ingot}:20`,
  CWDeclareTime: `周六${CITY_HOURS[0]}至开战前`,
  CWActiveTime: `周六${CITY_HOURS[1]}-${CITY_HOURS[4]}`,
});

export const Cfg_Item: Sample<'Cfg_Item_Data'> = ['城郊灵草', '银纹宝匣', '金纹宝匣'].map((name, at) => ({
  ...goods(FIRST + at, name, FIRST + at, 3 + at, '采自城池争夺的战场，交给捐献商人可换得家族积分。'),
  FromID: String(FIRST),
}));
export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [{ Id: FIRST, Desc: '城池争夺', FuncId: KuaFuFn.cityWar }];

const unit = (MonsterId: number, Name: string, AnimId: number, UnitType = MONSTER_TYPE.Monster) => ({
  MonsterId,
  Name,
  AnimId,
  UnitType,
  ShowName: 1,
  Hight: 110,
});
const thing = (id: number, name: string, look: number, CollectTimes: number) => ({
  ...unit(id, name, look, MONSTER_TYPE.Goods),
  Hight: 70,
  CollectTimes,
});

export const Cfg_Monster: Sample<'Cfg_Monster_Data'> = [
  thing(MonsterIID.CtyCY, '城郊灵草', 6104, 2000),
  thing(MonsterIID.CtyYB, '银宝箱', 6102, 3000),
  thing(MonsterIID.CtyJB, '金宝箱', 6103, 4000),
  unit(MonsterIID.Monster, '守城妖兵', 2010),
  { ...unit(MonsterIID.Crystal, '水晶', 6106), ResType: ACTION_RES_TYPE.NPC },
  unit(MonsterIID.Trader, '捐献商人', 6005, MONSTER_TYPE.NPC),
  unit(SURVIVAL_UNIT.monsters[0], '银钥守卫', 2011),
  unit(SURVIVAL_UNIT.monsters[1], '金钥守卫', 2012),
  thing(SURVIVAL_UNIT.box, '秘宝', 6103, 3000),
  ...RELICS.map(([, , name, look], at) => ({ ...unit(Cfg_YJZDInfo[at].BossId, name, look), Hight: 180 })),
];

export const Cfg_Map: Sample<'Cfg_Map_Data'> = [
  ...SURVIVAL_MAPS.map((id, at) => ({
    ...bossMap(id, `极限生存${NUMERALS[at]}层`, (['park', 'waste', 'hall'] as const)[at], MapType.JXSC),
    ReliveItem: '',
  })),
  ...RELICS.map(([name, place], at) => bossMap(Cfg_YJZDInfo[at].MapId, name, place, INSTANCE.relic)),
  ...Cfg_CityWarLayer.map(({ Id, Name }) => bossMap(2550 + Id, `${Name}战场`, 'warField', INSTANCE.cityWar)),
];

export const CITY_WAR_ACT = RELIC_ACT + 1;
const CALENDAR = [
  [TimeActId.survival, 'survival', SURVIVAL_HOURS, '', '乔装夺钥，直闯第三层宝库'],
  [RELIC_ACT, 'relic', RELIC_HOURS, '', '跨服争夺首领，为仙宗占领遗迹'],
  [CITY_WAR_ACT, 'cityWar', { start: CITY_HOURS[1], end: CITY_HOURS[4] }, '6', '家族宣战，逐鹿天都'],
] as const;

export const Cfg_Active: Sample<'Cfg_Active_Data'> = CALENDAR.map(
  ([ActId, key, { start, end }, WeekDays, ShowDesc], at) => ({
    ActId,
    ActType: 1,
    ActName: Cfg_Client_Func[at].Name,
    Priority: 20 + at,
    ClientFuncId: KuaFuFn[key],
    ActTime: `${start}-${end}`,
    WeekDays,
    ShowDesc,
    OpenTimeDesc: `${WeekDays ? '周六' : '每日'}：${start}-${end}`,
    NamePic: `name_${key}`,
    EntranceIcon: `icon_${key}`,
    AssetId1: `name_${key}`,
    AssetId2: 'word_begun',
    Prize: group([ITEM.silver, 10_000], [ITEM.greenPill, 2]),
    ReadyMin: 15,
    StartDay: 1,
  }),
);

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: SCENE_TAG.noFamily, MSG: '请先加入家族' },
  { Id: SCENE_TAG.notHead, MSG: '只有族长才能宣战' },
  { Id: SCENE_TAG.notAtWar, MSG: '你的家族没有参与这座城池的争夺' },
  { Id: SCENE_TAG.gone, MSG: '目标已消失' },
  { Id: SCENE_TAG.noKey, MSG: '没有钥匙，无法进入下一层' },
  { Id: SCENE_TAG.fighting, MSG: '正在战斗中，无法退出场景' },
];

const rules = (Id: number, ...lines: string[]) => ({
  Id,
  MSG: lines.map((line, at) => `${at + 1}.${line}`).join('\n'),
});

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  rules(
    RULES.survival,
    '每日13:00起报名5分钟。场景内所有玩家都会乔装，可随时变身。',
    '击败守卫得10积分，击败玩家得20积分。积分达到30可获得本层钥匙，数量有限。',
    '击败持有钥匙的玩家可夺走钥匙。本层结束时没有钥匙者将被传出场景。',
    '持银钥匙可进入第二层，持金钥匙可进入第三层开启宝箱。',
    '前两层按积分排名，奖励通过邮件发放。',
  ),
  rules(
    RULES.relic,
    '每日16:20-16:50开放，只能攻击其他服务器的玩家。',
    '最先攻击首领者获得归属，击败归属者可夺取归属。',
    '攻击首领、击败敌人都可为仙宗赢得积分；首领被击败时，归属者获得归属奖励与大量积分。',
    '积分最高的仙宗占领遗迹。',
    '可向本服道友求援，也可发布委托请他人代为参与。',
  ),
  rules(
    RULES.cityWar,
    '周六依次争夺边城、郡城、皇城。每层开战前，族长可向该层的一座城池宣战。',
    '采集、捐献、击败守卫与敌人、占领水晶都可获得家族积分。',
    '率先达到积分上限，或时间结束时积分最高的家族占领城池。',
    '挑战玩家后有10秒冷却，可花费元宝清除。',
    '占领奖励与击败排名奖励在活动结束后通过邮件发放。',
  ),
];
