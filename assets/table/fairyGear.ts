/** The merged fairy's equipment and rune stones. */
import type { Sample } from '#m/cfg/tables/index';
import { gPName } from '#m/uts/gameTexts';
import { BreakKind, EquipFuncId, PARTS, SOCKETS } from '#s/com/equip/kinds';
import { EQUIPMENT_DETAIL, EquipType, ItemType } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { ITEM } from './items';
import { goods, range, setOf } from './rows';
import { alsoQuick, MALL, shelf } from './shelves';
import { FEATURE } from './widgets';

export const GEAR_ITEM = { silk: 110_040, starSand: 110_041, runeDust: 110_042 };
/** So many levels of every worn part make one of the whole set. */
export const LEVELS_A_SET_LEVEL = 5;

const OWNER = { ObjType: EquipFuncId.TXHT };
const LEVELS = 20;
const STONE_LEVELS = 10;
const TOP_STAR = 3;
const FIRST_PIECE = 110_100;
const FIRST_RUNE = 110_170;
const BY_STAR_UP = 110_001;
const RUNE_KIND = 104_000;
const SETS = { strength: 11_001_000, suit: 11_002_000 };
const SERIES: Record<number, string> = { 2: '碧水', 3: '紫烟', 4: '流霞', 5: '丹阳', 6: '九霄' };
const STARRED = [5, 6];
const TIERS = Object.keys(SERIES)
  .map(Number)
  .flatMap((Quality) => (STARRED.includes(Quality) ? range(TOP_STAR) : [0]).map((Star) => ({ Quality, Star })));
const LEANINGS = [
  [4, 1.6, 0.2],
  [10, 1, 0.6],
  [16, 0.3, 0.9],
  [14, 0.6, 0.6],
  [8, 0.5, 1.3],
  [10, 1, 0.6],
];
const ELEMENTS = [...'火水木金土'];
const RUNE_GRADES: Record<number, string> = { 3: '灵', 5: '玄' };

export const pieceId = (part: number, quality: number, star = 0) =>
  FIRST_PIECE + PARTS.length * TIERS.findIndex(({ Quality, Star }) => Quality === quality && Star === star) + part - 1;
export const runeId = (socket: number, quality: number) => FIRST_RUNE + 10 * Number(quality > 3) + socket;

const pieces = TIERS.flatMap(({ Quality, Star }) =>
  PARTS.map((EquipPart) => {
    const Id = pieceId(EquipPart, Quality, Star);
    const name = SERIES[Quality] + gPName(EquipPart, EquipType.Partner);
    return {
      ...goods(Id, name, `fairy_${EquipPart}_${Quality > 4 ? 2 : 1}`, Quality, '合体天仙的装备。'),
      Type: ItemType.Equipment,
      DetailType: EQUIPMENT_DETAIL,
      EquipType: EquipType.Partner,
      IsPlie: 0,
      ...OWNER,
      EquipPart,
      Star,
      AttrId: Id,
      ...(Star > 1 && { FromID: `${BY_STAR_UP}` }),
    };
  }),
);

const runes = Object.entries(RUNE_GRADES).flatMap(([quality, grade]) =>
  SOCKETS.map((EquipPart) => {
    const Id = runeId(EquipPart, Number(quality));
    const name = `${grade}${ELEMENTS[EquipPart - 1]}符石`;
    return {
      ...goods(Id, name, runeId(EquipPart, 3), Number(quality), '可镶嵌在合体天仙的装备上。'),
      Type: ItemType.Rune,
      TypeDes: RUNE_KIND,
      IsPlie: 0,
      EquipPart,
      AttrId: Id,
    };
  }),
);

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  goods(GEAR_ITEM.silk, '天河云锦', GEAR_ITEM.silk, 3, '强化合体天仙的装备时所需。'),
  goods(GEAR_ITEM.starSand, '璇玑星砂', GEAR_ITEM.starSand, 5, '合体天仙的装备升星时所需。'),
  goods(GEAR_ITEM.runeDust, '符石精粹', GEAR_ITEM.runeDust, 4, '提升符石等级时所需。'),
  ...pieces,
  ...runes,
];

export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: BY_STAR_UP, Desc: '天仙装备升星', FuncId: FuncType.FairyCx, FuncParam: '2' },
];

export const Cfg_EquipUnLock: Sample<'Cfg_EquipUnLock_D'> = PARTS.map((Part) => ({
  ...OWNER,
  Part,
  ItemId: pieceId(Part, 2),
  ...(Part > 4 && { Param1: Part - 4, Param2: 5 }),
}));

const strengthSet = (part: number, level: number) => SETS.strength + 100 * part + level;
const strengthened = [
  ...range(LEVELS / LEVELS_A_SET_LEVEL).map((Level) => ({ Part: 0, Level })),
  ...PARTS.flatMap((Part) => range(LEVELS).map((Level) => ({ Part, Level }))),
];

export const Cfg_EquipStrength_Partner: Sample<'Cfg_EquipStrength_D'> = strengthened.map(({ Part, Level }) => ({
  ...OWNER,
  Part,
  Level,
  AttrId: strengthSet(Part, Level),
  NeedItem: Part ? `${GEAR_ITEM.silk}:${2 * Level}` : '',
}));

export const Cfg_EquipSuit: Sample<'Cfg_EquipSuit_D'> = [
  [4, 2, 0],
  [4, 3, 0],
  [6, 4, 0],
  [6, 5, 1],
  [6, 6, TOP_STAR],
].map(([Count, Quality, Star], at) => ({ ...OWNER, Level: at + 1, Count, Quality, Star, Attr: SETS.suit + at + 1 }));

export const Cfg_EquipStars: Sample<'Cfg_EquipStars_D'> = TIERS.filter(({ Star }) => Star > 1).map((tier) => ({
  ...OWNER,
  ...tier,
  Item: tier.Star + tier.Quality > 7 ? `${GEAR_ITEM.starSand}:${5 * tier.Star}` : '',
}));

export const Cfg_EquipMosaicLevel: Sample<'Cfg_EquipMosaicLevel_D'> = range(STONE_LEVELS).map((Level) => ({
  ...OWNER,
  Level,
  AttrInc: 8000 + 2000 * Level,
  NeedItem: `${GEAR_ITEM.runeDust}:${Level}`,
}));

export const Cfg_EquipBreak: Sample<'Cfg_EquipBreak_D'> = [
  ...range(5, 2).map((Quality) => ({ Type: BreakKind.Equipment, Quality, gain: GEAR_ITEM.silk })),
  ...range(3, 3).map((Quality) => ({ Type: BreakKind.Stone, Quality, gain: GEAR_ITEM.runeDust })),
].map(({ gain, ...row }) => ({
  ...row,
  CoinItem: `${ITEM.silver}:${200 * row.Quality}`,
  StoneItem: `${gain}:${row.Quality ** 2}`,
}));

export const Cfg_WordsFeature: Sample<'Cfg_WordsFeature_D'> = SOCKETS.map((Part) => ({
  Quality: 5,
  Part,
  FeaturePrefab: `${Object.values(FEATURE)[Part % 3]}`,
}));

export const Cfg_Attr_PetA = [
  ...pieces.map(({ Id, Quality, Star, EquipPart }) => setOf(Id, 2 * Quality ** 2 + 7 * Star, LEANINGS[EquipPart - 1])),
  ...runes.map(({ Id, Quality, EquipPart }) => setOf(Id, Quality ** 2, LEANINGS[EquipPart - 1])),
  ...strengthened.map(({ Part, Level }) =>
    setOf(strengthSet(Part, Level), (Part ? 5 : 60) * Level, LEANINGS[Part - 1]),
  ),
  ...range(Cfg_EquipSuit.length).map((level) => setOf(SETS.suit + level, 40 * level ** 2)),
];

const sold = [...pieces.filter(({ Star }) => Star <= 1), ...runes];

const materialShelf = shelf(
  MALL.materials,
  ITEM.jade,
  Object.values(GEAR_ITEM).map((item) => ({ item, price: item === GEAR_ITEM.silk ? 2 : 3 })),
);

export const Cfg_ShopCity = [
  ...materialShelf,
  ...alsoQuick(materialShelf, [GEAR_ITEM.silk, GEAR_ITEM.runeDust]),
  ...shelf(
    MALL.gear,
    ITEM.ingot,
    sold.map(({ Id, Quality }) => ({ item: Id, price: 5 * Quality ** 3 })),
  ).map((row) => ({ ...row, Sort: 100 + (row.Sort ?? 0) })),
];
