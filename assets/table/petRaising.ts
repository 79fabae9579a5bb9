/*
 * Supplies the tables for raising pets: function entries, conversion costs, the book recipe,
 * materials, shop offers, messages and rules. Most rows are written out, but the materials' prices
 * stand in one object that feeds two shops and the exported list of material ids. The recipe's
 * result is looked up in the pet skill table at load, so it follows that table's order.
 */
import type { Sample } from '#m/cfg/tables/index';
import { ConstItem } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { LobbySlot } from '#s/m/main/functionIds';
import { PetFn } from '#s/m/pet/ids';
import { RULES } from '#s/m/pet/kinds';
import { Cfg_Pet2Skill, PET_ITEM } from './pet';
import { fn, goods, range } from './rows';
import { MALL, quickShop, shelf } from './shelves';

/**
 * Each tag is the id of a message in `Cfg_Msg` below, so a new one needs a row there.
 */
export const RAISING_TAG = {
  needsRebirth: 109_010,
  notAtStageEnd: 109_011,
  wrongSecondaries: 109_012,
  known: 109_013,
  tooManyLocks: 109_014,
  nothingToUndo: 109_015,
  awakened: 109_016,
  listFull: 109_017,
};

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(PetFn.devour, '宠物吞噬', 12),
  fn(PetFn.skills, '宠物技能', 14),
  fn(PetFn.wash, '宠物洗炼', 10),
  fn(PetFn.rebirth, '宠物转生', 20),
  fn(PetFn.recycling, '宠物回收', 15),
  fn(PetFn.undoAwakening, '觉醒回退', 60),
  fn(PetFn.conversion, '神宠转换', 60),
  fn(PetFn.composing, '秘籍合成', 14),
  fn(FuncType.DSGL, '宠物进阶', 40),
];

export const Cfg_Guide: Sample<'Cfg_Guide_Data'> = [
  { FuncId: FuncType.Pet, Level: 8, Pos: LobbySlot.pet, Tips: '让灵宠随你出战', GuideType: 1 },
];

/**
 * Covers levels 3 to 7. Up to 5 the cost is as many divine souls as the level; from 6 on it is
 * holy souls, 6 - 4 = 2 and 7 - 4 = 3. The items' descriptions repeat these ranges.
 */
export const Cfg_Pet2Exchange: Sample<'Cfg_Pet2Exchange'> = range(5, 3).map((Awaken) => ({
  Awaken,
  Cost: Awaken <= 5 ? `${PET_ITEM.divineSoul}:${Awaken}` : `${PET_ITEM.holySoul}:${Awaken - 4}`,
}));

/**
 * Yields the last skill book of quality 2 in the table, so a book of that quality appended there
 * becomes the new result. Without one the item id is undefined.
 */
const COMPOSED_BOOK = {
  ItemId: Cfg_Pet2Skill.findLast(({ Quality }) => Quality === 2)?.ItemId,
  NeedItem: `${PET_ITEM.page}:12|${PET_ITEM.ink}:1`,
};
/**
 * The bag and the composing list share the same recipe object, which keeps their costs equal.
 */
export const Cfg_BagStick: Sample<'Cfg_BagStick'> = [COMPOSED_BOOK];
export const Cfg_Stick: Sample<'Cfg_Stick_Data'> = [COMPOSED_BOOK];

const material = (id: number, name: string, quality: number, words: string) => goods(id, name, id, quality, words);
/**
 * Spread over the page and the ink only, as these are the two ingredients of the recipe; it gives
 * them the composing function.
 */
const COMPOSES = { ClientFunc: PetFn.composing };

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  material(PET_ITEM.fineDew, '超级金柳露', 5, '用于洗炼神兽，提升加倍，洗满后必定变异。'),
  material(PET_ITEM.divinePill, '提品神丹', 5, '无需副宠，即可提升宠物的品质。'),
  { ...material(PET_ITEM.page, '秘籍残页', 3, '回收宠物秘籍所得，可与灵墨合成高级秘籍。'), ...COMPOSES },
  { ...material(PET_ITEM.ink, '灵墨', 4, '可与秘籍残页合成高级秘籍。'), ...COMPOSES },
  material(PET_ITEM.divineSoul, '神魂', 5, '用于转换星耀3-5级的神宠。'),
  material(PET_ITEM.holySoul, '圣魂', 6, '用于转换星耀6-7级的神宠。'),
];

/**
 * A new material needs a price here and a row in `Cfg_Item`; the shops and `RAISING_MATERIALS`
 * then pick it up.
 */
const PRICES = {
  [PET_ITEM.fineDew]: 120,
  [PET_ITEM.divinePill]: 150,
  [PET_ITEM.page]: 50,
  [PET_ITEM.ink]: 200,
  [PET_ITEM.divineSoul]: 500,
  [PET_ITEM.holySoul]: 1500,
};
/**
 * Object keys are strings, so they are turned back into numeric item ids.
 */
export const RAISING_MATERIALS = Object.keys(PRICES).map(Number);

export const Cfg_ShopCity = [
  ...quickShop(PRICES),
  ...shelf(
    MALL.materials,
    ConstItem.Coin4,
    Object.entries(PRICES).map(([item, price]) => ({ item: Number(item), price })),
  ),
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: RAISING_TAG.needsRebirth, MSG: '宠物已达到本阶段最高等级' },
  { Id: RAISING_TAG.notAtStageEnd, MSG: '宠物等级不足，无法转生' },
  { Id: RAISING_TAG.wrongSecondaries, MSG: '副宠的品质或数量不符' },
  { Id: RAISING_TAG.known, MSG: '宠物已学会该技能' },
  { Id: RAISING_TAG.tooManyLocks, MSG: '锁定的技能已达上限' },
  { Id: RAISING_TAG.nothingToUndo, MSG: '该宠物没有可返还的内容' },
  { Id: RAISING_TAG.awakened, MSG: '请先回退该宠物的觉醒' },
  { Id: RAISING_TAG.listFull, MSG: '宠物栏空位不足' },
];

/**
 * Numbers the lines by position, so rules can be added or moved without renumbering the text by
 * hand.
 */
const rules = (...lines: string[]) => lines.map((line, at) => `${at + 1}.${line}`).join('\n');

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: RULES.pets,
    MSG: rules(
      '出战的宠物与你并肩作战，其战力计入总战力。',
      '喂食灵兽丹可提升等级，升到本阶段的最高等级后可以转生。',
      '洗炼可提升资质与成长，全部洗满后继续洗炼有几率变异。',
      '锁定的宠物不会被吞噬或放生。',
    ),
  },
  {
    Id: RULES.devour,
    MSG: rules(
      '选择一只主宠和若干只同品质的副宠，吞噬后主宠品质提升一级。',
      '品质越高，基础属性与资质上限越高；稀有度决定可达到的最高品质。',
      '副宠会被消耗，可在回收中拆解取回。',
    ),
  },
];
