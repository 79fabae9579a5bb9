/*
 * Builds everything the dragon's features read: grades, levels, stars, souls, skills, wishes,
 * items, shops and texts. KINDS and TIERS are multiplied into souls, and that one list feeds the
 * soul, attribute, skill, item, wish and exchange tables; steps does the same for the stars. Rows
 * refer to each other by numbers counted up from fixed bases, so a change of order or length in a
 * source list shifts numbers in several tables. The lists are computed while the module loads,
 * each after those it reads.
 */
import { BATTLE_TYPE, CLIENT_SHOW_TYPE as K } from '#m/cfg/battleKinds';
import type { Sample } from '#m/cfg/tables/index';
import { StickType } from '#s/m/bag/ids';
import { ItemType } from '#s/m/bag/itemKinds';
import {
  DRAGON_EGG,
  DRAGON_RULES,
  DragonFn,
  EXCHANGE_MALL,
  EXP_SOUL,
  NODES,
  SKILL_SOUL,
  SOUL_BAG_FULL,
  WISH_ACT,
} from '#s/m/dragon/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { LobbySlot } from '#s/m/main/functionIds';
import { CURRENCY } from '#s/m/shop/ids';
import { Cfg_Skill as PLAIN_SKILLS, SKILL } from './battle';
import { SOURCE } from './items';
import { fn, goods, range, setOf, settings, usedIn } from './rows';
import { alsoQuick, MALL, shelf } from './shelves';

/**
 * Pills take three numbers, up to 111_254, and experience souls three, up to 111_262. The souls of
 * the dragon follow from FIRST_SOUL, 111_270.
 */
export const DRAGON_ITEM = {
  egg: DRAGON_EGG,
  /** What the egg holds: it starts the countdown, and never lies in the bag. */
  omen: 111_251,
  /** The first of three. */
  pill: 111_252,
  scale: 111_255,
  starDust: 111_256,
  starCore: 111_257,
  coin: 111_258,
  essence: 111_259,
  /** The first of three. */
  expSoul: 111_260,
};
export const DRAGON_TAG = {
  notDue: 111_250,
  lowRebirth: 111_251,
  slotClosed: 111_252,
  wrongKind: 111_253,
  notHot: 111_254,
};

const { egg, omen, pill, scale, starDust, starCore, coin, essence, expSoul } = DRAGON_ITEM;
/**
 * Bases for the attribute sets. Grades and levels take three numbers each, souls fifteen from
 * 11_101_020, and nodes one for each step after the first. Soul sets have to stay below
 * 11_101_100, where the nodes' block begins.
 */
const SETS = { grade: 11_101_000, level: 11_101_010, soul: 11_101_020, node: 11_101_100 };
const BY_WISH = 111_250;
const BY_DECOMPOSING = 111_251;
const BY_EXCHANGE = 111_252;
const AT_ADVENT = 111_253;
const FIRST_SOUL = 111_270;
const PLAIN_SKIN = 1_701_001;
/**
 * Should stay a multiple of the number of star skills, because Cfg_SkillData divides one by the
 * other to learn how many levels each skill has: 12 by 4 gives 3.
 */
const TOP_STAR = 12;
const SKILL_LEVELS = 5;
const OPENS_AT = 100;
const STAR_GROUP = StickType.dragon * 100 + 1;

/** Each plays like a plain skill, `base`, and gains `step` percent with every level. */
function art(id: number, name: string, base: number, percent: number, step: number, caption?: K) {
  return { id, name, base, percent, step, caption };
}

/**
 * With a step of 0 these keep their percentage at every level. Cfg_SL hands them out from the
 * front, so the order decides which grade brings which skill.
 */
const GRADE_ARTS = [
  art(111_250, '龙息', SKILL.flame, 100, 0),
  art(111_251, '雷霆龙吟', SKILL.thunder, 140, 0),
  art(111_252, '万川天降', SKILL.swordRain, 150, 0),
];

/**
 * The order fixes each kind's number, and with it the soul Ids and HOT_PRIZES. Every skill uses
 * three numbers in a row, one for each tier, so 14101 also takes 14102 and 14103; a new kind must
 * keep clear of these.
 */
const KINDS = [
  { name: '炎', shares: [0, 1.4, 0.5], skill: art(14101, '飞龙在天', SKILL.flame, 120, 15, K.DragonFly) },
  { name: '冰', shares: [8, 1, 0], skill: art(14121, '冰封千里', SKILL.frost, 130, 15, K.DarkWord) },
  { name: '木', shares: [14, 0, 0.5], skill: art(14141, '生生不息', SKILL.spring, 130, 20, K.GrewEver) },
  { name: '泽', shares: [7, 0, 1.4], skill: art(14151, '泽被万物', SKILL.shield, 140, 20, K.ForAnything) },
  { name: '风', shares: [6, 0.8, 0.5], skill: art(14161, '千山之风', SKILL.whirlwind, 125, 15, K.Storm) },
];
const TIERS = ['灵', '玄', '圣'];

/** Kinds count from 1, tiers from 0. */
export const soulId = (kind: number, tier: number) => FIRST_SOUL + (kind - 1) * TIERS.length + tier;

/**
 * Kinds run outside and tiers inside, in step with soulId: kind 3 at tier 2 is 111_270 + 6 + 2 =
 * 111_278. A tier raises the skill's number by 1 and its percentage by 30, while the icon keeps
 * the number of the lowest tier. The first kind at tier 2 therefore has skill 14103 at 180 percent
 * with icon 14101.
 */
const souls = KINDS.flatMap(({ name, shares, skill }, at) =>
  TIERS.map((prefix, tier) => ({
    Id: soulId(at + 1, tier),
    Name: `${prefix}·${name}龙魂`,
    kind: at + 1,
    tier,
    shares,
    skill: { ...skill, id: skill.id + tier, percent: skill.percent + 30 * tier, icon: skill.id },
  })),
);

export const DRAGON_ARTS = [
  ...GRADE_ARTS.map((each) => ({ ...each, icon: each.id })),
  ...souls.map(({ skill }) => skill),
];

/** Each level raises that value of the dragon in a fight by `STAR_SKILL_PERCENT`. */
export const STAR_SKILLS = [
  { id: 111_260, name: '龙威', raises: 'atk', text: '神龙的攻击提升{1}%' },
  { id: 111_261, name: '龙睛', raises: 'hit', text: '神龙的命中率提升{1}%' },
  { id: 111_262, name: '逆鳞', raises: 'crit', text: '神龙的暴击率提升{1}%' },
  { id: 111_263, name: '云从', raises: 'speed', text: '神龙的速度提升{1}%' },
] as const;
const STAR_SKILL_PERCENT = 8;

/**
 * The first grade has neither Reborn nor RankCostItem, since spreading false adds nothing. The
 * second asks '1|1' and 10 scales, the third '3|2' and 20. Skills pile up: grade 3 lists all three
 * grade skills, each at level 1. The skin number is one above the plain skin for grade 1 and so
 * on.
 */
export const Cfg_SL: Sample<'Cfg_SL_Data'> = ['苍穹幼龙', '苍穹神龙', '九天金龙'].map((Name, at) => ({
  Grade: at + 1,
  Name,
  AnimId: PLAIN_SKIN + at + 1,
  MaxLev: 10 * (at + 1),
  GradePercent: 2000 * at,
  NextLevExp1: 100 * 2 ** at,
  NextLevExp2: 20 * (at + 1),
  AttrId: SETS.grade + at,
  LevAttrId: SETS.level + at,
  ...(at > 0 && { Reborn: ['1|1', '3|2'][at - 1], RankCostItem: `${scale}:${10 * at}` }),
  Skills: GRADE_ARTS.slice(0, at + 1)
    .map(({ id }) => `${id}:1`)
    .join('|'),
}));

/** The looks of the grades. Nobody owns them. */
export const Cfg_Skin: Sample<'Cfg_Skin_Data'> = [Cfg_SL[0], ...Cfg_SL].map(({ Name }, grade) => ({
  Id: PLAIN_SKIN + grade,
  Name,
  FuncType: FuncType.DrgTrain,
  AnimId: grade < Cfg_SL.length ? '50001' : '50002',
}));

export const Cfg_SL_LevItem = [50, 200, 1000].map((Exp, at) => ({ Id: pill + at, Exp }));

/**
 * Reads an ID as a star and a node, node 0 being the star itself. With the ten nodes of the rules,
 * ID 27 is star 2, node 5, because 27 = 2 * 11 + 5. The extra 1 in the length adds the top star
 * itself, which has no nodes after it, and the range starts at 0 for a dragon without stars.
 */
const steps = range(TOP_STAR * (NODES + 1) + 1, 0).map((ID) => ({
  ID,
  Star: Math.floor(ID / (NODES + 1)),
  Node: ID % (NODES + 1),
}));

/** The fifth node of each star raises one skill, in turn. */
export const Cfg_SL_Star: Sample<'Cfg_SL_Star_Data'> = steps.map(({ ID, Star, Node }) => {
  // Star 5 picks the second skill, as 5 % 4 is 1, and sets it to level 2. Fifth nodes exist for
  // stars 0 to 11, so each skill ends at level 3, which is as far as Cfg_SkillData has rows.
  const index = Star % STAR_SKILLS.length;
  // ID 0 gets 0 for AttrId, as there is no set for it. A node costs dust: node 5 of star 2 takes 2
  // * 3 + 1 = 7. A star costs as many cores as its number. The later spreads add nothing when
  // their condition fails.
  return {
    ID,
    Star,
    Node,
    AttrId: ID && SETS.node + ID,
    NodeIcon: `dragon_node${Node % 3}.png`,
    ...(Node
      ? { BreakCostItem: `${starDust}:${2 * (Star + 1) + Math.floor(Node / 4)}` }
      : { StarCostItem: `${starCore}:${Star}` }),
    ...(Node === 5 && {
      Indexs: `${index}`,
      Skills: `${STAR_SKILLS[index].id}:${Math.floor(Star / STAR_SKILLS.length) + 1}`,
    }),
  };
});

/**
 * The experience souls must remain the first three rows, because Cfg_Item takes them by slicing.
 * LevelUpField names the column of Cfg_SL_Soul_LevelUp that holds the tier's costs, so tier 0
 * reads Exp1. From tier to tier OutExp goes 40, 160, 640 and the essence 5, 20, 80.
 */
export const Cfg_SL_Soul: Sample<'Cfg_SL_Soul_Data'> = [
  ...[10, 50, 250].map((OutExp, at) => ({ Id: expSoul + at, SoulType: EXP_SOUL, OutExp, Sort: 1 })),
  ...souls.map(({ Id, kind, tier, skill }) => ({
    Id,
    SoulType: kind,
    LevelUpField: `Exp${tier + 1}`,
    SkillId: skill.id,
    Sort: 2,
    MaxCount2: [0, 2, 3][tier],
    OutExp: 40 * 4 ** tier,
    OutItemInfo: `${essence}:${5 * 4 ** tier}`,
  })),
];

/**
 * SkillLevel rises at levels 5, 10, 15 and 20 and so ends at 5, the number of levels written for
 * each art. Exp1 is 200 at level 10 and 0 from level 11; Exp2 does the same after level 15, and
 * Exp3 goes on to level 20.
 */
export const Cfg_SL_Soul_LevelUp: Sample<'Cfg_SL_Soul_LevelUp_Data'> = range(20).map((Level) => ({
  Level,
  BaseAttrMulti: 1500 * Level,
  SkillLevel: Math.floor(Level / 5) + 1,
  AddAttr: Number(Level % 5 === 0),
  Exp1: Level <= 10 ? 20 * Level : 0,
  Exp2: Level <= 15 ? 40 * Level : 0,
  Exp3: 80 * Level,
}));

/**
 * One place for each kind, in the order of KINDS. PosOdd falls from 5000 to 3000. The first two
 * places carry no lock, and the others carry the fields given in their entry. SkinOdd adds 250,
 * 500 and 750 for the three grades of skin.
 */
export const Cfg_SL_Soulkong: Sample<'Cfg_SL_Soulkong'> = [
  {},
  {},
  { SoulLev: 3 },
  { SoulQuality: 5 },
  { OpenDay: 20, SoulLev: 10, SoulQuality: 5 },
].map((lock, at) => ({
  Id: at + 1,
  LimitType: at + 1,
  PosOdd: 5000 - 500 * at,
  ...lock,
  SkinOdd: range(3)
    .map((skin) => `${FuncType.DrgTrain * 100 + 10 + skin}:${250 * skin}`)
    .join('|'),
}));

/**
 * Each currency has three bands that join without a gap: 0 alone, 1 to 9, and 10 upward, the last
 * without a Discount. Both begin with the same discounts but end apart, jade at 998 and ingots at
 * 19.
 */
export const Cfg_DragonBuy = [
  [CURRENCY.jade, 50],
  [CURRENCY.ingot, 500],
].flatMap(([GoldType, Price]) => [
  { GoldType, Price, Times_Min: 0, Times_Max: 0, Discount: 5 },
  { GoldType, Price, Times_Min: 1, Times_Max: 9, Discount: 8 },
  { GoldType, Price, Times_Min: 10, Times_Max: GoldType === CURRENCY.jade ? 998 : 19 },
]);

export const HOT_PRIZES = [soulId(1, 2), soulId(3, 2)];
export const HOT_FACTOR = 4;

/**
 * Fifteen souls make up 450 of the odds, experience souls 400 and essence 150, together 1000.
 * Adding or changing an entry shifts everyone's share unless another makes up for it. Souls are
 * sorted with the rarest first, on the fresh list from map, so the shared one keeps its order.
 * Larger experience souls come singly at 30, the smallest in threes at 250.
 */
export const WISH_PRIZES = [
  ...souls.map(({ Id, tier }) => [Id, 1, [60, 25, 5][tier]]).sort((a, b) => a[2] - b[2]),
  ...[30, 120, 250].map((odds, at) => [expSoul + 2 - at, at + 1, odds]),
  [essence, 10, 150],
].map(([ItemId, ItemCount, Odd]) => ({ ItemId, ItemCount, Odd }));

export const Cfg_ActXunBao: Sample<'Cfg_ActXunBao'> = [
  { Id: WISH_ACT, Name: '神龙许愿', BtnName: '许愿', OneTimeItemId: coin, MaxKeepFree: 1 },
];

export const Cfg_ActXunBaoDragon = [...range(5).map((kind) => soulId(kind, 2)), expSoul + 2].map((ItemId, at) => ({
  Id: at + 1,
  SortId: at + 1,
  ItemId,
  MinDay: 1,
  MaxDay: 99_999,
}));

export const Cfg_ActCfg = settings({ DragonHotItems: HOT_PRIZES.map((id) => `${id}:1`).join('|') });

/**
 * Chosen by the node modulo 3, as the node's icon is: nodes 3, 6 and 9 take the first row, nodes
 * 1, 4, 7 and 10 the second.
 */
const NODE_SHARES = [
  [0, 0, 1.8],
  [18, 0, 0],
  [0, 1.6, 0],
];

/**
 * The step with ID 0 is cut off, matching its AttrId of 0. Stars get larger sets of their own,
 * without shares: star 12 has 80 + 240 = 320, a node of star 11 has 75.
 */
export const Cfg_Attribute = [
  ...[200, 500, 1400].map((size, at) => setOf(SETS.grade + at, size)),
  ...[30, 45, 60].map((size, at) => setOf(SETS.level + at, size)),
  ...souls.map(({ Id, tier, shares }) => setOf(SETS.soul + Id - FIRST_SOUL, 100 * 2 ** tier, shares)),
  ...steps
    .slice(1)
    .map(({ ID, Star, Node }) =>
      Node ? setOf(SETS.node + ID, 20 + 5 * Star, NODE_SHARES[Node % 3]) : setOf(SETS.node + ID, 80 + 20 * Star),
    ),
];

/**
 * Gives undefined when no plain skill has the number. The callers cope with that: spreading it
 * adds no fields, and the description is read with optional access.
 */
const plain = (id: number) => PLAIN_SKILLS.find(({ SkillId }) => SkillId === id);

/**
 * The plain skill's row comes first so that the art's own number, name and icon overwrite it. The
 * clause on added damage is cut from the text because Param1 of the arts holds one value for a
 * level, which leaves nothing for {2}.
 */
export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = [
  ...DRAGON_ARTS.map(({ id, name, base, icon }) => ({
    ...plain(base),
    SkillId: id,
    SkillName: name,
    SkillIconID: icon,
    ClientSkillName: 1,
    SkillDesc: plain(base)?.SkillDesc?.replace('，附加{2}点伤害', ''),
  })),
  ...STAR_SKILLS.map(({ id, name, text }) => ({
    SkillId: id,
    SkillName: name,
    SkillDesc: text,
    SkillIconID: id,
    SkillType: 2,
  })),
];

/**
 * An art has one row that lists all five levels, as in 1:1:120|2:2:135 up to 5:5:180 for a start
 * of 120 and a step of 15. A star skill has a row for each level instead, with 8, 16 and 24
 * percent.
 */
export const Cfg_SkillData: Sample<'Cfg_SkillData3_Data'> = [
  ...DRAGON_ARTS.map(({ id, percent, step }) => ({
    SkillId: id,
    SkillLevel: 1,
    Effect_Type: 1,
    Quality: 5,
    Param1: range(SKILL_LEVELS)
      .map((level) => `${level}:${level}:${percent + step * (level - 1)}`)
      .join('|'),
  })),
  ...STAR_SKILLS.flatMap(({ id }) =>
    range(TOP_STAR / STAR_SKILLS.length).map((level) => ({
      SkillId: id,
      SkillLevel: level,
      Effect_Type: 1,
      Quality: 3 + level,
      Param1: `1:999:${STAR_SKILL_PERCENT * level}`,
    })),
  ),
];

const own = (Id: number, name: string, quality: number, text: string) => goods(Id, name, Id, quality, text);
const asSoul = { Type: ItemType.DragonSoul, TypeDes: 2, FromID: `${BY_WISH}|${BY_EXCHANGE}` };

/**
 * The order is tied to the price list of materialShelf, which is matched by position.
 */
const materials = usedIn(DragonFn.cultivation, [
  ...Cfg_SL_LevItem.map(({ Id, Exp }, at) =>
    own(Id, `${'初中高'[at]}级龙涎`, 3 + at, `喂养神龙，可获得${Exp}点经验。`),
  ),
  own(scale, '化龙金鳞', 5, '神龙进阶所需的金鳞。'),
  own(starDust, '龙星砂', 4, '用于激活神龙的星级节点，也可合成龙星核。'),
  own(starCore, '龙星核', 5, '十个节点全部激活后，用它点亮神龙的下一颗星。'),
]);

/**
 * Fields written after a spread replace those that own or asSoul supply. Souls point to their
 * attribute set by their distance from FIRST_SOUL, the same sum by which Cfg_Attribute numbers the
 * sets.
 */
export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  // Everybody is given one, and nobody can use a second.
  {
    ...own(egg, '神秘的蛋蛋', 6, '蛋壳下隐隐传来龙吟。使用后，神龙将在片刻之后降临。'),
    Type: 3,
    TypeDes: 3,
    UseDropId: egg,
    FromID: `${AT_ADVENT}`,
  },
  ...materials,
  { ...own(omen, '神龙之约', 6, '神龙应约而来。若神龙已经应召，则化为10枚许愿币。'), FromID: `${SOURCE.chests}` },
  { ...own(coin, '许愿币', 5, '向神龙许愿一次，可得龙魂。'), FromID: `${BY_WISH}` },
  { ...own(essence, '龙魂精粹', 4, '可在商城兑换龙魂。'), FromID: `${BY_DECOMPOSING}|${BY_WISH}` },
  ...Cfg_SL_Soul.slice(0, 3).map(({ OutExp }, at) => ({
    ...own(expSoul + at, `${'小中大'[at]}经验魂`, 2 + at, `龙魂的升级材料，可提供${OutExp}点经验。`),
    ...asSoul,
  })),
  ...souls.map(({ Id, Name, tier, skill }) => ({
    ...own(Id, Name, 3 + tier, `镶嵌后提升属性，神龙在战斗中有机会施展【${skill.name}】。`),
    ...asSoul,
    IsPlie: 0,
    DetailType: SKILL_SOUL,
    AttrId: SETS.soul + Id - FIRST_SOUL,
  })),
];

export const Cfg_FightScene = [{ Id: 111_250, FBType: `${BATTLE_TYPE.SL_FIGHT_PREVIEW}`, KillFight: 1 }];

/**
 * The egg's UseDropId is its own number and leads to this row, which turns it into the omen.
 */
export const Cfg_Drop = [{ DropId: egg, DropItemId: omen, DropNum: 1 }];

export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: BY_WISH, Desc: '神龙许愿', FuncId: DragonFn.wish },
  { Id: BY_DECOMPOSING, Desc: '分解龙魂', FuncId: DragonFn.decompose },
  { Id: BY_EXCHANGE, Desc: '龙魂兑换', FuncId: DragonFn.exchange },
  { Id: AT_ADVENT, Desc: '神龙降临开启时赠送', FuncId: DragonFn.advent },
];

export const Cfg_ShopCityType: Sample<'Cfg_ShopCityType_Data'> = [
  { Id: EXCHANGE_MALL, ShopId: 3, Name: '龙魂兑换', FuncId: DragonFn.exchange },
];

const materialShelf = shelf(
  MALL.materials,
  CURRENCY.jade,
  materials.map(({ Id }, at) => ({ item: Id, price: [2, 8, 40, 30, 5, 60][at] })),
);

/**
 * Tiers are sold from the highest down, for 400, 100 and 25 essence, five times what Cfg_SL_Soul
 * lists for the same soul in OutItemInfo. Sorting makes a copy and leaves the shared list as it
 * was.
 */
export const Cfg_ShopCity = [
  ...materialShelf,
  ...alsoQuick(materialShelf, [pill, pill + 1, pill + 2, scale, starDust, starCore]),
  ...shelf(EXCHANGE_MALL, essence, [
    ...souls.toSorted((a, b) => b.tier - a.tier).map(({ Id, tier }) => ({ item: Id, price: 25 * 4 ** tier })),
    ...[2, 10, 50].map((price, at) => ({ item: expSoul + at, price })),
  ]),
];

/**
 * P places the group for star materials under the dragon's heading, and Cfg_Stick names both.
 */
export const Cfg_StickType: Sample<'Cfg_StickType'> = [
  { Type: StickType.dragon, Title: '神龙' },
  { Type: STAR_GROUP, Title: '升星材料', P: StickType.dragon },
];

export const Cfg_Stick: Sample<'Cfg_Stick_Data'> = [
  {
    ItemId: starCore,
    Type: StickType.dragon,
    Type2: STAR_GROUP,
    Level: 1,
    Desc: '龙星核',
    NeedItem: `${starDust}:10`,
    // The nodes before the next star take the same dust, so no badge invites to use it up.
    RedPoint: 1,
  },
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(DragonFn.advent, '神龙降临', OPENS_AT),
  fn(DragonFn.cultivation, '神龙培养', OPENS_AT),
  fn(DragonFn.wish, '神龙许愿', OPENS_AT),
  fn(DragonFn.soulBag, '龙魂背包', OPENS_AT),
  fn(DragonFn.decompose, '龙魂分解', OPENS_AT),
  fn(DragonFn.exchange, '龙魂兑换', OPENS_AT),
];

export const Cfg_Client_Fn: Sample<'Cfg_Client_Fn'> = [
  {
    ID: DragonFn.advent,
    PicId: 'dragon',
    Decs: '神龙降临',
    Pos: LobbySlot.more,
    Order: OPENS_AT,
    Prize: `${egg}:1`,
    Intro: '孵化神秘的蛋蛋，召唤神龙与你并肩作战。',
  },
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: DRAGON_TAG.notDue, MSG: '神龙尚未到降临之时' },
  { Id: DRAGON_TAG.lowRebirth, MSG: '角色转生等级不足' },
  { Id: DRAGON_TAG.slotClosed, MSG: '该龙魂位尚未解锁' },
  { Id: DRAGON_TAG.wrongKind, MSG: '龙魂类型与该位置不符' },
  { Id: DRAGON_TAG.notHot, MSG: '热点时间已结束' },
  { Id: SOUL_BAG_FULL, MSG: '龙魂背包已满' },
];

/**
 * Object keys come back as texts, so Id is turned into a number again. The factor in the wish
 * rules follows HOT_FACTOR, but the hours from 20:00 to 22:00 and the ten nodes are written out
 * and must be kept in step by hand.
 */
export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = Object.entries({
  [DRAGON_RULES.cultivation]:
    '1.喂养龙涎可提升神龙等级，属性全部加给角色。\n2.本阶满级后，角色转生达到要求即可消耗化龙金鳞进阶，习得新的技能。\n3.神龙随角色出战，不会受到攻击。',
  [DRAGON_RULES.stars]:
    '1.每颗星有10个节点，消耗龙星砂依次激活。\n2.节点全部激活后，消耗龙星核点亮下一颗星。\n3.每颗星的第5个节点会开启或提升一个星级技能。',
  [DRAGON_RULES.souls]:
    '1.每个位置只能镶嵌对应类型的龙魂。\n2.镶嵌的龙魂提升角色属性，神龙出手时按该位置的概率施展龙魂技能。\n3.幻化神龙皮肤可提高触发概率。',
  [DRAGON_RULES.levelUp]:
    '1.使用经验魂或吞噬其他龙魂可获得经验，被吞噬龙魂的经验全部转移。\n2.每5级提升一次技能；橙色及以上龙魂还会增加或增强一条随机属性。\n3.已镶嵌的龙魂不会被吞噬。',
  [DRAGON_RULES.wish]: `1.每天可免费许愿1次，之后每次消耗1枚许愿币。\n2.每天20:00至22:00为热点时间，开启热点后，热点龙魂的权重提升至${HOT_FACTOR}倍。\n3.每天最先购买的许愿币享有折扣。`,
}).map(([Id, MSG]) => ({ Id: Number(Id), MSG }));
