/*
 * Builds the tables for beasts that are called by collecting the eight parts of a plate. Cfg_Alien
 * joins the roster to BEASTS by position, and the plates, parts, stars, skills and items are
 * derived from it in turn, so the order of declarations matters. A beast and its plate share one
 * id, counted from 1. Level, strength, star, master and suit rows hold only set ids; Cfg_Attribute
 * gives those sets their values.
 */
import { rosterOf } from '#look/figures/roster';
import type { Sample } from '#m/cfg/tables/index';
import { FuncType } from '#s/m/grade/FuncType';
import { PLATE_DETAIL, RAHI_RULES, SuitEffect } from '#s/m/rahi/ids';
import { CURRENCY } from '#s/m/shop/ids';
import { showing } from './battle';
import { fn, goods, range, setOf, usedIn } from './rows';
import { MALL, shelf } from './shelves';

export const RAHI_ITEM = {
  meat: 111_301,
  marrow: 111_302,
  heart: 111_303,
  ink: 111_304,
  starStone: 111_305,
  box: 111_306,
};
/**
 * These key Cfg_Msg rather than Cfg_Item, so sharing numbers with RAHI_ITEM is no clash.
 */
export const RAHI_TAG = { inactive: 111_300, active: 111_301, incomplete: 111_302, notWorn: 111_303, weak: 111_304 };
/** Add the beast's id. */
/** Of the first beast less one: add its number. */
export const BEAST_SKILL = { cute: 111_300, fierce: 111_304, suit: 111_308 };
/** What the suit's skill adds to the beast's health, in percent. */
const SUIT_HEALTH = 20;

/**
 * Highest steps of each kind of growth. The attribute id blocks in SETS are spaced for these
 * sizes, so check the gaps before raising one.
 */
const TOP = { level: 60, star: 5, strength: 30, master: 6 };
/**
 * Strength uses 40 ids per position, ending at 11102550, below the star block. Stars use 100 ids
 * per plate and 10 per position, starting at 11102711.
 */
const SETS = {
  active: 11_102_000,
  suit: 11_102_010,
  master: 11_102_060,
  level: 11_102_100,
  strength: 11_102_200,
  star: 11_102_600,
};
const PARTS = ['乾', '坤', '震', '巽', '坎', '离', '艮', '兑'];
const POSITIONS = range(PARTS.length);
/**
 * Third argument of setOf, chosen by position % 4. Positions 4 and 8 take the first row, 1 and 5
 * the second, so each leaning serves two of the eight parts.
 */
const LEANINGS = [
  [4, 1.6, 0.2],
  [16, 0.4, 0.5],
  [8, 0.5, 1.3],
  [10, 1, 0.6],
];

/**
 * Matched by position to the alienBeast roster; a roster entry without a row here would throw
 * while the module loads. The skill ids leave room for exactly four beasts: a fifth would get
 * 111305 for its first skill, which already belongs to the first beast's fierce skill.
 */
const BEASTS = [
  { cub: 7007, effect: 5003, OpenDay: 0, skills: ['裂石爪', '五尾之怒', '章莪之躯'] },
  { cub: 7012, effect: 5006, OpenDay: 0, skills: ['掠空羽', '吞天之翼', '鹿吴之躯'] },
  { cub: 7006, effect: 5002, OpenDay: 7, skills: ['惊雷踏', '震海之威', '流波之躯'] },
  { cub: 7004, effect: 5003, OpenDay: 120, skills: ['磬音波', '大旱之兆', '鲜山之躯'] },
];

/**
 * Gives each plate eight ids in a row. Plate 1 runs from 111311 to 111318, and plate 4 ends at
 * 111342. Both arguments count from 1.
 */
export const partItem = (plateId: number, position: number) => 111_310 + 8 * (plateId - 1) + position;

export const Cfg_Alien = rosterOf('alienBeast').map(({ id, name }, at) => {
  const Id = at + 1;
  const skills = { SkillAId: BEAST_SKILL.cute + Id, ShowSkillBId: BEAST_SKILL.fierce + Id };
  return {
    Id,
    Name: name,
    Quality: 4 + at,
    MPId: Id,
    AnimId: `${BEASTS[at].cub}|${id}`,
    ActiveAttr: SETS.active + Id,
    ...skills,
  };
});

/**
 * The experience needed grows evenly, from 20 at level 1 to 1200 at level 60.
 */
export const Cfg_AlienLevel = range(TOP.level).map((Level) => ({
  Level,
  ExpMax: 20 * Level,
  AttrId: SETS.level + Level,
}));

/**
 * The item texts in MATERIALS quote these same amounts, so change both together.
 */
export const Cfg_AlienLevelItem = [
  { Id: RAHI_ITEM.meat, Exp: 10 },
  { Id: RAHI_ITEM.marrow, Exp: 50 },
  { Id: RAHI_ITEM.heart, Exp: 200 },
];

export const Cfg_MP = Cfg_Alien.map(({ Id, Name, Quality }, at) => ({
  Id,
  Name: `${Name}命牌`,
  Quality,
  OpenDay: BEASTS[at].OpenDay,
}));

export const Cfg_MP_Part = Cfg_MP.flatMap(({ Id, Name }) =>
  POSITIONS.map((Pos) => ({ MPId: Id, Pos, Name: `${Name}·${PARTS[Pos - 1]}`, ItemId: partItem(Id, Pos) })),
);

/**
 * Written to both Type and TypeDes of the box item.
 */
const CHEST = 3;
const FIRST_BEAST = Cfg_Alien[0];

/** Its box holds all that calls it. */
export const Cfg_Drop = Cfg_MP_Part.filter(({ MPId }) => MPId === FIRST_BEAST.MPId).map(({ ItemId }) => ({
  DropId: RAHI_ITEM.box,
  DropItemId: ItemId,
  DropNum: 1,
}));

/**
 * Two and four parts give attribute sets, six give a percentage from 1500 to 3000 depending on the
 * plate, and eight give the suit's skill. Only the first two steps need rows in Cfg_Attribute.
 */
export const Cfg_MP_Suit: Sample<'Cfg_MP_Suit'> = Cfg_MP.flatMap(({ Id }) => [
  { Id, Count: 2, Effect: `${SuitEffect.attributes}`, AttrId: SETS.suit + 10 * Id + 1 },
  { Id, Count: 4, Effect: `${SuitEffect.attributes}`, AttrId: SETS.suit + 10 * Id + 2 },
  { Id, Count: 6, Effect: `${SuitEffect.percent}`, Percent: 1000 + 500 * Id },
  { Id, Count: 8, Effect: `${SuitEffect.skill}`, SkillId: BEAST_SKILL.suit + Id },
]);

/**
 * Star 1 costs zero stones, though the cost string is still written. For plate 1 the stars cost 0,
 * 2, 4, 6 and 8; for plate 4 the fifth costs 20. SkillLev follows the star, and skill data exists
 * for the same five levels.
 */
export const Cfg_MP_Star = Cfg_MP_Part.flatMap(({ MPId, Pos }) =>
  range(TOP.star).map((Star) => ({
    MPId,
    Pos,
    Star,
    SkillLev: Star,
    AttrId: SETS.star + 100 * MPId + 10 * Pos + Star,
    CostItem: `${RAHI_ITEM.starStone}:${(Star - 1) * (1 + MPId)}`,
  })),
);

export const Cfg_MP_Strength = POSITIONS.flatMap((Pos) =>
  range(TOP.strength).map((Level) => ({
    Pos,
    Level,
    AttrId: SETS.strength + 40 * Pos + Level,
    CostItem: `${RAHI_ITEM.ink}:${Level}`,
  })),
);

/**
 * The sixth step needs level 30, which is also TOP.strength. More steps would need a higher
 * strength limit, or they could not be reached.
 */
export const Cfg_MP_Master = range(TOP.master).map((Level) => ({
  Level,
  NeedLevel: 5 * Level,
  AttrId: SETS.master + Level,
}));

/**
 * Reuses the AttrId already computed in each source table, so those ids cannot drift apart. The
 * suit sets are the exception: their formula is repeated here and must match Cfg_MP_Suit, where
 * steps 1 and 2 stand for two and four parts. Activation is worth 320 for quality 4 and 980 for
 * quality 7.
 */
export const Cfg_Attribute = [
  ...Cfg_Alien.flatMap(({ Id, Quality, ActiveAttr }) => [
    setOf(ActiveAttr, 20 * Quality ** 2),
    ...[1, 2].map((step) => setOf(SETS.suit + 10 * Id + step, 15 * Quality * step)),
  ]),
  ...Cfg_AlienLevel.map(({ Level, AttrId }) => setOf(AttrId, 8 * Level)),
  ...Cfg_MP_Master.map(({ Level, AttrId }) => setOf(AttrId, 60 * Level)),
  ...Cfg_MP_Strength.map(({ Pos, Level, AttrId }) => setOf(AttrId, 4 * Level, LEANINGS[Pos % 4])),
  ...Cfg_MP_Star.map(({ MPId, Pos, Star, AttrId }) => setOf(AttrId, 5 * (3 + MPId) * Star, LEANINGS[Pos % 4])),
];

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = BEASTS.flatMap(({ effect, skills: [cute, fierce, suit] }, at) => {
  // Ids and icons are the base plus the beast's number. Fields written after the spread win, which
  // is how the first skill becomes SkillType 1 and how all suit skills share one icon.
  const named = (first: number, SkillName: string) => ({
    SkillId: first + at + 1,
    SkillIconID: first + at + 1,
    SkillName,
    SkillType: 2,
  });
  return [
    {
      ...named(BEAST_SKILL.cute, cute),
      SkillType: 1,
      TargetNum: 1,
      ...showing(effect),
      ClientSkillName: 1,
      SkillDesc: '对单个敌人造成{1}%伤害；异兽的防御提升{3}%{Y1}，攻击提升{4}{Y2}点',
    },
    { ...named(BEAST_SKILL.fierce, fierce), SkillDesc: '{H1}，异兽的攻击提升{1}%{Y1}' },
    { ...named(BEAST_SKILL.suit, suit), SkillIconID: BEAST_SKILL.suit + 1, SkillDesc: '出战时，异兽的生命提升{1}%' },
  ];
});

/**
 * The first skill has a single row whose Param1 lists all five levels, for beast 1 as
 * 1:1:180|2:2:200 up to 5:5:260. The fierce skill instead has one row per level, with 5 times the
 * sum of beast number and level: beast 1 goes from 10 to 30.
 */
export const Cfg_SkillData: Sample<'Cfg_SkillData3_Data'> = Cfg_Alien.flatMap(
  ({ Id, Quality, SkillAId, ShowSkillBId }) => [
    {
      SkillId: SkillAId,
      SkillLevel: 1,
      Effect_Type: 1,
      Quality,
      Cparam: `${10 + 5 * Id}|${200 * Id}`,
      Param1: range(TOP.star)
        .map((level) => `${level}:${level}:${150 + 10 * Id + 20 * level}`)
        .join('|'),
    },
    ...range(TOP.star).map((SkillLevel) => ({
      SkillId: ShowSkillBId,
      SkillLevel,
      Effect_Type: 2,
      Quality,
      Cparam: `${5 * (Id + SkillLevel)}`,
    })),
    { SkillId: BEAST_SKILL.suit + Id, SkillLevel: 1, Effect_Type: 2, Quality, Cparam: `${SUIT_HEALTH}` },
  ],
);

/**
 * Columns are id, name, quality, price and text. Cfg_Item skips the price and Cfg_ShopCity reads
 * only the id and the price.
 */
const MATERIALS = [
  [RAHI_ITEM.meat, '灵兽肉', 2, 5, '喂给异兽，可获得10点经验。'],
  [RAHI_ITEM.marrow, '蛮荒骨髓', 3, 24, '喂给异兽，可获得50点经验。'],
  [RAHI_ITEM.heart, '洪荒兽心', 4, 90, '喂给异兽，可获得200点经验。'],
  [RAHI_ITEM.ink, '命纹砂', 3, 10, '用于强化命牌。'],
  [RAHI_ITEM.starStone, '命星石', 5, 60, '用于命牌升星。'],
] as const;

/**
 * The box's UseDropId equals the DropId of the eight Cfg_Drop rows, which is what links the box to
 * its contents. Part quality, 3 plus the plate's id, comes out equal to the beast's own quality.
 */
export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  ...usedIn(
    FuncType.YIShowLevel,
    MATERIALS.map(([id, name, quality, , text]) => goods(id, name, id, quality, text)),
  ),
  {
    ...goods(
      RAHI_ITEM.box,
      `${FIRST_BEAST.Name}命匣`,
      RAHI_ITEM.box,
      FIRST_BEAST.Quality,
      `内有${FIRST_BEAST.Name}命牌的全部八枚，可激活异兽【${FIRST_BEAST.Name}】。`,
    ),
    Type: CHEST,
    TypeDes: CHEST,
    ItemSort: 40,
    UseDropId: RAHI_ITEM.box,
    FromID: `${RAHI_ITEM.box}`,
  },
  ...Cfg_MP_Part.map(({ MPId, Name, ItemId }) => ({
    ...goods(ItemId, Name, `mp_${MPId}`, 3 + MPId, `命牌的碎片，集齐八片可激活异兽【${Cfg_Alien[MPId - 1].Name}】。`),
    DetailType: PLATE_DETAIL,
    DetailId: MPId,
    ClientFunc: FuncType.YIShowLevel,
  })),
];

/**
 * A part costs 100 times the square of its plate's id: 100, 400, 900 and 1600. The box is not on
 * this shelf.
 */
export const Cfg_ShopCity = shelf(MALL.materials, CURRENCY.jade, [
  ...MATERIALS.map(([item, , , price]) => ({ item, price })),
  ...Cfg_MP_Part.map(({ MPId, ItemId }) => ({ item: ItemId, price: 100 * MPId ** 2, ever: 1 })),
]);

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [fn(FuncType.YIShowLevel, '异兽', 80)];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: RAHI_TAG.inactive, MSG: '异兽未激活' },
  { Id: RAHI_TAG.active, MSG: '该异兽已激活' },
  { Id: RAHI_TAG.incomplete, MSG: '命牌尚未集齐' },
  { Id: RAHI_TAG.notWorn, MSG: '该部位尚未镶嵌' },
  { Id: RAHI_TAG.weak, MSG: '命牌强化等级不足' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: RAHI_RULES.beast,
    MSG: [
      '1.集齐命牌的八块碎片即可激活异兽，所有已激活异兽的属性同时为角色生效。',
      '2.异兽有萌宠与猛兽两种形态，各有一个技能。',
      '3.命牌的全部碎片升星后，异兽的星级与技能等级随之提升。',
      '4.同一时间只能有一只异兽出战；幻兽附体后，会增强出战异兽的属性与技能。',
    ].join('\n'),
  },
];
