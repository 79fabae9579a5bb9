/*
 * Builds the tables for pet totems from one list of four, which gives each totem its id, slots and
 * a block of attribute ids. The unlock conditions, the bonuses for filling a totem, the attribute
 * sets and the upgrade costs are all derived from that list and the shared steps. Rows refer to
 * each other through computed ids, so a formula changed in one table must change in its partner
 * too.
 */
import type { Sample } from '#m/cfg/tables/index';
import { getQualityColorString } from '#m/uts/colors';
import { ConstItem } from '#s/m/bag/itemKinds';
import { PetFn } from '#s/m/pet/ids';
import { TOTEM_RULES, TotemCondition } from '#s/m/pet/totem/ids';
import { Cfg_Attr_Relation as weights } from './attributes';
import { fn, goods, range, setOf, settings } from './rows';
import { MALL, quickShop, shelf } from './shelves';

/**
 * Tags and items reuse the numbers 109310 and 109311, one as message ids and the other as item
 * ids.
 */
export const TOTEM_TAG = { locked: 109_310, placed: 109_311, notLent: 109_312, noneFree: 109_313, lendFull: 109_314 };
export const TOTEM_ITEM = { gear: 109_310, key: 109_311 };

const FIRST_ID = 109_300;
const TOP_GEAR = 10;
const MOVES_FROM = 3;
const RARITIES = ['普通', '精英', '史诗', '传说', '神话'];
/** Rarity and quality. */
const STEPS = [
  [1, 1],
  [2, 2],
  [3, 4],
  [5, 6],
];

/**
 * Slots go 2, 4, 6, 8 and attribute blocks 109300, 109310, 109320, 109330. The descriptions repeat
 * the numbers in `needs`, so edit both. An entry without `needs` gets unlock id 0 and no condition
 * row.
 */
const TOTEMS = [
  { name: '青木图腾', quality: 3, desc: '' },
  { name: '玄水图腾', quality: 4, desc: '45级解锁', needs: [TotemCondition.Level, 45] },
  { name: '烈焰图腾', quality: 5, desc: '通关30关', needs: [TotemCondition.Stage, 30] },
  { name: '天雷图腾', quality: 7, desc: '道具解锁', needs: [TotemCondition.Item, TOTEM_ITEM.key, 5] },
].map((totem, at) => ({ ...totem, id: at + 1, slots: 2 * (at + 1), attr: FIRST_ID + 10 * at }));

export const Cfg_Pet_Totem: Sample<'Cfg_Pet_Totem'> = TOTEMS.map(({ id, name, quality, desc, needs, slots, attr }) => ({
  TotemId: id,
  TotemName: name,
  TotemQuality: quality,
  MaxPetNum: slots,
  Attr: attr,
  ItemId: TOTEM_ITEM.gear,
  TagUI: `totem_tag_${id}`,
  TotemPicID: `totem_icon_${id}`,
  AnimId: `totem_${id}`,
  SPAnimId: `totem${id}`,
  Gear: MOVES_FROM,
  UnlockId: needs ? FIRST_ID + id : 0,
  UnlockDesc: desc,
}));

/**
 * Ids match `UnlockId` above: the second totem's condition is 109302, with level 45 and a second
 * parameter of 0. The empty array makes `flatMap` drop a totem without a condition.
 */
export const Cfg_LimitCondition: Sample<'Cfg_LimitCondition_Data'> = TOTEMS.flatMap(({ id, needs }) =>
  needs ? { Id: FIRST_ID + id, ConditionFunc: needs[0], Param1: needs[1], Param2: needs[2] ?? 0 } : [],
);

/**
 * The bonus asks for all slots filled. Its four sets take the ids right after the totem's own, so
 * the third totem uses 109321 to 109324.
 */
export const Cfg_Pet_Totem_Power: Sample<'Cfg_Pet_Totem_Power'> = TOTEMS.flatMap(({ id, slots, attr }) =>
  STEPS.map(([PetRarity, PetQuality], at) => ({
    TotemId: id,
    AttrId: attr + at + 1,
    PetRarity,
    PetQuality,
    PetNum: slots,
    Desc: `上阵${slots}只${RARITIES[PetRarity - 1]}及以上的${getQualityColorString(PetQuality)}宠物`,
  })),
);

/**
 * Adds the fight value: the first three attributes, each times its weight, summed and rounded
 * down. An attribute without a weight counts as 0.
 */
function valuedSet(id: number, size: number) {
  const set = setOf(id, size);
  const weightOf = (type: number) => weights.find(({ Id }) => Id === type)?.FightValue ?? 0;
  const worth = [set.Attr_1, set.Attr_2, set.Attr_3].reduce((sum, value, at) => sum + value * weightOf(at + 1), 0);
  return { ...set, FightValue: Math.floor(worth) };
}

/**
 * The third totem, with 6 slots, gets size 60 for itself and 60, 120, 180 and 240 for the steps.
 */
export const Cfg_Attr_Pet: Sample<'Cfg_Attr_Pet_Data'> = TOTEMS.flatMap(({ slots, attr }) => [
  valuedSet(attr, 10 * slots),
  ...STEPS.map((_, at) => valuedSet(attr + at + 1, 10 * slots * (at + 1))),
]);

/**
 * Rows carry the totem's quality instead of its id, so no two totems may share a quality. Costs
 * per level are 2 to 20 for the first totem and 5 to 50 for the fourth.
 */
export const Cfg_Pet_Totem_Gear: Sample<'Cfg_Pet_Totem_Gear'> = TOTEMS.flatMap(({ id, quality }) =>
  range(TOP_GEAR).map((Gear) => ({ Quality: quality, Gear, NeedNum: (id + 1) * Gear, Attr: 10_000 * Gear })),
);

export const Cfg_Pet_Totem_Config: Sample<'Cfg_Pet_Totem_Config'> = settings({ HelpPetMax: 3, HelpPetUsers: 2 });

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  goods(TOTEM_ITEM.gear, '附灵石', TOTEM_ITEM.gear, 4, '为图腾附灵，可提升图腾自身的属性。'),
  goods(TOTEM_ITEM.key, '天雷符印', TOTEM_ITEM.key, 6, '集齐5枚可解锁天雷图腾。'),
];

/**
 * The key's item text states the five pieces that the fourth totem's condition asks for.
 */
const PRICES = { [TOTEM_ITEM.gear]: 30, [TOTEM_ITEM.key]: 400 };

export const Cfg_ShopCity = [
  ...quickShop(PRICES),
  ...shelf(
    MALL.materials,
    ConstItem.Coin4,
    Object.entries(PRICES).map(([item, price]) => ({ item: Number(item), price })),
  ),
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [fn(PetFn.totems, '宠物图腾', 35)];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: TOTEM_TAG.locked, MSG: '尚未达到图腾的解锁条件' },
  { Id: TOTEM_TAG.placed, MSG: '该宠物已在图腾中上阵' },
  { Id: TOTEM_TAG.notLent, MSG: '该宠物已不在外援之列' },
  { Id: TOTEM_TAG.noneFree, MSG: '没有可上阵的宠物' },
  { Id: TOTEM_TAG.lendFull, MSG: '外援位已满' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: TOTEM_RULES,
    MSG: [
      '1. 在图腾的阵位中放入宠物，数量、稀有度和品质达标即可激活图腾之力，为角色增加属性。',
      '2. 放入图腾不影响宠物出战；每只宠物只能放入一个阵位。',
      '3. 家族成员的外援宠物也可放入，对方收回后自动下阵。',
      `4. 附灵可提升图腾自身的属性，达到${MOVES_FROM}级后图腾显灵。`,
    ].join('\n'),
  },
];
