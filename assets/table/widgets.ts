/** Runes with their features and sockets, and the caskets whose looks can be previewed. */
import type { Row, Sample } from '#m/cfg/tables/index';
import { ItemType } from '#s/m/bag/itemKinds';
import { ITEM, SOURCE } from './items';
import { MALL, shelf } from './shelves';

type ItemRow = Partial<Row<'Cfg_Item_Data'>> & { Id: number };

export const WIDGET_ITEM = { fireRune: 104_001, waterRune: 104_002, robeCasket: 104_003, ridingCasket: 104_004 };
export const FEATURE = { fierce: 104_011, steadfast: 104_012, vital: 104_013 };

const RUNE_KIND = 104_000;
const SET_PART = 1;
const FromID = String(SOURCE.shop);
/** The items of the skins in each casket. */
const CASKETS = {
  [WIDGET_ITEM.robeCasket]: [108_060, 108_061, 108_062, 108_063],
  [WIDGET_ITEM.ridingCasket]: [108_081, 108_082, 108_101, 108_102, 108_121],
};

function rune(Id: number, Name: string, Quality: number, EquipPart: number, words: string): ItemRow {
  const Description = `${words}可镶嵌在合体天仙的装备上。`;
  const row = { Id, Name, Quality, EquipPart, Description, FromID, PicID: `${Id}`, AttrId: Id };
  return { ...row, Type: ItemType.Rune, TypeDes: RUNE_KIND, SellCon: `3:${500 * Quality}` };
}

function casket(Id: number, Name: string, PicID: string, Description: string): ItemRow {
  const ShowItemShape = CASKETS[Id].map((item) => `1:${item}:0:0`).join('|');
  const row = { Id, Name, PicID, Description, FromID, ShowItemShape, ShowItemShapeTBName: '预览' };
  return { ...row, Quality: 5, Type: 3, TypeDes: 3, IsPlie: 1, ItemSort: 40, UseDropId: Id };
}

export const Cfg_Item: ItemRow[] = [
  rune(WIDGET_ITEM.fireRune, '离火符石', 4, 1, '石上的符文灼灼如火，'),
  rune(WIDGET_ITEM.waterRune, '坎水符石', 3, 2, '石中隐隐有潮声，'),
  casket(WIDGET_ITEM.robeCasket, '霓裳宝匣', `${WIDGET_ITEM.robeCasket}`, '织女所制的四套仙衣，尽在匣中。'),
  casket(
    WIDGET_ITEM.ridingCasket,
    '云游宝匣',
    `${WIDGET_ITEM.ridingCasket}`,
    '坐骑、羽翼与神兵，云游四海所需一应俱全。',
  ),
];

export const Cfg_ShopCity = [
  ...shelf(MALL.materials, ITEM.jade, [
    { item: WIDGET_ITEM.fireRune, price: 120 },
    { item: WIDGET_ITEM.waterRune, price: 60 },
  ]),
  ...shelf(MALL.looks, ITEM.jade, [
    { item: WIDGET_ITEM.robeCasket, price: 1680, weekly: 1 },
    { item: WIDGET_ITEM.ridingCasket, price: 1980, weekly: 1 },
  ]),
];

export const Cfg_Item_Map: Sample<'Cfg_Item_Map_Data'> = [{ Id: RUNE_KIND, Desc: '符石' }];

export const Cfg_Drop = Object.entries(CASKETS).flatMap(([id, items]) =>
  items.map((DropItemId) => ({ DropId: Number(id), DropItemId, DropNum: 1 })),
);

export const Cfg_Attribute = [
  { Id: WIDGET_ITEM.fireRune, Attr_2: 45 },
  { Id: WIDGET_ITEM.waterRune, Attr_1: 480 },
  { Id: FEATURE.fierce, Attr_2: 30 },
  { Id: FEATURE.steadfast, Attr_3: 25 },
  { Id: FEATURE.vital, Attr_1: 300 },
];

export const Cfg_Feature: Sample<'Cfg_Feature_Data'> = [
  { Id: FEATURE.fierce, Name: '锋锐', ObjType: SET_PART, ObjId: FEATURE.fierce },
  { Id: FEATURE.steadfast, Name: '坚韧', ObjType: SET_PART, ObjId: FEATURE.steadfast },
  { Id: FEATURE.vital, Name: '长生', ObjType: SET_PART, ObjId: FEATURE.vital },
];

export const Cfg_WordsFeature: Sample<'Cfg_WordsFeature_D'> = [
  { Quality: 4, Part: 1, FeaturePrefab: `${FEATURE.fierce}|${FEATURE.steadfast}` },
  { Quality: 3, Part: 2, FeaturePrefab: `${FEATURE.vital}` },
];

export const Cfg_EquipMosaic: Sample<'Cfg_EquipMosaic_D'> = [
  { Socket: 1, Quality: 1 },
  { Socket: 2, Quality: 2 },
  { Socket: 3, Quality: 3 },
  { Socket: 4, Quality: 4 },
  { Socket: 5, Quality: 5, Star: 2 },
];
