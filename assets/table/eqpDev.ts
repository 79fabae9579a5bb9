import type { Sample } from '#m/cfg/tables/index';
import { WHOLE } from '#m/uts/numbers';
import { ConstItem, EQUIPMENT_DETAIL, EquipType, ItemType } from '#s/m/bag/itemKinds';
import { ForgeFn } from '#s/m/eqpDev/ids';
import {
  countTo,
  GEM_NAMES,
  GEM_TYPES,
  GOD_RUNES,
  PARTS,
  RISEN_QUALITY,
  RUNES,
  SLOTS,
  SOULS,
  SUIT_STEPS,
  TOP_GEM_LEVEL,
} from '#s/m/eqpDev/kinds';
import { FuncType } from '#s/m/grade/FuncType';
import { LobbySlot } from '#s/m/main/functionIds';
import { Cfg_Item as baseItems, Cfg_Attribute as baseSets, gearId, ITEM, tierOfRebirth } from './items';
import { fn, settings } from './rows';
import { MALL, quickShop, shelf } from './shelves';

type ItemRow = Sample<'Cfg_Item_Data'>[number] & { Id: number };
type Amounts = Record<`Attr_${number}`, number>;

const REBIRTHS = countTo(3);
const STARS = countTo(5, 2);
const ATTR_NAMES: Record<number, string> = { 1: '生命', 2: '攻击', 3: '防御' };
const PART_NAMES = ['武器', '护肩', '护腕', '项链', '戒指', '头盔', '衣服', '腰带', '裤子', '鞋子'];
const SOURCE = { shop: 4, build: 107_300, starUp: 107_301, gems: 107_302, runes: 107_303 };

export const FORGE_ITEM = {
  fragment: 107_300,
  buildStone: 107_301,
  starStone: 107_302,
  goldSand: 107_303,
  divineIron: 107_304,
  divineCore: 107_305,
};
export const soulStone = (soul: number) => 107_305 + soul;
export const runeId = (level: number) => 107_310 + level;
const FIRST_GEMS: Record<number, number> = { 1: ITEM.emerald, 2: ITEM.ruby, 3: ITEM.sapphire };
export const gemId = (type: number, level: number) => (level === 1 ? FIRST_GEMS[type] : 107_304 + type * 15 + level);
/** A red piece that needs a rebirth. */
export const risenId = (reborn: number, star: number, part: number) =>
  gearId(tierOfRebirth(reborn), part, RISEN_QUALITY) + (star > 1 ? star * 10_000 : 0);

const sets: ({ Id: number } & Amounts)[] = [];
let lastSetId = 10_730_000;

/** Files an attribute set, and answers its id. */
function setOf(amounts: Amounts, Id = ++lastSetId): number {
  sets.push({ ...amounts, Id });
  return Id;
}

const even = (points: number) => setOf({ Attr_1: points * 10, Attr_2: points, Attr_3: Math.ceil(points * 0.8) });
const attacks = (part: number) => [1, 3, 4, 5].includes(part);
const ofPart = (part: number, points: number) =>
  setOf({ Attr_1: points * 10, [attacks(part) ? 'Attr_2' : 'Attr_3']: points });

function timesSet(id: number, factor: number): Amounts {
  const amounts = Object.entries(baseSets.find(({ Id }) => Id === id) ?? {}).filter(([key]) => key !== 'Id');
  return Object.fromEntries(amounts.map(([key, amount]) => [key, Math.round(amount * factor)]));
}

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(ForgeFn.forge, '锻造', 12, { Pos2: LobbySlot.forge }),
  fn(ForgeFn.strengthen, '强化', 12),
  fn(ForgeFn.inlay, '镶嵌', 15),
  fn(ForgeFn.gems, '宝石合成', 15),
  fn(ForgeFn.wash, '洗炼', 20),
  fn(ForgeFn.refine, '炼器', 25),
  fn(ForgeFn.runes, '神符合成', 25),
  fn(ForgeFn.build, '打造', 30),
  fn(ForgeFn.starUp, '升星', 0, { Reborn: 1 }),
  fn(ForgeFn.soul, '铸魂', 0, { Reborn: 2 }),
  fn(ForgeFn.gilding, '镀金', 0, { Reborn: 3 }),
  fn(ForgeFn.divine, '神锻', 0, { Reborn: 3, Break: 3 }),
];

export const Cfg_Guide: Sample<'Cfg_Guide_Data'> = [
  { FuncId: ForgeFn.strengthen, Level: 12, Pos: LobbySlot.forge, Tips: '强化装备，提升战力' },
];

export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: SOURCE.build, Desc: '装备打造', FuncId: ForgeFn.build },
  { Id: SOURCE.starUp, Desc: '装备升星', FuncId: ForgeFn.starUp },
  { Id: SOURCE.gems, Desc: '宝石合成', FuncId: ForgeFn.gems },
  { Id: SOURCE.runes, Desc: '神符合成', FuncId: ForgeFn.runes },
];

export const Cfg_EquipConfig: Sample<'Cfg_EquipConfig'> = settings({
  GodRneLv: 3,
  ForgeStone: 5,
  ForgeFree: 3,
  ForgeJade: 50,
  ShenDuanDuJinLv: 2,
});

// Strengthening and refining

export const Cfg_EquipPart: Sample<'Cfg_EquipPart_Data'> = PARTS.map((Part) => ({
  Part,
  StrengthAttrId: ofPart(Part, 3),
  ForgeReborn: Math.floor((Part - 1) / 3),
}));

export const Cfg_EquipReborn: Sample<'Cfg_EquipReborn_Data'> = [0, ...REBIRTHS].map((Reborn) => ({
  Reborn,
  MaxStrength: 30 + 10 * Reborn,
  MaxSteel: 8 + 4 * Reborn,
  Sockets: Math.min(3 + Reborn, SLOTS.length),
}));

export const Cfg_EquipStrength: Sample<'Cfg_EquipStrength_Data'> = countTo(59, 0).map((Level) => ({
  Level,
  Coin: 200 * (Level + 1),
  Stone: 1 + Level,
}));

export const Cfg_EquipStrengthSuit: Sample<'Cfg_EquipStrengthSuit_Data'> = countTo(12).map((Id) => ({
  Id,
  Level: 5 * Id,
  AttrId: even(25 * Id),
}));

const RUNE_LEVELS = countTo(7);

export const Cfg_Equip_Steel: Sample<'Cfg_Equip_Steel_Data'> = countTo(20).map((Id) => ({
  Id,
  AttrAdd: 500 * Id,
  Rate: Math.max(2000, WHOLE - 800 * (Id - 1)),
  Item: `${ConstItem.LianQiJingHua}:${1 + Id}`,
  GoldItem: `${runeId(Math.ceil(Id / 3))}:1`,
}));

export const Cfg_Equip_SteelSuit: Sample<'Cfg_Equip_SteelSuit_Data'> = [1, 5, 10, 15, 20].map((Level) => ({
  Level,
  Attr: even(20 * Level),
}));

// Washing

export const Cfg_EquipForge: Sample<'Cfg_EquipForge_Data'> = countTo(12).flatMap((Level) =>
  [1, 2, 3].map((AttrKey) => ({
    Level,
    AttrKey,
    AttrName: ATTR_NAMES[AttrKey],
    MaxValue: (AttrKey === 1 ? 200 : 20) * (Level + 1),
  })),
);

export const Cfg_EquipForgeLevel: Sample<'Cfg_EquipForgeLevel_Data'> = countTo(11).map((Level) => ({
  Level,
  Quality: Level < 6 ? 3 : 4,
}));

export const Cfg_EquipForgeSlot: Sample<'Cfg_EquipForgeSlot_Data'> = SLOTS.map((Slot) => ({
  Slot,
  Vip: [0, 0, 0, 0, 6][Slot - 1],
  LockCost: `${ITEM.ingot}:${10 * Slot ** 2}`,
}));

// Gems and runes

const GEMS = GEM_TYPES.flatMap((Type) =>
  countTo(TOP_GEM_LEVEL).map((Level) => ({ Id: gemId(Type, Level), Type, Level })),
);
const HIGHER_GEMS = GEMS.filter(({ Level }) => Level > 1);

export const Cfg_EquipStone: Sample<'Cfg_EquipStone_Data'> = GEMS;
export const Cfg_EquipSocket: Sample<'Cfg_EquipSocket_Data'> = SLOTS.map((Socket) => ({
  Socket,
  Reborn: Math.max(0, Socket - 3),
}));
export const Cfg_EquipPosStone: Sample<'Cfg_EquipPosStone_Data'> = PARTS.map((Part) => ({
  Part,
  Stone: attacks(Part) ? 2 : Part % 2 ? 1 : 3,
}));

export const Cfg_Stick: Sample<'Cfg_Stick_Data'> = [
  ...HIGHER_GEMS.map(({ Id, Type, Level }) => ({
    ItemId: Id,
    Type: ItemType.Gem,
    Type2: ItemType.Gem * 100 + Type,
    NeedItem: `${gemId(Type, Level - 1)}:3`,
    Desc: `${Level}级${GEM_NAMES[Type]}`,
    // The forge invites to it, once no socket is empty.
    RedPoint: 1,
  })),
  ...RUNE_LEVELS.slice(1).map((Level) => ({
    ItemId: runeId(Level),
    Type: RUNES,
    Type2: GOD_RUNES,
    Level,
    NeedItem: `${runeId(Level - 1)}:3`,
    Desc: `${Level}级神符`,
    RateShow: WHOLE,
  })),
];

// Souls

const SOUL_NAMES = ['凡魂', '灵魂', '仙魂', '神魂'];
const SOUL_LEVELS = countTo(10, 0);
/** `percent` is the damage that a role is spared who wears so many pieces of the soul. */
export const SOUL_SUITS = SOULS.flatMap((soul) =>
  [2, 5, 10].map((pieces, at) => ({ id: 107_300 + soul * 10 + at, soul, pieces, percent: soul * (at + 1) })),
);

export const Cfg_Equip_ZhuHun: Sample<'Cfg_Equip_ZhuHun_Data'> = SOULS.flatMap((soul) =>
  SOUL_LEVELS.map((Level) => ({
    MingHunID: soul,
    Level,
    MingHunName: SOUL_NAMES[soul - 1],
    AttrId: Level && even(8 * soul * Level),
    HunShiItemID: soulStone(soul),
    NeedHunShi: 2 + 2 * Level,
  })),
);

export const Cfg_Equip_ZhuHun_Suit: Sample<'Cfg_Equip_ZhuHun_Suit_Data'> = SOUL_SUITS.map(({ id, soul, pieces }) => ({
  SuitId: id,
  MingHunID: soul,
  EquipNum: pieces,
  SuitName: `${SOUL_NAMES[soul - 1]}套装`,
  AttrId: SOUL_LEVELS.slice(1)
    .map((level) => `${level}:${even(5 * soul * pieces * level)}`)
    .join('|'),
  SkillID: id,
}));

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = SOUL_SUITS.map(({ id, soul, percent }) => ({
  SkillId: id,
  SkillName: `${SOUL_NAMES[soul - 1]}护体`,
  SkillDesc: `${SOUL_NAMES[soul - 1]}护体，受到的伤害降低${percent}%`,
  SkillType: 2,
}));

export const Cfg_SkillData: Sample<'Cfg_SkillData3_Data'> = SOUL_SUITS.map(({ id, percent }) => ({
  SkillId: id,
  SkillLevel: 1,
  Effect_Type: 2,
  Cparam: `${percent}`,
}));

export const Cfg_Equip_Suit_Attr: Sample<'Cfg_Equip_Suit_Attr_Data'> = REBIRTHS.flatMap((Reborn) =>
  STARS.flatMap((StarNum) =>
    SUIT_STEPS.map((EquipNum) => ({
      SuitId: Reborn * 1000 + StarNum * 100 + EquipNum,
      EquipNum,
      Reborn,
      StarNum,
      AttrId: even(EquipNum * (4 * Reborn + StarNum) * 2),
    })),
  ),
);

export const Cfg_Equip_Suit_Upgrade: Sample<'Cfg_Equip_Suit_Upgrade_Key_Data'> = SOUL_LEVELS.map((Level) => ({
  Level,
  AttrPercent: 500 * Level,
}));

// Gilding and the divine forge

export const Cfg_Equip_DuJin_Cost: Sample<'Cfg_Equip_DuJin_Cost_Data'> = countTo(9, 0).map((Level) => ({
  Level,
  CostItem: `${FORGE_ITEM.goldSand}:${5 * (Level + 1)}`,
}));

export const Cfg_Equip_DuJin_Attr: Sample<'Cfg_Equip_DuJin_Attr_Data'> = PARTS.flatMap((Part) =>
  countTo(10).map((Level) => ({ Part, Level, AttrId: ofPart(Part, 30 * Level) })),
);

const GRADES = countTo(3);
const godSkillOf = (part: number) => 106_000 + part;

export const Cfg_Equip_ShenDuanLv: Sample<'Cfg_Equip_ShenDuanLv_AwardId'> = PARTS.flatMap((Part) =>
  GRADES.map((grade) => ({
    Part,
    MinLev: 10 * grade - 9,
    MaxLev: 10 * grade,
    BaseAttrId: ofPart(Part, 20 * (10 * grade - 9)),
    AttrId: ofPart(Part, 20),
    NeedGrade: grade - 1,
    Cost: `${FORGE_ITEM.divineIron}:${4 * grade}`,
  })),
);

export const Cfg_Equip_ShenDuanGrade: Sample<'Cfg_Equip_ShenDuanGrade_Data'> = PARTS.flatMap((Part) =>
  GRADES.map((Grade) => ({
    Part,
    Grade,
    NeedLevel: 10 * Grade,
    Cost: `${FORGE_ITEM.divineCore}:${2 * Grade}|${FORGE_ITEM.divineIron}:${10 * Grade}`,
    AttrId: ofPart(Part, 150 * Grade),
    SkillId: godSkillOf(Part),
    Par1: 500 * Grade,
  })),
);

export const Cfg_Equip_ShenDuanSkill: Sample<'Cfg_Equip_ShenDuanSkill_Data'> = PARTS.map((part) => ({
  SkillId: godSkillOf(part),
  Param1: 1,
}));

// Star-up and building

export const Cfg_EquipRise: Sample<'Cfg_EquipRise_Data'> = REBIRTHS.flatMap((Reborn) =>
  STARS.map((Star) => ({ Reborn, Star, NeedItem: Star > 2 ? `${FORGE_ITEM.starStone}:${Reborn * Star}` : '' })),
);

const RISEN = REBIRTHS.flatMap((reborn) =>
  STARS.flatMap((Star) =>
    PARTS.map((part): ItemRow => {
      const first = risenId(reborn, 1, part);
      const Id = risenId(reborn, Star, part);
      const AttrId = setOf(timesSet(first, 0.8 + 0.2 * Star), Id);
      return {
        ...baseItems.find((row) => row.Id === first),
        Id,
        Star,
        AttrId,
        FromID: `${SOURCE.build}|${SOURCE.starUp}`,
      };
    }),
  ),
);

const MOUNT_PIECES = ['追风', '踏云', '凌霄'].flatMap((name, grade) =>
  ['缰绳', '马鞍', '脚蹬', '蹄铁'].map((piece, at) => ({
    Id: 107_370 + grade * 4 + at,
    Name: name + piece,
    PicID: String(107_370 + at),
    Quality: 4,
    Type: ItemType.Equipment,
    DetailType: EQUIPMENT_DETAIL,
    EquipType: EquipType.Grade,
    ObjType: FuncType.Horse,
    EquipPart: at + 1,
    Level: grade + 1,
    AttrId: even(60 * (grade + 1)),
    FromID: String(SOURCE.build),
    piece,
  })),
);

const buildCost = (size: number) => ({
  NeedItem1: `${FORGE_ITEM.fragment}:${10 * size}`,
  NeedItem2: `${FORGE_ITEM.buildStone}:${2 * size}`,
  CostMoney: `${ITEM.silver}:${5000 * size}`,
});

export const Cfg_EquipBuildNew: Sample<'Cfg_EquipBuild_Data'> = [
  ...REBIRTHS.flatMap((reborn) =>
    PARTS.map((part) => ({
      EquipSys: FuncType.RoleEquip,
      EquipLevel: reborn,
      EquipPart: part,
      EquipSysStr: '角色装备',
      EquipLevelStr: `${reborn}转装备`,
      EquipPartStr: PART_NAMES[part - 1],
      ShowItemId: risenId(reborn, 2, part),
      ...buildCost(2 * reborn),
      PrefBuildStone: `${ConstItem.PerfBuildStone}:${reborn}`,
      ExcAttrStone: `${ConstItem.ExcAttrStone}:1`,
    })),
  ),
  ...MOUNT_PIECES.map(({ Id, Level, EquipPart, piece }) => ({
    EquipSys: FuncType.Horse,
    EquipLevel: Level,
    EquipPart,
    EquipSysStr: '坐骑装备',
    EquipLevelStr: `${Level}阶装备`,
    EquipPartStr: piece,
    ShowItemId: Id,
    ...buildCost(Level),
  })),
];

// Items

/** Id, name, quality, price in ingots, description. */
const MATERIALS: [number, string, number, number, string][] = [
  [ConstItem.XiLianShi, '洗炼石', 3, 5, '洗去凡尘，可重置装备的洗炼属性。'],
  [ConstItem.XiLianFu1, '紫霞洗炼符', 3, 40, '洗炼时放入，必出一条紫色及以上品质的属性。'],
  [ConstItem.XiLianFu2, '金乌洗炼符', 4, 120, '洗炼时放入，必出一条橙色及以上品质的属性。'],
  [ConstItem.LianQiJingHua, '炼器精华', 3, 10, '百炼所得的一滴精华，炼器时所需。'],
  [ConstItem.LianQiLucky, '幸运符', 4, 30, '炼器时放入，成功率提高10%。'],
  [ConstItem.PerfBuildStone, '完美打造石', 5, 200, '毫无瑕疵的灵石，打造角色装备时所需。'],
  [ConstItem.ExcAttrStone, '卓越属性石', 5, 150, '打造角色装备时放入，必得一条附加属性。'],
  [FORGE_ITEM.fragment, '装备碎片', 2, 4, '旧兵甲的残片，打造装备时所需。'],
  [FORGE_ITEM.buildStone, '装备打造石', 3, 20, '可将碎片熔为一体，打造装备时所需。'],
  [FORGE_ITEM.starStone, '升星石', 4, 30, '天外陨星所化，装备升至3星及以上时所需。'],
  [FORGE_ITEM.goldSand, '鎏金砂', 4, 20, '细如流水的金砂，装备镀金时所需。'],
  [FORGE_ITEM.divineIron, '神锻玄铁', 5, 40, '九天玄铁，神锻时所需。'],
  [FORGE_ITEM.divineCore, '神锻之心', 6, 300, '炉火千年不熄所结，神锻升阶时所需。'],
  ...SOULS.map((soul): (typeof MATERIALS)[number] => {
    const name = SOUL_NAMES[soul - 1];
    return [soulStone(soul), `${name}石`, soul + 1, 15 * soul, `封存着${name}之力，铸魂时所需。`];
  }),
  [runeId(1), '1级神符', 2, 50, '炼器第1至3层时放入，必定成功。'],
];

export const FORGE_MATERIALS = MATERIALS.map(([id]) => id);
/** What the steps take that open only with a rebirth. */
const LATE: Partial<Record<number, ForgeFn>> = {
  [FORGE_ITEM.starStone]: ForgeFn.starUp,
  [FORGE_ITEM.goldSand]: ForgeFn.gilding,
  [FORGE_ITEM.divineIron]: ForgeFn.divine,
  [FORGE_ITEM.divineCore]: ForgeFn.divine,
  ...Object.fromEntries(SOULS.map((soul) => [soulStone(soul), ForgeFn.soul])),
};

const stack = (Id: number, Name: string, Quality: number, Description: string, source: number): ItemRow => ({
  Id,
  Name,
  Quality,
  Description,
  PicID: String(Id),
  Type: 2,
  TypeDes: 2,
  IsPlie: 1,
  ItemSort: 10,
  FromID: String(source),
});

export const Cfg_Item: ItemRow[] = [
  ...MATERIALS.map(([id, name, quality, , words]) => ({
    ...stack(id, name, quality, words, SOURCE.shop),
    ClientFunc: LATE[id] ?? 0,
  })),
  ...RUNE_LEVELS.slice(1).map((level) => {
    const words = `炼器第${3 * level - 2}至${Math.min(20, 3 * level)}层时放入，必定成功。`;
    return stack(runeId(level), `${level}级神符`, Math.min(level + 1, 6), words, SOURCE.runes);
  }),
  ...HIGHER_GEMS.map(({ Id, Type, Level }) => {
    const words = `镶嵌在装备上可提升${ATTR_NAMES[Type]}。`;
    const rank = Math.ceil(Level / 3);
    return {
      ...stack(Id, `${Level}级${GEM_NAMES[Type]}`, Math.min(2 + rank, 6), words, SOURCE.gems),
      Type: ItemType.Gem,
      TypeDes: 5,
      PicID: `gem_${Type}_${rank}`,
      AttrId: setOf(timesSet(FIRST_GEMS[Type], (Level * (Level + 5)) / 6), Id),
    };
  }),
  ...RISEN,
  ...MOUNT_PIECES.map(({ piece, ...row }) => row),
];

export const Cfg_Attribute = sets;

export const Cfg_ShopCity = [
  ...quickShop(Object.fromEntries(MATERIALS.map(([id, , , price]) => [id, price]))),
  ...shelf(
    MALL.gear,
    ITEM.ingot,
    MATERIALS.map(([item, , , price]) => ({ item, price })),
  ),
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = Object.entries({
  20043: [
    '强化等级属于部位，更换装备后依然保留。',
    '装备的转数越高，强化上限越高。',
    '全身强化每达到5级，强化大师提升1级。',
  ],
  20044: [
    '洗炼会重置未锁定的属性，每日有3次免费机会。',
    '锁定属性需额外消耗元宝；洗炼符或仙玉可保证品质。',
    '全部属性达到指定品质即可进阶，提高属性上限。',
  ],
  20045: [
    '每层炼器按比例提升装备的基础属性，失败不会降层。',
    '幸运符可提高10%成功率，神符可保证成功。',
    '全身10件装备达到指定层数，激活炼器套装。',
  ],
  20070: ['镀金提升部位属性，并使装备化为金色品质。', '镀金达到2级的部位可进行神锻。'],
  20072: [
    '每个部位可铸入一种魂。更换后从1级开始，并返还全部魂石。',
    '多个部位铸入同一种魂，可激活神魂之力。',
    '全身铸魂等级之和每达到10级，精炼套装属性提升5%。',
  ],
  20164: [
    '集齐所需材料即可合成；标有成功率的物品，失败时同样消耗材料。',
    '3个神符可合成1个更高一级的神符，炼器时放入对应等级的神符必定成功。',
  ],
  20316: ['镀金达到2级的部位可激活神锻。', '神锻每满10级可升阶一次，升阶会增强该部位的仙术。'],
}).map(([id, lines]) => ({ Id: Number(id), MSG: lines.map((line, at) => `${at + 1}. ${line}`).join('<br/>') }));
