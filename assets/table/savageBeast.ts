import type { Sample } from '#m/cfg/tables/index';
import { gPName } from '#m/uts/gameTexts';
import { WHOLE } from '#m/uts/numbers';
import { BagFn, StickType } from '#s/m/bag/ids';
import { EQUIPMENT_DETAIL, EquipType, ItemType } from '#s/m/bag/itemKinds';
import { FUNCTION } from '#s/m/main/functionIds';
import { AWAKENING, BEAST_PARTS } from '#s/m/role/beast/kinds';
import { RoleFn } from '#s/m/role/ids';
import { ShopTab } from '#s/m/shop/ids';
import { ITEM, SOURCE } from './items';
import { fn, range } from './rows';
import { MALL, quickShop, shelf } from './shelves';

type ItemRow = Sample<'Cfg_Item_Data'>[number];

export const BEAST_ITEM = {
  blood: 107_440,
  scroll: 107_441,
  spirit: 107_442,
  starStone: 107_443,
  shard: 107_444,
  choice: 107_445,
};
export const pieceId = (beast: number, part: number) => 107_394 + 5 * beast + part;
export const soulId = (beast: number) => 107_429 + beast;
export const chestId = (beast: number) => 107_434 + beast;

const BY_COMBINING = 107_400;
const BY_DECOMPOSING = 107_401;
const BEAST_DETAIL = 19;
/** With a beast's id: its chest, which the mall sells. */
const BY_CHEST = 107_410;
const SETS = { own: 10_740_000, awake: 10_740_010, level: 10_740_100 };
const SKILL_LEVELS = 10;
/** Of the piece's own attributes, with the first level and each further one. */
const SKILL_PERCENT = { first: 20, further: 10 };
/** One set for each level. */
const skillSetId = (beast: number, part: number) => 10_742_000 + 100 * beast + 10 * part;
const LEVELS = range(30);

/** Its awakening raises one attribute by a percentage. */
const BEASTS = [
  { name: '长右', quality: 3, from: 0, skill: '洪涛之兆', raises: ['生命', 51, 2] },
  { name: '犀渠', quality: 4, from: 1_000_000, skill: '苍甲不破', raises: ['防御', 53, 3] },
  { name: '化蛇', quality: 4, from: 2_000_000, skill: '鸣蛇噬浪', raises: ['攻击', 52, 3] },
  { name: '天狗', quality: 5, from: 3_020_000, skill: '吞天蚀月', raises: ['生命', 51, 5] },
  { name: '龙鲤', quality: 5, from: 4_000_000, skill: '一跃化龙', raises: ['攻击', 52, 5] },
].map((beast, at) => ({ ...beast, id: at + 1 }));

/** By part: the skill's name, and the health, attack and defence of the piece. */
const PARTS = [
  ['坚鳞', 600, 0, 40],
  ['撼岳', 300, 30, 20],
  ['慑魂', 500, 40, 0],
  ['裂空', 0, 70, 15],
  ['噬血', 200, 70, 0],
] as const;

const setOf = (Id: number, [, hp, attack, defence]: readonly [unknown, number, number, number], factor: number) => ({
  Id,
  Attr_1: Math.round(hp * factor),
  Attr_2: Math.round(attack * factor),
  Attr_3: Math.round(defence * factor),
});
const skillId = (beast: number, part: number) => 107_400 + 10 * beast + part;

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [fn(RoleFn.beasts, '凶兽', 45)];

export const Cfg_Beast: Sample<'Cfg_Beast'> = BEASTS.map(({ id, name, quality, from }) => ({
  Id: id,
  Name: name,
  Quality: quality,
  Condition: from,
  Attr: SETS.own + id,
  Icon: String(id),
  UnlockItem: String(soulId(id)),
  StarItemId: BEAST_ITEM.spirit,
  SpineId: 7500 + id,
  ShowId: 7500 + id,
  EquipId: BEAST_PARTS.map((part) => pieceId(id, part)).join('|'),
}));

export const Cfg_BeastStar: Sample<'Cfg_BeastStar'> = range(5).map((Star) => ({
  Star,
  Cost: 5 * Star,
  AttrInc: WHOLE + 4000 * Star,
}));

export const Cfg_BeastEquipStar: Sample<'Cfg_BeastEquipStar'> = range(5).map((Star) => ({
  Star,
  AttrInc: WHOLE + 5000 * (Star - 1),
  RepAttrInc: Star === 5 ? '2:35000' : '',
  NeedItem: Star > 2 ? `${BEAST_ITEM.starStone}:${2 * Star}` : '',
}));

export const Cfg_BeastEquipLevel: Sample<'Cfg_BeastEquipLevel'> = LEVELS.map((Level) => ({
  Level,
  // For all pieces of that level at once.
  NeedItem: `${BEAST_ITEM.blood}:${10 * Level}`,
  AttrId: SETS.level + Level,
}));

export const Cfg_BeastSkill: Sample<'Cfg_BeastSkill'> = BEASTS.flatMap(({ id, quality, skill }) => {
  const common = (Part: number) => ({
    Id: skillId(id, Part),
    SkillId: skillId(id, Part),
    BeastId: id,
    Part,
    Quality: quality,
  });
  return [
    { ...common(AWAKENING), SkillName: skill, IconID: skillId(id, AWAKENING), MaxLevel: 1, AttrId: SETS.awake + id },
    ...BEAST_PARTS.map((part) => ({
      ...common(part),
      SkillName: PARTS[part - 1][0],
      IconID: skillId(0, part),
      MaxLevel: SKILL_LEVELS,
      AttrId: skillSetId(id, part),
      EquipAttrAddBaseShow: 100 * SKILL_PERCENT.first,
      EquipAttrAddShow: 100 * SKILL_PERCENT.further,
      NeedItem: BEAST_ITEM.scroll,
      CostBase: id,
      CostAdd: id,
    })),
  ];
});

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = BEASTS.map(({ id, name, skill, raises: [what, , percent] }) => ({
  SkillId: skillId(id, AWAKENING),
  SkillName: skill,
  SkillDesc: `${name}觉醒，凶威加身，角色${what}提升${percent}%`,
  SkillType: 2,
  SkillIconID: skillId(id, AWAKENING),
}));

export const Cfg_Attribute = [
  ...BEASTS.flatMap(({ id, raises: [, type, percent] }) => [
    setOf(SETS.own + id, ['', 2000, 200, 150], id),
    { Id: SETS.awake + id, [`Attr_${type}`]: 100 * Number(percent) },
    ...BEAST_PARTS.map((part) => setOf(pieceId(id, part), PARTS[part - 1], id)),
  ]),
  ...BEASTS.flatMap(({ id }) =>
    BEAST_PARTS.flatMap((part) =>
      range(SKILL_LEVELS).map((level) => {
        const percent = SKILL_PERCENT.first + SKILL_PERCENT.further * (level - 1);
        return setOf(skillSetId(id, part) + level - 1, PARTS[part - 1], (id * percent) / 100);
      }),
    ),
  ),
  ...LEVELS.map((level) => setOf(SETS.level + level, ['', 40, 4, 3], level)),
];

export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: BY_COMBINING, Desc: '元神合成', FuncId: BagFn.combine, FuncParam: String(StickType.beastSouls) },
  { Id: BY_DECOMPOSING, Desc: '分解凶兽装备', FuncId: BagFn.breakBeast },
  ...BEASTS.map(({ id, name }) => ({
    Id: BY_CHEST + id,
    Desc: `${name}装备箱`,
    FuncId: FUNCTION.shop,
    FuncParam: String(ShopTab.ingots),
  })),
];

/** Id, name, quality, price in ingots, description. */
const MATERIALS: [number, string, number, number, string][] = [
  [BEAST_ITEM.blood, '凶兽精血', 3, 5, '至今仍在沸腾，强化凶兽装备时所需。'],
  [BEAST_ITEM.scroll, '御兽秘卷', 4, 30, '上古御兽师的手记，提升凶兽技能时所需。'],
  [BEAST_ITEM.spirit, '凶兽精魄', 5, 60, '凶性所凝，凶兽升星时所需。'],
  [BEAST_ITEM.starStone, '凶星石', 4, 30, '凶兽装备升至3星及以上时所需。'],
  [BEAST_ITEM.shard, '元神碎片', 3, 20, '集齐后可合成凶兽的元神。'],
];

const stack = (Id: number, Name: string, Quality: number, Description: string, more: ItemRow = {}): ItemRow => ({
  Id,
  Name,
  Quality,
  Description,
  PicID: String(Id),
  Type: 2,
  TypeDes: 2,
  IsPlie: 1,
  ItemSort: 10,
  FromID: String(SOURCE.shop),
  ...more,
});
const box = (UseDropId: number, Type: number) => ({ Type, UseDropId, TypeDes: 3, ItemSort: 40 });

export const Cfg_Item: ItemRow[] = [
  ...MATERIALS.map(([id, name, quality, , words]) =>
    stack(id, name, quality, words, id === BEAST_ITEM.blood ? { FromID: `${BY_DECOMPOSING}|${SOURCE.shop}` } : {}),
  ),
  stack(BEAST_ITEM.choice, '凶兽自选箱', 5, '打开后可任选一种凶兽培养材料。', box(BEAST_ITEM.choice, ItemType.Choice)),
  ...BEASTS.flatMap(({ id, name, quality }) => [
    stack(soulId(id), `${name}元神`, quality, `封印着${name}的元神，可解锁凶兽${name}。`, {
      DetailType: BEAST_DETAIL,
      DetailId: id,
      NeedNum: 1,
      FromID: String(BY_COMBINING),
      ShowItemShape: `1:${soulId(id)}:0:0`,
      ClientFunc: RoleFn.beasts,
    }),
    stack(chestId(id), `${name}装备箱`, quality, `装有${name}的全套五件装备。`, box(chestId(id), 3)),
    ...BEAST_PARTS.map((part) => ({
      Id: pieceId(id, part),
      Name: name + gPName(part, EquipType.Beast),
      PicID: String(pieceId(id, part)),
      Type: ItemType.Equipment,
      DetailType: EQUIPMENT_DETAIL,
      EquipType: EquipType.Beast,
      Quality: quality,
      Star: 1,
      ObjType: RoleFn.beasts,
      ObjId: id,
      EquipPart: part,
      AttrId: pieceId(id, part),
      FromID: String(BY_CHEST + id),
    })),
  ]),
];

export const Cfg_Drop = [
  ...BEASTS.flatMap(({ id }) =>
    BEAST_PARTS.map((part) => ({ DropId: chestId(id), DropItemId: pieceId(id, part), DropNum: 1 })),
  ),
  ...MATERIALS.map(([DropItemId, , , price]) => ({ DropId: BEAST_ITEM.choice, DropItemId, DropNum: 300 / price })),
];

export const Cfg_StickType: Sample<'Cfg_StickType'> = [
  { Type: StickType.beasts, Title: '凶兽', GN: RoleFn.beasts },
  { Type: StickType.beastSouls, Title: '凶兽元神', P: StickType.beasts },
];

export const Cfg_Stick: Sample<'Cfg_Stick_Data'> = BEASTS.map(({ id, name }) => ({
  ItemId: soulId(id),
  Type: StickType.beasts,
  Type2: StickType.beastSouls,
  Desc: `${name}元神`,
  NeedItem: `${BEAST_ITEM.shard}:${10 * id}`,
}));

export const Cfg_BagEquipBreak: Sample<'Cfg_BagEquipBreak'> = [3, 4, 5].map((Quality) => ({
  Type: EquipType.Beast,
  Quality,
  Gain: `${BEAST_ITEM.blood}:${5 * (Quality - 2)}|${ITEM.silver}:${500 * Quality}`,
}));

export const Cfg_ShopCity = [
  ...quickShop(Object.fromEntries(MATERIALS.map(([id, , , price]) => [id, price]))),
  ...shelf(MALL.supplies, ITEM.ingot, [
    ...MATERIALS.map(([item, , , price]) => ({ item, price })),
    ...BEASTS.map(({ id }) => ({ item: chestId(id), price: 500 * id })),
    { item: BEAST_ITEM.choice, price: 280, daily: 3 },
  ]),
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: 20100,
    MSG: [
      '1. 角色达到指定转数，消耗元神即可解锁凶兽。',
      '2. 穿戴全部5件装备后凶兽觉醒，获得觉醒技能，并可幻化随行。',
      '3. 强化等级和技能属于部位，更换装备后依然保留。',
      '4. 3件同星级的同名装备可升星为1件。',
    ].join('<br/>'),
  },
];
