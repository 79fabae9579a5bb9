/** Boss area, beast land and sky tower. */
import { BATTLE_TYPE, MONSTER_TYPE } from '#m/cfg/battleKinds';
import { MapID, MapType } from '#m/cfg/mapKinds';
import type { Sample } from '#m/cfg/tables/index';
import { AREA_RULES, AreaBadge, OUT_OF_POWER } from '#s/m/boss/bosAre/ids';
import { BEAST_LAND_RULES } from '#s/m/boss/bstLnd/ids';
import { BossFn } from '#s/m/boss/ids';
import { SKY_MAP, SKY_RULES } from '#s/m/boss/ttBoss/ids';
import { bossMap, maybe, prizes, sure } from './boss';
import { GHOST_ITEM, ghostPiece, ghostPill } from './ghost';
import { ITEM } from './items';
import { BOSS_IDS } from './monsters';
import { fn, goods, range, settings } from './rows';
import { BEAST_ITEM, chestId, pieceId, soulId } from './savageBeast';
import { MALL, quickShop, shelf } from './shelves';

const FIRST_ID = 114_400;

export const POWER_PILL = FIRST_ID;
export const AREA_STORE = FIRST_ID;
export const AREA_MAP = 2554;
/** Of islands 1 and 2. */
export const ISLAND_MAPS = [2555, 2566];
export const LAND_TAG = {
  noPower: OUT_OF_POWER,
  locked: FIRST_ID + 1,
  bossAway: FIRST_ID + 2,
  peaceful: FIRST_ID + 3,
  noFatigue: FIRST_ID + 4,
  notInScene: FIRST_ID + 5,
  notLeader: FIRST_ID + 6,
};

/** The server's drop lists, by id. */
export const DROP_LISTS = new Map<number, string>();

function dropList(...entries: string[]): number {
  const id = 100 * FIRST_ID + DROP_LISTS.size;
  DROP_LISTS.set(id, prizes(...entries));
  return id;
}

const bossAt = (index: number) => BOSS_IDS[index % BOSS_IDS.length];
const lines = (...rules: string[]) => rules.map((rule, index) => `${index + 1}.${rule}`).join('\n');

// The boss area

const TYPES = [
  ['庚金天', ''],
  ['乙木天', '1:1010070'],
  ['癸水天', '1:2010080|2:30'],
  ['炎火天', '3:5'],
  ['戊土天', '3:5'],
];
const ON_A_LAYER = 4;

export const Cfg_ZVTJ_Type = TYPES.map(([Name, Unlock], at) => ({
  Id: at + 1,
  Name,
  Unlock,
  ZVId: at + 1,
  TittleID: `head_zorvan/tx_zvfang/zvtx_${at + 1}`,
})) satisfies Sample<'Cfg_ZVTJ_Type'>;

const fightDrops = (layer: number) => [sure(GHOST_ITEM.essence, 2 * layer), maybe(GHOST_ITEM.book, layer)];
const killDrops = (type: number, part: number) => [
  sure(ghostPiece(type, (part % 10) + 1)),
  maybe(ghostPill(type)),
  maybe(GHOST_ITEM.starSand, 2),
];

export const Cfg_ZVTJ_Layer = Cfg_ZVTJ_Type.flatMap(({ Id: Type }) =>
  ['清微境', '禹余境', '大赤境'].map((Name, at) => ({
    Id: 10 * Type + at + 1,
    Type,
    Name,
    PVP: Number(at > 0),
    MapId: AREA_MAP,
    ZVId: Type,
    Unlock: ['', '2:20', '3:10'][at],
    DropId: dropList(...killDrops(Type, ON_A_LAYER * at), ...fightDrops(at + 1)),
  })),
) satisfies Sample<'Cfg_ZVTJ_Layer'>;

export const Cfg_ZVTJ_Boss = Cfg_ZVTJ_Layer.flatMap(({ Id: InsId, Type }, index) =>
  range(ON_A_LAYER, 0).map((at) => ({
    Id: 10 * InsId + at + 1,
    InsId,
    BossId: bossAt(5 * index + 3 * at + 2),
    Reward1: dropList(...fightDrops(InsId % 10)),
    Reward2: dropList(...killDrops(Type, ON_A_LAYER * ((InsId % 10) - 1) + at)),
  })),
) satisfies Sample<'Cfg_ZVTJ_Boss'>;

export const Cfg_ZVConfig = settings({
  ZVPowerMax: 120,
  FightCostPower: 10,
  BuyPowerCostItemId: POWER_PILL,
  BuyPowerCostNum: 1,
  PowerPillInc: 30,
});

export const Cfg_WareHouse: Sample<'Cfg_WareHouse_Data'> = [
  { Id: BossFn.area, WhId: AREA_STORE, RedId: AreaBadge.Boss_ZVTJ_Store },
];

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  goods(POWER_PILL, '元力丹', POWER_PILL, 4, '在Zorvan天界服用，可恢复30点元力。'),
];

export const Cfg_ShopCity = [
  ...quickShop({ [POWER_PILL]: 120 }),
  ...shelf(MALL.supplies, ITEM.ingot, [{ item: POWER_PILL, price: 120 }]),
];

// Beast land

/** The beast that a boss needs, and its other condition. */
const LOCKS = [
  [0, ''],
  [0, '1:1'],
  [1, ''],
  [0, '1:4'],
  [2, '2:60'],
] as const;
const FIRST_LIMIT = { spirits: FIRST_ID, islands: FIRST_ID + 10 };
const PRICE_LIST = FIRST_ID;

export const Cfg_XSD_Boss_XL = LOCKS.map(([BeastId, Unlock], at) => ({
  Id: at + 1,
  BossId: bossAt(3 * at + 4),
  MaxStar: 5,
  StartUp: '1|2|3|5|8',
  BeastId,
  Unlock,
  LimitTimesId: FIRST_LIMIT.spirits + at,
  DropId: dropList(
    sure(BEAST_ITEM.blood, 4 + 2 * at),
    sure(BEAST_ITEM.scroll, 1 + at),
    maybe(pieceId(at + 1, 1)),
    maybe(soulId(at + 1)),
  ),
})) satisfies Sample<'Cfg_XSD_Boss_XL'>;

export const Cfg_Xsd_All: Sample<'Cfg_Xsd_All'> = ['凶灵岛', '凶兽岛', '凶魔岛'].map((Name, Id) => ({
  Id,
  Name,
  LimitTimesId: Id && FIRST_LIMIT.islands + Id,
  CollectTimes: Id && 3,
}));

const COLLECTABLES = [
  { MonsterId: FIRST_ID, Name: '血魂草', AnimId: 6104 },
  { MonsterId: FIRST_ID + 1, Name: '凶魄晶', AnimId: 6106 },
];

export const Cfg_Monster: Sample<'Cfg_Monster_Data'> = COLLECTABLES.map((row) => ({
  ...row,
  UnitType: MONSTER_TYPE.Goods,
  Hight: 70,
  ShowName: 1,
}));

export const Cfg_XSD_Boss = ISLAND_MAPS.flatMap((MapId, index) => {
  const XsdId = index + 1;
  const bosses = LOCKS.slice(0, 4 - index).map(([BeastId, Unlock], at) => {
    const shared = [sure(BEAST_ITEM.blood, 6 * XsdId), maybe(BEAST_ITEM.shard, 2 * XsdId)];
    const owned = [sure(pieceId(at + XsdId, at + 1)), sure(BEAST_ITEM.spirit, XsdId), maybe(chestId(at + XsdId))];
    return {
      MonsterId: bossAt(7 * index + 2 * at + 1),
      MonsterType: MONSTER_TYPE.Monster,
      BeastId,
      Unlock,
      ShowPrize1: dropList(...shared),
      ShowPrize2: dropList(...owned),
      ShowPrize3: dropList(...owned, ...shared),
    };
  });
  const harvest = dropList(sure(BEAST_ITEM.blood, 5 * XsdId), sure(BEAST_ITEM.starStone, XsdId), maybe(soulId(XsdId)));
  const collectable = {
    MonsterId: COLLECTABLES[index].MonsterId,
    MonsterType: MONSTER_TYPE.Goods,
    BeastId: 0,
    Unlock: '',
    ShowPrize1: harvest,
    ShowPrize2: 0,
    ShowPrize3: harvest,
  };
  return [...bosses, collectable].map((row, at) => ({ ...row, Id: 10 * XsdId + at, XsdId, BossId: at + 1, MapId }));
}) satisfies Sample<'Cfg_XSD_Boss'>;

export const Cfg_LimitTimes: Sample<'Cfg_LimitTimes_Data'> = [
  ...Cfg_XSD_Boss_XL.map(({ LimitTimesId }) => ({ LimitId: LimitTimesId, MaxTimes: 3 })),
  ...range(2).map((island) => ({ LimitId: FIRST_LIMIT.islands + island, MaxTimes: 3 })),
].map((row) => ({ ...row, CoinId: PRICE_LIST, BuyValue: 1, VipBuyTimes: '1|1|2|2|3|3|4|4|5|5' }));

export const Cfg_LimitTimesCoin: Sample<'Cfg_LimitTimesCoin_Data'> = range(5).map((Times) => ({
  Id: PRICE_LIST,
  Times,
  Coin_Type: ITEM.ingot,
  Coin_Num: 80 * Times,
}));

// The sky tower

const groups: string[] = [];
const group = (...items: [id: number, count: number][]) =>
  FIRST_ID + groups.push(items.map((item) => item.join(':')).join('|')) - 1;

export const Cfg_TTBoss = [[2103, 2105, 2107, 2110], [2112], [2114]].flatMap((monsters, at) =>
  monsters.map((MonsterId, place) => ({
    Id: 10 * (at + 1) + place,
    StageId: at + 1,
    BossId: place + 1,
    MonsterId,
    BeDropId: group([at ? ITEM.goldChest : ITEM.jadeChest, 1], [ITEM.ingot, 200 * (at + 1)], [ITEM.purplePill, 2 + at]),
    // The boss of the second stage cannot die.
    KillDropId: at === 1 ? 0 : group([at ? ITEM.trueFire : ITEM.luckyPouch, 1], [ITEM.goldPill, 1 + at]),
  })),
) satisfies Sample<'Cfg_TTBoss'>;

export const Cfg_TTBoss_Rank = range(3).flatMap((StageId) =>
  [1, 2, 3, 10].map((LastRank, at) => ({
    Id: 10 * StageId + at,
    StageId,
    Key: 0,
    LastRank,
    RewardId: group(
      [ITEM.ingot, 30 * StageId * (4 - at)],
      [[ITEM.forgeStone, ITEM.feather, ITEM.pearl][StageId - 1], 5 * (4 - at)],
    ),
  })),
) satisfies Sample<'Cfg_TTBoss_Rank'>;

export const Cfg_RewardGroup: Sample<'Cfg_RewardGroup'> = groups.map((ShowItems, at) => ({
  GroupId: FIRST_ID + at,
  ServerType: 1,
  MinDay: 1,
  MaxDay: 9999,
  ShowItems,
}));

export const Cfg_TTBoss_Config = settings({ InspireCost: `${ITEM.ingot}:100`, InspireStep: 10, InspireMost: 50 });

// All three

export const Cfg_Map: Sample<'Cfg_Map_Data'> = [
  bossMap(AREA_MAP, 'Zorvan天界', 'cloud', MapType.ZVTJ),
  bossMap(ISLAND_MAPS[0], '凶兽岛', 'park', MapType.XSD),
  bossMap(ISLAND_MAPS[1], '凶魔岛', 'waste', MapType.XSD),
  bossMap(MapID.TTBoss, '通天塔', 'arena', SKY_MAP),
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(BossFn.beastLand, '凶兽岛', 60),
  fn(BossFn.area, 'Zorvan天界', 60),
  fn(BossFn.skyTower, '通天首领', 70),
];

const { Boss_Area_PVE, Boss_Area_PVP, Boss_XSD_PVE, Boss_XSD_PVP, Boss_TT1, Boss_TT2, Boss_TT3 } = BATTLE_TYPE;

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [
  { kind: BATTLE_TYPE.Boss_XLD, IsBoss: 1, FightReportWin: 1, FightReportFail: 11 },
  ...[Boss_Area_PVE, Boss_Area_PVP, Boss_XSD_PVE, Boss_XSD_PVP, Boss_TT1, Boss_TT2, Boss_TT3].map((kind) => ({ kind })),
].map(({ kind, ...panels }, index) => ({ Id: FIRST_ID + index, FBType: String(kind), ...panels }));

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: LAND_TAG.noPower, MSG: '元力不足' },
  { Id: LAND_TAG.locked, MSG: '尚未解锁' },
  { Id: LAND_TAG.bossAway, MSG: '首领尚未刷新' },
  { Id: LAND_TAG.peaceful, MSG: '和平场景不能攻击其他玩家' },
  { Id: LAND_TAG.noFatigue, MSG: '疲劳值不足' },
  { Id: LAND_TAG.notInScene, MSG: '请先进入队伍所在的场景' },
  { Id: LAND_TAG.notLeader, MSG: '组队中,请等待队长开始挑战' },
];

const SKY_STAGE_RULES = [
  '第一阶段：四位首领同时现身，按队伍对各首领的累计伤害排名。首领重伤时会短暂锁血。',
  '第二阶段：首领不会倒下，按队伍的打击次数排名。队伍中出战者越多，打击次数越多。',
  '第三阶段：最终首领现身，按队伍单场战斗的最大伤害排名。将其击败，活动提前结束。',
];
const SKY_PRIZES = '排名第一的队伍获得归属奖励，最后一击获得击杀大奖；排名奖励在阶段结束后通过邮件发放。';

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: AREA_RULES,
    MSG: lines(
      '每次挑战首领消耗10点元力并获得掉落；参与击败首领另有Zorvan装备。',
      '所得存入收益仓库。元力每日0点补至60点，也可服用元力丹；元力不足时将被请出场景。',
      '和平层不能攻击其他玩家，混乱层可以。',
      '进入场景后可以组队，由队长发起挑战，队员一同出战。',
    ),
  },
  {
    Id: BEAST_LAND_RULES,
    MSG: lines(
      '凶灵岛：直接挑战首领，胜场累积可为其升星，每颗星增加10%掉落。达到1星后可以扫荡。',
      '也可委托其他玩家代为攻打，消耗1次挑战次数，奖励通过邮件发放。',
      '凶兽岛、凶魔岛：参与击败首领消耗1点疲劳值，归属者另有奖励。击败归属者可抢夺归属。',
      '岛上的灵物每日可采集3次，走远或战斗会打断采集。',
    ),
  },
  {
    Id: SKY_RULES,
    MSG: lines('每日20:00开启，共三个阶段，各10分钟。进入后可以组队。', ...SKY_STAGE_RULES, SKY_PRIZES),
  },
  ...SKY_STAGE_RULES.map((rule, at) => ({ Id: SKY_RULES + at + 1, MSG: lines(rule, SKY_PRIZES) })),
];
