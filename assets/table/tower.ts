import { MapSceneType, MapType } from '#m/cfg/mapKinds';
import type { Sample } from '#m/cfg/tables/index';
import { DungeonFn } from '#s/m/fuBen/ids';
import { TOWER_RULES, TOWER_TYPES, TOWERS, TOWERTYPE } from '#s/m/fuBen/paTa/towers';
import { SwordFn } from '#s/m/swordH/ids';
import { ground } from './map';
import { BOSS_IDS, FIGHT_VALUE_A_MIGHT } from './monsters';
import { fn, range } from './rows';
import { SWORD_ITEM, towerSoul } from './swordSoul';

const OPENS_AT = 38;
const MILESTONE = 5;
const FIRST_RANKING = 15_150;

/** The sword-soul tower must reach the floors that open the last sword souls. */
const PLANS = {
  [TOWERTYPE.BAOSHI]: { floors: 100, prize: '2100104:1', milestone: '2100106:1|2:20' },
  [TOWERTYPE.TIANXIAN]: { floors: 500, prize: '110020:3', milestone: '110020:20|2:20' },
  [TOWERTYPE.ZHANSHENG]: { floors: 100, prize: '110300:3', milestone: '110300:20|2:20' },
  [TOWERTYPE.XIANTONG]: { floors: 100, prize: '7:50', milestone: '2:50|7:200' },
  [TOWERTYPE.JIANHUN]: { floors: 200, prize: `${SWORD_ITEM.essence}:10`, milestone: `${SWORD_ITEM.flux}:5|2:20` },
};

/** From a match for the role that enters first, to more than any role can bear. */
export const floorMight = (tower: TOWERTYPE, floor: number) => 8 * 100 ** ((floor / PLANS[tower].floors) ** 0.8);

/** The page shows the first of them. */
const milestoneOf = (tower: TOWERTYPE, floor: number) =>
  (tower === TOWERTYPE.JIANHUN ? `${towerSoul(floor)}:1|` : '') + PLANS[tower].milestone;

export const Cfg_Instance_Tower: Sample<'Cfg_Instance_Tower_Data'> = TOWER_TYPES.flatMap((MapId, at) => {
  const { floors, prize } = PLANS[MapId];
  const nextMilestone = (floor: number) => MILESTONE * Math.ceil(floor / MILESTONE);
  return range(floors).map((Id) => ({
    MapId,
    Id,
    BossId: BOSS_IDS[(Id + 3 * at) % BOSS_IDS.length],
    LayerType: Number(Id % MILESTONE === 0),
    NeedLv: OPENS_AT + 5 * Math.floor((12 * (Id - 1)) / floors),
    Re_Fv: 100 * Math.round((FIGHT_VALUE_A_MIGHT * floorMight(MapId, Id)) / 100),
    SP: `${prize}|3:${1000 * Math.ceil(Id / 10)}`,
    Sp_S: nextMilestone(Id),
    Sp_P: milestoneOf(MapId, nextMilestone(Id)),
    ...(MapId === TOWERTYPE.ZHANSHENG && { ShowPrize: prize }),
  }));
});

export const Cfg_Instance_TowerPrize: Sample<'Cfg_Instance_TowerPrize_Data'> = TOWER_TYPES.flatMap((MapId) =>
  range(PLANS[MapId].floors / MILESTONE).map((n) => ({
    MapId,
    Id: n * MILESTONE,
    SepPrize: milestoneOf(MapId, n * MILESTONE),
  })),
);

export const Cfg_Instance_TowerCfg: Sample<'Cfg_Instance_TowerCfg_Data'> = TOWER_TYPES.map((MapId, at) => ({
  MapId,
  JoinX: 32,
  JoinY: 44,
  RankAttr: FIRST_RANKING + at,
  // The way up is long enough for the clouds.
  NextLayerX1: 32,
  NextLayerY1: 37,
  NextLayerX2: 32,
  NextLayerY2: 27,
}));

export const Cfg_Instance_SwordTower: Sample<'Cfg_Instance_SwordTower_Data'> = range(
  PLANS[TOWERTYPE.JIANHUN].floors,
).map((Id) => ({ Id, DayGetPrize: `${SWORD_ITEM.essence}:${20 + Id}|${SWORD_ITEM.flux}:${Math.ceil(Id / 20)}` }));

export const Cfg_Map: Sample<'Cfg_Map_Data'> = TOWER_TYPES.map((type) => ({
  ...ground(type, TOWERS[type].name, 'tower'),
  MapType: MapSceneType.FB,
  MaxNum: 1,
  WalkType: 1,
  InstanceType: MapType.TOWWE,
  JumpNFrame: 1,
}));

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = TOWER_TYPES.map((type, at) => ({
  Id: 115_100 + at,
  FBType: `${TOWERS[type].kind}`,
  IsBoss: 1,
  FightReportWin: 1,
  FightReportFail: 11,
}));

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(DungeonFn.tower, '爬塔副本', OPENS_AT),
  fn(SwordFn.tower, '剑魂塔', OPENS_AT),
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: TOWER_RULES,
    MSG: '1.每层有一位守塔首领，击败即可登上下一层，挑战不限次数。\n2.每层首次通关可得奖励，每5层另有通关大奖。\n3.挑战失败会离开本塔，已通关的层数不会丢失。\n4.高层需要角色达到相应等级。',
  },
];
