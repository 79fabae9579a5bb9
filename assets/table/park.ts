/** The sect's beast park, and the cross-server pasture. */
import { BATTLE_TYPE, MONSTER_TYPE } from '#m/cfg/battleKinds';
import { MapID, MapType } from '#m/cfg/mapKinds';
import type { Sample } from '#m/cfg/tables/index';
import { ActId } from '#s/m/sect/ids';
import { FIRST_SEARCH_ITEM, PARK_RULES, ParkBuffId, ParkEvent, SCORE_ITEM, ZooFn } from '#s/m/sect/zoo/ids';
import { bossMap } from './boss';
import { ITEM } from './items';
import { Cfg_Pet2 } from './pet';
import { fn, goods, range, settings } from './rows';
import { quickShop, shelf } from './shelves';

const FIRST = 116_150;
const PET = { own: 116_200, lured: 116_220, seizable: 116_240 };
const SPECIES = Cfg_Pet2.map(({ PetId = 0, Name = '', Rarity = 0, Type = 0 }) => ({ PetId, Name, Rarity, Type })).sort(
  (a, b) => a.Rarity - b.Rarity,
);

export const PARK_TAG = {
  fullPark: FIRST,
  gone: FIRST + 1,
  coolingDown: FIRST + 2,
  sealed: FIRST + 3,
  fighting: FIRST + 4,
  fullTraps: FIRST + 5,
  busy: FIRST + 6,
  notNow: FIRST + 7,
  searching: FIRST + 8,
};
export const SEARCH_ITEMS = range(3, 0).map((at) => FIRST_SEARCH_ITEM + at);
export const TRAP_ITEMS = range(4, 0).map((at) => FIRST + at);
export const PARK_UNIT = { beast: FIRST, rareBeast: FIRST + 1, door: FIRST + 2, box: FIRST + 3, trap: FIRST + 10 };
export const PARK_HOURS = { beast: ['21:30', '22:00'], seizing: ['14:00', '14:15'], rareBeast: ['15:00', '15:15'] };
export const OWN_PARK_ACT = 6;

const CAGES = ['普通捕兽夹', '精铁捕兽夹', '玄金捕兽夹', '天罗捕兽网'];
const prize = (...items: [id: number, count: number][]) => items.map(([id, count]) => `${id}:${count}`).join('|');
const CHANCE = 1;
const SURE = 2;

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  ...['清香灵草', '蜜酿灵果', '九转引兽丹'].map((name, at) =>
    goods(SEARCH_ITEMS[at], name, 116_150 + at, 3 + at, '在灵兽园中使用，可引来灵兽。品质越高，越容易引来珍稀灵兽。'),
  ),
  goods(SCORE_ITEM, '灵兽积分', 116_153, 4, '在灵兽园寻兽所得，可在灵兽商店兑换珍宝。'),
  ...CAGES.map((name, at) =>
    goods(
      TRAP_ITEMS[at],
      name,
      116_154 + at,
      3 + at,
      '在跨服灵兽园中布置，静候灵兽落入其中。品质越高，诱来的灵兽越珍稀。',
    ),
  ),
].map((row) => ({ ...row, FromID: row.Id === SCORE_ITEM ? `${ZooFn.park}` : `${ZooFn.shop}` }));

export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: ZooFn.shop, Desc: '灵兽商店', FuncId: ZooFn.shop },
  { Id: ZooFn.park, Desc: '灵兽园寻兽', FuncId: ZooFn.park },
];
const PARK_SHOP = 82;
export const Cfg_ShopCityType: Sample<'Cfg_ShopCityType_Data'> = [
  { Id: PARK_SHOP, ShopId: 3, Name: '灵兽商店', FuncId: ZooFn.shop },
];
export const Cfg_ShopCity = [
  ...quickShop({ [SEARCH_ITEMS[0]]: 30, [SEARCH_ITEMS[1]]: 80, [TRAP_ITEMS[0]]: 30, [TRAP_ITEMS[1]]: 80 }),
  ...shelf(PARK_SHOP, SCORE_ITEM, [
    { item: SEARCH_ITEMS[0], count: 5, price: 50, daily: 5 },
    { item: SEARCH_ITEMS[1], count: 2, price: 50, daily: 5 },
    { item: SEARCH_ITEMS[2], price: 80, daily: 3 },
    { item: TRAP_ITEMS[0], count: 5, price: 50, daily: 5 },
    { item: TRAP_ITEMS[1], count: 2, price: 50, daily: 5 },
    { item: TRAP_ITEMS[2], price: 80, daily: 3 },
    { item: TRAP_ITEMS[3], price: 200, weekly: 3 },
    { item: ITEM.pearl, price: 100, weekly: 5 },
    { item: ITEM.goldChest, price: 300, weekly: 1 },
  ]),
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(ZooFn.park, '本服灵兽园', 45),
  fn(ZooFn.catchNotice, '捕获播报', 45, { UI: '' }),
  fn(ZooFn.autoSearch, '自动寻兽', 45, { UI: '' }),
  fn(ZooFn.pasture, '跨服灵兽园', 60),
  fn(ZooFn.autoTrap, '自动诱捕', 60, { UI: '' }),
  fn(ZooFn.shop, '灵兽商店', 45),
];

// The pets

const parkPet = ({ PetId, Rarity, Type }: (typeof SPECIES)[number]) => ({
  PetId,
  Rarity,
  Type,
  Quality: Math.min(Rarity + 1, 6),
  IsPreview: 1,
});

export const Cfg_Sect_Pets: Sample<'Cfg_Sect_Pets_Data'> = SPECIES.filter((_, at) => at % 5 < 4).map((row, at) => ({
  ...parkPet(row),
  Id: PET.own + at,
  GroupId: 1,
}));
export const Cfg_Sect_C_Pets: Sample<'Cfg_Sect_C_Pets_Data'> = SPECIES.filter((_, at) => at % 5 > 0).map((row, at) => ({
  ...parkPet(row),
  Id: PET.lured + at,
  GetPetUIEffect: row.Rarity >= 4 ? 8179 : 0,
}));
export const Cfg_Sect_C_Seize: Sample<'Cfg_Sect_C_Seize_Data'> = SPECIES.slice(-8).map((row, at) => ({
  ...parkPet(row),
  Id: PET.seizable + at,
}));
export const Cfg_PetWords: Sample<'Cfg_PetWords_Data'> = SPECIES.map(({ PetId, Name }) => ({
  Id: PetId,
  PetWords: `来抓我呀！|好香的灵草……|${Name}才不怕你！|今天的风真舒服~|有人类的气息！`,
}));

export const Cfg_Sect_Event: Sample<'Cfg_Sect_Event_Data'> = [
  { Id: ParkEvent.rampage, Name: '灵兽暴走' },
  { Id: ParkEvent.blessing, Name: '天降祥瑞' },
  { Id: ParkEvent.king, Name: '兽王现世' },
];
export const Cfg_Sect_Buff: Sample<'Cfg_Sect_Buff_Data'> = [
  { Id: ParkBuffId.doubleScore, Name: '瑞气东来', Icon: 116_150, Quality: 5, Tips: '寻兽获得的灵兽积分翻倍' },
  { Id: ParkBuffId.keenEye, Name: '慧眼识珍', Icon: 116_151, Quality: 4, Tips: '更容易发现珍稀灵兽' },
];
export const Cfg_Sect_Item: Sample<'Cfg_Sect_Item_Data'> = SEARCH_ITEMS.map((ItemId, at) => ({
  ItemId,
  UseNum: 1,
  Integral: [5, 12, 30][at],
}));
export const Cfg_Sect_C_Trap: Sample<'Cfg_Sect_C_Trap_Data'> = TRAP_ITEMS.map((ItemId, at) => ({
  ItemId,
  AnimaID: 6108,
  MonsterId: PARK_UNIT.trap + at,
}));

const DROPS = [SCORE_ITEM, ITEM.ingot, ITEM.silver, ITEM.greenPill, ITEM.pearl, ITEM.goldChest];
export const Cfg_Sect_ShowDrop = [...SEARCH_ITEMS, ...DROPS].map((ItemId, Order) => ({ GroupId: 1, ItemId, Order }));
export const Cfg_Sect_C_ShowDrop = [...TRAP_ITEMS, ...DROPS].map((ItemId, Order) => ({ ItemId, Order }));

// The beasts

export const Cfg_Sect_Animal_Rage: Sample<'Cfg_Sect_Animal_Rage_Data'> = [
  {
    Id: 1,
    MonsterId: PARK_UNIT.beast,
    MonsterX: 48,
    MonsterY: 64,
    KillPrize: [`${ITEM.jade}:${SURE}:50`, `${SEARCH_ITEMS[2]}:${SURE}:2`, `${ITEM.goldChest}:${CHANCE}:1`].join('|'),
    ShowPrize: [`${SCORE_ITEM}:${SURE}:30`, `${ITEM.ingot}:${SURE}:50`, `${SEARCH_ITEMS[1]}:${CHANCE}:1`].join('|'),
  },
];
export const Cfg_Sect_C_Boss = [{ BossId: PARK_UNIT.rareBeast }];

const BANDS = [
  [1, 1, 5],
  [2, 3, 4],
  [4, 10, 3],
  [11, 50, 1],
] as const;
const dropId = (kind: number, band: number) => FIRST + 10 * kind + band;
export const Cfg_Sect_C_BossRank: Sample<'Cfg_Sect_C_BossRank_Data'> = [1, 2].flatMap((Type) =>
  BANDS.map(([From, To], band) => ({ Type, From, To, Icon: band + 1, DropId: dropId(Type, band) })),
);
export const Cfg_Drop = [1, 2].flatMap((kind) =>
  BANDS.flatMap(([, , worth], band) =>
    [
      [SCORE_ITEM, 40 * worth],
      [kind === 1 ? ITEM.pearl : ITEM.jade, kind === 1 ? worth : 10 * worth],
      [ITEM.ingot, 50 * worth],
    ].map(([DropItemId, DropNum]) => ({ DropId: dropId(kind, band), DropItemId, DropNum })),
  ),
);

export const Cfg_Monster: Sample<'Cfg_Monster_Data'> = [
  { MonsterId: PARK_UNIT.beast, Name: '园中神兽', AnimId: 2107, UnitType: MONSTER_TYPE.Monster, Hight: 180 },
  { MonsterId: PARK_UNIT.rareBeast, Name: '太古珍兽', AnimId: 2107, UnitType: MONSTER_TYPE.Monster, Hight: 130 },
  { MonsterId: PARK_UNIT.door, Name: '异兽之门', AnimId: 6110, UnitType: MONSTER_TYPE.Zoo_NPC, Hight: 170 },
  {
    MonsterId: PARK_UNIT.box,
    Name: '珍兽宝箱',
    AnimId: 6103,
    UnitType: MONSTER_TYPE.Goods,
    Hight: 70,
    CollectTimes: 3000,
  },
  ...CAGES.map((Name, at) => ({
    MonsterId: PARK_UNIT.trap + at,
    Name,
    AnimId: 6108,
    UnitType: MONSTER_TYPE.BSJ_NPC,
    Hight: 60,
  })),
].map((row) => ({ ShowName: 1, ...row }));

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [
  BATTLE_TYPE.Zoo_PVE,
  BATTLE_TYPE.Zoo_Beast,
  BATTLE_TYPE.Cross_Boss_Pet,
  BATTLE_TYPE.CrossBossPVP,
].map((kind, at) => ({ Id: FIRST + at, FBType: `${kind}`, KillFight: 1, FightReportWin: 1, FightReportFail: 11 }));

/** The touch mode that also has players challenged, with a button. */
const AND_PLAYERS = 7;
export const Cfg_Map: Sample<'Cfg_Map_Data'> = [
  bossMap(MapID.zooBat, '灵兽园', 'park', MapType.LSY),
  { ...bossMap(MapID.zooKFBat, '跨服灵兽园', 'valley', MapType.KFLSY), BattleType: AND_PLAYERS, IsCross: 1 },
];

export const Cfg_Config_Sect = settings({
  ClearSectAnimalFightBossCD: `${ITEM.ingot}:20`,
  ClearCrossFightBossCD: `${ITEM.jade}:5`,
  CrossBossMaxFightCD: '1|30',
  /** Their number is the most traps at a time. */
  CrossPastureTrapPoint: '30,70|34,74|38,70',
  CrossCatchTime: '3',
  /** The top and the bottom row. */
  CrossTJArea: '50|92',
  ZooCatchClosePanelTimes: '10',
  AnimalNoticeForeInstType: `${MapType.LSY}|${MapType.KFLSY}`,
  CrossTJBossGetReward: prize([SCORE_ITEM, 50], [ITEM.ingot, 100], [ITEM.pearl, 1]),
  CrossBossFightReward: prize([SCORE_ITEM, 10], [ITEM.silver, 5000]),
  CrossBossKillDropReward: prize([TRAP_ITEMS[2], 1], [ITEM.goldChest, 1], [ITEM.jade, 20]),
});

const CALENDAR = [
  [OWN_PARK_ACT, 'parkBeast', '神兽破封', PARK_HOURS.beast, ZooFn.park, '神兽冲破封印，击败可得丰厚奖励'],
  [ActId.Act_CrsTJZoo, 'seizing', '天降珍宠', PARK_HOURS.seizing, ZooFn.pasture, '珍宠从天而降，捡到最后便是你的'],
  [ActId.Act_CrsZoo, 'rareBeast', '珍兽BOSS', PARK_HOURS.rareBeast, ZooFn.pasture, '跨服围猎珍兽，比拼伤害排名'],
] as const;
export const Cfg_RewardGroup: Sample<'Cfg_RewardGroup'> = [
  {
    GroupId: FIRST,
    ServerType: 1,
    MinDay: 1,
    MaxDay: 9999,
    ShowItems: prize([SCORE_ITEM, 50], [ITEM.pearl, 1], [ITEM.ingot, 100]),
  },
];
export const Cfg_Active: Sample<'Cfg_Active_Data'> = CALENDAR.map(
  ([id, key, ActName, [StartTime, EndTime], ClientFuncId, ShowDesc], at) => ({
    ActId: id,
    ActType: 1,
    ActName,
    Priority: 30 + at,
    ClientFuncId,
    ShowDesc,
    StartTime,
    EndTime,
    ActTime: `${StartTime}-${EndTime}`,
    OpenTimeDesc: `每日：${StartTime}-${EndTime}`,
    WeekDays: '',
    NamePic: `name_${key}`,
    EntranceIcon: `icon_${key}`,
    AssetId1: `name_${key}`,
    AssetId2: 'word_begun',
    Prize: FIRST,
    ReadyMin: 10,
    StartDay: 1,
  }),
);

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = Object.entries({
  fullPark: '园中灵兽已满，请先捕捉',
  gone: '灵兽已离开',
  coolingDown: '挑战冷却中',
  sealed: '神兽仍在封印之中',
  fighting: '正在战斗中，无法退出场景',
  fullTraps: '诱捕宠物数量已达上限，不允许继续诱捕',
  busy: '请先完成手头的事',
  notNow: '活动尚未开始',
  searching: '正在自动寻兽',
} satisfies Record<keyof typeof PARK_TAG, string>).map(([key, MSG]) => ({
  Id: PARK_TAG[key as keyof typeof PARK_TAG],
  MSG,
}));

const rules = (Id: number, ...lines: string[]) => ({
  Id,
  MSG: lines.map((line, at) => `${at + 1}.${line}`).join('\n'),
});
export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  rules(
    PARK_RULES.own,
    '使用灵草、灵果或引兽丹寻兽，灵兽现身后走近即可捕捉。',
    '每次寻兽都可获得灵兽积分，积分可在灵兽商店兑换珍宝。',
    '寻兽时可能触发祥瑞，获得园中增益。',
    `每日${PARK_HOURS.beast.join('-')}神兽冲破封印，可前往挑战。`,
    '选择道具后可自动寻兽。',
  ),
  rules(
    PARK_RULES.pasture,
    '布置捕兽夹诱捕灵兽，灵兽落网后走近即可收服，同时最多布置三个。',
    `每日${PARK_HOURS.seizing.join('-')}天降珍宠，可拾取，也可击败持有者夺取。`,
    `每日${PARK_HOURS.rareBeast.join('-')}珍兽BOSS降临，按伤害排名发放奖励。`,
    '选择道具后可自动诱捕。',
  ),
  {
    Id: PARK_RULES.beast,
    MSG: [
      `每日${PARK_HOURS.beast[0]}，神兽冲破封印，现身园中，${PARK_HOURS.beast[1]}重回封印。`,
      '每次挑战都可获得参与奖励，挑战后需冷却30秒，可花费元宝清除。',
      '给予神兽最后一击者，可获得击败大奖。',
    ].join('|'),
  },
  rules(
    PARK_RULES.seizing,
    `每日${PARK_HOURS.seizing.join('-')}，珍宠从天而降，走近并等待片刻即可拾取。`,
    '每人只能持有一只珍宠，再得一只时需二选一。',
    '击败持有者可夺走其珍宠，活动结束时仍持有珍宠，即可将其带走。',
  ),
  rules(
    PARK_RULES.rareBeast,
    `每日${PARK_HOURS.rareBeast.join('-')}，太古珍兽降临跨服灵兽园。`,
    '挑战后需冷却30秒，可花费仙玉清除。每日前5次挑战可获得奖励。',
    '珍兽受创时会掉落宝箱，先到先得。',
    '活动结束后，按个人与仙宗伤害排名通过邮件发放奖励。',
  ),
];
