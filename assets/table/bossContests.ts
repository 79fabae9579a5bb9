/** The bounty, the rank challenge and the extreme challenge. */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapID, MapType } from '#m/cfg/mapKinds';
import type { Sample } from '#m/cfg/tables/index';
import { ExtremeText } from '#s/m/boss/exmChl/ids';
import { BossFn } from '#s/m/boss/ids';
import { BOUNTY_RULES } from '#s/m/boss/pstBos/ids';
import { RANK_RULES } from '#s/m/boss/rnkCpt/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { LobbySlot } from '#s/m/main/functionIds';
import { bossMap, maybe, prizes, sure } from './boss';
import { bossGear, ITEM } from './items';
import { fn, goods, range, settings } from './rows';
import { MALL, quickShop, shelf } from './shelves';

export const BOUNTY_ITEM = { warrant: 114_600, seal: 114_601 };
const FIRST_ID = 114_600;
/** What helpers in a bounty add to the team's attack, in percent. */
export const BOUNTY_BONUS = { fullTeam: 10, perKin: 5 };
const MOST_REBIRTHS = 20;

const items = (counts: Partial<Record<keyof typeof ITEM, number>>) =>
  Object.entries(counts)
    .map(([key, count]) => `${ITEM[key as keyof typeof ITEM]}:${count}`)
    .join('|');

// The bounty

const QUALITIES = [
  ['普通', 2108],
  ['精英', 2109],
  ['稀有', 2104],
  ['史诗', 2110],
  ['传说', 2112],
] as const;

export const Cfg_Boss_XuanShangList: Sample<'Cfg_Boss_XuanShangList'> = QUALITIES.map(
  ([QualityName, MonsterID], at) => ({
    Quality: at + 1,
    QualityName,
    MonsterID,
    MapID: 2351 + at,
    RewardScore: 10 * (at + 1),
    AllowHelp: Number(at > 1),
  }),
);

export const Cfg_Boss_XuanShangDrop: Sample<'Cfg_Boss_XuanShangDrop'> = range(MOST_REBIRTHS + 1).flatMap((step) =>
  range(QUALITIES.length).map((Quality) => ({
    Reborn: step - 1,
    Quality,
    RewardDisplay: prizes(
      sure(bossGear(step - 1, 2 * Quality - 1, Quality)),
      sure(ITEM.silver, 4000 * Quality * step),
      sure(ITEM.forgeStone, 3 * Quality),
      maybe(Quality > 3 ? ITEM.goldChest : ITEM.jadeChest),
    ),
  })),
);

export const Cfg_Boss_XuanShangScore: Sample<'Cfg_Boss_XuanShangScore'> = [
  { Id: 1, NeedScore: 30, Reward: items({ silver: 20_000, greenPill: 2 }) },
  { Id: 2, NeedScore: 70, Reward: items({ ingot: 100, feather: 10, woodChest: 1 }) },
  { Id: 3, NeedScore: 120, Reward: items({ ingot: 200, purplePill: 2, jadeChest: 1 }) },
  { Id: 4, NeedScore: 180, Reward: items({ ingot: 300, peach: 2, goldChest: 1 }) },
  { Id: 5, NeedScore: 250, Reward: items({ jade: 50, trueFire: 1, goldChest: 2 }) },
];

export const Cfg_Boss_XuanShangCfg = settings({
  FamilySkillDesc: `每有一位家族成员助战，全队攻击提升${BOUNTY_BONUS.perKin}%`,
  TeamSkillID: FIRST_ID,
  TeamSkillLevel: 1,
  ExchangeItemID: BOUNTY_ITEM.warrant,
  QualityUpCost: `${BOUNTY_ITEM.seal}:1`,
  QualityMaxCost: `${BOUNTY_ITEM.seal}:3`,
  MaxFreeRefreshTimes: 3,
  MaxFreeFightTimes: 3,
  VipBuyTimes: '0:1|3:2|6:3|11:5',
});

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = [
  {
    SkillId: FIRST_ID,
    SkillName: '同心讨伐',
    SkillDesc: `三人同心讨伐时，全队攻击提升${BOUNTY_BONUS.fullTeam}%`,
    SkillType: 2,
  },
];

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  goods(BOUNTY_ITEM.warrant, '悬赏令', BOUNTY_ITEM.warrant, 4, '仙宗签发的令状，可增加1次悬赏挑战次数。'),
  goods(BOUNTY_ITEM.seal, '追缉印', BOUNTY_ITEM.seal, 3, '盖在榜文上的朱印，可提升悬赏的品质。'),
];

const PRICES = { [BOUNTY_ITEM.warrant]: 200, [BOUNTY_ITEM.seal]: 40 };

export const Cfg_ShopCity = [
  ...quickShop(PRICES),
  ...shelf(
    MALL.supplies,
    ITEM.ingot,
    Object.entries(PRICES).map(([item, price]) => ({ item: Number(item), price })),
  ),
];

// The rank challenge

const GROUPS = [
  items({ silver: 15_000, fang: 3, pearl: 1 }),
  items({ jade: 100, trueFire: 2, goldChest: 2 }),
  items({ jade: 60, trueFire: 1, goldChest: 1 }),
  items({ ingot: 300, jadeChest: 2 }),
  items({ ingot: 100, woodChest: 2 }),
];

export const Cfg_RewardGroup: Sample<'Cfg_RewardGroup'> = GROUPS.map((ShowItems, at) => ({
  GroupId: FIRST_ID + at,
  ServerType: 1,
  MinDay: 1,
  MaxDay: 9999,
  ShowItems,
}));

const RANKED = [
  [2111, 0, '执笔论道台，专判修士高下，每日破晓苏醒。', '它出手不重，尽可派出<color=#12a710>攻击最高</c>的伙伴。'],
  [2113, FIRST_ID, '沉眠于幽渊之底，每周四现世，两日方归。', '它的<color=#ff3e40>防御极高</c>，一名强将胜过数名弱兵。'],
  [
    2107,
    FIRST_ID + 1,
    '吞吐日月精华的大妖，每逢周末出关。',
    '它的<color=#ff3e40>攻势凶猛</c>，伙伴须能撑到最后一回合。',
  ],
] as const;

export const Cfg_BangDanJJ = settings({ ReportShowLimit: 5, MaxTimes: 5, ResetHour: 0, AddHour: 0 });

export const Cfg_BangDanJJ_Boss: Sample<'Cfg_BangDanJJ_Boss'> = RANKED.map(
  ([MonsterId, ActId, Intro, Handbook], at) => ({
    JJId: at + 1,
    MonsterId,
    ActId,
    Intro,
    Handbook,
    DailyPrizeTimes: 3,
    DropID: FIRST_ID,
    Awards: `${GROUPS[1]}|${items({ fang: 3, pearl: 1 })}`,
    RankAwards: [1, 3, 10, 50].map((last, bracket) => `${last}:${FIRST_ID + 1 + bracket}`).join('|'),
  }),
);

export const Cfg_Active: Sample<'Cfg_Active_Data'> = [FuncType.BDJJ_BOSS1, FuncType.BDJJ_BOSS2].map(
  (ClientFuncId, at) => ({
    ActId: FIRST_ID + at,
    ActName: '榜单竞技',
    Priority: 90 + at,
    ClientFuncId,
    Prize: FIRST_ID,
    StartTime: '10:00',
    NamePic: 'name_bdjj',
    EntranceIcon: 'icon_bdjj',
    AssetId1: 'name_bdjj',
    AssetId2: 'word_begun',
  }),
);

// The extreme challenge

export const Cfg_LimitFightMoster: Sample<'Cfg_LimitFightMoster'> = [
  2101, 2102, 2103, 2105, 2106, 2109, 2110, 2112, 2113, 2114,
].map((BossId, at) => ({
  Id: at + 1,
  BossId,
  Prize: items({
    silver: 10_000 * (at + 1),
    ingot: 20 * (at + 1),
    forgeStone: 4 + 2 * at,
    [at < 5 ? 'jadeChest' : 'goldChest']: 1,
  }),
}));

export const Cfg_LimitSpeedReward: Sample<'Cfg_LimitSpeedReward'> = range(5).map((Id) => ({
  Id,
  Layer: 2 * Id,
  ItemStr: items({ ingot: 100 * Id, purplePill: 2 * Id, goldChest: 1 }),
}));

export const Cfg_LimitRewardPara: Sample<'Cfg_LimitRewardPara'> = range(10).map((Id) => {
  const gain = 10_000 + 5000 * Math.min(Id, 4);
  return { Id, Para1: gain, Para2: gain, Para3: gain };
});

export const Cfg_LimitIntegralRank: Sample<'Cfg_LimitIntegralRank'> = range(10).map((Id) => ({
  Id,
  ShowItemStr: items({ ingot: 550 - 50 * Id, [Id > 3 ? 'jadeChest' : 'goldChest']: 1 }),
}));

export const Cfg_LimitSectRank: Sample<'Cfg_LimitSectRank'> = [1, 3, 10].map((Sort, at) => ({
  Id: at + 1,
  Sort,
  ItemStr: items({ jade: 60 - 20 * at, peach: 3 - at }),
}));

export const Cfg_LimitFightConfig = settings({ LimitFightItemId: `${ITEM.jadeChest}|${ITEM.goldChest}` });

// All three

export const Cfg_Map: Sample<'Cfg_Map_Data'> = [
  ...Cfg_Boss_XuanShangList.map((row) => bossMap(row.MapID!, `${row.QualityName}悬赏`, 'sites', MapType.XSBOSS)),
  bossMap(MapID.ExmChl, '极限挑战', 'arena', MapType.XYCM),
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(BossFn.bounty, '悬赏首领', 45),
  fn(BossFn.extreme, '极限挑战', 55),
  ...[FuncType.BDJJ, FuncType.BDJJ_BOSS1, FuncType.BDJJ_BOSS2].map((id) =>
    fn(id, '榜单竞技', 60, { UI: FuncType.BDJJ }),
  ),
];

export const Cfg_Guide: Sample<'Cfg_Guide_Data'> = [
  { FuncId: BossFn.bounty, Level: 45, Pos: LobbySlot.bosses, Tips: '接取悬赏，讨伐首领' },
];

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [
  BATTLE_TYPE.Boss_XuanShang,
  BATTLE_TYPE.Boss_Limit,
  BATTLE_TYPE.BDJJ_BOOS_2,
].map((kind, at) => ({
  Id: FIRST_ID + at,
  FBType: String(kind),
  IsBoss: 1,
  KillFight: 1,
  FightReportWin: 1,
  FightReportFail: 11,
}));

const rules = (Id: number, ...lines: string[]) => ({
  Id,
  MSG: lines.map((line, at) => `${at + 1}.${line}`).join('\n'),
});

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  { Id: ExtremeText.notRunning, MSG: '活动尚未开启' },
  rules(
    BOUNTY_RULES,
    '悬赏分为五档，品质越高，奖励与积分越多。',
    '接取前可免费刷新品质，也可用追缉印提升品质。免费次数每30分钟恢复1次。',
    '接取后须在15分钟内击败首领。稀有及以上的悬赏可召唤两位道友助战。',
    '放弃、超时或提前离开，悬赏降为最低品质。',
    '挑战次数与积分每日0点重置。',
  ),
  rules(
    RANK_RULES,
    '首领苏醒期间方可挑战，以本期单次最高伤害排名。',
    '每位首领各有一套阵容，可自选宠物、天仙、英雄与异兽。',
    '每日前3次挑战可得挑战奖励，挑战过的首领可以扫荡。',
    '首领沉睡时结算，排名奖励通过邮件发放。',
  ),
  rules(
    ExtremeText.rules,
    '活动每日10:00至22:00开放，须加入仙宗。',
    '全宗共同挑战十境首领，首领倒下即进入下一境。',
    '每通过一境，全宗弟子均可领取通关奖励。',
    '挑战次数每30分钟恢复1次，也可购买。',
    '仙宗每全部通关一次，此后的奖励都会提升。',
    '排名奖励与未领取的奖励在活动结束后通过邮件发放。',
  ),
];
