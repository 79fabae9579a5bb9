import type { Sample } from '#m/cfg/tables/index';
import { DailyCounter } from '#s/m/daily/ids';
import { ForgeCounter, ForgeFn } from '#s/m/eqpDev/ids';
import { WantFn } from '#s/m/iWant/ids';
import { LobbySlot } from '#s/m/main/functionIds';
import { ShopFn } from '#s/m/shop/ids';
import { SkillCounter, SkillFn } from '#s/m/skill/ids';
import { StageFn } from '#s/m/stage/ids';
import { CounterType, TaskType } from '#s/m/task/TaskType';
import {
  BREAKS_PER_REBIRTH,
  CultivationCounter,
  CultivationFn,
  CultivationTag,
  PERIODS_PER_ORDER,
  RECHARGE_TASK,
  RealmTaskTag,
  STEPS_PER_GROUP,
} from '#s/m/xiuXan/ids';
import { godPill, PILL_SOURCE, pill } from './drug';
import { ITEM, SOURCE } from './items';
import { fn, goods, range, setOf } from './rows';
import { MALL, shelf } from './shelves';
import { Cfg_RoleGodSkill } from './skillPages';

export const CULTIVATION_ITEM = { rebirthPill: 73, realmExp: 106_300, shard: 106_301 };
const { rebirthPill, realmExp, shard } = CULTIVATION_ITEM;
const SETS = { realm: 10_630_000, rebirth: 10_630_100, ascension: 10_630_200 };
const ICONS = { order: 106_300, ascension: 106_310, rebirth: 106_320 };
const REBIRTH_SOURCE = 106_301;

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(CultivationFn.realm, '境界', 20),
  fn(CultivationFn.rebirth, '转生', 40),
  fn(CultivationFn.ascension, '飞升', 0, { Reborn: 1 }),
];

export const Cfg_Guide: Sample<'Cfg_Guide_Data'> = [
  { FuncId: CultivationFn.door, Level: 20, Pos: LobbySlot.realm, Tips: '仙门已开，踏上仙途' },
  { FuncId: CultivationFn.realm, Level: 20, Pos: LobbySlot.realm, Tips: '积累修为，突破境界' },
  { FuncId: CultivationFn.rebirth, Level: 40, Pos: LobbySlot.realm, Tips: '转生重修，脱胎换骨' },
];

export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: PILL_SOURCE, Desc: '境界奖励', FuncId: CultivationFn.realm },
  { Id: REBIRTH_SOURCE, Desc: '转生任务', FuncId: CultivationFn.rebirth },
];

export const Cfg_Item = [
  {
    ...goods(rebirthPill, '转生丹', rebirthPill, 5, '服下可直接完成当前的全部转生任务。'),
    FromID: `${REBIRTH_SOURCE}|${PILL_SOURCE}|${SOURCE.shop}`,
  },
  {
    ...goods(shard, '转生丹碎片', shard, 4, '集齐10片，可在转生丹界面合成一枚转生丹。'),
    FromID: `${REBIRTH_SOURCE}|${PILL_SOURCE}`,
  },
  {
    ...goods(realmExp, '境界经验', realmExp, 3, '积满之后，便可突破境界。'),
    Type: 1,
    TypeDes: 1,
    FromID: String(PILL_SOURCE),
  },
];

export const Cfg_ShopCity = shelf(MALL.materials, ITEM.jade, [{ item: rebirthPill, price: 60 }]);

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: CultivationTag.lowRealmExp, MSG: '境界经验不足' },
  { Id: CultivationTag.tasksOpen, MSG: '请先完成任务并领取奖励' },
  { Id: CultivationTag.tooWeak, MSG: '战力不足，未能渡过天劫' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: 20123,
    MSG: [
      '1. 飞升每阶分为六重，须逐重飞升。',
      '2. 完成本重的全部任务并领取奖励，且达到所需战力，即可渡劫飞升。',
      '3. 每次飞升永久提升生命、攻击和防御。',
      '4. 飞升至特定重数，可解锁王者套装。',
    ].join('\n'),
  },
];

/** What a task can ask for. Its name holds "{1}" where the count goes. */
const GOALS = {
  level: ['角色达到{1}级', CounterType.Level, StageFn.stage],
  stage: ['通关第{1}关', CounterType.Stage, StageFn.stage],
  power: ['提升战力', CounterType.FightValue, WantFn.growthGuide],
  skills: ['技能总等级达到{1}级', SkillCounter.levels, SkillFn.skills],
  realm: ['境界突破{1}次', CultivationCounter.realmLevel, CultivationFn.realm],
  rebirth: ['角色达到{1}转', CultivationCounter.rebirths, CultivationFn.rebirth],
  login: ['每日登录', CounterType.LoginDays, 0],
  idle: ['快速挂机{1}次', CounterType.QuickGains, StageFn.idle],
  forge: ['强化装备{1}次', ForgeCounter.strengthenings, ForgeFn.strengthen],
  buy: ['用元宝购物{1}次', DailyCounter.ingotPurchases, ShopFn.ingotMall],
  recharge: ['充值任意金额', CultivationCounter.recharges, RECHARGE_TASK],
} as const;
type Goal = [goal: keyof typeof GOALS, count: number];

function task([goal, TargetCount]: Goal, ending = '') {
  const [name, CounterType, ClientFuncId] = GOALS[goal];
  return { Name: name.replace('{1}', String(TargetCount)) + ending, CounterType, ClientFuncId, TargetCount };
}

// Realm

const ORDERS = [
  ['炼气', '引天地灵气入体，洗经伐髓，自此别于凡俗。'],
  ['筑基', '灵气化液，道基初成，可御剑而行，寿逾两甲子。'],
  ['金丹', '一粒金丹吞入腹，始知我命不由天。'],
];
const PERIODS = ['初期', '中期', '后期', '圆满'];

export const Cfg_RealmOrder: Sample<'Cfg_RealmOrder_Data'> = ORDERS.map(([, Desc], at) => ({
  RealmLevel: at + 1,
  RealmQuality: at + 2,
  IconId: ICONS.order + at + 1,
  Desc,
  Prize: `${pill(2, at + 1)}:10|${godPill(at + 1)}:5`,
  LimitPrize: `${rebirthPill}:${at + 1}`,
}));

export const Cfg_RealmLevel = ORDERS.flatMap(([RealmName, words], order) =>
  PERIODS.map((RealmPeriod, period) => {
    const Level = order * PERIODS_PER_ORDER + period + 1;
    return {
      Level,
      RealmLevel: order + 1,
      RealmName,
      RealmPeriod,
      AttrId: SETS.realm + Level,
      Exp: `${realmExp}:${100 * Level}`,
      // The first ten characters are a heading.
      Descr: `【${RealmName}期·${RealmPeriod}】心法${words}`,
      DayPrize: `${ITEM.silver}:${10_000 * Level}|${pill(1 + (Level % 3), order + 1)}:2|${shard}:${order + 1}`,
    };
  }),
) satisfies Sample<'Cfg_RealmLevel_Data'>;

const DAILY: Goal[] = [
  ['login', 1],
  ['idle', 1],
  ['forge', 3],
  ['buy', 1],
  ['recharge', 1],
];
const ONCE: Goal[] = range(5, 2).flatMap((step): Goal[] => [
  ['level', 20 * (step - 1)],
  ['stage', 10 * step],
]);

export const Cfg_RealmTask: Sample<'Cfg_RealmTask_Data'> = [...DAILY, ...ONCE].map((goal, at) => {
  const isDaily = at < DAILY.length;
  return {
    ...task(goal),
    Id: at + 1,
    Type: TaskType.TaskType_Realm,
    TaskTag: isDaily ? RealmTaskTag.daily : RealmTaskTag.once,
    PrizeExp: `${realmExp}:${isDaily ? 60 : 80 + 40 * (at - DAILY.length)}`,
    Prize: `${ITEM.ingot}:${isDaily ? 20 : 100}`,
  };
});

// Rebirth

const REBIRTHS = 5;
const PAIRS = [
  [0, 0],
  ...range(REBIRTHS).flatMap((reborn) => range(BREAKS_PER_REBIRTH).map((stage) => [reborn, stage])),
];
const MILESTONES = [
  '可穿戴一转装备，开启装备升星',
  '可穿戴二转装备',
  '可穿戴三转装备',
  '丹药服用上限提升',
  '丹药服用上限提升',
];
/** The earlier rebirths open magics; these two bring a skill of their own. */
const GIFTS = [
  { Reborn: 4, name: '涅槃真身', what: '生命', attr: 'Attr_51' },
  { Reborn: 5, name: '轮回剑心', what: '攻击', attr: 'Attr_52' },
].map((gift) => ({ ...gift, SkillId: ICONS.rebirth + gift.Reborn }));
const GIFT_PERCENT = 5;

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = GIFTS.map(({ SkillId, name, what }) => ({
  SkillId,
  SkillIconID: SkillId,
  SkillName: name,
  SkillDesc: `历劫不灭，${what}永久提升${GIFT_PERCENT}%`,
  SkillType: 2,
}));

export const Cfg_SkillData = GIFTS.map(({ SkillId }) => ({ SkillId, SkillLevel: 1, Effect_Type: 2, Quality: 5 }));

export const Cfg_Reborn: Sample<'_Cfg_Reborn'> = PAIRS.map(([Reborn, Break], step) => ({
  Reborn,
  Break,
  Attr: SETS.rebirth + step,
  SkillId:
    Cfg_RoleGodSkill.find((magic) => magic.Reborn === `${Reborn}|${Break}`)?.SkillId ??
    GIFTS.find((gift) => gift.Reborn === Reborn && Break === 1)?.SkillId,
  Detail: Break === 1 ? MILESTONES[Reborn - 1] : '',
  NeedItemId: rebirthPill,
  NeedItemCount: Reborn + 3,
  Shards: `${shard}:10`,
}));

export const Cfg_RebornTask: Sample<'_Cfg_RebornTask'> = PAIRS.slice(0, -1).flatMap((pair, step) => {
  const goals: Goal[] = [
    ['level', 40 + 3 * step],
    step <= 6 ? ['stage', 30 + 5 * step] : ['skills', 10 * step],
    ['power', 10_000 + 500 * step * (step + 4)],
  ];
  const prizes = [`${pill(1 + (step % 3), 1)}:5`, `${godPill(1 + (step % 4))}:2`, `${shard}:3`];
  return goals.map((goal, at) => ({
    ...task(goal, '（{0}）'),
    Id: 10 * step + at + 1,
    Type: TaskType.TaskType_Reborn,
    Reborn: pair.join('|'),
    Prize: `${prizes[at]}|${ITEM.ingot}:${50 + 10 * step}`,
  }));
});

// Ascension

const STAGES = [
  ['地仙', '超脱凡尘，长生住世，陆地神仙之属。'],
  ['天仙', '功行圆满，白日飞升，位列仙班。'],
];

export const Cfg_FeiSheng = range(STAGES.length * STEPS_PER_GROUP).map((Id) => {
  const Stage = Math.ceil(Id / STEPS_PER_GROUP);
  const [LevelName, Desc] = STAGES[Stage - 1];
  const Level = Id - (Stage - 1) * STEPS_PER_GROUP;
  return {
    Id,
    Stage,
    Level,
    LevelName,
    Desc,
    IconId: ICONS.ascension + Stage,
    AttrId: SETS.ascension + Id,
    FightValue: 16_000 + 1200 * Id ** 2,
  };
}) satisfies Sample<'Cfg_FeiSheng_Data'>;

export const Cfg_FeiShengTask: Sample<'Cfg_FeiShengTask_Data'> = Cfg_FeiSheng.flatMap(({ Id, Stage }) => {
  const goals: Goal[] = [['level', 55 + 5 * Id], Id % 3 === 1 ? ['rebirth', Math.ceil(Id / 3)] : ['realm', Id - 1]];
  return goals.map((goal, at) => ({
    ...task(goal, '（{0}）'),
    Id: 10 * Id + at,
    Type: TaskType.TaskType_FeiSheng,
    FeiShengId: Id,
    Prize: `${at ? godPill(1 + (Id % 4)) : pill(1 + (Id % 3), Stage + 1)}:3|${ITEM.ingot}:${100 * Id}`,
  }));
});

export const Cfg_Attribute = [
  ...Cfg_RealmLevel.map(({ AttrId, Level }) => setOf(AttrId, 10 * Level + 2 * Level ** 2)),
  ...PAIRS.map(([reborn], step) => ({
    ...setOf(SETS.rebirth + step, 30 * step + 20 * reborn ** 2),
    ...Object.fromEntries(GIFTS.filter(({ Reborn }) => Reborn <= reborn).map(({ attr }) => [attr, 100 * GIFT_PERCENT])),
  })),
  ...Cfg_FeiSheng.map(({ AttrId, Id }) => setOf(AttrId, 60 * Id + 5 * Id ** 2)),
];
