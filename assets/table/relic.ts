/*
 * Builds the tables for six marks that wear relics: the relics themselves, strengthening by part,
 * mark levels, resonance for worn sets, and mark skills. Relics are generated once for six parts,
 * three grades and five stars, and items, attributes and the shop all read that list. Tables meet
 * through computed ids, with SETS for attributes and SKILL for skills. Most formulas appear twice,
 * once where an id is used and once in Cfg_Attribute, so both must change together.
 */
import type { Sample } from '#m/cfg/tables/index';
import { EQUIPMENT_DETAIL, EquipType, ItemType } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { MARK_SKILLS, RELIC_RULES } from '#s/m/newAct/shengW/ids';
import { SUIT_PIECES } from '#s/m/newAct/shengW/rules';
import { CURRENCY } from '#s/m/shop/ids';
import { goods, range, setOf, settings } from './rows';
import { alsoQuick, MALL, shelf } from './shelves';

/**
 * Relic ids start at relic and end at 121189, ninety in all, clear of the three materials below
 * them.
 */
export const RELIC_ITEM = { dust: 121_000, stone: 121_001, scroll: 121_002, relic: 121_100 };
export const RELIC_TAG = { lowStrength: 121_000 };
export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [{ Id: RELIC_TAG.lowStrength, MSG: '圣物强化等级总和不足' }];
export const RELIC_PARTS = ['圣冠', '圣铠', '圣刃', '圣佩', '圣戒', '圣靴'];

const MARKS = ['灵宠', '天仙', '战神', '仙童', '偃甲', '英雄'];
const GRADES = ['灵光', '天辉', '神曜'];
const QUALITIES = [4, 5, 6];
const STARS = 5;
const PER_RANGE = 10;
const PER_GRADE = 30;
const MARK_LEVELS = 10;
const SKILL_LEVELS = 5;
/**
 * Relic sets use 90 of the 200 ids before strength. Each resonance slot has ten ids for nine
 * steps, so a fourth grade, making twelve steps, would overlap the next slot.
 */
const SETS = { relic: 12_100_000, strength: 12_100_200, mark: 12_100_300, suit: 12_100_400, skill: 12_100_500 };
const SKILL = 121_000;
/**
 * Nine steps in rising order: stars 1, 3 and 5 of grade 1, then the same for grades 2 and 3. The
 * index is used in ids and rates, so the order matters.
 */
const SUIT_STEPS = GRADES.flatMap((_, at) => [1, 3, 5].map((star) => ({ Level: at + 1, StarNum: star })));
const SKILL_NAMES = ['护主', '破势', '凝元'];
const SKILL_WORDS = ['提升生命', '提升攻击', '提升防御'];
/**
 * One row for each mark skill, read as SHARES[pos - 1] when its attribute sets are made. The order
 * must match SKILL_NAMES and SKILL_WORDS.
 */
const SHARES = [
  [20, 0.4, 0.2],
  [4, 2.4, 0.2],
  [4, 0.4, 1.6],
];

/** Parts, levels and stars count from 1. */
export const relicId = (part: number, level: number, star: number) =>
  RELIC_ITEM.relic + ((level - 1) * STARS + star - 1) * RELIC_PARTS.length + part - 1;

/**
 * Worth triples with each grade, so a new grade at one star beats the last at five: grade 1 goes
 * from 4 to 8, grade 2 from 12 to 24 and grade 3 from 36 to 72.
 */
const relics = range(GRADES.length).flatMap((Level) =>
  range(STARS).flatMap((Star) =>
    RELIC_PARTS.map((part, at) => ({
      Level,
      Star,
      part,
      EquipPart: at + 1,
      Id: relicId(at + 1, Level, Star),
      worth: 3 ** (Level - 1) * (3 + Star),
    })),
  ),
);

/**
 * The lists are joined into strings with one entry per grade. The strength limits come out as
 * 30|60|90.
 */
export const Cfg_Config_ShengWu = settings({
  ShengWuMaxNum: 200,
  ShengWuStrengthMax: GRADES.map((_, at) => PER_GRADE * (at + 1)).join('|'),
  ShengWuSmelt: [5, 40, 400].map((count) => `${RELIC_ITEM.dust}:${count}`).join('|'),
});

/** Relics above the first star are made of others. */
const COMBINING = 121_000;
export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: COMBINING, Desc: '圣物升星', FuncId: FuncType.ShengH, Desc2: '三件同阶同星的同部位圣物可升为更高一星' },
];

export const Cfg_ShengHen: Sample<'Cfg_ShengHen_Data'> = MARKS.map((name, at) => ({
  Id: at + 1,
  Name: `${name}圣痕`,
  PicPath: `mark${at + 1}`,
}));

/** Activating a mark is free. */
export const Cfg_Grade_ShengHen: Sample<'Cfg_Grade_ShengHen_Data'> = MARKS.flatMap((_, at) =>
  range(MARK_LEVELS).map((Level) => ({
    Id: at + 1,
    Level,
    LevelLimit: 30 * (Level - 1),
    AttrId: SETS.mark + Level,
    NeedItem: Level > 1 ? `${RELIC_ITEM.stone}:${3 * Level}` : '',
  })),
);

/**
 * Each part has nine ranges of ten levels, 1 to 10 up to 81 to 90, so the last range ends at the
 * highest strength limit. Dust cost rises from 2 to 18 per range. The attribute set depends on the
 * range alone and is shared by all parts.
 */
export const Cfg_SWEquipStrength: Sample<'Cfg_SWEquipStrength_Data'> = RELIC_PARTS.flatMap((_, at) =>
  range((GRADES.length * PER_GRADE) / PER_RANGE).map((step) => ({
    Id: 100 * (at + 1) + step,
    Part: at + 1,
    LevelMin: (step - 1) * PER_RANGE + 1,
    LevelMax: step * PER_RANGE,
    NeedItem: `${RELIC_ITEM.dust}:${2 * step}`,
    AttrId: SETS.strength + step,
  })),
);

/**
 * Uses the grade 1, one-star relic as each part's example; the picture name follows the same
 * part-then-grade pattern as the items.
 */
export const Cfg_SW_EquipName: Sample<'Cfg_SW_EquipName_Data'> = RELIC_PARTS.map((Name, at) => ({
  Part: at + 1,
  Name,
  PicID: `relic${at + 1}1`,
  Id: relicId(at + 1, 1, 1),
}));

/**
 * Ids are 101 to 109 for the first slot, then 201 and 301 onwards. Cfg_SW_SuitSkill refers to 301
 * and up, so the six-piece count must stay third in SUIT_PIECES.
 */
export const Cfg_SW_Suit: Sample<'Cfg_SW_Suit_Data'> = SUIT_PIECES.flatMap((EquipNum, slot) =>
  SUIT_STEPS.map((step, at) => ({
    Id: 100 * (slot + 1) + at + 1,
    EquipNum,
    ...step,
    AttrId: SETS.suit + 10 * slot + at,
  })),
);

/** Six relics also raise the mark itself. */
export const Cfg_SW_SuitSkill: Sample<'Cfg_SW_SuitSkill_Data'> = MARKS.flatMap((_, mark) =>
  SUIT_STEPS.map((_step, at) => ({
    Id: mark + 1,
    SuitId: 301 + at,
    Rate: 500 * (at + 1),
    Description: `圣痕与共鸣属性+${5 * (at + 1)}%`,
  })),
);

/**
 * Levels start at 0 here. Spreading the number 0 adds nothing, so that row carries neither a cost
 * nor an attribute set. Unlock is 1, 3 and 5 for positions 1 to 3, and level 5 at position 3 takes
 * 15 scrolls.
 */
export const Cfg_SW_Skill: Sample<'Cfg_SW_Skill_Data'> = MARKS.flatMap((_, mark) =>
  MARK_SKILLS.flatMap((Pos) =>
    range(SKILL_LEVELS + 1, 0).map((Level) => ({
      Id: mark + 1,
      Pos,
      Level,
      SkillId: SKILL + 10 * (mark + 1) + Pos,
      Unlock: 2 * Pos - 1,
      ...(Level && { NeedItem: `${RELIC_ITEM.scroll}:${Level * Pos}`, AttrId: SETS.skill + 10 * Pos + Level }),
    })),
  ),
);

/**
 * The id repeats the formula of Cfg_SW_Skill, with skill + 1 as the position: the first mark has
 * 121011 to 121013. Icons depend only on the skill, so all marks share three.
 */
export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = MARKS.flatMap((mark, at) =>
  SKILL_NAMES.map((name, skill) => ({
    SkillId: SKILL + 10 * (at + 1) + skill + 1,
    SkillIconID: SKILL + skill + 1,
    SkillType: 2,
    SkillName: `${mark}${name}`,
    SkillDesc: `圣痕之力加护角色，${SKILL_WORDS[skill]}，每级效果增强。`,
  })),
);

const material = (id: number, name: string, quality: number, words: string) => ({
  ...goods(id, name, id, quality, words),
  ClientFunc: FuncType.ShengH,
});
const materials = [
  material(RELIC_ITEM.dust, '圣物精粹', 3, '强化圣物时所需，分解圣物可得。'),
  material(RELIC_ITEM.stone, '圣痕石', 5, '觉醒圣痕时所需。'),
  material(RELIC_ITEM.scroll, '圣痕秘卷', 4, '激活与提升圣痕技能时所需。'),
];

/**
 * Only relics above one star get FromID, which points at the combining row in Cfg_ItemSource.
 * AttrId is the relic's offset from the first relic id, added to the set base.
 */
export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  ...materials,
  ...relics.map(({ Id, part, Level, Star, EquipPart }) => ({
    ...goods(
      Id,
      `${GRADES[Level - 1]}${part}`,
      `relic${EquipPart}${Level}`,
      QUALITIES[Level - 1],
      `${Level}阶圣物，由圣痕佩戴。`,
    ),
    Type: ItemType.Equipment,
    DetailType: EQUIPMENT_DETAIL,
    EquipType: EquipType.Relic,
    ObjType: FuncType.ShengH,
    EquipPart,
    Level,
    Star,
    ...(Star > 1 && { FromID: String(COMBINING) }),
    AttrId: SETS.relic + Id - RELIC_ITEM.relic,
    IsPlie: 0,
  })),
];

/**
 * The skill sets begin at level 1, matching the level 0 row that has no AttrId. Resonance is worth
 * more with both the piece count and the step: six pieces at the ninth step give 540.
 */
export const Cfg_Attribute = [
  ...relics.map(({ Id, worth }) => setOf(SETS.relic + Id - RELIC_ITEM.relic, 12 * worth)),
  ...range(GRADES.length * 3).map((step) => setOf(SETS.strength + step, 1 + step)),
  ...range(MARK_LEVELS).map((level) => setOf(SETS.mark + level, 40 * level)),
  ...SUIT_PIECES.flatMap((pieces, slot) =>
    SUIT_STEPS.map((_, at) => setOf(SETS.suit + 10 * slot + at, 10 * pieces * (at + 1))),
  ),
  ...MARK_SKILLS.flatMap((pos) =>
    range(SKILL_LEVELS).map((level) => setOf(SETS.skill + 10 * pos + level, 30 * level, SHARES[pos - 1])),
  ),
];

/** Only relics without a step behind them are sold: the others are made of them. */
const sold = relics.filter(({ Star }) => Star === 1);

const materialShelf = shelf(MALL.materials, CURRENCY.jade, [
  { item: RELIC_ITEM.dust, price: 2, count: 5 },
  { item: RELIC_ITEM.stone, price: 12 },
  { item: RELIC_ITEM.scroll, price: 8 },
]);

/**
 * The material rows are kept in a constant because alsoQuick needs the same ones. Relic prices
 * multiply by twenty per grade: 100, 2000 and 40000 ingots.
 */
export const Cfg_ShopCity = [
  ...materialShelf,
  ...alsoQuick(materialShelf),
  ...shelf(
    MALL.gear,
    CURRENCY.ingot,
    sold.map(({ Id, Level }) => ({ item: Id, price: 100 * 20 ** (Level - 1) })),
  ),
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: RELIC_RULES.marks,
    MSG: '1.每道圣痕可佩戴六件圣物，强化等级随部位保留。\n2.佩戴圣物的强化等级总和达标后，可觉醒圣痕。\n3.圣物阶数越高，部位的强化上限越高。\n4.三件同阶同星的同部位圣物可升为更高一星。',
  },
  {
    Id: RELIC_RULES.resonance,
    MSG: '1.佩戴2、4、6件达标圣物，可激活对应的共鸣。\n2.圣物的阶数与星级越高，共鸣越强。\n3.六件共鸣还会提升圣痕自身的属性。',
  },
];
