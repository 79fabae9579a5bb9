/*
 * Builds the table rows of the mecha feature once, when the module loads: forms, suits and pieces,
 * cores, soldier souls, the guard line, and the goods, attributes, prices and messages that go
 * with them. Rows refer to each other by number, and most such numbers are a base plus a position
 * in a list, so both sides of a reference must make the same sum. Lists and bases come first, then
 * the upgrade tables, then the goods and pieces from which attributes and the material shelf are
 * derived. An entry inserted into a list shifts the numbers of those behind it.
 */
import { rosterOf } from '#look/figures/roster';
import type { Sample } from '#m/cfg/tables/index';
import { WHOLE } from '#m/uts/numbers';
import { EquipFuncId, PARTS } from '#s/com/equip/kinds';
import { EQUIPMENT_DETAIL, EquipType, ItemType } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { CURRENCY } from '#s/m/shop/ids';
import { CASTING_RULES, CoreBoost, FIRST_MECHA, MechaFn } from '#s/m/yanJia/ids';
import { SKILL } from './battle';
import { gradeLine } from './grade';
import { SOURCE } from './items';
import { fn, goods, range, setOf, settings, usedIn } from './rows';
import { alsoQuick, MALL, shelf } from './shelves';

/**
 * Some of these are bases from which a list counts upwards: four cores fill 112003 to 112006,
 * three plans 112007 to 112009, four pills 112010 to 112013. A fifth core would take the number of
 * the first plan.
 */
export const MECHA_ITEM = {
  iron: 112_000,
  gears: 112_001,
  coreOil: 112_002,
  core: 112_003,
  plan: 112_007,
  pill: 112_010,
  piece: 112_020,
};
/**
 * Keys of `Cfg_Msg`. Some equal numbers in `MECHA_ITEM`, which is no clash, since the two go into
 * different tables.
 */
export const MECHA_TAG = {
  fewPieces: 112_000,
  inactive: 112_001,
  owned: 112_002,
  notOwned: 112_003,
  lowSouls: 112_004,
};

const LEVELS = 20;
const CORE_STARS = 5;
const SOUL_LEVELS = 10;
const SKILL_LEVELS = 8;
const PLAIN_SKIN = 1_500_100;
const FORGING = 112_000;
const SUIT_SKILL = 112_001;
const SOUL_SKILL = 112_002;
/**
 * Bases of attribute sets. Souls add their level, 1 to 10, and so fill 11200031 to 11200040; a
 * level 20 would land on `suitSkill`.
 */
const SETS = {
  mecha: 11_200_000,
  suit: 11_200_010,
  core: 11_200_020,
  soul: 11_200_030,
  suitSkill: 11_200_050,
  soulSkill: 11_200_051,
};
/**
 * Follows the part numbers, which count from 1, so readers subtract 1.
 */
const SLOTS = ['头盔', '胸甲', '臂铠', '机翼', '腿甲', '兵刃'];
/**
 * `at` counts from 0 and is added to bases; `Typ` counts from 1 and serves as the suit's id and as
 * a factor in costs.
 */
const SUITS = ['青木', '玄铁', '天工'].map((name, at) => ({ name, at, Typ: at + 1, Quality: FIRST_MECHA + at }));
const CORES: [name: string, skill: string, boosts: CoreBoost[]][] = [
  ['青木之心', '生生不息', [CoreBoost.mecha]],
  ['玄冰之心', '寒铁凝甲', [CoreBoost.suits]],
  ['紫电之心', '雷枢共振', [CoreBoost.cores]],
  ['离火之心', '天工开物', [CoreBoost.mecha, CoreBoost.suits]],
];
const SOULS = ['刀', '枪', '弓', '盾'];
/**
 * Matched with `SOULS` by position, so a new soul needs a row here too.
 */
const SOUL_LEANINGS = [
  [6, 1.6, 0.3],
  [8, 1.3, 0.5],
  [10, 1.1, 0.4],
  [14, 0.4, 1.2],
];

/**
 * Both arguments count from 1, and a suit takes six numbers in a row: suit 2, slot 3 gives 112020
 * + 6 + 2 = 112028. Three suits end at 112037; a fourth would reach 112040, which the guard line
 * is given for its items.
 */
export const pieceId = (suitType: number, slot: number) => MECHA_ITEM.piece + 6 * (suitType - 1) + slot - 1;
/**
 * Shared by the core's row and its item, so that both show the same quality: 3 for the first core,
 * 6 for the fourth.
 */
const coreQuality = (at: number) => 3 + at;

/**
 * `BaseAttr` points to sets that `Cfg_Attribute` makes once for each suit, so the roster may not
 * have more figures than there are suits.
 */
export const Cfg_YanJia: Sample<'Cfg_YanJia_Data'> = rosterOf('mecha').map(({ id, name }, at) => ({
  Id: FIRST_MECHA + at,
  Quality: FIRST_MECHA + at,
  Name: name,
  AnimId: id,
  SkinId: PLAIN_SKIN + at,
  BaseAttr: SETS.mecha + at,
  ActiveSkills: `${SKILL.flame}:${at + 1}`,
  BaseSkills: `${SUIT_SKILL}:${at + 1}`,
}));

/** The forms have no `Type`, so that no skin page lists them. */
export const Cfg_Skin: Sample<'Cfg_Skin_Data'> = Cfg_YanJia.map(({ SkinId, Name, AnimId }) => ({
  Id: SkinId,
  Name,
  FuncType: FuncType.YanJa,
  AnimId: `${AnimId}`,
}));

/**
 * Level 1 is exactly `WHOLE`, and level 20 is `WHOLE` + 9500.
 */
export const Cfg_YanJia_Lev = range(LEVELS).map((Level) => ({ Level, AttrPerct: WHOLE + 500 * (Level - 1) }));

export const Cfg_YanJiaSuit: Sample<'Cfg_YanJiaSuit_Data'> = SUITS.map(({ name, at, Typ, Quality }) => ({
  Id: Typ,
  Typ,
  Name: `${name}套装`,
  Quality,
  SuitAttr: SETS.suit + at,
  SuitItemId: PARTS.map((slot) => pieceId(Typ, slot)).join('|'),
}));

/**
 * Gears grow with level and suit, iron with the suit alone: level 5 of suit 2 costs 10 gears and 2
 * iron.
 */
export const Cfg_YanJiaSuit_Lev: Sample<'Cfg_YanJiaSuit_Lev_Data'> = SUITS.flatMap(({ Typ }) =>
  range(LEVELS).map((Level) => ({
    Typ,
    Level,
    AttrPerct: WHOLE + 1000 * (Level - 1),
    CostItem: `${MECHA_ITEM.gears}:${Level * Typ}|${MECHA_ITEM.iron}:${Typ}`,
  })),
);

/**
 * The price depends on the suit, not on the slot: any piece of suit 2 takes one plan 112008, 20
 * iron and 40000 of the money.
 */
export const Cfg_YanJiaSuit_Forge: Sample<'Cfg_YanJiaSuit_Forge_Data'> = SUITS.flatMap(({ Typ, at }) =>
  PARTS.map((slot) => ({
    ItemId: pieceId(Typ, slot),
    CostMoney: `3:${20_000 * Typ}`,
    CostItem: `${MECHA_ITEM.plan + at}:1|${MECHA_ITEM.iron}:${10 * Typ}`,
  })),
);

export const Cfg_EquipUnLock: Sample<'Cfg_EquipUnLock_D'> = PARTS.map((Part) => ({
  ObjType: EquipFuncId.YJXT,
  ObjId: 0,
  Part,
  Name: SLOTS[Part - 1],
}));

export const Cfg_YanJiaCore: Sample<'Cfg_YanJiaCore_Data'> = CORES.map(([Name, SkillName], at) => ({
  Id: at + 1,
  Name,
  SkillName,
  Quality: coreQuality(at),
  AnimId: 7001 + at,
  UnLockItem: MECHA_ITEM.core + at,
  BaseAttr: SETS.core + at,
}));

export const Cfg_YanJiaCore_Leve: Sample<'Cfg_YanJiaCore_Leve_Data'> = range(CORES.length).flatMap((Id) =>
  range(LEVELS).map((Level) => ({
    Id,
    Level,
    AttrPerct: WHOLE + 1000 * (Level - 1),
    CostItem: `${MECHA_ITEM.coreOil}:${Level + Id}`,
  })),
);

/**
 * The cost falls back to 1 where `Star - 1` is 0, so stars 1 to 5 cost 1, 1, 2, 3 and 4 of the
 * core's own item. `SuitSkillLev` runs 0, 1, 1, 2, 2. A core with two boosts gets the same value
 * for both: the fourth at star 2 has `WHOLE` + 4000 for each.
 */
export const Cfg_YanJiaCore_Star: Sample<'Cfg_YanJiaCore_Star_Data'> = CORES.flatMap(([, , boosts], at) =>
  range(CORE_STARS).map((Star) => ({
    Id: at + 1,
    Star,
    SuitSkillLev: Math.floor(Star / 2),
    CostItem: `${MECHA_ITEM.core + at}:${Star - 1 || 1}`,
    AttrPect: boosts.map((kind) => `${kind}:${WHOLE + 500 * Star * (at + 1)}`).join('|'),
  })),
);

/**
 * Starts at level 0, the state before any pill. No attribute set exists for that level, so
 * `BaseAttr` stays 0 there instead of naming one; level 3 has 15 pills and set 11200033.
 */
export const Cfg_YanJia_SoldierSoul: Sample<'Cfg_YanJia_SoldierSoul_Data'> = SOULS.flatMap((name, at) =>
  range(SOUL_LEVELS + 1, 0).map((Lev) => ({
    Id: at + 1,
    Lev,
    Name: `${name}魂`,
    ItemId: MECHA_ITEM.pill + at,
    ItemCount: 5 * Lev,
    BaseAttr: Lev && SETS.soul + Lev,
  })),
);

export const Cfg_Config_YanJia = settings({
  DefaultSkin: `${PLAIN_SKIN}`,
  ItemSource: `${FORGING}|${SOURCE.shop}`,
  SuitSkillAttr: SETS.suitSkill,
  SoldierSoulSkillId: SOUL_SKILL,
  SoldierSoulSkillUp: '1:1|2:3|3:5|4:7|5:10',
  SoldierSoulSkillAttr: SETS.soulSkill,
});

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = [
  { SkillId: SUIT_SKILL, SkillName: '机枢共鸣', SkillDesc: '六件部件彼此呼应，角色攻击提升{1}%' },
  { SkillId: SOUL_SKILL, SkillName: '万兵归心', SkillDesc: '四方兵魂齐心护主，角色生命提升{1}%' },
].map((row) => ({ ...row, SkillType: 2, SkillIconID: row.SkillId }));

export const Cfg_SkillData: Sample<'Cfg_SkillData3_Data'> = [SUIT_SKILL, SOUL_SKILL].flatMap((SkillId) =>
  range(SKILL_LEVELS).map((SkillLevel) => ({
    SkillId,
    SkillLevel,
    Effect_Type: 2,
    Quality: 4,
    Cparam: `${SkillLevel}`,
  })),
);

/**
 * A single call yields the guard's grades, goods, sets and awards, so the tables exported below
 * come from the same numbers.
 */
export const GUARD = gradeLine({
  type: FuncType.YanJBW,
  items: 112_040,
  figures: 'wingman',
  picture: 112_040,
  leaning: [9, 1.4, 0.7],
  skills: ['巡天', '连弩', '铁壁', '千机'],
  pieces: ['木鸢翎', '连弩匣', '精铜轴', '司南盘'],
});

export const Cfg_Grade_YanJia = GUARD.grades;
export const Cfg_SkillGrade_YanJia = GUARD.skills;
export const Cfg_SkinGrade = GUARD.skins;
export const Cfg_GradePill = [GUARD.pills];
export const Cfg_AchieveTask_Grade = GUARD.awards;

/**
 * Hands the id to `goods` a second time as its third argument, where plans pass one number for all
 * suits and pills one of their own.
 */
const own = (id: number, name: string, quality: number, words: string) => goods(id, name, id, quality, words);

/**
 * The names matter beyond display: `materialShelf` looks for certain characters in them to set the
 * price. A pill's `AttrId` is its own id, under which `Cfg_Attribute` holds a set.
 */
export const MECHA_GOODS = [
  ...usedIn(MechaFn.suits, [
    own(MECHA_ITEM.iron, '偃甲精铁', 3, '打造与升级偃甲部件时所需。'),
    own(MECHA_ITEM.gears, '机关齿轮', 3, '升级偃甲部件时所需。'),
  ]),
  ...usedIn(MechaFn.cores, [own(MECHA_ITEM.coreOil, '灵枢髓', 4, '提升偃甲核心等级时所需。')]),
  ...CORES.map(([name], at) => ({
    ...own(MECHA_ITEM.core + at, name, coreQuality(at), `可激活偃甲核心【${name}】，激活后可用来升星。`),
    ClientFunc: MechaFn.cores,
  })),
  ...SUITS.map(({ name, at, Quality }) => ({
    ...goods(MECHA_ITEM.plan + at, `${name}图纸`, MECHA_ITEM.plan, Quality, `打造${name}套装的部件时所需。`),
    ClientFunc: MechaFn.suits,
  })),
  ...SOULS.map((name, at) => ({
    ...goods(MECHA_ITEM.pill + at, `${name}魂丹`, 103 + at, 4, `由${name}魂吞噬，可永久提升属性。`),
    AttrId: MECHA_ITEM.pill + at,
    ClientFunc: MechaFn.soldierSouls,
  })),
];

/**
 * The fields after the spread replace what `own` has set. `PicID` is that of the first suit's
 * piece, so all suits share six pictures, while `AttrId` differs from piece to piece.
 */
const pieces = SUITS.flatMap(({ name, Typ, Quality }) =>
  PARTS.map((EquipPart) => ({
    ...own(
      pieceId(Typ, EquipPart),
      name + SLOTS[EquipPart - 1],
      Quality,
      `${name}套装的部件，集齐六件可激活套装属性。`,
    ),
    Type: ItemType.Equipment,
    DetailType: EQUIPMENT_DETAIL,
    EquipType: EquipType.Mecha,
    ObjType: FuncType.YanJa,
    EquipPart,
    PicID: `${pieceId(1, EquipPart)}`,
    IsPlie: 0,
    AttrId: pieceId(Typ, EquipPart),
    FromID: `${FORGING}`,
  })),
);

/**
 * Three sources share one table, so an id may occur in only one of them.
 */
export const Cfg_Item: Sample<'Cfg_Item_Data'> = [...MECHA_GOODS, ...pieces, ...GUARD.items];
export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [{ Id: FORGING, Desc: '套装打造', FuncId: MechaFn.suits }];

/**
 * Supplies the sets that the rows above name, by the same sums. A piece's strength comes from its
 * quality less 2, so a suit quality of 2 or lower would leave it with nothing.
 */
export const Cfg_Attribute = [
  ...GUARD.sets,
  ...pieces.map(({ Id, Quality }) => setOf(Id, 20 * (Quality - 2))),
  ...SUITS.flatMap(({ at, Typ }) => [setOf(SETS.mecha + at, 200 * Typ), setOf(SETS.suit + at, 100 * Typ)]),
  ...CORES.map((_, at) => setOf(SETS.core + at, 60 * (at + 1))),
  ...SOULS.map((_, at) => setOf(MECHA_ITEM.pill + at, 3, SOUL_LEANINGS[at])),
  ...range(SOUL_LEVELS).map((level) => setOf(SETS.soul + level, 15 * level)),
  { Id: SETS.suitSkill, Attr_52: 100 },
  { Id: SETS.soulSkill, Attr_51: 100 },
];

/**
 * Final prices, not multiplied by quality. The keys also select what goes on the quick shelf.
 */
const DAILY_NEEDS: Record<number, number> = {
  [MECHA_ITEM.iron]: 4,
  [MECHA_ITEM.gears]: 4,
  [MECHA_ITEM.coreOil]: 8,
  [GUARD.stone]: 8,
};
/**
 * Goods without a fixed price cost the square of their quality, times 20 for cores and plans,
 * which the name gives away. The first core, of quality 3, costs 180; a pill, of quality 4, costs
 * 16. The guard's stone and mind pill are not among `MECHA_GOODS` and are added by hand.
 */
const materialShelf = shelf(MALL.materials, CURRENCY.jade, [
  ...MECHA_GOODS.map(({ Id, Quality, Name }) => ({
    item: Id,
    price: DAILY_NEEDS[Id] ?? (/心|图纸/.test(Name) ? 20 : 1) * Quality ** 2,
  })),
  { item: GUARD.stone, price: DAILY_NEEDS[GUARD.stone] },
  { item: GUARD.mindPill, price: 20 },
]);

/**
 * Object keys are strings, hence the turn back into numbers. The gear shelf leaves out the first
 * two guard items, so it relies on the order in which `gradeLine` lists them.
 */
export const Cfg_ShopCity = [
  ...materialShelf,
  ...alsoQuick(materialShelf, Object.keys(DAILY_NEEDS).map(Number)),
  ...shelf(
    MALL.gear,
    CURRENCY.ingot,
    GUARD.items.slice(2).map(({ Id }) => ({ item: Id, price: 200 })),
  ),
];

/**
 * `YanJia` and `YanJa` are two separate functions; pieces and mecha skins carry the second.
 */
export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(FuncType.YanJia, '偃甲', 75, { ShowLv: 40 }),
  fn(FuncType.YanJa, '偃甲部件', 75, { ShowLv: 40 }),
  fn(MechaFn.suits, '偃甲套装', 75, { ShowLv: 40 }),
  fn(MechaFn.cores, '偃甲核心', 78, { ShowLv: 40 }),
  fn(MechaFn.soldierSouls, '兵魂', 82, { ShowLv: 40 }),
  fn(FuncType.YanJBW, '兵卫', 86, { ShowLv: 40 }),
];

/**
 * Each tag in `MECHA_TAG` has its text here, so a new tag needs a row as well.
 */
export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: MECHA_TAG.fewPieces, MSG: '穿戴六件部件后方可激活偃甲' },
  { Id: MECHA_TAG.inactive, MSG: '偃甲未激活' },
  { Id: MECHA_TAG.owned, MSG: '已经拥有，无需重复获取' },
  { Id: MECHA_TAG.notOwned, MSG: '请先激活该核心' },
  { Id: MECHA_TAG.lowSouls, MSG: '兵魂等级不足' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: CASTING_RULES,
    MSG: '1.偃甲皮肤达到指定星级后，可在皮肤界面激活铸甲。\n2.每提升一品可获得属性，并提高皮肤的星级上限。\n3.每一阶圆满时，神通技随之提升。',
  },
];
