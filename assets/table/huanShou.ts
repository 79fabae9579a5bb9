/*
 * Builds the sample tables of the illusion beasts, from levels, evolution and breeding to skills,
 * goods and messages. An entry's place in KINDS or BOOKS fixes its skill, item and attribute ids.
 * BOOSTS joins the books with the two extra skills of the rarer kinds and feeds the attribute,
 * skill and skill level tables, so their numbers agree. In the same way wares feeds both the items
 * and the shelves.
 */
import { rosterOf } from '#look/figures/roster';
import type { Sample } from '#m/cfg/tables/index';
import { FUNID } from '#m/mgr/Link';
import { ItemType } from '#s/m/bag/itemKinds';
import { RAHI_RULES, RahiFn } from '#s/m/rahi/ids';
import { CURRENCY } from '#s/m/shop/ids';
import { showing } from './battle';
import { FOREST_MALL } from './forest';
import { fn, goods, range, setOf, settings } from './rows';
import { alsoQuick, MALL, shelf } from './shelves';

/**
 * Eggs take 111361 to 111363, spirits 111371 to 111376 and books 111381 to 111390.
 */
export const HS_ITEM = {
  pill: 111_351,
  dew: 111_352,
  crystal: 111_353,
  incense: 111_354,
  page: 111_355,
  core: 111_356,
  /** Each is the first less one: add a rarity, a kind or a book. */
  egg: 111_360,
  spirit: 111_370,
  book: 111_380,
};
export const HS_TAG = {
  unknown: 111_350,
  full: 111_351,
  attached: 111_352,
  noAlien: 111_353,
  resting: 111_354,
  learnt: 111_355,
  locks: 111_356,
  unmet: 111_357,
  noEntry: 111_358,
};
/** Each is the first less one. */
export const HS_SKILL = { active: 111_350, super: 111_360, exclusive: 111_370, book: 111_380, returnHp: 111_394 };
/** The share of its health with which the carrier of a holy beast rises again. */
const SECOND_LIFE = 0.2;

const TOP = { level: 50, evolution: 10, super: 6, star: 10, skill: 6 };
/**
 * Kinds fill 11104001 to 11104006 and the codex 11104011 to 11104014. From the last base, boostSet
 * gives each skill a block of ten, which is enough for the six levels of TOP.skill.
 */
const SETS = { kind: 11_104_000, codex: 11_104_010, skill: 11_104_100 };
const NEW_FORM_AT = 3;
const RARITIES = range(3);
/**
 * A name's place plus one is its id in the tables and in allOf, so new names belong at the end.
 */
const APTITUDES = ['攻击资质', '防御资质', '生命资质', '速度资质', '暴击资质', '抗暴资质'];
const ABILITIES = ['速度', '力量', '体魄', '控制', '耐力'];

/**
 * Follows the order of the roster, which must not hold more beasts than this list. Give form,
 * super and own together: Cfg_HS_Tab looks at form alone to name skills that BOOSTS makes only
 * when super and own are there.
 */
const KINDS = [
  { Rarity: 1, AbilityType: 1, active: '月华流照' },
  { Rarity: 1, AbilityType: 2, active: '焚天狮吼' },
  { Rarity: 2, AbilityType: 2, active: '北冥怒潮', form: 7212, super: '化鹏', own: '沧海之心' },
  { Rarity: 2, AbilityType: 1, active: '千里冰封', form: 7211, super: '啸月', own: '霜天之魄' },
  { Rarity: 3, AbilityType: 2, active: '浮生一梦', form: 7202, super: '九尾', own: '迷梦之瞳' },
  { Rarity: 3, AbilityType: 1, active: '星河倾落', form: 7203, super: '涅槃', own: '不灭星辉' },
];

/**
 * Holds the word for the texts and the shares for setOf. Just one share is above zero, so
 * Cfg_SkillData can pick it out with Math.max.
 */
const STATS = { hp: ['生命', [20, 0, 0]], atk: ['攻击', [0, 2, 0]], def: ['防御', [0, 0, 2.5]] } as const;
/**
 * Skill and item ids count along this list, and booksOf names books by their number in it, so
 * inserting one in the middle shifts those after it.
 */
const BOOKS = [
  ['强身', 3, 'hp'],
  ['利爪', 3, 'atk'],
  ['坚鳞', 3, 'def'],
  ['生机', 3, 'hp'],
  ['厚土', 4, 'hp'],
  ['破军', 4, 'atk'],
  ['金汤', 4, 'def'],
  ['长生', 5, 'hp'],
  ['弑神', 5, 'atk'],
  ['不动', 5, 'def'],
] as const;

/**
 * Quality runs from 4 to 6. A kind without a form gets an empty exclusive skill and zeros for
 * super evolution, and only rarity 3 gets the skill that returns health.
 */
export const Cfg_HS_Tab = rosterOf('illusionBeast').map(({ id, name }, at) => {
  const Id = at + 1;
  const { Rarity, AbilityType, form } = KINDS[at];
  return {
    Id,
    Name: name,
    Quality: 3 + Rarity,
    Rarity,
    AbilityType,
    BaseAttrId: SETS.kind + Id,
    PicId: form ? `${id}|${form}` : `${id}`,
    ActiveSkillId: `${HS_SKILL.active + Id}:1`,
    ZSPassiveSkillId: form ? `${HS_SKILL.exclusive + Id}:1` : '',
    EvolutionCostItemId: HS_ITEM.spirit + Id,
    SuperEvolutionCostItemId: HS_ITEM.core,
    SuperEvolutionLock: form ? 1 : 0,
    SuperEvolutionSkills: form ? HS_SKILL.super + Id : 0,
    ReturnHpSkillId: Rarity === 3 ? HS_SKILL.returnHp + 1 : 0,
    RefineItems: `${HS_ITEM.spirit + Id}:2|${HS_ITEM.pill}:${5 * Rarity}`,
  };
});

/**
 * The pills go up every second level: 1 for levels 1 and 2, 2 for level 3, and 25 for level 50.
 */
export const Cfg_HS_Level = range(TOP.level).map((Lev) => ({
  Lev,
  CostItems: `${HS_ITEM.pill}:${Math.ceil(Lev / 2)}`,
  H_Attr: 150 * Lev,
  A_Attr: 15 * Lev,
  D_Attr: 9 * Lev,
  B_Attr: 10 * Lev,
  K_Attr: 10 * Lev,
  S_Attr: 2 + Lev,
}));

/**
 * The ranges meet end to end: 400 to 600, 600 to 800, 800 to 1000. The highest equals
 * QualifyLimit.
 */
export const Cfg_HS_Qualify = RARITIES.flatMap((Rarity) =>
  APTITUDES.map((Nick, at) => ({ Rarity, QualifyId: at + 1, Nick, Min: 200 + 200 * Rarity, Max: 400 + 200 * Rarity })),
);

export const Cfg_HS_Ability = [1, 2].flatMap((AbilityType) =>
  RARITIES.flatMap((Rarity) =>
    ABILITIES.map((Nick, at) => {
      // The outer row is the ability type and the column the ability, so type 1 leans to the first
      // ability and type 2 to the fourth.
      const leaning = [
        [4, 3, 1, 2, 1],
        [1, 2, 3, 4, 2],
      ][AbilityType - 1][at];
      // Type 2, rarity 3, fourth ability: 9500 + 1200 + 2800 = 13500, and up to 15000.
      const Min = 9500 + 400 * Rarity + 700 * leaning;
      return { AbilityType, Rarity, AbilityId: at + 1, Nick, Min, Max: Min + 1500 };
    }),
  ),
);

/**
 * Gives each name's number the same value: five abilities at 500 become
 * '1:500|2:500|3:500|4:500|5:500'.
 */
const allOf = (names: string[], value: number) => names.map((_, at) => `${at + 1}:${value}`).join('|');

/**
 * The last step asks level 47, within TOP.level, and brings the active skill to 1 + 5 = 6, the
 * level where TOP.skill ends.
 */
export const Cfg_HS_Evolution = range(TOP.evolution).map((Id) => ({
  Id,
  Lev: 5 * Id - 3,
  CostItems: `${HS_ITEM.dew}:${5 * Id}`,
  SpeciallyCostCount: Id,
  EffectQualify: allOf(APTITUDES, 30 * Id),
  ActiveSkillLev: 1 + Math.ceil(Id / 2),
}));

/**
 * NewSkills ends at 6, the number of levels BOOSTS gives the super skill. Lock is 1 from the third
 * step on.
 */
export const Cfg_HS_SuperEvolution = range(TOP.super).map((Id) => ({
  Id,
  ELev: Id + 1,
  CostItems: `${HS_ITEM.crystal}:${5 * Id}`,
  SpeciallyCostCount: Id,
  EffectAbility: allOf(ABILITIES, 500 * Id),
  NewSkills: Id,
  Lock: Number(Id >= NEW_FORM_AT),
}));

const booksOf = (...numbers: number[]) => numbers.map((number) => `${HS_SKILL.book + number}:1`).join('|');

export const Cfg_HS_SkillGroup = [
  { AbilityType: 1, Combination: booksOf(9, 6, 8, 2), Desc: '迅捷型：速度出众。速度能力会增强异兽的萌宠技能。' },
  { AbilityType: 2, Combination: booksOf(8, 10, 5, 7), Desc: '掌控型：控制出众。控制能力会增强异兽的猛兽技能。' },
];

/**
 * MaxLock is one below MaxSkillSpace, so a full beast keeps at least one skill that a new book can
 * replace.
 */
export const Cfg_HS_SkillStudy = RARITIES.map((Rarity) => ({
  Rarity,
  MaxSkillSpace: 1 + Rarity,
  MaxLock: Rarity,
  LockCost: `${CURRENCY.ingot}:20`,
}));

/**
 * One row for each egg, one column for each rarity. Shares are halved because each rarity has two
 * kinds, so an egg's chances add up to 10000. Kinds with no chance are dropped: the first egg has
 * none of rarity 3.
 */
export const Cfg_HS_HSRankCreate = [
  [9000, 1000, 0],
  [3000, 6500, 500],
  [0, 5500, 4500],
].flatMap((shares, at) =>
  Cfg_HS_Tab.map(({ Id, Rarity }) => ({ Id, EggId: HS_ITEM.egg + at + 1, Percent: shares[Rarity - 1] / 2 })).filter(
    ({ Percent }) => Percent,
  ),
);

/**
 * One group for each rarity, with pairs of egg and rank. The ranks in a group add up to 1000, so
 * keep that sum when changing one.
 */
export const Cfg_HS_FanZhiQuality = [
  [
    [1, 840],
    [3, 10],
    [2, 150],
  ],
  [
    [1, 300],
    [2, 620],
    [3, 80],
  ],
  [
    [1, 50],
    [2, 600],
    [3, 350],
  ],
].flatMap((group, at) => group.map(([egg, Rank]) => ({ Rarity: at + 1, Rank, HSEggId: HS_ITEM.egg + egg })));

/**
 * The first star asks and adds nothing. Star 3 is step 2: it asks 6 and adds 100 to the second egg
 * and 60 to the third.
 */
export const Cfg_HS_FanZhiStar = range(6, 0).map((step) => ({
  Star: step + 1,
  NeedELev: 3 * step,
  ReduceTime: 1000 * step,
  AddRank: `${HS_ITEM.egg + 2}:${50 * step}|${HS_ITEM.egg + 3}:${30 * step}`,
}));

/**
 * Quality and the spirit to pay come from the first kind listed, so the order of a pair matters:
 * the third entry costs the spirit of kind 3.
 */
export const Cfg_HS_PhotoBook = (
  [
    ['月下灵鹿', [1]],
    ['烈焰狮王', [2]],
    ['沧海霜天', [3, 4]],
    ['梦羽星河', [5, 6]],
  ] as const
).map(([Name, kinds], at) => ({
  Id: at + 1,
  Name,
  Quality: Cfg_HS_Tab[kinds[0] - 1].Quality,
  Picid: at + 1,
  BaseAttrId: SETS.codex + at + 1,
  CostItemId: HS_ITEM.spirit + kinds[0],
  HSIds: kinds.join('|'),
}));

/**
 * Star 4 asks 4 spirits and 20 pages.
 */
export const Cfg_HS_PhotoBookStar = range(TOP.star).map((Star) => ({
  Star,
  CostItemNum: Star,
  CostItems: `${HS_ITEM.page}:${5 * Star}`,
  AttrTimes: Star,
}));

export const Cfg_Config_HS = settings({
  HSSkillDecYH: '幻兽附体·速度加成',
  HSSkillDecTS: '幻兽附体·控制加成',
  HSSkillDescTnp1: '化为猛兽时',
  HSSkillDescTnp2: '与幻兽合力时',
  QualifyLimit: 1000,
  AbilityLimit: 20_000,
  LianHuaTips: '炼化所选稀有度的全部幻兽，可获得精魄与幻兽丹。附体中的幻兽不会被炼化。',
  BreedCost: `${HS_ITEM.incense}:1`,
  BreedSeconds: 4 * 3600,
  BagAddCount: 10,
});

/** The skills that add to an attribute of the role while their beast is attached. */
const BOOSTS = [
  ...BOOKS.map(([name, quality, stat], at) => ({
    id: HS_SKILL.book + at + 1,
    name,
    quality,
    stat,
    levels: 1,
    size: 20 * (quality - 2) ** 2 + at,
  })),
  ...KINDS.flatMap(({ Rarity, own, super: name }, at) =>
    own && name
      ? [
          {
            id: HS_SKILL.exclusive + at + 1,
            icon: HS_SKILL.active + at + 1,
            name: own,
            quality: 3 + Rarity,
            stat: 'hp' as const,
            levels: 1,
            size: 80 * Rarity,
          },
          {
            id: HS_SKILL.super + at + 1,
            name,
            quality: 3 + Rarity,
            stat: 'atk' as const,
            levels: TOP.skill,
            size: 50 * Rarity,
          },
        ]
      : [],
  ),
];

/** The attribute set of such a skill. */
export const boostSet = (skillId: number, level = 1) => SETS.skill + 10 * (skillId - HS_SKILL.active) + level;

/**
 * A boost's size times its share gives the points: the second book has size 20 + 1 = 21 and share
 * 2, so 42 attack. Cfg_SkillData works out the same 42 for the text, so change both together.
 */
export const Cfg_Attribute = [
  ...Cfg_HS_Tab.map(({ Rarity, BaseAttrId }) => setOf(BaseAttrId, 100 * Rarity)),
  ...Cfg_HS_PhotoBook.map(({ Quality, BaseAttrId }) => setOf(BaseAttrId, 40 * (Quality - 3))),
  ...BOOSTS.flatMap(({ id, stat, levels, size }) =>
    range(levels).map((level) => setOf(boostSet(id, level), size * level, STATS[stat][1])),
  ),
];

const named = (SkillId: number, SkillName: string, SkillDesc: string) => ({
  SkillId,
  SkillIconID: SkillId,
  SkillName,
  SkillDesc,
  SkillType: 2,
});

/**
 * Spreads after named replace its defaults. An exclusive skill borrows the icon of its beast's
 * active skill; the other boosts keep their own id.
 */
export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = [
  ...KINDS.map(({ active }, at) => ({
    ...named(HS_SKILL.active + at + 1, active, '展开领域，对3个敌人造成{1}%伤害'),
    SkillType: 1,
    TargetNum: 3,
    ...showing([5006, 5003, 5002][at % 3]),
    ClientSkillName: 1,
  })),
  ...BOOSTS.map(({ id, name, stat, ...rest }) => ({
    ...named(id, name, `附体时，角色的${STATS[stat][0]}提升{1}点`),
    SkillIconID: 'icon' in rest ? rest.icon : id,
  })),
  named(HS_SKILL.returnHp + 1, '回春', '附体的异兽首次倒下时，回复{1}%生命'),
];

/**
 * An active skill packs its levels into one row, from 100 at rarity 1, level 1 to 190 at rarity 3,
 * level 6. A boost has a row for each level, with its points in Cparam.
 */
export const Cfg_SkillData: Sample<'Cfg_SkillData3_Data'> = [
  ...Cfg_HS_Tab.map(({ Id, Rarity, Quality }) => ({
    SkillId: HS_SKILL.active + Id,
    SkillLevel: 1,
    Effect_Type: 1,
    Quality,
    Param1: range(TOP.skill)
      .map((level) => `${level}:${level}:${70 + 20 * Rarity + 10 * level}`)
      .join('|'),
  })),
  ...BOOSTS.flatMap(({ id, quality, stat, levels, size }) =>
    range(levels).map((SkillLevel) => ({
      SkillId: id,
      SkillLevel,
      Effect_Type: 2,
      Quality: quality,
      Cparam: `${Math.round(size * SkillLevel * Math.max(...STATS[stat][1]))}`,
    })),
  ),
  { SkillId: HS_SKILL.returnHp + 1, SkillLevel: 1, Effect_Type: 2, Quality: 6, Cparam: `${100 * SECOND_LIFE}` },
];

const MATERIALS = [
  [HS_ITEM.pill, '幻兽丹', 3, 2, '用于幻兽升级。'],
  [HS_ITEM.dew, '蜕灵露', 4, 4, '用于幻兽进化。'],
  [HS_ITEM.crystal, '幻世晶', 5, 8, '用于幻兽超进化。'],
  [HS_ITEM.incense, '灵犀香', 4, 16, '用于幻兽繁殖。'],
  [HS_ITEM.page, '幻兽图录', 3, 3, '用于幻兽图鉴升星。'],
  [HS_ITEM.core, '轮回之核', 6, 40, '用于幻兽超进化。'],
] as const;
const opens = (id: number) => ({ ClientFunc: `${id}` });

/**
 * Keeps each price beside its item so that Cfg_Item and the shelves cannot drift apart.
 */
const wares = [
  ...MATERIALS.map(([id, name, quality, price, text]) => ({
    price,
    row: { ...goods(id, name, id, quality, text), ...opens(RahiFn.illusion) },
  })),
  ...Cfg_HS_Tab.map(({ Name, Quality, Rarity, EvolutionCostItemId: id }) => ({
    price: 60 * Rarity,
    row: goods(id, `${Name}精魄`, id, Quality, `用于${Name}进化与图鉴升星，炼化${Name}可得。`),
  })),
  ...['珍兽蛋', '灵兽蛋', '圣兽蛋'].map((name, at) => {
    const id = HS_ITEM.egg + at + 1;
    // Eggs cost 100, 300 and 900 as their quality goes from 4 to 6.
    return {
      price: 100 * 3 ** at,
      row: { ...goods(id, name, id, 4 + at, '可孵化出一只幻兽。'), Type: ItemType.BeastPill, ...opens(RahiFn.eggs) },
    };
  }),
  ...BOOKS.map(([name, quality], at) => {
    const book = goods(
      HS_ITEM.book + at + 1,
      `领域·${name}`,
      `hs_book_${quality}`,
      quality,
      `幻兽可习得领域技能【${name}】：附体时提升角色的${STATS[BOOKS[at][2]][0]}。`,
    );
    // Type must be set after the spread, since goods gives another and offersOf sorts the books
    // out by it. DetailId is the skill the book teaches.
    return {
      price: 50 * (quality - 2) ** 2,
      row: { ...book, Type: ItemType.BeastBook, DetailId: HS_SKILL.book + at + 1, ...opens(RahiFn.illusion) },
    };
  }),
];

export const Cfg_Item: Sample<'Cfg_Item_Data'> = wares.map(({ row }) => row);

const offersOf = (books: boolean) =>
  wares
    .filter(({ row }) => (row.Type === ItemType.BeastBook) === books)
    .map(({ row, price }) => ({ item: row.Id, price }));

/**
 * Kept in a constant because Cfg_ShopCity lists it and also hands it to alsoQuick, there with the
 * ids of MATERIALS alone, without spirits and eggs.
 */
const materialShelf = shelf(MALL.materials, CURRENCY.jade, offersOf(false));

export const Cfg_ShopCity = [
  ...materialShelf,
  ...shelf(FOREST_MALL, CURRENCY.jade, offersOf(true)),
  ...alsoQuick(
    materialShelf,
    MATERIALS.map(([id]) => id),
  ),
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(RahiFn.illusion, '幻兽', 85),
  fn(RahiFn.eggs, '幻兽孵化', 85),
  fn(RahiFn.codex, '幻兽图鉴', 85),
  fn(FUNID.HS_SklHuiShou, '领域回收', 85),
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: HS_TAG.unknown, MSG: '幻兽不存在' },
  { Id: HS_TAG.full, MSG: '幻兽背包已满' },
  { Id: HS_TAG.attached, MSG: '附体中的幻兽不能炼化' },
  { Id: HS_TAG.noAlien, MSG: '请先让一只异兽出战' },
  { Id: HS_TAG.resting, MSG: '繁殖冷却中' },
  { Id: HS_TAG.learnt, MSG: '此技能已经学过' },
  { Id: HS_TAG.locks, MSG: '锁定数量已达上限' },
  { Id: HS_TAG.unmet, MSG: '幻兽尚未满足条件' },
  { Id: HS_TAG.noEntry, MSG: '图鉴未激活' },
];

/**
 * Object keys are strings, hence the Number around each id.
 */
export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = Object.entries({
  [RAHI_RULES.illusion]: [
    '幻兽附体于出战的异兽后，其属性与领域技能为角色生效。',
    '资质越高，升级获得的属性越多；进化可提升资质与领域主动技能。',
    '能力会增强异兽的技能；灵兽与圣兽可超进化，提升能力并解锁新形象。',
  ],
  [RAHI_RULES.eggs]: [
    '孵化幻兽蛋可获得幻兽，资质与能力随机。',
    '两只幻兽可繁殖出一枚幻兽蛋，双亲不会消失；蛋的品质取决于稀有度较低的一方。',
    '双亲的进化代数之和越高，繁殖星级越高，冷却越短，越容易得到高品质的蛋。',
  ],
  [RAHI_RULES.codex]: [
    '首次获得图鉴中的幻兽后，即可激活该图鉴。',
    '消耗精魄与幻兽图录可为图鉴升星。',
    '图鉴的属性永久为角色生效。',
  ],
  [RAHI_RULES.study]: [
    '消耗技能书可学习领域技能；技能格已满时，会随机替换一个未锁定的技能。',
    '每锁定一个技能，学习时需额外消耗元宝。专属技能不会被替换。',
    '多余的技能书可回收为仙玉。',
  ],
}).map(([id, lines]) => ({ Id: Number(id), MSG: lines.map((line, at) => `${at + 1}.${line}`).join('\n') }));
