/** The multi-person bosses, the boss home and the secret realm. */
import { BATTLE_TYPE, MONSTER_TYPE } from '#m/cfg/battleKinds';
import { MapType } from '#m/cfg/mapKinds';
import type { Sample } from '#m/cfg/tables/index';
import { BossFn, BossText, REALM_MAP } from '#s/m/boss/ids';
import { RealmBadge } from '#s/m/boss/realm/ids';
import { LobbySlot } from '#s/m/main/functionIds';
import { bossMap, maybe, prizes, sure } from './boss';
import { bossGear, ITEM } from './items';
import { BOSS_IDS } from './monsters';
import { fn, goods, range, settings } from './rows';
import { MALL, quickShop, shelf } from './shelves';

export const LAIR_ITEM = { staminaPill: 114_000, realmPass: 114_001 };
export const LAIR_TAG = { noStamina: 114_000, bossGone: 114_001, boxGone: 114_002, lowRebirth: 114_003 };
export const REALM_BOX = 114_001;
export const REALM_STORE = 114_000;

const FIRST_MAP = { multi: 2010, home: 2050, realm: 2601 };
const HOME_ATTRS = 114_000;
const FLOORS = 5;
const ON_A_FLOOR = 5;
const ON_A_LAYER = 4;
const NUMERALS = [...'一二三四五六七八'];
const MATERIALS = [ITEM.forgeStone, ITEM.feather, ITEM.book, ITEM.pearl];

const among = <Entry>(list: readonly Entry[], index: number) => list[index % list.length];
const gear = (rebirths: number, index: number, quality: number) => bossGear(rebirths, (index % 10) + 1, quality);

/** Monster, and the rebirths that it needs. */
const MULTI = [
  [2109, 0],
  [2104, 1],
  [2106, 1],
  [2105, 2],
  [2103, 3],
  [2110, 3],
  [2111, 4],
  [2112, 5],
];

export const Cfg_Boss_Multi = MULTI.map(([BossId, NeedLevel], index) => {
  const order = (place: number, ...more: string[]) =>
    prizes(sure(ITEM.ingot, (6 - place) * (10 + 5 * index)), sure(among(MATERIALS, index), 6 - place), ...more);
  return {
    Id: index + 1,
    BossId,
    NeedLevel,
    MapId: FIRST_MAP.multi + index,
    ShowLabel: NeedLevel ? `${NeedLevel}转` : '30级',
    ShowPrize1: prizes(sure(gear(NeedLevel, index, 4)), sure(ITEM.purplePill), maybe(gear(NeedLevel, index + 3, 5))),
    ShowPrize2: prizes(sure(ITEM.silver, 2000 * (index + 1)), maybe(among(MATERIALS, index + 1), 2), maybe(ITEM.pills)),
    Order1PrizeShow: order(1, sure(ITEM.jadeChest)),
    Order2PrizeShow: order(2, sure(ITEM.woodChest)),
    Order3PrizeShow: order(3, sure(ITEM.woodChest)),
    Order4PrizeShow: order(4),
    Order5PrizeShow: order(5),
  };
}) satisfies Sample<'Cfg_Boss_Multi_Data'>;

export const Cfg_Boss_Home = range(FLOORS).map((HomeId) => ({
  HomeId,
  RebornLevel: HomeId,
  ShowLabel: `${NUMERALS[HomeId - 1]}层`,
  MapId: FIRST_MAP.home + HomeId - 1,
})) satisfies Sample<'Cfg_Boss_Home_Data'>;

export const Cfg_Boss_Home_Boss: Sample<'Cfg_Boss_Home_Boss_Data'> = range(FLOORS * ON_A_FLOOR, 0).map((at) => {
  const HomeId = Math.floor(at / ON_A_FLOOR) + 1;
  return {
    HomeId,
    BossId: (at % ON_A_FLOOR) + 1,
    MonsterId: among(BOSS_IDS, 3 * at + 1),
    RefreshId: HOME_ATTRS + at,
    ShowPrize1: prizes(sure(gear(HomeId, at, 4)), maybe(gear(HomeId, at, 5)), sure(ITEM.ingot, 20 * HomeId)),
    ShowPrize2: prizes(sure(ITEM.luckyPouch), maybe(ITEM.goldPill)),
    ShowPrize3: prizes(
      sure(ITEM.silver, 10_000 * HomeId),
      sure(among(MATERIALS, at), 2 * HomeId),
      maybe(gear(HomeId, at + 1, 4)),
      maybe(ITEM.purplePill),
      maybe(ITEM.jadeChest),
    ),
  };
});

export const Cfg_Refresh: Sample<'Cfg_Refresh_Data'> = range(FLOORS * ON_A_FLOOR, 0).map((at) => ({
  Id: HOME_ATTRS + at,
  AttrId_Boss: HOME_ATTRS,
  MonsterLevel: at + 1,
}));

export const Cfg_Attr_Monster = range(FLOORS * ON_A_FLOOR).map((Level) => {
  const size = Math.round(1500 * 1.12 ** Level);
  return {
    Id: HOME_ATTRS,
    Level,
    Attr_1: 10 * size,
    Attr_2: size,
    Attr_3: Math.round(size / 2),
    FightValue: 12 * size,
  };
});

export const Cfg_Boss_Home_Cfg = settings({
  KillDeductBP: 10,
  CostItemId: LAIR_ITEM.staminaPill,
  RestoreBP: 20,
  VipLimitBP: '0:100|3:150|6:200|10:300',
});

/** Rebirths, and the VIP level that enters free. */
const LAYERS = [
  [0, 1],
  [1, 3],
  [1, 5],
  [2, 6],
  [3, 8],
  [3, 10],
  [4, 11],
  [5, 12],
];

export const Cfg_MiJing_Boss_Layer = LAYERS.map(([RebornLevel, JoinVipLevel], at) => ({
  LayerId: at + 1,
  MapId: FIRST_MAP.realm + at,
  RebornLevel,
  JoinVipLevel,
  LimitLevel: 90 + 40 * at,
  JoinPayItem: `${LAIR_ITEM.realmPass}:${1 + Math.floor(at / 2)}`,
})) satisfies Sample<'Cfg_MiJing_Boss_Layer_Data'>;

export const Cfg_MiJing_Boss: Sample<'Cfg_MiJing_Boss_Data'> = range(LAYERS.length * ON_A_LAYER, 0).map((at) => {
  const LayerId = Math.floor(at / ON_A_LAYER) + 1;
  const drops = [sure(ITEM.silver, 12_000 * LayerId), sure(among(MATERIALS, at), 2 + LayerId)];
  const treasures = [sure(gear(LayerId - 1, at, 4)), maybe(gear(LayerId - 1, at, 5)), maybe(ITEM.goldPill)];
  return {
    LayerId,
    BossId: (at % ON_A_LAYER) + 1,
    MonsterId: among(BOSS_IDS, 5 * at + 4),
    FightValue: 1000 * Math.round(20 * 1.12 ** at),
    ShowPrize2: prizes(...drops),
    ShowPrize3: prizes(...treasures, ...drops),
    ShowPrize4: prizes(...treasures, sure(ITEM.purplePill)),
  };
});

export const Cfg_WareHouse: Sample<'Cfg_WareHouse_Data'> = [
  { Id: BossFn.realm, WhId: REALM_STORE, RedId: RealmBadge.Red_BOSS_MJ_Store },
];

export const Cfg_Monster: Sample<'Cfg_Monster_Data'> = [
  { MonsterId: REALM_BOX, Name: '禁地珍宝', AnimId: 6103, UnitType: MONSTER_TYPE.Goods, Hight: 70, ShowName: 1 },
];

export const Cfg_Map: Sample<'Cfg_Map_Data'> = [
  ...Cfg_Boss_Multi.map(({ MapId }) => bossMap(MapId, '多人首领', 'arena', MapType.DRBOSS)),
  ...Cfg_Boss_Home.map(({ MapId, ShowLabel }) => bossMap(MapId, `首领之家${ShowLabel}`, 'waste', MapType.BOSHOME)),
  ...Cfg_MiJing_Boss_Layer.map(({ MapId }, at) => bossMap(MapId, `首领禁地${NUMERALS[at]}层`, 'sites', REALM_MAP)),
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(BossFn.multi, '多人首领', 30),
  fn(BossFn.realm, '首领禁地', 60),
];

export const Cfg_Guide: Sample<'Cfg_Guide_Data'> = [
  { FuncId: BossFn.multi, Level: 30, Pos: LobbySlot.bosses, Tips: '与道友一同讨伐首领' },
];

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [
  { kind: BATTLE_TYPE.Boss_Multi, FightReportWin: 1, FightReportFail: 11 },
  { kind: BATTLE_TYPE.Boss_Multi_PVP },
  { kind: BATTLE_TYPE.homeBoss_PVE },
  { kind: BATTLE_TYPE.homeBoss_PVP },
  { kind: BATTLE_TYPE.Boss_Jd_PVE },
  { kind: BATTLE_TYPE.Boss_Jd_PVP },
].map(({ kind, ...panels }, index) => ({ Id: 114_020 + index, FBType: String(kind), ...panels }));

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  goods(LAIR_ITEM.staminaPill, '体力丹', LAIR_ITEM.staminaPill, 4, '在首领之家或首领禁地服用，可恢复20点体力。'),
  goods(LAIR_ITEM.realmPass, '禁地令', LAIR_ITEM.realmPass, 4, '镇守禁地的符令，凭此可入首领禁地。'),
];

const PRICES = { [LAIR_ITEM.staminaPill]: 100, [LAIR_ITEM.realmPass]: 150 };

export const Cfg_ShopCity = [
  ...quickShop(PRICES),
  ...shelf(
    MALL.supplies,
    ITEM.ingot,
    Object.entries(PRICES).map(([item, price]) => ({ item: Number(item), price })),
  ),
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: LAIR_TAG.noStamina, MSG: '体力不足' },
  { Id: LAIR_TAG.bossGone, MSG: '首领已离去' },
  { Id: LAIR_TAG.boxGone, MSG: '宝箱已消失' },
  { Id: LAIR_TAG.lowRebirth, MSG: '转生等级不足' },
];

const lines = (...rules: string[]) => rules.map((rule, index) => `${index + 1}.${rule}`).join('\n');

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  { Id: BossText.needsRebirth, MSG: '{0}转后可挑战' },
  { Id: BossText.uncontested, MSG: '当前无人争夺该首领' },
  { Id: BossText.contestsOther, MSG: '你正在争夺{0}，请先完成挑战' },
  { Id: BossText.noTimes, MSG: '挑战次数不足' },
  { Id: BossText.needsStamina, MSG: '体力不足{0}点，无法挑战' },
  { Id: BossText.bossDead, MSG: '首领已被击败，请等待复活' },
  { Id: BossText.multiOver, MSG: '本次首领争夺已经结束' },
  { Id: BossText.putOut, MSG: '体力不足，你已离开场景。挑战所得已存入收益仓库' },
  { Id: BossText.multiHelp, MSG: '伤害第一者获得归属奖励\n前五名另有排名奖励' },
  {
    Id: BossText.multiRules,
    MSG: lines(
      '首次出手时消耗1次挑战次数，未出手不消耗；同一场争夺中不再消耗。',
      '每次挑战都有掉落。首领被击败时，伤害第一者获得归属奖励，前五名获得排名奖励。',
      '出手后离开的，名次仍然有效，奖励由邮件发放。',
      '首领受到挑战10分钟后仍未被击败便会逃跑，稍后再度现身。',
      '挑战次数不足3次时每30分钟恢复1次，每日恢复有上限，也可以购买。',
    ),
  },
  {
    Id: BossText.homeRules,
    MSG: lines(
      '每转生一次，开放一层首领之家。',
      '参与击败首领消耗10点体力并获得掉落；归属者与最后一击者另有奖励。',
      '最先攻击首领者获得归属，击败归属者可抢夺归属。',
      '所得存入收益仓库。体力不足时将被请出场景。',
      '体力每日0点补至50点，也可服用体力丹。',
    ),
  },
  {
    Id: BossText.realmRules,
    MSG: lines(
      '进入禁地后首次出手时消耗禁地令，VIP等级足够则免费。',
      '参与击败首领消耗10点体力，与首领之家共用。等级高于该层上限时没有掉落，也不消耗体力。',
      '首领重伤时会张开护盾，其间不受伤害。',
      '首领死后留下珍宝，只有归属者可以开启；VIP可花费元宝再次开启。',
      '所得存入收益仓库。',
    ),
  },
];
