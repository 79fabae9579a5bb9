import type { Row, Sample } from '#m/cfg/tables/index';
import { gearId, ITEM } from '#table/items';
import { Cfg_Map, STAGE_MAP_IDS } from '#table/map';
import { settings } from './rows';

export const STAGES_PER_MAP = 10;
export const TOP_LEVEL = 120;

/** Up to here a stage gives a little more than one level's worth. Above it the idle hours of a night count for more. */
const EASY_LEVELS = 20;

/** The experience that leads from each level to the next; none from the last. */
export const Cfg_RoleLevel = Array.from({ length: TOP_LEVEL }, (_, index) => ({
  Level: index + 1,
  Exp: index + 1 < TOP_LEVEL ? Math.round((100 + 40 * index) * (1 + 0.1 * Math.max(0, index + 1 - EASY_LEVELS))) : 0,
})) satisfies Sample<'Cfg_RoleLevel_Data'>;

/**
 * `might` is that of the map's first and last boss, a fresh role being 1. It allows for the levels and the equipment
 * that the stages before have given, so that only a map's last bosses are in doubt.
 */
const CHAPTERS = [
  { might: [0.8, 2.2], needsLevel: 8, gear: [0, 2], monsters: [2001, 2008, 2004], bosses: [2106, 2104, 2101] },
  { might: [2.3, 4.3], needsLevel: 18, gear: [1, 1], monsters: [2003, 2007, 2002], bosses: [2101, 2105, 2106] },
  { might: [4, 6.5], needsLevel: 32, gear: [1, 3], monsters: [2006, 2009, 2005], bosses: [2105, 2102, 2104] },
  { might: [6.1, 9.6], needsLevel: 46, gear: [2, 2], monsters: [2011, 2010, 2004], bosses: [2106, 2101, 2105] },
  { might: [9, 11.8], needsLevel: 57, gear: [2, 3], monsters: [2012, 2005, 2007], bosses: [2101, 2104, 2102] },
  { might: [11.4, 14.2], needsLevel: 66, gear: [2, 4], monsters: [2009, 2006, 2012], bosses: [2102, 2105, 2103] },
].map((chapter, index) => {
  const [first, last] = chapter.might;
  const step = (last - first) / (STAGES_PER_MAP - 1);
  return { ...chapter, id: index + 1, before: index * STAGES_PER_MAP, base: first - step, step };
});

const LEVEL_CONDITION = 2;
const FIRST_DROP = 1000;
const FIRST_CHEST = 1100;

export const Cfg_Stage = CHAPTERS.map(({ id, before, base, step, monsters, bosses }) => ({
  MapId: STAGE_MAP_IDS[id - 1],
  MapName: Cfg_Map[id - 1].Name,
  MinStageNum: STAGES_PER_MAP,
  LastCondition: String(id),
  StageNameId: String(id),
  StagePoemId: String(id),
  AttrId_Boss: 1,
  MonsterLevel: before + 1,
  Level_3: Math.round((10_000 * step) / base),
  ShowDropId: FIRST_DROP + id,
  BossCoin4: 5 * id,
  BossDropGold: 500 + 100 * before,
  Level_6: 100,
  BossDropExp: 120 + 40 * before,
  Level_7: 40,
  DropGold: 20 + 4 * before,
  Level_4: 4,
  DropExp: 3 + before,
  Level_5: 1,
  MonsterGroup: monsters.join('|'),
  BossGroup: bosses.join('|'),
  DropId10: FIRST_CHEST + id,
})) satisfies Row<'Cfg_Stage_Data'>[];

/** Health, attack and defence. A boss falls after a few blows, and strikes hard. */
export const Cfg_Attr_Monster = CHAPTERS.map(({ before, base }) => ({
  Id: 1,
  Level: before + 1,
  Attr_1: Math.round(760 * base),
  Attr_2: Math.round(136 * base),
  Attr_3: Math.round(36 * base),
}));

export const Cfg_LimitCondition = CHAPTERS.map(({ id, needsLevel }) => ({
  Id: id,
  ConditionFunc: LEVEL_CONDITION,
  Param1: needsLevel,
})) satisfies Sample<'Cfg_LimitCondition_Data'>;

/** The tier and quality of the equipment that each map's bosses drop. */
export const STAGE_GEAR = CHAPTERS.map(({ gear: [tier, quality] }) => ({ tier, quality }));

export const Cfg_Drop = CHAPTERS.flatMap(({ id, gear: [tier, quality] }) => [
  ...[ITEM.ingot, ITEM.silver, ITEM.experience, gearId(tier, 1, quality), ITEM.greenPill, ITEM.forgeStone].map(
    (DropItemId) => ({ DropId: FIRST_DROP + id, DropItemId, DropNum: 1 }),
  ),
  { DropId: FIRST_CHEST + id, DropItemId: id < 4 ? ITEM.jadeChest : ITEM.goldChest, DropNum: 1 },
]);

const WHEEL = [
  [ITEM.jade, 30],
  [ITEM.silver, 8000],
  [ITEM.goldChest, 1],
  [ITEM.greenPill, 4],
  [ITEM.ingot, 88],
  [ITEM.forgeStone, 20],
  [ITEM.peach, 1],
  [ITEM.jadeChest, 1],
  [ITEM.pills, 2],
  [ITEM.luckyPouch, 1],
];

export const Cfg_StageDraw = [1, 2].flatMap((Group) =>
  WHEEL.map(([item, count], slot) => ({ Id: 100 * Group + slot, Group, Prize: `${item}:${count * Group}` })),
) satisfies Sample<'Cfg_StageDraw_Data'>;

export const DRAWS = { StageDrawTImeGive: 10, StageDrawTenStage: 30 };

export const IDLE = {
  AFKPrizeTimeInternal: 60,
  AFKPrizeTimeInternal2: 40,
  AFKMaxTime: 12 * 3600,
  FastAFKPrizeTime: 7200,
  FastAFKPrizeTime2: 10_800,
  FastAFKLimitId: 1501,
  FastAFKLimitId2: 1502,
  AFKBackIncreaseId: 1501,
};

/** What returning players gain more while idle. */
export const HOMECOMING_PERCENT = 20;

export const Cfg_Config = settings(DRAWS);
export const Cfg_Config_AFK = settings(IDLE);

/** The quick gains of a day: the free ones, then more for a rising price. */
export const QUICK_GAINS = { MaxTimes: 1, BuyValue: 1, Coin_Type: ITEM.jade, Coin: 10, Coin_Add: 10 };
/** How many can be bought, by VIP level from 0. */
export const QUICK_GAINS_SOLD = [2, 3, 3, 4, 4, 5];

export const Cfg_LimitTimes: Sample<'Cfg_LimitTimes_Data'> = [
  { ...QUICK_GAINS, LimitId: IDLE.FastAFKLimitId, VipBuyTimes: QUICK_GAINS_SOLD.slice(1).join('|') },
  { ...QUICK_GAINS, LimitId: IDLE.FastAFKLimitId2, VipBuyTimes: QUICK_GAINS_SOLD.slice(1).join('|'), MaxTimes: 2 },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: 20058,
    MSG: [
      '1. 无论在线还是离线，都会持续获得挂机收益。',
      '2. 通过的关卡越多，每分钟的收益越高。',
      '3. 收益最多累积12小时，记得按时领取。',
      '4. 快速挂机可立刻获得一段时间的收益，每日0点恢复次数。',
    ].join('\n'),
  },
];
