/*
 * Generates the tables for pet equipment: pieces, stars, quality steps, suits, exclusive effects,
 * forging, smelting, composing and the shops. Nearly all of it grows from two lists, the pairs of
 * quality and part and the same pairs with every star, and the id formulas tie the rows of one
 * table to those of another. The cost formulas are shared between the upgrade rows and the
 * smelting refunds, so a change to a price changes both. The forging odds also decide from which
 * quality on a smelted piece counts as upgraded.
 */
import { rosterOf } from '#look/figures/roster';
import type { Sample } from '#m/cfg/tables/index';
import { ConstItem, EQUIPMENT_DETAIL, EquipType, ItemType } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { ForgeKind, PART_NAMES, PARTS, PetEquipFn, STAR_STONE, TOP_STAR } from '#s/m/pet/equip/ids';
import { fn, goods, range, setOf, settings } from './rows';
import { MALL, quickShop, shelf } from './shelves';

export const PET_EQUIP_TAG = { partClosed: 109_400, locked: 109_401 };
/**
 * The material ids written here start at 109440, clear of the pieces, which end at 109427 for
 * quality 7, part 4.
 */
export const PET_EQUIP_ITEM = {
  iron: 109_440,
  hide: 109_441,
  starStone: STAR_STONE,
  crystal: 109_442,
  shard: 109_443,
  charm: 109_444,
  soulJade: 109_445,
  seal: 109_446,
};
const { iron, hide, starStone, crystal, shard, charm, soulJade, seal } = PET_EQUIP_ITEM;

const FORGE = FuncType.PetDuanZao;
const FORGE_SOURCE = 109_400;
const LINES = ['青藤', '寒铁', '紫晶', '流金', '赤霄', '曜日', '九霞'];
const COLORS = ['绿', '蓝', '紫', '橙', '红', '金', '彩'];
const QUALITIES = range(LINES.length);
/** Each part's shares of life, attack and defence. */
const SHARES = [
  [12, 0, 0.5],
  [6, 0, 1.2],
  [0, 1.5, 0.3],
  [8, 1, 0],
];

/**
 * Quality 5, part 2 gives 109400 + 16 + 1 = 109417. The factor 4 is the number of parts, so a
 * fifth part would run into the next quality's ids.
 */
export const petPieceId = (quality: number, part: number) => 109_400 + 4 * (quality - 1) + part - 1;
/**
 * The star takes the last digit, so quality 5, part 2 with 3 stars has set 1094173. This stays
 * unique only while stars are below 10.
 */
const attrId = (quality: number, part: number, star: number) => petPieceId(quality, part) * 10 + star;
const pieces = QUALITIES.flatMap((Quality) => PARTS.map((Part) => ({ Quality, Part })));
/**
 * Star 0 is included, since a piece without stars needs its own attribute set and smelting award.
 */
const states = pieces.flatMap((piece) => range(TOP_STAR + 1, 0).map((Star) => ({ ...piece, Star })));
const pieceName = (quality: number, part: number) => LINES[quality - 1] + PART_NAMES[part - 1];
/**
 * Charged for reaching the given star: at quality 3 the first star takes 3 * 2 = 6 stones and the
 * second 3 * 3 = 9.
 */
const starCost = (quality: number, star: number) => quality * (star + 1);
/** For the step to the next quality. */
const crystalCost = (quality: number) => 2 * quality;

/** Each with the attribute that it raises. */
const SUITS = [
  ['长青', 'HPRatio', [10, 0, 0]],
  ['破军', 'ATKRatio', [0, 1, 0]],
  ['磐石', 'DEFRatio', [0, 0, 1]],
] as const;
/**
 * Suits exist for qualities 4 to 7, each with a bonus for two and for four pieces. One pass builds
 * both the suit row and its attribute set, so the two agree on `AttrId`.
 */
const suitRows = SUITS.flatMap(([Name, ratio, shares], at) =>
  range(4, 4).flatMap((Quality) =>
    [2, 4].map((Num) => {
      const Id = at + 1;
      // The first suit at quality 4 with two pieces gets 1095042. These ids start above the
      // largest id of a piece's set, 1094279, because both kinds go into `Cfg_Attr_Pet`.
      const AttrId = 1_095_000 + 100 * at + 10 * Quality + Num;
      // The computed key puts the ratio into the column that the suit raises. It runs from 250 * 2
      // * 1 = 500 at quality 4 with two pieces to 250 * 4 * 4 = 4000 at quality 7 with four.
      const row = {
        Key: `${Id}_${Quality}_${Num}`,
        Id,
        Name,
        Quality,
        Num,
        AttrId,
        [ratio]: 250 * Num * (Quality - 3),
      };
      return { row, set: setOf(AttrId, 5 * Num * Quality, shares) };
    }),
  ),
);

/** `raises` is what the sandbox's fights make of the skill. */
export const PET_EFFECTS = [
  { EffectId: 1, Name: '龙威', PetId: 7004, skill: 109_400, raises: 'atk', words: '攻击提升{1}%' },
  { EffectId: 2, Name: '不动', PetId: 7009, skill: 109_401, raises: 'def', words: '防御提升{1}%' },
] as const;
/**
 * Levels 1 to 3 belong to qualities 5 to 7, which is why the rows below add 4 to the level.
 */
const effectLevels = PET_EFFECTS.flatMap((effect) => range(3).map((level) => ({ ...effect, level })));

export const Cfg_PetEquip_Suit: Sample<'Cfg_PetEquip_Suit'> = suitRows.map(({ row }) => row);

export const Cfg_PetEquip_ExclusiveEffect: Sample<'Cfg_PetEquip_ExclusiveEffect'> = effectLevels.map(
  ({ EffectId, Name, PetId, skill, level }) => ({
    Key: `${EffectId}_${level + 4}`,
    EffectId,
    Name,
    PetId,
    Quality: level + 4,
    SkillId: `${skill}:${level}`,
    Desc: rosterOf('pet').find(({ id }) => id === PetId)?.name,
  }),
);

/**
 * One row per effect; its levels are told apart only in `Cfg_SkillData`, where the parameter goes
 * 15, 25, 35.
 */
export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = PET_EFFECTS.map(({ skill, Name, words }) => ({
  SkillId: skill,
  SkillName: Name,
  SkillDesc: words,
  SkillType: 2,
  SkillIconID: 12,
}));

export const Cfg_SkillData: Sample<'Cfg_SkillData2_Data'> = effectLevels.map(({ skill, level }) => ({
  SkillId: skill,
  SkillLevel: level,
  Cparam: String(5 + 10 * level),
}));

/**
 * Each quality is 1.6 times the one before, and each star adds a tenth of the quality's own size.
 * Quality 3 with 5 stars comes to 8 * 2.56 * 1.5 = 30.72 before the part's shares apply.
 */
export const Cfg_Attr_Pet: Sample<'Cfg_Attr_Pet_Data'> = [
  ...states.map(({ Quality, Part, Star }) =>
    setOf(attrId(Quality, Part, Star), 8 * 1.6 ** (Quality - 1) * (1 + Star / 10), SHARES[Part - 1]),
  ),
  ...suitRows.map(({ set }) => set),
];

/**
 * Quality 1 without stars is the starting point and gets no row. Other rows with star 0 stay in,
 * for their attribute set, but name no stones.
 */
export const Cfg_PetEquip_StartUp: Sample<'Cfg_PetEquip_StartUp'> = states
  .filter(({ Quality, Star }) => Quality > 1 || Star > 0)
  .map(({ Quality, Part, Star }) => ({
    Quality,
    Part,
    Star,
    BaseAttrId: attrId(Quality, Part, Star),
    CostList: Star ? `${starStone}:${starCost(Quality, Star)}` : '',
  }));

/** What a step costs stands with the quality that it starts from, and what it adds with the one that it reaches. */
export const Cfg_PetEquip_QualityUp: Sample<'Cfg_PetEquip_QualityUp'> = pieces.map(({ Quality, Part }) => {
  // The top quality has no next piece, so its target is 0; building an id for quality 8 would
  // point past the pieces.
  const isTop = Quality === LINES.length;
  // The first three random attributes grow with the steps above quality 1: quality 4 adds 60, 6
  // and 6. Numbers 51 to 53 stay at 20.
  const steps = Quality - 1;
  return {
    Quality,
    Part,
    CostList: isTop ? '' : `${crystal}:${crystalCost(Quality)}`,
    TargetId: isTop ? 0 : petPieceId(Quality + 1, Part),
    AddRandomAttr: `1:${20 * steps}|2:${2 * steps}|3:${2 * steps}|51:20|52:20|53:20`,
  };
});

/** By kind, the weights of the qualities. */
const ODDS = {
  [ForgeKind.plain]: { 2: 45, 3: 35, 4: 16, 5: 4 },
  [ForgeKind.fine]: { 4: 75, 5: 25 },
  [ForgeKind.withEffect]: { 5: 100 },
  [ForgeKind.chosenEffect]: { 5: 100 },
};

/**
 * Comes to 5 with these odds. Object keys are strings, hence the conversion. Adding a better
 * quality to the odds would also cut the smelting refunds.
 */
const BEST_FORGED = Math.max(...Object.values(ODDS).flatMap((weights) => Object.keys(weights).map(Number)));

/**
 * Adds up the stars from the first to the given one: quality 3 with 2 stars makes 6 + 9 = 15, and
 * star 0 makes 0.
 */
const starsUpTo = (quality: number, star: number) =>
  range(star).reduce((sum, each) => sum + starCost(quality, each), 0);

/** The stones of its stars come back. A piece that is better than any forged one has risen, and what that took comes back too. */
export const Cfg_PetEquip_Smelt: Sample<'Cfg_PetEquip_Smelt'> = states.map((state) => {
  const { Quality, Star } = state;
  // The qualities that a risen piece has left behind: 5 and 6 for quality 7, and none for quality
  // 5 or lower, which counts as forged at its quality.
  const passed = range(Math.max(0, Quality - BEST_FORGED), BEST_FORGED);
  // The sum starts with the piece's own share, so quality 5 with 2 stars returns 5 + 10 + 15 = 30.
  // For each quality passed, a full set of stars is added.
  const stones = passed.reduce((sum, each) => sum + starsUpTo(each, TOP_STAR), Quality + starsUpTo(Quality, Star));
  const crystals = passed.reduce((sum, each) => sum + crystalCost(each), 0);
  const awards = `${iron}:${Quality}|${starStone}:${stones}|${shard}:${Quality}`;
  return { ...state, Awards: crystals ? `${awards}|${crystal}:${crystals}` : awards };
});

export const Cfg_PetEquip_Forge: Sample<'Cfg_PetEquip_Forge'> = Object.entries(ODDS).flatMap(([kind, weights]) =>
  PARTS.map((Part) => {
    // Kinds come back from the object as strings. Without the conversion, `10 * Kind + Part` would
    // still work, but the `Kind` column would hold text.
    const Kind = Number(kind);
    // Integer keys are listed in ascending order, so the description names the colours from the
    // lowest quality to the best.
    const odds = Object.entries(weights);
    return {
      Id: 10 * Kind + Part,
      Kind,
      Part,
      CostList: `${iron}:${10 * Kind}|${hide}:${2 * Kind}`,
      RandomItemList: odds.map(([quality, weight]) => `${petPieceId(Number(quality), Part)}:${weight}`).join('|'),
      Desc: odds.map(([quality]) => `${COLORS[Number(quality) - 1]}品`).join('/'),
    };
  }),
);

/**
 * Each special material is tied to one forging kind here, while `ODDS` sets what that kind yields
 * and `MATERIALS` promises it in words. The charm's promise of orange or red, for example, rests
 * on the fine odds holding only 4 and 5. Change the three together.
 */
export const Cfg_PetEquip_Config: Sample<'Cfg_PetEquip_Config'> = settings({
  EffectNum: '4',
  RandomAttrItem: '1:0|2:1|3:2|4:3|5:4|6:4|7:4',
  ForgeQualityStuffs: `${charm}:${ForgeKind.fine}:1|${soulJade}:${ForgeKind.withEffect}:1|${seal}:${ForgeKind.chosenEffect}:1`,
  PartLevel: '3:35|4:40',
});

export const Cfg_PetEquip_StickType: Sample<'Cfg_PetEquip_StickType'> = [
  { Type: 3, Title: '紫色装备' },
  { Type: 4, Title: '橙色装备' },
  { Type: 9, Title: '锻造材料' },
  { Type: 91, Title: '升品材料' },
  { Type: 92, Title: '打造材料' },
];

/**
 * Ids follow the position, 1 to 8 for the pieces and then 9 and 10, so a row put in between
 * renumbers those after it. For pieces the type is the quality itself, matching types 3 and 4
 * above; the materials sit under type 9 with 91 or 92 as their second type.
 */
export const Cfg_PetEquip_Stick: Sample<'Cfg_PetEquip_Stick_Data'> = [
  ...pieces
    .filter(({ Quality }) => Quality === 3 || Quality === 4)
    .map(({ Quality, Part }) => ({
      Type: Quality,
      ItemId: petPieceId(Quality, Part),
      Desc: pieceName(Quality, Part),
      NeedItem: `${shard}:${Quality === 3 ? 20 : 60}`,
    })),
  { Type: 9, Type2: 91, ItemId: crystal, Desc: '蜕灵晶', NeedItem: `${shard}:15` },
  { Type: 9, Type2: 92, ItemId: charm, Desc: '百炼符', NeedItem: `${shard}:40` },
].map((row, at) => ({ Id: at + 1, ...row }));

/** Each with its price in ingots. */
const MATERIALS = [
  [iron, '玄兽铁', 3, 5, '打造宠物装备的必备材料。'],
  [hide, '灵兽革', 3, 20, '打造宠物装备的必备材料。'],
  [starStone, '兽装星石', 4, 10, '用于宠物装备升星。'],
  [crystal, '蜕灵晶', 5, 60, '满星的宠物装备可用它提升品质。'],
  [shard, '兽装碎片', 3, 5, '可合成宠物装备与锻造材料。'],
  [charm, '百炼符', 4, 180, '打造时放入，必出橙品或红品装备。'],
  [soulJade, '神兽魂玉', 5, 800, '打造时放入，必出附带专属效果的红品装备。'],
  [seal, '天工印', 6, 1500, '打造时放入，必出红品装备，并可自选专属效果。'],
] as const;

/**
 * The columns written after the spread replace those from `goods`, which turns a plain item into
 * equipment. Materials keep the plain form.
 */
export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  ...pieces.map(({ Quality, Part }) => {
    const id = petPieceId(Quality, Part);
    return {
      ...goods(id, pieceName(Quality, Part), id, Quality, '宠物穿戴后可提升属性。'),
      Type: ItemType.Equipment,
      DetailType: EQUIPMENT_DETAIL,
      IsPlie: 0,
      FromID: String(FORGE_SOURCE),
      ObjType: FuncType.PetEquip,
      EquipType: EquipType.Pet,
      EquipPart: Part,
      AttrId: attrId(Quality, Part, 0),
    };
  }),
  ...MATERIALS.map(([id, name, quality, , words]) => goods(id, name, id, quality, words)),
];

/**
 * The pieces name this row in `FromID`, which leads from an item to the forge's function.
 */
export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: FORGE_SOURCE, Desc: '宠物装备打造', FuncId: FORGE },
];

/**
 * Both shops draw on this one list, so a material costs the same number in each.
 */
const offers = MATERIALS.map(([item, , , price]) => ({ item, price }));
export const Cfg_ShopCity = [
  ...quickShop(Object.fromEntries(offers.map(({ item, price }) => [item, price]))),
  ...shelf(MALL.materials, ConstItem.Coin4, offers),
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(FuncType.PetEquip, '宠物装备', 30),
  fn(FORGE, '宠物装备打造', 30),
  fn(PetEquipFn.petStarUp, '宠物装备升星', 40, { UI: FORGE }),
  fn(PetEquipFn.petResolve, '宠物装备分解', 30, { UI: FORGE }),
  fn(PetEquipFn.petCompose, '宠物装备合成', 35, { UI: FORGE }),
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: PET_EQUIP_TAG.partClosed, MSG: '该部位尚未解锁' },
  { Id: PET_EQUIP_TAG.locked, MSG: '装备已锁定' },
];
