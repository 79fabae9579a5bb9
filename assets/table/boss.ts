import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapID, MapSceneType, MapType } from '#m/cfg/mapKinds';
import type { Sample } from '#m/cfg/tables/index';
import { BossFn, BossText } from '#s/m/boss/ids';
import { LobbySlot } from '#s/m/main/functionIds';
import { bossGear, gearId, ITEM } from './items';
import { ground } from './map';
import { fn, settings } from './rows';

/** Entries of a `ShowPrize`. */
export const sure = (id: number, count = 1) => `${id}:2:${count}`;
export const maybe = (id: number, count = 1) => `${id}:1:${count}`;
export const prizes = (...entries: string[]) => entries.join('|');

/** The row of a boss scene's map, where monsters are fought at a touch. */
export function bossMap(id: number, name: string, place: Parameters<typeof ground>[2], InstanceType: number) {
  const rules = { MapType: MapSceneType.FB, InstanceType, MaxNum: 30, ReliveItem: `${ITEM.ingot}:20`, WalkType: 1 };
  return { ...ground(id, name, place), ...rules, BattleType: 3 };
}

export const Cfg_Map: Sample<'Cfg_Map_Data'> = [bossMap(MapID.WBos, '世界首领', 'waste', MapType.JJBOSS)];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(BossFn.personal, '个人首领', 15),
  fn(BossFn.vip, 'VIP首领', 15),
  fn(BossFn.drops, '掉落记录', 15),
  fn(BossFn.world, '世界首领', 40),
  fn(BossFn.home, '首领之家', 40),
];

export const Cfg_Guide: Sample<'Cfg_Guide_Data'> = [
  { FuncId: BossFn.personal, Level: 15, Pos: LobbySlot.bosses, Tips: '挑战个人首领，夺取装备' },
  // No floor admits a role before its first rebirth, which it has at 40.
  { FuncId: BossFn.home, Level: 41, Pos: LobbySlot.bosses, Tips: '首领之家已开，前往讨伐' },
];

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [
  ...[BATTLE_TYPE.Boss_Personal, BATTLE_TYPE.Boss_Vip].map((kind) => ({ kind, IsBoss: 1 })),
  ...[BATTLE_TYPE.worldBoss_PVE, BATTLE_TYPE.worldBoss_PVP].map((kind) => ({ kind })),
].map(({ kind, ...row }, index) => {
  const panels = kind === BATTLE_TYPE.worldBoss_PVP ? {} : { FightReportWin: 1, FightReportFail: 11 };
  return { Id: 114_000 + index, FBType: String(kind), ...panels, ...row };
});

const MATERIALS = [ITEM.forgeStone, ITEM.feather, ITEM.book, ITEM.pearl];

/** Monster, rebirths, fight value, and the card that it needs. */
const PERSONAL = [
  [2108, 0, 4000],
  [2113, 0, 9000],
  [2109, 1, 16_000],
  [2106, 2, 26_000],
  [2102, 3, 40_000],
  [2107, 4, 90_000],
  [2105, 0, 12_000, 1],
  [2104, 0, 20_000, 2],
];

export const Cfg_Boss_Personal: Sample<'Cfg_Boss_Personal_Data'> = PERSONAL.map(
  ([BossId, NeedLevel, FightValue, ExtCond = 0], index) => ({
    Id: index + 1,
    BossId,
    NeedLevel,
    FightValue,
    ExtCond,
    Times: 2,
    ShowPrize: prizes(
      sure(bossGear(NeedLevel, index + 1, 3)),
      sure(ITEM.silver, 5000 * (index + 1)),
      sure(MATERIALS[index % MATERIALS.length], 2 + index),
      maybe(bossGear(NeedLevel, index + 2, 5)),
    ),
  }),
);

export const Cfg_Boss_Vip: Sample<'Cfg_Boss_Vip_Data'> = [2101, 2111, 2103, 2112, 2110].map((BossId, index) => ({
  Id: index + 1,
  BossId,
  NeedVipLevel: 2 * index + 1,
  FightValue: 6000 * 2 ** index,
  Times: 2,
  ShowPrize: prizes(
    sure(gearId(2, 2 * index + 1, 4)),
    sure(ITEM.ingot, 50 * (index + 1)),
    sure(ITEM.purplePill, index + 1),
    maybe(ITEM.goldPill),
  ),
}));

export const Cfg_Boss_CfgCfg = settings({
  AutoFightMinVip: 3,
  MultiBossAddTimes: 6,
  InspireStep: 10,
  InspireMost: 50,
  InspireSeconds: 600,
  InspireIngot: `${ITEM.ingot}:50`,
  InspireJade: `${ITEM.jade}:10`,
  WorldDropPrize: prizes(sure(ITEM.silver, 8000), sure(ITEM.fang, 2), maybe(ITEM.forgeStone, 3), maybe(ITEM.jadeChest)),
  WorldOwnerPrize: prizes(sure(ITEM.trueFire), sure(ITEM.goldChest), sure(ITEM.ingot, 500), maybe(ITEM.lotus)),
  WorldLuckyPrize: prizes(sure(ITEM.goldPill), sure(ITEM.luckyPouch, 2), sure(ITEM.phoenixFeather)),
  WorldDicePrize: `${ITEM.goldChest}:1`,
});

const GOALS = [
  [1, `${ITEM.silver}:20000|${ITEM.greenPill}:2`],
  [3, `${ITEM.ingot}:100|${ITEM.forgeStone}:10|${ITEM.woodChest}:1`],
  [6, `${ITEM.ingot}:200|${ITEM.purplePill}:2|${ITEM.jadeChest}:1`],
  [10, `${ITEM.ingot}:300|${ITEM.peach}:2|${ITEM.goldChest}:1`],
] as const;
const FIRST_GOAL_GROUP = 114_000;

export const Cfg_Act_WorldBoss_RGPrize: Sample<'Cfg_Act_WorldBoss_RGPrize_Data'> = GOALS.map(([FightTimes], index) => ({
  Id: index + 1,
  FightTimes,
  Prize: FIRST_GOAL_GROUP + index,
}));

export const Cfg_RewardGroup: Sample<'Cfg_RewardGroup'> = GOALS.map(([, ShowItems], index) => ({
  GroupId: FIRST_GOAL_GROUP + index,
  ServerType: 1,
  MinDay: 1,
  MaxDay: 9999,
  ShowItems,
}));

export const Cfg_Boss_GoodDrop: Sample<'Cfg_Boss_GoodDrop_Data'> = [7, 8].map((Quality) => ({ Quality, Up: 1 }));

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  { Id: BossText.dead, MSG: '你已阵亡，请先复活' },
  { Id: BossText.allClaimed, MSG: '已领取全部目标奖励' },
  { Id: BossText.tooFew, MSG: '{0}不足' },
  { Id: BossText.needsVip, MSG: '{0}可开启自动挑战，是否前往提升至{1}？' },
  { Id: BossText.staminaFull, MSG: '体力已达上限' },
  { Id: BossText.worldClosed, MSG: '世界首领活动已结束，场景已关闭' },
  {
    Id: BossText.worldRules,
    MSG: [
      '1.场景每日18:15开放，首领18:20降临，18:50离去。',
      '2.最先攻击首领者获得归属；击败归属者可抢夺归属，阵亡或离开场景则失去归属。',
      '3.每次挑战都有参与奖励。首领被击败时，归属者获得归属奖励，最后一击者获得幸运奖励。',
      '4.首领会张开护盾。护盾被击破后可投掷骰子，点数最高者获得奖励。',
      '5.挑战次数达标可领取达标奖励，未领取的在活动结束后通过邮件发放。',
    ].join('\n'),
  },
];
