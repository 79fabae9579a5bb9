import type { Sample } from '#m/cfg/tables/index';
import { ITEM } from './items';
import { goods, range, setOf, settings } from './rows';
import { MALL, quickShop, shelf } from './shelves';

export const SKILL_ITEM = { insight: 106_050, marrow: 106_051 };

export const Cfg_Item = [
  goods(SKILL_ITEM.insight, '悟道果', SKILL_ITEM.insight, 4, '菩提树下所结，食之灵台清明，可领悟和提升天赋。'),
  goods(SKILL_ITEM.marrow, '淬体液', SKILL_ITEM.marrow, 3, '百草熬成的药液，炼体时用来冲开穴位。'),
];

const PRICES = { [SKILL_ITEM.insight]: 40, [SKILL_ITEM.marrow]: 10 };

export const Cfg_ShopCity = [
  ...quickShop(PRICES),
  ...shelf(
    MALL.supplies,
    ITEM.ingot,
    Object.entries(PRICES).map(([item, price]) => ({ item: Number(item), price })),
  ),
];

export const Cfg_RoleSkillLevel: Sample<'Cfg_RoleSkillLevel'> = range(119).map((Level) => ({
  Level,
  Cost: `${ITEM.silver}:${300 * Level + 10 * Level ** 2}`,
}));

// Magic, by the part of the equipment

const MAGIC: [name: string, text: string, attr: number, amount: number, needs: { Realm?: number; Reborn?: string }][] =
  [
    ['诛仙剑意', '剑意凝而不发，攻击提升{1}点', 2, 80, {}],
    ['玄武镇岳', '肩承山岳，防御提升{1}点', 3, 100, { Realm: 2 }],
    ['破军之力', '力透重甲，无视防御提升{1}点', 9, 120, { Realm: 3 }],
    ['长生灵息', '灵息绵绵不绝，生命提升{1}点', 1, 1500, { Reborn: '1|1' }],
    ['须弥神光', '芥子之中自有神光，神圣攻击提升{1}点', 15, 160, { Realm: 5 }],
    ['紫府清心', '心若冰清，神圣防御提升{1}点', 16, 180, { Reborn: '1|3' }],
    ['不灭金身', '万劫不坏，伤害减少提升{1}点', 12, 220, { Realm: 7 }],
    ['乾坤锁', '锁住周身气机，减免无视提升{1}点', 10, 260, { Reborn: '2|1' }],
    ['焚天战意', '愈战愈勇，伤害加深提升{1}点', 11, 300, { Realm: 9 }],
    ['踏云逐月', '身随云动，速度提升{1}点', 8, 160, { Reborn: '3|1' }],
  ];
const magicId = (at: number) => 106_001 + at;
const magicSet = (at: number) => 10_605_001 + at;
/** With the type of attribute that each raises. */
export const MAGIC_SKILLS = MAGIC.map(([, , attr], at) => ({ id: magicId(at), attr }));

export const Cfg_RoleGodSkill: Sample<'Cfg_RoleGodSkill'> = MAGIC.map(([, , , , needs], at) => ({
  Id: at + 1,
  Part: at + 1,
  SkillId: magicId(at),
  AttrId: magicSet(at),
  ...needs,
}));

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = MAGIC.map(([SkillName, text, , amount], at) => ({
  SkillId: magicId(at),
  SkillIconID: magicId(at),
  SkillName,
  SkillDesc: `${text.replace('{1}', String(amount))}{W1}`,
  SkillType: 2,
}));

export const Cfg_SkillData: Sample<'Cfg_SkillData3_Data'> = MAGIC.map(([, , , amount], at) => ({
  SkillId: magicId(at),
  SkillLevel: 1,
  Effect_Type: 2,
  Quality: 3 + Math.floor(at / 4),
  Cparam: String(amount),
}));

// Talents, three to a tier

/** What a level adds; `percent` where the attribute counts in hundredths of one. */
const TALENTS: [name: string, what: string, attr: number, step: number, percent?: true][] = [
  ['强筋', '生命', 1, 200],
  ['锐意', '攻击', 2, 20],
  ['磐石', '防御', 3, 25],
  ['破甲', '无视防御', 9, 40],
  ['疾风', '速度', 8, 20],
  ['护体', '伤害减少', 12, 40],
  ['降魔', '对怪增伤', 21, 100, true],
  ['天威', '伤害加成', 17, 100, true],
  ['不动', '伤害减免', 18, 100, true],
];
const TIER_OPENS_AT = [0, 8, 24];
const TALENT_LEVEL_SET = 10_605_100;
const tierOf = (at: number) => Math.floor(at / 3);
const talentId = (at: number) => 106_051 + at;
const talentLevels = TALENTS.flatMap((talent, at) =>
  range(10).map((Level) => ({ talent, at, Level, AttrId: TALENT_LEVEL_SET + 10 * at + Level })),
);

export const Cfg_RoleTalent: Sample<'Cfg_RoleTalent'> = TALENTS.map((_, at) => ({
  Id: talentId(at),
  NeedLevel: TIER_OPENS_AT[tierOf(at)],
  Cost: `${SKILL_ITEM.insight}:${tierOf(at) + 1}`,
}));

export const Cfg_Increase: Sample<'Cfg_Increase_Data'> = talentLevels.map(
  ({ talent: [Name, what, , step, percent], at, Level, AttrId }) => ({
    Id: talentId(at),
    Icon: talentId(at),
    Quality: 3 + tierOf(at),
    Level,
    Name,
    Desc: `${what}提升{0}${percent ? '%' : '点'}`,
    Value: (step * Level) / (percent ? 100 : 1),
    AttrId,
  }),
);

export const Cfg_Config = settings({ TalentAttrId: TALENT_LEVEL_SET });

// The body

const BODY = ['炼皮', '易筋', '锻骨', '换血', '洗髓'];
const bodySet = (at: number) => 10_605_201 + at;

export const Cfg_RoleBody: Sample<'Cfg_RoleBody'> = BODY.map((Name, at) => ({
  Id: at + 1,
  Name,
  Quality: at + 1,
  IconName: `icon_${at + 1}`,
  ImgName: `img_${at + 1}`,
  MaxLevel: 10,
  NeedLevel: 30 + 10 * at,
  PreId: at,
  PreLevel: at && 3,
  Cost: `${SKILL_ITEM.marrow}:${at + 1}`,
  AttrId: bodySet(at),
}));

export const Cfg_Attribute = [
  ...MAGIC.map(([, , attr, amount], at) => ({ Id: magicSet(at), [`Attr_${attr}`]: amount })),
  setOf(TALENT_LEVEL_SET, 5),
  ...talentLevels.map(({ talent: [, , attr, step], Level, AttrId }) => ({
    Id: AttrId,
    [`Attr_${attr}`]: step * Level,
  })),
  ...BODY.map((_, at) => setOf(bodySet(at), 5 + 3 * at)),
];
