/*
 * Derives the tables for awakening pets of rarity 5 from the pet and battle tables. The skills
 * these pets are born with are collected first, then expanded into a plain and four stronger
 * versions, from which the skill and effect rows are read. The list of skills per level uses the
 * same id formula, so its ids meet those rows. Everything is computed once at load, so the pet and
 * battle tables must be filled before this module runs.
 */
import type { Sample } from '#m/cfg/tables/index';
import { numbersOf } from '#m/uts/itemTexts';
import { ConstItem } from '#s/m/bag/itemKinds';
import { PetFn } from '#s/m/pet/ids';
import { AWAKENING_RULES } from '#s/m/pet/totem/ids';
import * as battle from './battle';
import { Cfg_Pet2 as species } from './pet';
import { fn, goods, range } from './rows';
import { MALL, shelf } from './shelves';

/**
 * The same numbers recur as item ids and as the base of the skill ids. They key different tables,
 * so they do not collide.
 */
export const AWAKEN_TAG = { unfit: 109_300, wrongMaterials: 109_301 };
export const AWAKEN_ITEM = { own: 109_300, any: 109_301, anyAwakened: 109_302 };

/**
 * The position gives the level, and each pair is a material code and a count. Codes 1, 2 and 21
 * have a substitute in `Cfg_PetAwakenItem`; 11 has none there.
 */
const COSTS = ['1:1|2:1', '1:1|2:2', '1:2|2:2', '1:1|21:1|2:2', '1:2|21:1|2:2', '11:1|21:1|2:3', '11:1|21:2|1:2|2:3'];
const FIRST_SKILL = 109_300;
const TIERS = ['壹', '贰', '叁', '肆'];
/** What each tier adds to a skill's strength, in percent. */
const TIER_GAIN = 15;

export const Cfg_PetAwaken: Sample<'Cfg_PetAwaken'> = COSTS.map((Cost, at) => ({
  Star: at + 1,
  Cost,
  AttrUp: 2000 * (at + 1),
}));

export const Cfg_PetAwakenItem: Sample<'Cfg_PetAwakenItem'> = [
  { Code: 1, ItemId: AWAKEN_ITEM.own },
  { Code: 2, ItemId: AWAKEN_ITEM.any },
  { Code: 21, ItemId: AWAKEN_ITEM.anyAwakened },
];

const divine = species.filter(({ Rarity }) => Rarity === 5);
/**
 * The set gives a skill shared by several pets a single run of ids. Its order feeds the ids, so a
 * pet inserted earlier can shift those of later skills.
 */
const bases = [...new Set(divine.flatMap(({ BaseSkillId }) => numbersOf(BaseSkillId)))];
/**
 * The second base at tier 3 gives 109300 + 1 * 4 + 3 = 109307, while tier 0 keeps the base id.
 */
const skillAt = (base: number, tier: number) => (tier ? FIRST_SKILL + bases.indexOf(base) * TIERS.length + tier : base);

/** Tier 0 is the skill that the pet is born with. */
const forms = bases.flatMap((base) => {
  const row = battle.Cfg_Skill.find(({ SkillId }) => SkillId === base);
  const level = battle.Cfg_SkillData.find(({ SkillId }) => SkillId === base);
  // The strength is the last field of `Param1`. A base without a data row would yield NaN and
  // carry it into the texts.
  const plain = Number(level?.Param1?.split(':').at(-1));
  return range(TIERS.length + 1, 0).map((tier) => ({
    base,
    tier,
    row,
    level,
    id: skillAt(base, tier),
    percent: plain + TIER_GAIN * tier,
  }));
});

export const AWAKENED_SKILLS = forms.filter(({ tier }) => tier);

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = AWAKENED_SKILLS.map(({ id, row, tier }) => ({
  ...row,
  SkillId: id,
  SkillName: `${row?.SkillName}·${TIERS[tier - 1]}`,
}));

export const Cfg_SkillData: Sample<'Cfg_SkillData3_Data'> = AWAKENED_SKILLS.map(({ id, level, percent }) => ({
  ...level,
  SkillId: id,
  Param1: `1:999:${percent}`,
}));

/**
 * Tier 0 stays in, because a pet can still list a born skill: at level 1 the second one has tier
 * ceil((1 - 1) / 2) = 0. At level 7 the two stand at tiers 4 and 3.
 */
export const Cfg_SkillAwakenEff: Sample<'Cfg_SkillAwakenEff'> = forms.map(({ id, row, percent }) => ({
  Id: id,
  Type: 1,
  SkillId: id,
  SkillEff: `${row?.SkillName}效果${percent}%`,
}));

/** The levels raise a pet's two skills by turns. */
export const Cfg_PetAwakenSkill: Sample<'Cfg_PetAwakenSkill'> = divine.flatMap(({ PetId, BaseSkillId }) =>
  range(COSTS.length).map((Star) => ({
    PetId,
    Star,
    SkillIds: numbersOf(BaseSkillId)
      .map((base, at) => skillAt(base, Math.ceil((Star - at) / 2)))
      .join('|'),
  })),
);

/**
 * Id, name, quality, the pet it replaces, and the price that only the shop rows read.
 */
const ITEMS = [
  [AWAKEN_ITEM.own, '本体神兽之魂', 6, '一只未觉醒的本体神兽', 6000],
  [AWAKEN_ITEM.any, '万能神兽之魂', 5, '一只未觉醒的任意神兽', 4000],
  [AWAKEN_ITEM.anyAwakened, '星耀神兽之魂', 7, '一只星耀1的任意神兽', 14_000],
] as const;

export const Cfg_Item: Sample<'Cfg_Item_Data'> = ITEMS.map(([id, name, quality, what]) =>
  goods(id, name, id, quality, `宠物觉醒时，可代替${what}。`),
);

export const Cfg_ShopCity = shelf(
  MALL.materials,
  ConstItem.Coin4,
  ITEMS.map(([item, , , , price]) => ({ item, price })),
);

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [fn(PetFn.awakening, '宠物觉醒', 55)];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: AWAKEN_TAG.unfit, MSG: '该宠物尚未达到觉醒条件' },
  { Id: AWAKEN_TAG.wrongMaterials, MSG: '觉醒材料不符' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: AWAKENING_RULES,
    MSG: [
      '1. 彩色品质、1转1级以上的二变神兽可以觉醒。',
      '2. 觉醒消耗其他神话神兽，也可用神兽之魂代替。',
      '3. 每次觉醒提升基础属性，并强化一个天生技能。',
      '4. 觉醒回退可取回消耗的宠物和道具。',
    ].join('\n'),
  },
];
