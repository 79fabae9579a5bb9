import type { Sample } from '#m/cfg/tables/index';
import { ItemType } from '#s/m/bag/itemKinds';
import { BOY, DRUG_CLASS, FayBoyFn, GIRL, PartnerSkillType, Sex, UnlockKind } from '#s/m/fayBoy/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { SkinFn } from '#s/m/skin/ids';
import { StageFn } from '#s/m/stage/ids';
import { CultivationFn } from '#s/m/xiuXan/ids';
import { SKILL, showing } from './battle';
import { ITEM } from './items';
import { fn, goods, range, setOf } from './rows';
import { MALL, quickShop, shelf } from './shelves';

const Type = FuncType.FairyBoy;
const LEVELS_PER_STAGE = 10;
const STAGES = 5;
const TOP_LEVEL = LEVELS_PER_STAGE * STAGES;
const MASTER_LEVELS = 6;
const GRADES = 3;
const LEVELS_PER_GRADE = 4;
const TOP_STAR = 25;

/** What a contract is worth whose kid is there already. */
export const LOCKS_A_CONTRACT = 20;
export const KID_ITEM = {
  boy: 110_200,
  girl: 110_201,
  sweets: [110_202, 110_203, 110_204],
  lock: 110_205,
  dew: 110_206,
};
export const KID_TAG = { notOwned: 110_200, unmet: 110_201, lowStage: 110_202, lowLevel: 110_203 };
/** The first ids of attribute sets that go by a number. */
const SETS = { level: 11_020_000, stage: 11_020_100, potential: 11_020_200, master: 11_020_300, skill: 11_020_400 };

/** Each has the icon of its own id. */
export const KID_SKILL = {
  ring: 110_201,
  ribbon: 110_202,
  fireCloud: 110_203,
  carp: 110_204,
  guard: 110_205,
  innocence: 110_206,
  playful: 110_207,
  trueFire: 110_208,
  trueCarp: 110_209,
  body: 110_210,
  mind: 110_211,
  might: 110_212,
  blessing: 110_213,
};

const SKILLS: [id: number, name: string, isActive: boolean, text: string, first: number, step: number][] = [
  [KID_SKILL.ring, '乾坤金环', true, '掷出金环，对1个敌人造成{1}%伤害', 140, 20],
  [KID_SKILL.ribbon, '混天红绫', true, '舞动红绫，对3个敌人造成{1}%伤害', 80, 12],
  [KID_SKILL.fireCloud, '火云诀', true, '口吐三昧真火，对2个敌人造成{1}%伤害', 120, 25],
  [KID_SKILL.carp, '鱼跃龙门', true, '唤来锦鲤，为主角回复攻击{1}%的生命', 100, 25],
  [KID_SKILL.guard, '灵童护主', false, '主角受到的伤害降低{1}%', 2, 1],
  [KID_SKILL.innocence, '赤子之心', false, '仙童的暴击几率提升{1}%', 5, 5],
  [KID_SKILL.playful, '童趣盎然', false, '仙童造成的伤害提升{1}%', 3, 3],
  [KID_SKILL.trueFire, '真·火云诀', true, '火云诀的伤害额外提升{1}%', 10, 10],
  [KID_SKILL.trueCarp, '真·鱼跃龙门', true, '鱼跃龙门的回复额外提升{1}%', 10, 10],
];

/** Those that a kid uses: how many they reach, and what is seen of them. */
const ACTS: Record<number, { TargetNum: number; AnimId: number }> = {
  [KID_SKILL.ring]: { TargetNum: 1, ...showing(5011) },
  [KID_SKILL.ribbon]: { TargetNum: 3, ...showing(5009) },
  [KID_SKILL.fireCloud]: { TargetNum: 2, ...showing(5003) },
  [KID_SKILL.carp]: { TargetNum: 1, ...showing(5004) },
};

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = SKILLS.map(([SkillId, SkillName, isActive, SkillDesc]) => ({
  SkillId,
  SkillName,
  SkillDesc,
  SkillType: isActive ? 1 : 2,
  SkillIconID: SkillId,
  ...(ACTS[SkillId] && { ClientSkillName: 1, ...ACTS[SkillId] }),
}));

/** An active skill has one row for all its levels. */
export const Cfg_SkillData: Sample<'Cfg_SkillData3_Data'> = SKILLS.flatMap(([SkillId, , isActive, , first, step]) => {
  const Param1 = range(STAGES)
    .map((level) => `${level}:${level}:${first + step * (level - 1)}`)
    .join('|');
  return range(isActive ? 1 : STAGES).map((SkillLevel) => ({
    SkillId,
    SkillLevel,
    Effect_Type: 1,
    Quality: 4,
    Param1,
  }));
});

const INCREASES = [
  { Id: KID_SKILL.might, Name: '仙缘之力', Desc: '主角攻击提升{0}%', key: 'Attr_52', sets: SETS.skill + 10 },
  { Id: KID_SKILL.blessing, Name: '福寿绵长', Desc: '主角生命提升{0}%', key: 'Attr_51', sets: SETS.skill + 20 },
];

export const Cfg_Increase: Sample<'Cfg_Increase_Data'> = INCREASES.flatMap(({ Id, Name, Desc, sets }) =>
  range(STAGES).map((Level) => ({
    Id,
    Name,
    Desc,
    Level,
    Icon: Id,
    Quality: 5,
    Value: Level / 2,
    AttrId: sets + Level,
  })),
);

const activeSkill = (id: number) => ({ SkillId: id, SkillType: PartnerSkillType.active, SkillTagId: id });
const attributeSkill = (id: number, SkillName: string, set: number) => ({
  SkillId: id,
  SkillType: PartnerSkillType.attributes,
  SkillName,
  SkillIcon: id,
  SkillTagId: set,
  SkillIncId: set,
});

export const Cfg_PartnerSkill: Sample<'Cfg_PartnerSkill'> = [
  ...[SKILL.flame, SKILL.frost, SKILL.shield, SKILL.spring, KID_SKILL.ring, KID_SKILL.ribbon].map(activeSkill),
  attributeSkill(KID_SKILL.body, '强身健体', SETS.skill + 1),
  attributeSkill(KID_SKILL.mind, '冰雪聪明', SETS.skill + 2),
  { SkillId: KID_SKILL.guard, SkillType: PartnerSkillType.passive, SkillTagId: KID_SKILL.guard },
  { SkillId: KID_SKILL.might, SkillType: PartnerSkillType.increase, SkillTagId: KID_SKILL.might },
];

/** A skill, and the levels or stages at which it is learnt and rises. */
type Course = [skillId: number, steps: number[]][];

const PASSIVES: Course = [
  [KID_SKILL.body, [1, 10, 20, 30, 40]],
  [KID_SKILL.mind, [5, 15, 25, 35, 45]],
  [KID_SKILL.guard, [12, 30, 50]],
  [KID_SKILL.might, [20, 35, 50]],
];

const skillsAt = (course: Course, reached: number) =>
  course.map(([id, steps]) => `${id}:${steps.filter((step) => step <= reached).length}`).join('|');

const KIDS = [
  {
    Id: BOY,
    Name: '金童',
    Sex: Sex.boy,
    UnlockItem: KID_ITEM.boy,
    SkinId: 1_400_101,
    figure: 8201,
    UnlockCond: `${UnlockKind.level}:50`,
    main: KID_SKILL.fireCloud,
    stronger: KID_SKILL.trueFire,
    actives: [
      [SKILL.flame, [1]],
      [KID_SKILL.ring, [2, 3, 4, 5]],
      [SKILL.shield, [4]],
    ] as Course,
  },
  {
    Id: GIRL,
    Name: '玉女',
    Sex: Sex.girl,
    UnlockItem: KID_ITEM.girl,
    SkinId: 1_400_102,
    figure: 8202,
    UnlockCond: `${UnlockKind.level}:60|${UnlockKind.rebirth}:1|${UnlockKind.break}:2`,
    main: KID_SKILL.carp,
    stronger: KID_SKILL.trueCarp,
    actives: [
      [SKILL.frost, [1]],
      [KID_SKILL.ribbon, [2, 3, 4, 5]],
      [SKILL.spring, [4]],
    ] as Course,
  },
];

const SWEETS = [
  { name: '麦芽糖', exp: 10 },
  { name: '桂花蜜', exp: 50 },
  { name: '小蟠桃', exp: 200 },
].map((sweet, at) => ({ ...sweet, id: KID_ITEM.sweets[at] }));

export const Cfg_Partner: Sample<'Cfg_Partner_Data'> = KIDS.map(({ figure, main, stronger, actives, ...row }) => ({
  ...row,
  Type,
  Quality: 5,
  PassiveSkills: skillsAt(PASSIVES, 1),
  ActiveSkillId: skillsAt(actives, 1),
  ExpItems: SWEETS.map(({ id, exp }) => `${id}:${exp}`).join('|'),
}));

export const Cfg_PartnerConfig: Sample<'Cfg_PartnerConfig_Data'> = [
  { Id: UnlockKind.level, LinkId: StageFn.stage },
  { Id: UnlockKind.rebirth, LinkId: CultivationFn.rebirth },
];

export const Cfg_PartnerLevel: Sample<'Cfg_PartnerLevel_Data'> = KIDS.flatMap(({ Id }) =>
  range(TOP_LEVEL).map((Level) => {
    const stage = Math.ceil(Level / LEVELS_PER_STAGE);
    const isGate = Level > 1 && Level % LEVELS_PER_STAGE === 1;
    return {
      Type,
      Id,
      Level,
      NeedTotalExp: 10 * Level * (Level - 1),
      AttrId: SETS.level + Level,
      SkillId: skillsAt(PASSIVES, Level),
      ...(isGate && { StarLimit: stage, LimitDesc: `仙童达到${stage}阶可继续升级` }),
    };
  }),
);

export const Cfg_PartnerStar: Sample<'Cfg_PartnerStar_Data'> = KIDS.flatMap(({ Id, actives }) =>
  range(STAGES).map((Star) => ({
    Id,
    Star,
    SkillId: skillsAt(actives, Star),
    AttrId: SETS.stage + Star,
    ...(Star > 1 && { Cost: `${KID_ITEM.lock}:${5 * (Star - 1)}`, LevelLimit: LEVELS_PER_STAGE * (Star - 1) }),
  })),
);

// Skins and their potential

const [boy, girl] = KIDS;
export const KID_SKINS = [
  { Id: 1_400_111, Name: '火云童子', figure: 8211, owner: boy, quality: 5 },
  { Id: 1_400_112, Name: '锦鲤仙童', figure: 8212, owner: girl, quality: 5 },
  { Id: 1_400_113, Name: '九霄金童', figure: 8221, owner: boy, quality: 6 },
].map((skin, at) => ({ ...skin, item: 110_210 + at }));

const skin = { Type, FuncType: Type, IsShow: 1 };

export const Cfg_Skin: Sample<'Cfg_Skin_Data'> = [
  ...KIDS.map(({ Id, SkinId, Name, figure }) => ({ ...skin, Id: SkinId, Name, AnimId: `${figure}`, BelongToId: Id })),
  ...KID_SKINS.map(({ Id, Name, figure, owner, item }) => ({
    ...skin,
    Id,
    Name,
    AnimId: `${figure}`,
    BelongToId: owner.Id,
    UnlockItem: item,
    AttrId: item,
    FieldId: 1,
    SpeFuncType: Type,
  })),
];

function mainSkill(SkinId: number, skillId: number, limits: number[], hasAttributes: boolean) {
  const Name = SKILLS.find(([id]) => id === skillId)?.[1];
  return limits.map((Limit, at) => ({
    SkinId,
    Grade: 1,
    Star: at + 1,
    Limit,
    Icon: skillId,
    Name,
    ActiveSkillIds: `${skillId}:${at + 1}`,
    AttrId: hasAttributes ? SETS.skill + 31 + at : 0,
  }));
}

export const Cfg_SkinGradeSkill: Sample<'Cfg_SkinGradeSkill_Data'> = [
  ...KIDS.flatMap(({ SkinId, main }) => mainSkill(SkinId, main, [1, 3, 5], false)),
  ...KID_SKINS.flatMap(({ Id, owner }) => mainSkill(Id, owner.main, [1, 5, 10], true)),
];

/** Every two stars allow one more level. A grade strengthens the main skill at its second level, the passive at its third. */
export const Cfg_Partner_QianNeng: Sample<'Cfg_Partner_QianNeng'> = KID_SKINS.flatMap(({ Id, owner }) =>
  range(GRADES * LEVELS_PER_GRADE).map((step) => {
    const GCGrade = Math.ceil(step / LEVELS_PER_GRADE);
    const GCLevel = step - (GCGrade - 1) * LEVELS_PER_GRADE;
    return {
      SkinId: Id,
      GCGrade,
      GCLevel,
      CondStar: 2 * step,
      LimitStar: Math.min(2 * step + 2, TOP_STAR),
      CostItem: `${KID_ITEM.dew}:${4 * step}`,
      AttrId: SETS.potential + step,
      ...(GCLevel === 2 && { ShowSkillId: `${owner.stronger}:${10 * GCGrade}` }),
      ...(GCLevel === 3 && {
        ShowSkillId: `${KID_SKILL.innocence}:${5 * GCGrade}`,
        ShowPassiveSkillId: `${KID_SKILL.innocence}:${GCGrade}`,
      }),
    };
  }),
);

export const Cfg_Partner_Peizhi = KID_SKINS.map(({ Id }) => ({ SkinId: Id, Aid: '470' }));
export const Cfg_Partner_QN_Skill = KIDS.map(({ main, stronger }) => ({ Id: main, SkinExtSKill: stronger }));

// Drugs and the toy master

export const KID_DRUGS = [
  { Name: '长生果', set: { Attr_1: 120 } },
  { Name: '赤阳芝', set: { Attr_2: 12 } },
  { Name: '玄玉莲', set: { Attr_3: 10 } },
  { Name: '破障草', set: { Attr_9: 8, Attr_10: 8 } },
].map((drug, at) => ({ ...drug, Type: at + 1, ItemId: 110_220 + at }));

export const Cfg_DrugBase: Sample<'Cfg_DrugBase_Data'> = KID_DRUGS.map(({ Name, Type, ItemId }) => ({
  Class: DRUG_CLASS,
  Type,
  Name,
  ItemId,
  LimitCount: 20,
  AttrId: ItemId,
  PicId: ItemId,
  BgIconId: `drug/ground_${Type}`,
  NameStr: `drug/name_${Type}`,
}));

export const Cfg_DrugBaseLimit: Sample<'Cfg_DrugBaseLimit_Data'> = KID_DRUGS.flatMap(({ Type }) =>
  range(MASTER_LEVELS).map((LevMin) => ({ Class: DRUG_CLASS, Type, LevMin, AddCount: 10 * LevMin })),
);

const MASTER_SKILLS: Course = [
  [KID_SKILL.playful, [1, 3, 5]],
  [KID_SKILL.guard, [4, 6]],
];
const MASTER_INCREASES: Course = [
  [KID_SKILL.blessing, [2, 4, 6]],
  [KID_SKILL.might, [3, 6]],
];
const learntAt = (course: Course, level: number) =>
  skillsAt(
    course.filter(([, [first]]) => first <= level),
    level,
  );

export const Cfg_ToyMaster: Sample<'Cfg_ToyMaster_Data'> = [2, 6, 12, 20, 32, 45].map((Star, at) => ({
  Level: at + 1,
  Star,
  Attr: SETS.master + at + 1,
  Stage: at >= 2 ? 5 * at : 0,
  ...(at >= 3 && { Reborn: at - 2, Break: 1 }),
  SkillId: learntAt(MASTER_SKILLS, at + 1),
  IncreaseId: learntAt(MASTER_INCREASES, at + 1),
  SkillPos: [...MASTER_SKILLS, ...MASTER_INCREASES].map(([id], slot) => `${id}:${slot + 1}`).join('|'),
}));

const usedFor = (functionId: number) => ({ ClientFunc: functionId });

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  // What stands for a kid that another player lacks.
  { Id: 5_014_201, Name: '仙童灵犀', PicID: `skin_${boy.figure}`, Quality: 5 },
  { Id: 5_014_202, Name: '仙童灵月', PicID: `skin_${girl.figure}`, Quality: 5 },
  ...KIDS.map(({ Name, UnlockItem, figure }) => ({
    ...goods(
      UnlockItem,
      `${Name}灵契`,
      `skin_${figure}`,
      5,
      `无需满足条件，直接激活仙童【${Name}】。若已激活，则化为${LOCKS_A_CONTRACT}个长命锁。`,
    ),
    ...usedFor(FayBoyFn.level),
  })),
  ...SWEETS.map(({ id, name, exp }, at) => ({
    ...goods(id, name, id, 2 + at, `仙童爱吃的点心，可增加${exp}点经验。`),
    ...usedFor(FayBoyFn.level),
  })),
  { ...goods(KID_ITEM.lock, '长命锁', KID_ITEM.lock, 4, '仙童进阶时所需。'), ...usedFor(FayBoyFn.stage) },
  {
    ...goods(KID_ITEM.dew, '启灵露', KID_ITEM.dew, 5, '提升仙童皮肤的潜能时所需。'),
    ...usedFor(SkinFn.fairyBoyPotential),
  },
  ...KID_SKINS.map(({ Id, Name, figure, item, quality }) => ({
    ...goods(item, Name, `skin_${figure}`, quality, `可激活仙童皮肤【${Name}】，激活后可用来升星。`),
    Type: ItemType.Skin,
    DetailType: 4,
    DetailId: Id,
    AttrId: item,
    ...usedFor(SkinFn.skinItem),
  })),
  ...KID_DRUGS.map(({ ItemId, Name }) => ({
    ...goods(ItemId, Name, ItemId, 4, '给仙童吞食的仙药，可永久提升属性。'),
    AttrId: ItemId,
    ...usedFor(FayBoyFn.drugs),
  })),
];

export const Cfg_Attribute = [
  ...range(TOP_LEVEL).map((level) => setOf(SETS.level + level, 30 + 12 * level)),
  ...range(STAGES).map((stage) => setOf(SETS.stage + stage, 60 * stage * (stage + 1))),
  ...range(GRADES * LEVELS_PER_GRADE).map((step) => setOf(SETS.potential + step, 80 * step)),
  ...range(MASTER_LEVELS).map((level) => setOf(SETS.master + level, 100 * level)),
  { Id: SETS.skill + 1, Attr_1: 500, Attr_3: 30 },
  { Id: SETS.skill + 2, Attr_2: 50 },
  ...INCREASES.flatMap(({ key, sets }) => range(STAGES).map((level) => ({ Id: sets + level, [key]: 50 * level }))),
  ...range(3).map((level) => setOf(SETS.skill + 30 + level, 20 * level)),
  ...KID_SKINS.map(({ item, quality }) => setOf(item, 10 * quality ** 2)),
  ...KID_DRUGS.map(({ ItemId, set }) => ({ Id: ItemId, ...set })),
];

const MATERIALS = [
  ...SWEETS.map(({ id, exp }) => ({ item: id, price: exp / 2 })),
  ...KID_DRUGS.map(({ ItemId }) => ({ item: ItemId, price: 40 })),
  { item: KID_ITEM.lock, price: 60 },
  { item: KID_ITEM.dew, price: 30 },
];

export const Cfg_ShopCity = [
  ...quickShop(Object.fromEntries(MATERIALS.map(({ item, price }) => [item, price]))),
  ...shelf(MALL.supplies, ITEM.ingot, MATERIALS),
  ...shelf(MALL.looks, ITEM.jade, [
    ...KIDS.map(({ UnlockItem }) => ({ item: UnlockItem, price: 680, ever: 1 })),
    ...KID_SKINS.map(({ item, quality }) => ({ item, price: 60 * quality })),
  ]),
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(FayBoyFn.stage, '仙童进阶', 50),
  fn(FayBoyFn.drugs, '仙童仙药', 52),
  fn(FayBoyFn.boySkins, '金童皮肤', 50),
  fn(FayBoyFn.girlSkins, '玉女皮肤', 50),
  fn(FayBoyFn.toys, '仙童玩具', 54),
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: KID_TAG.notOwned, MSG: '请先激活仙童' },
  { Id: KID_TAG.unmet, MSG: '尚未满足激活条件' },
  { Id: KID_TAG.lowStage, MSG: '仙童进阶后才能继续升级' },
  { Id: KID_TAG.lowLevel, MSG: '仙童等级不足' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: 20238,
    MSG: [
      '1. 仙童皮肤达到指定星级后，可在皮肤界面激活潜能。',
      '2. 潜能每提升一级都会增加属性，并提高皮肤的星级上限。',
      '3. 潜能达到一定等级，可强化皮肤的主技能，并领悟潜能被动技能。',
    ].join('\n'),
  },
];
