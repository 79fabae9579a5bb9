import type { Sample } from '#m/cfg/tables/index';
import { CUP_ITEM, GemFn, LAMP_ITEM, TipType, Treasure } from '#s/m/gem/ids';
import { ITEM } from './items';
import { fn, goods, range, setOf, settings, usedIn } from './rows';
import { quickShop, shelf } from './shelves';

export const TREASURE_ITEM = { pixiu: 107_210, amulet: 107_211, guard: 107_212 };
export const PIXIU_PERCENT = 20;
export const GUARD_PERCENT = 10;
export const AMULET_SKILL_SET = { Attr_52: 500 };
export const WISH_HOURS = 12;
export const CUP_DAYS = 7;
export const GUARD = { firstDays: 7, days: 30, price: `${ITEM.jade}:198` };

const SETS = { lamp: 10_720_000, guard: 10_720_001, cup: 10_720_002, wish: 10_720_010, amulet: 10_720_100 };
const [LAMP_SKILL, AMULET_SKILL, AMULET_BUFF, PIXIU_INCREASE, GUARD_INCREASE] = range(5, 107_200);
const STONE_LEVELS = 10;
const TREASURE_SHELF = 5;

export const STONES = (
  [
    ['烈焰原石', 'red'],
    ['沧海原石', 'blue'],
    ['长青原石', 'green'],
    ['紫电原石', 'purple'],
    ['厚土原石', 'amber'],
  ] as const
).map(([name, stuff], at) => ({ name, stuff, item: 107_220 + at }));

export const BLESSINGS = (
  [
    ['破军之愿', '攻击+6%', '剑锋所指，万军辟易。', { Attr_52: 600 }],
    ['磐石之愿', '防御+8%', '八风吹不动，端坐紫金莲。', { Attr_53: 800 }],
    ['长生之愿', '生命+8%', '枯木逢春，生生不息。', { Attr_51: 800 }],
    ['烈阳之愿', '攻击+10%', '灯火化作骄阳，焚尽一切妖邪。', { Attr_52: 1000 }],
    ['金钟之愿', '防御+12%', '金钟罩体，万法不侵。', { Attr_53: 1200 }],
    ['造化之愿', '生命+12%', '阴阳相济，夺天地之造化。', { Attr_51: 1200 }],
  ] as const
).map(([Name, Effect, Decs, amounts], at) => ({ Id: at + 1, Name, Effect, Decs, amounts }));

export const Cfg_BaoWu: Sample<'Cfg_BaoWu_Data'> = [
  { Id: Treasure.lamp, Name: '阿拉丁神灯', SkillId: LAMP_SKILL, AttrId: SETS.lamp, NeedItemId: LAMP_ITEM },
  { Id: Treasure.pixiu, Name: '招财貔貅', IncreaseId: PIXIU_INCREASE, NeedItemId: TREASURE_ITEM.pixiu },
  {
    Id: Treasure.amulet,
    Name: '战力护符',
    SkillId: AMULET_SKILL,
    AttrId: SETS.amulet,
    NeedItemId: TREASURE_ITEM.amulet,
  },
];

export const Cfg_LampStone: Sample<'Cfg_LampStone_Data'> = STONES.flatMap(({ name, item }, at) =>
  range(STONE_LEVELS).map((Level) => ({
    Pos: at + 1,
    Level,
    Name: name,
    NeedItemId: item,
    NeedItemNum: Level,
    Picture: item,
    Desc1: '神灯技能效果提升',
    SkillDesc: 200 * Level,
    Desc2: '神灯基础属性提升',
    AttrPresent: 500 * Level,
  })),
);

export const Cfg_LampWish: Sample<'Cfg_LampWish_Data'> = BLESSINGS.map(({ amounts: _, ...wish }) => ({
  ...wish,
  Origin: '神灯祈愿',
  Effect: `${wish.Effect}，持续${WISH_HOURS}小时`,
  AttrId: SETS.wish + wish.Id,
}));

const TARGETS = range(5).flatMap((TargetReborn) => [1, 3].map((TargetB) => ({ TargetReborn, TargetB })));
const tasks = TARGETS.map((target, at) => ({
  Id: at + 1,
  Name: '达到',
  ...target,
}));

export const Cfg_ZhaoCaiPiXiu: Sample<'Cfg_ZhaoCaiPiXiu_Data'> = tasks.map((task) => ({
  ...task,
  Prize: `${ITEM.ingot}:${500 * task.Id}`,
}));
export const Cfg_ZhanLiHuFu: Sample<'Cfg_ZhanLiHuFu_Data'> = tasks.map((task) => ({
  ...task,
  AttrId: SETS.amulet + task.Id,
}));

export const Cfg_Attribute = [
  setOf(SETS.lamp, 400),
  setOf(SETS.guard, 60),
  { ...setOf(SETS.cup, 200), Attr_51: 300, Attr_52: 300 },
  ...BLESSINGS.map(({ Id, amounts }) => ({ Id: SETS.wish + Id, ...amounts })),
  ...range(tasks.length + 1, 0).map((tier) => setOf(SETS.amulet + tier, 50 + 40 * tier + 5 * tier ** 2)),
];

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = [
  {
    SkillId: LAMP_SKILL,
    SkillName: '灯神庇佑',
    SkillType: 2,
    SkillIconID: 632_001,
    SkillDesc: `可向灯神祈愿，随机获得六种祝福之一，持续${WISH_HOURS}小时。`,
  },
  { SkillId: AMULET_SKILL, SkillName: '护符之力', SkillType: 2 },
];
export const Cfg_SkillData: Sample<'Cfg_SkillData_Data'> = [
  { SkillId: AMULET_SKILL, SkillLevel: 1, Param1: String(AMULET_BUFF) },
];
export const Cfg_Buff: Sample<'Cfg_Buff_Data'> = [
  { BuffId: AMULET_BUFF, Param2: AMULET_SKILL_SET.Attr_52, ParamClient: '{0}角色攻击永久提升{1}%' },
];
export const Cfg_Increase: Sample<'Cfg_Increase_Data'> = [
  { Id: PIXIU_INCREASE, Level: 1, Name: '招财进宝', Value: 100 * PIXIU_PERCENT },
  { Id: GUARD_INCREASE, Level: 1, Name: '精灵守护', Desc: '挂机经验提升{0}%', Value: GUARD_PERCENT },
];

const treasure = (Id: number, Name: string, words: string) => goods(Id, Name, Id, 6, words);

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  treasure(LAMP_ITEM, '阿拉丁神灯', '来自西域的古灯，灯神沉睡其中。可激活神灯。'),
  treasure(TREASURE_ITEM.pixiu, '招财貔貅', '只进不出的瑞兽，随修为增长招来元宝。获得后立即生效。'),
  treasure(TREASURE_ITEM.amulet, '战力护符', '随修为一同成长的护身符。获得后立即生效。'),
  {
    ...treasure(CUP_ITEM, '荣耀圣杯', `强者的证明，获得后立即生效，持续${CUP_DAYS}天。`),
    DetailType: TipType.cup,
    Level: 1,
    AttrId: SETS.cup,
  },
  {
    ...treasure(TREASURE_ITEM.guard, '守护精灵', '形影不离的小精灵，会替主人打理琐事。'),
    DetailType: TipType.guard,
    Level: 1,
    AttrId: SETS.guard,
    FromID: '',
  },
  ...usedIn(
    GemFn.lamp,
    STONES.map(({ name, item }) => goods(item, name, item, 4, '镶嵌在神灯上，可提升神灯的属性与技能。')),
  ),
];

export const Cfg_ShopCityType: Sample<'Cfg_ShopCityType_Data'> = [{ Id: TREASURE_SHELF, ShopId: 1, Name: '随身至宝' }];

export const Cfg_ShopCity = [
  ...shelf(TREASURE_SHELF, ITEM.jade, [
    { item: LAMP_ITEM, price: 1980, ever: 1 },
    { item: TREASURE_ITEM.pixiu, price: 680, ever: 1 },
    { item: TREASURE_ITEM.amulet, price: 680, ever: 1 },
    { item: CUP_ITEM, price: 300, weekly: 1 },
    ...STONES.map(({ item }) => ({ item, price: 40 })),
  ]),
  ...quickShop(Object.fromEntries(STONES.map(({ item }) => [item, 40])), ITEM.jade),
];

export const Cfg_Config = settings({
  GuardItem: TREASURE_ITEM.guard,
  GuardAttr: SETS.guard,
  GuardIncreaseId: GUARD_INCREASE,
  GuardAnim: 8004,
  GuardPrice: GUARD.price,
  GuardDays: GUARD.days,
});

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(GemFn.guard, '守护精灵', 28),
  fn(GemFn.cup, '圣杯', 38),
  fn(GemFn.lamp, '神灯', 42),
];
