import type { Sample } from '#m/cfg/tables/index';
import { WHOLE } from '#m/uts/numbers';
import { ItemType } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { CURRENCY } from '#s/m/shop/ids';
import { SWORD_RULES, SwordFn, ZhenCondition } from '#s/m/swordH/ids';
import { SOURCE } from './items';
import { fn, goods, range, setOf, settings } from './rows';
import { alsoQuick, MALL, shelf } from './shelves';

export const SWORD_ITEM = {
  soul: 112_050,
  essence: 112_080,
  flux: 112_081,
  crystal: 112_082,
  intent: 112_084,
  seal: 112_085,
  chart: 112_086,
};
export const SWORD_TAG = {
  cellClosed: 112_050,
  soulLocked: 112_051,
  sameKind: 112_052,
  fewKinds: 112_053,
  zhenLocked: 112_054,
};
/** Features, and the increases of the same id, that raise the idle gains. */
export const IDLE_GAIN = { experience: 112_050, silver: 112_051 };

const HARVEST = 112_052;
const GEAR_FEATURE = 112_053;
const CONDITIONS = 112_050;
const SKILLS = 112_050;
const TOP_LEVEL = 30;
const GRADES = 3;
const STARS = 5;
const ZHEN_STARS = 6;
const SETS = { catalogue: 11_205_000, gear: 11_205_050, zhen: 11_205_000 };
const FLOORS = [10, 20, 30, 40, 60, 100, 150];
const FLOOR_CLEARED = 112;
const NUMERALS = [...'一二三四五'];
/** By attribute type: how much of it a soul of size 1 has. */
const AMOUNTS: Record<number, number> = { 1: 10, 2: 1, 3: 1.2, 9: 1.2, 10: 1.2, 11: 1.2 };

type Extra = { AttrAdd?: string; FeatureId?: number; CoreType?: number };
/** Name, quality, attribute kinds, the floor that unlocks it. Kinds from 100 on are no attributes. */
const SOULS: [name: string, quality: number, kinds: number[], floor: number, extra?: Extra][] = [
  ['锐金', 3, [2], 0],
  ['长春', 3, [1], 0],
  ['磐石', 3, [3], 0],
  ['破军', 4, [2], 10],
  ['沧海', 4, [1], 10],
  ['玄武', 4, [3], 10],
  ['穿云', 4, [9], 10],
  ['经验', 4, [101], 0, { FeatureId: IDLE_GAIN.experience }],
  ['金币', 4, [102], 0, { FeatureId: IDLE_GAIN.silver }],
  ['诛邪', 5, [2], 30],
  ['不灭', 5, [1], 30],
  ['镇岳', 5, [10], 30],
  ['疾风', 4, [11], 30],
  ['圣·苍龙', 6, [2, 1], 100],
  ['圣·白虎', 6, [9, 11], 100],
  ['圣·丰收', 6, [101, 102], 100, { FeatureId: HARVEST }],
  ['圣·太虚', 7, [2, 1], 150],
  ['纯钧', 5, [107], 0, { CoreType: 7, AttrAdd: '2:10' }],
  ['轩辕', 6, [107], 0, { CoreType: 7, AttrAdd: '2:15|1:15' }],
  ['湛卢', 6, [108], 0, { CoreType: 8, FeatureId: GEAR_FEATURE }],
];

export const soulId = (name: string) => SWORD_ITEM.soul + SOULS.findIndex(([each]) => each === name);
const souls = SOULS.map(([name, quality, kinds, floor, extra = {}], at) => ({
  Id: SWORD_ITEM.soul + at,
  name,
  quality,
  kinds,
  floor,
  extra,
  at,
}));
const SOURCES = `${SwordFn.tower}|${SOURCE.shop}`;
export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: SwordFn.tower, Desc: '剑魂塔', FuncId: SwordFn.tower },
];

const isOrdinary = ({ quality, extra }: (typeof souls)[number]) => quality <= 5 && !extra.CoreType;

/** What the tower gives at every fifth floor: by turns the ordinary souls that the floor has unlocked. */
export function towerSoul(floor: number): number {
  const ordinary = souls.filter((soul) => soul.floor <= floor && isOrdinary(soul));
  return ordinary[Math.floor(floor / 5) % ordinary.length].Id;
}

const atFloor = (floor: number) => (floor ? CONDITIONS + FLOORS.indexOf(floor) : 0);
const amountsOf = (kinds: number[], size: number) =>
  Object.fromEntries(
    kinds.filter((kind) => AMOUNTS[kind]).map((kind) => [`Attr_${kind}`, Math.round(size * AMOUNTS[kind])]),
  );

export const Cfg_SwordSoul: Sample<'Cfg_SwordSoul_Data'> = souls.map(({ Id, quality, kinds, extra, at }) => ({
  Id,
  AttrType: kinds.join('|'),
  TuluAttrId: SETS.catalogue + at,
  ...extra,
  Resolve: `${SWORD_ITEM.essence}:${5 * quality ** 2}${quality >= 5 ? `|${SWORD_ITEM.flux}:${quality}` : ''}`,
}));

export const Cfg_SwordSoul_Cell: Sample<'Cfg_SwordSoul_Cell_Data'> = [0, 0, 10, 20, 40, 60, 30, 150].map(
  (floor, at) => ({
    Id: at + 1,
    LimitConditionId: atFloor(floor),
    LimitCoreType: at >= 6 ? at + 1 : 0,
  }),
);

export const Cfg_SwordSoul_LevelUp: Sample<'Cfg_SwordSoul_LevelUp_Data'> = range(TOP_LEVEL + 1, 0).map((Level) => ({
  Level,
  AttrPercent: 1000 * Math.max(0, Level - 1),
  Essence: 2 * Level,
}));

export const Cfg_SwordSoul_HeCheng: Sample<'Cfg_SwordSoul_HeCheng_Data'> = Object.entries({
  破军: '锐金 锐金',
  沧海: '长春 长春',
  玄武: '磐石 磐石',
  诛邪: '破军 穿云',
  不灭: '沧海 玄武',
  圣·苍龙: '诛邪 不灭',
  圣·白虎: '穿云 疾风',
  圣·丰收: '经验 金币',
  圣·太虚: '圣·苍龙 圣·白虎',
}).map(([name, parts]) => {
  const [first, second] = parts.split(' ').map(soulId);
  const { Id, quality } = souls[soulId(name) - SWORD_ITEM.soul];
  return {
    Id,
    NeedItem: first === second ? `${first}:2` : `${first}:1|${second}:1`,
    Qualit: `${SWORD_ITEM.flux}:${10 * (quality - 3)}`,
  };
});

export const Cfg_SwordSoul_JingShi = [20, 100].map((count, at) => ({
  Id: SWORD_ITEM.crystal + at,
  Resolve: `${SWORD_ITEM.essence}:${count}`,
}));

const listed = (fits: (soul: (typeof souls)[number]) => unknown) =>
  souls
    .filter(fits)
    .map(({ Id }) => Id)
    .join('|');

export const Cfg_SwordSoul_TuJian: Sample<'Cfg_SwordSoul_TuJian_Data'> = [
  { Id: 1, Desc: '核心剑魂', SwordSoulId: listed(({ extra }) => extra.CoreType) },
  ...[0, 10, 30, 100, 150].map((floor, at) => ({
    Id: at + 2,
    LimitConditionId: atFloor(floor),
    Desc: floor ? '通关剑魂塔%d层解锁' : '初始剑魂',
    SwordSoulId: listed((soul) => soul.floor === floor && !soul.extra.CoreType),
  })),
];

export const Cfg_SwordSoul_StarUp: Sample<'Cfg_SwordSoul_StarUp_Data'> = range(GRADES * (STARS + 1), 0).map((Id) => {
  const Level = Math.floor(Id / (STARS + 1));
  const Star = Id % (STARS + 1);
  return { Id, Level, Star, NeedItem: Level + (Star === STARS ? 2 : 1), AttrPercent: 2500 * Math.max(0, Id - 1) };
});

export const Cfg_SwordSoul_Strength: Sample<'Cfg_SwordSoul_Strength_Data'> = [
  [1, 1],
  [4, 1],
  [4, 2],
  [8, 2],
].map(([NumLimit, grade], at) => ({
  Level: at + 1,
  NumLimit,
  LevelIdLimit: grade * (STARS + 1),
  AttrPercent: 500 * (at + 1),
}));

export const Cfg_Config_SwordSoul = settings({
  MaxNum: 300,
  ItemSource: SOURCES,
  RareQuality: 5,
  Essence: SWORD_ITEM.essence,
});

const ZHENS = [
  { Name: '三才剑阵', skill: '三才合一', Quality: 4, ActCondShow: '60级解锁', when: [ZhenCondition.level, 60] },
  { Name: '四象剑阵', skill: '四象轮转', Quality: 5, ActCondShow: '50关解锁', when: [ZhenCondition.stage, 50] },
  { Name: '七星剑阵', skill: '北斗注死', Quality: 5, ActCondShow: 'SVIP2解锁', when: [ZhenCondition.vip, 12] },
  {
    Name: '诛仙剑阵',
    skill: '万剑归宗',
    Quality: 6,
    ActCondShow: '阵图解锁',
    when: [ZhenCondition.item, SWORD_ITEM.chart, 1],
  },
].map((zhen, at) => ({ ...zhen, Id: at + 1, ActCond: CONDITIONS + 20 + at }));

export const Cfg_SwordZhen: Sample<'Cfg_SwordZhen_Data'> = ZHENS.map(({ skill, when, ...row }) => ({
  ...row,
  Icon: 'zhen',
  NameIcon: `name_${row.Id}`,
  Source: `${7100 + row.Id}`,
  ClientSkill: SKILLS + row.Id,
}));

const zhenLevels = [4, 5, 6].flatMap((Quality) =>
  range(GRADES * ZHEN_STARS).map((step) => {
    const Grade = Math.ceil(step / ZHEN_STARS);
    return { Quality, Grade, Level: step - (Grade - 1) * ZHEN_STARS, step, AttrId: SETS.zhen + 100 * Quality + step };
  }),
);

export const Cfg_SwordZhenLevel: Sample<'Cfg_SwordZhenLevel_Data'> = zhenLevels.map(({ step, ...row }) => ({
  ...row,
  Name: `${NUMERALS[row.Grade - 1]}阶${row.Level < ZHEN_STARS ? `${NUMERALS[row.Level - 1]}星` : '圆满'}`,
  ...(row.Level < ZHEN_STARS && { Cost: `${SWORD_ITEM.intent}:${row.Grade}`, Exp: 30 + 10 * step }),
  ...(step >= 3 && { SkillLevel: row.Grade, AttrId2: WHOLE + 250 * row.Quality * row.Grade }),
}));

export const Cfg_SwordZhenGrade = ZHENS.flatMap(({ Id, Quality }) =>
  range(GRADES - 1).map((Grade) => ({ Id, Grade, Cost: `${SWORD_ITEM.seal}:${Quality * Grade}|3:${100_000 * Grade}` })),
);

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = ZHENS.map(({ Id, Name, skill }) => ({
  SkillId: SKILLS + Id,
  SkillIconID: SKILLS + 1,
  SkillType: 2,
  SkillName: skill,
  SkillDesc: `{0}${Name}的升阶属性提升{1}%`,
}));

export const Cfg_LimitCondition: Sample<'Cfg_LimitCondition_Data'> = [
  ...FLOORS.map((floor) => ({ Id: atFloor(floor), ConditionFunc: FLOOR_CLEARED, Param2: floor })),
  ...ZHENS.map(({ ActCond, when: [ConditionFunc, Param1, Param2 = 0] }) => ({
    Id: ActCond,
    ConditionFunc,
    Param1,
    Param2,
  })),
];

const gain = (Id: number, ObjId: number, ObjLevel = 1) => ({ Id, ObjType: 2, ObjId, ObjLevel });

export const Cfg_Feature: Sample<'Cfg_Feature_Data'> = [
  ...Object.values(IDLE_GAIN).flatMap((id) => [gain(id, id), gain(HARVEST, id, 2)]),
  { Id: GEAR_FEATURE, ObjType: 1, ObjId: SETS.gear },
];

export const Cfg_Increase: Sample<'Cfg_Increase_Data'> = [1, 2].flatMap((Level) => [
  { Id: IDLE_GAIN.experience, Level, Desc: '挂机经验+{0}%', Value: 2 * Level },
  { Id: IDLE_GAIN.silver, Level, Desc: '挂机银两+{0}%', Value: 2 * Level },
]);

const own = (id: number, name: string, quality: number, words: string) => goods(id, name, id, quality, words);
const materials = [
  own(SWORD_ITEM.essence, '剑魂精华', 3, '提升剑魂等级时所需，分解剑魂可得。'),
  own(SWORD_ITEM.flux, '融魂石', 4, '合成剑魂时所需。'),
  own(SWORD_ITEM.crystal, '剑魂晶石', 3, '分解后可获得剑魂精华。'),
  own(SWORD_ITEM.crystal + 1, '上品晶石', 5, '分解后可获得大量剑魂精华。'),
  own(SWORD_ITEM.intent, '剑意', 3, '修炼剑阵时所需。'),
  own(SWORD_ITEM.seal, '破阵符', 4, '剑阵突破时所需。'),
  { ...own(SWORD_ITEM.chart, '诛仙阵图', 6, '可解锁【诛仙剑阵】。'), ClientFunc: `${FuncType.SwrdJZ}` },
];

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  ...materials,
  ...souls.map((soul) => ({
    ...own(
      soul.Id,
      soul.name,
      soul.quality,
      soul.extra.CoreType ? '核心剑魂，只能镶嵌在对应的核心镶嵌位。' : '剑魂，镶嵌后可提升角色属性。',
    ),
    ...(isOrdinary(soul) && { FromID: SOURCES }),
    Type: ItemType.SwordSoul,
    IsPlie: 0,
    AttrId: soul.Id,
  })),
];

export const Cfg_Attribute = [
  ...souls.flatMap(({ Id, quality, kinds, at }) => [
    { Id, ...amountsOf(kinds, 30 * (quality - 1) ** 2) },
    { Id: SETS.catalogue + at, ...amountsOf(kinds, 6 * (quality - 1) ** 2) },
  ]),
  { Id: SETS.gear, GradeType: FuncType.RoleEquip, GradeAdd: 500 },
  ...zhenLevels.map(({ AttrId, Quality, step }) => setOf(AttrId, 10 * Quality * (step + 1))),
];

const materialShelf = shelf(
  MALL.materials,
  CURRENCY.jade,
  materials.map(({ Id }, at) => ({
    item: Id,
    price: [2, 10, 15, 70, 4, 20, 2000][at],
    count: Id === SWORD_ITEM.essence ? 5 : 1,
  })),
);

export const Cfg_ShopCity = [
  ...materialShelf,
  ...alsoQuick(materialShelf, [SWORD_ITEM.essence, SWORD_ITEM.intent, SWORD_ITEM.seal]),
  ...shelf(
    MALL.gear,
    CURRENCY.ingot,
    souls.map(({ Id, quality }) => ({ item: Id, price: 50 * 3 ** (quality - 2) })),
  ),
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(FuncType.SwordSoul, '剑魂', 48),
  fn(FuncType.SwordH, '剑魂镶嵌', 48),
  fn(FuncType.SwdHHC, '剑魂合成', 48),
  fn(FuncType.SwrdTL, '剑魂图录', 48),
  fn(FuncType.SwrdJZ, '剑阵', 60),
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: SWORD_TAG.cellClosed, MSG: '该镶嵌位尚未解锁' },
  { Id: SWORD_TAG.soulLocked, MSG: '该剑魂尚未解锁' },
  { Id: SWORD_TAG.sameKind, MSG: '已镶嵌同类属性的剑魂' },
  { Id: SWORD_TAG.fewKinds, MSG: '剑魂等阶不足，无法升阶' },
  { Id: SWORD_TAG.zhenLocked, MSG: '该剑阵尚未解锁' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: SWORD_RULES.souls,
    MSG: '1.通关剑魂塔可解锁更多镶嵌位与剑魂。\n2.同类属性的剑魂只能镶嵌一个；核心剑魂只能镶嵌在对应的核心位。\n3.分解剑魂会返还升级时消耗的全部精华。',
  },
  {
    Id: SWORD_RULES.synthesis,
    MSG: '1.两个剑魂加上融魂石，可合成更高品质的剑魂。\n2.材料剑魂吸收的精华会转入新剑魂，多余的全部返还。\n3.优先消耗未镶嵌的剑魂；消耗已镶嵌的剑魂后，其镶嵌位会空出。',
  },
  {
    Id: SWORD_RULES.catalogue,
    MSG: '1.消耗未镶嵌的同名剑魂可为图录升星、升阶，属性永久生效。\n2.拆解会退回一步，并返还该步消耗的剑魂。\n3.足够多的剑魂达到指定等阶后，可提升图录大师。',
  },
];
