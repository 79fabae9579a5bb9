import { indexRows, type Keyed, keyRows, rangeKeys, table } from '#m/cfg/table';

const recipeDefaults = {
  EquipSys: 0,
  EquipLevel: 0,
  EquipPart: 0,
  EquipSysStr: '',
  EquipLevelStr: '',
  EquipPartStr: '',
  ShowItemId: 0,
  NeedItem1: '',
  NeedItem2: '',
  PrefBuildStone: '',
  ExcAttrStone: '',
  CostMoney: '',
};
type Recipe = typeof recipeDefaults;

const recipes = table(recipeDefaults).from('Cfg_EquipBuildNew');
const suits = table({ SuitId: 0, EquipNum: 0, Reborn: 0, StarNum: 0, AttrId: 0 }).from('Cfg_Equip_Suit_Attr');
const gems = table({ Id: 0, Type: 0, Level: 0 }).from('Cfg_EquipStone');

/** The forge: all that develops the role's worn equipment. */
export const eqpDevTables = {
  Cfg_EquipBuild_Data: recipes.by('EquipSys>EquipLevel>'),
  /** The first recipe of each system, and of each of its levels. */
  Cfg_EquipBuild_Ye1: recipes.build((rows): Keyed<Recipe> => indexRows(rows.toReversed(), {}, 'EquipSys')),
  Cfg_EquipBuild_Ye2: recipes.build(
    (rows): Keyed<Keyed<Recipe>> => indexRows(rows.toReversed(), {}, 'EquipSys>EquipLevel'),
  ),
  /** The extra material of a star-up to that star. */
  Cfg_EquipRise_Data: table({ Reborn: 0, Star: 0, NeedItem: '' }).by('Reborn>Star'),
  Cfg_Equip_Suit_Attr_Data: suits.list(),
  Cfg_Equip_Suit_Attr_SuitId_Data: suits.by('SuitId'),
  Cfg_Equip_Suit_Upgrade_Key_Data: table({ Level: 0, AttrPercent: 0 }).from('Cfg_Equip_Suit_Upgrade').by('Level'),

  /** What one strengthen level gives a part, and the rebirth from which it can be washed. */
  Cfg_EquipPart_Data: table({ Part: 0, StrengthAttrId: 0, ForgeReborn: 0 }).by('Part'),
  /** The caps of the pieces of a rebirth. */
  Cfg_EquipReborn_Data: table({ Reborn: 0, MaxStrength: 0, MaxSteel: 0, Sockets: 0 }).by('Reborn'),
  /** The cost of the step up from a level. */
  Cfg_EquipStrength_Data: table({ Level: 0, Coin: 0, Stone: 0 }).by('Level'),
  /** Master level `Id` takes all parts at `Level`. */
  Cfg_EquipStrengthSuit_Data: table({ Id: 0, Level: 0, AttrId: 0 }).by('Id'),

  /** By tier. `Item` is the cost of reaching it, `GoldItem` what makes that certain. */
  Cfg_Equip_Steel_Data: table({ Id: 0, AttrAdd: 0, Rate: 0, Item: '', GoldItem: '' }).by('Id'),
  Cfg_Equip_SteelSuit_Data: table({ Level: 0, Attr: 0 }).list(),

  Cfg_EquipForge_Data: table({ Level: 0, AttrKey: 0, AttrName: '', MaxValue: 0 }).by('Level,AttrKey'),
  /** The quality that every wash attribute needs to advance from a level. The last level has no row. */
  Cfg_EquipForgeLevel_Data: table({ Level: 0, Quality: 0 }).by('Level'),
  /** The VIP level that opens a wash slot, and the price of that many locks. */
  Cfg_EquipForgeSlot_Data: table({ Slot: 0, Vip: 0, LockCost: '' }).by('Slot'),

  Cfg_EquipPosStone_Data: table({ Part: 0, Stone: 0 }).by('Part'),
  Cfg_EquipStone_Data: gems.by('Id'),
  Cfg_EquipStone_Level_Data: gems.by('Type>Level'),
  Cfg_EquipSocket_Data: table({ Socket: 0, Reborn: 0 }).by('Socket'),

  Cfg_Equip_ZhuHun_Data: table({
    MingHunID: 0,
    Level: 0,
    MingHunName: '',
    AttrId: 0,
    HunShiItemID: 0,
    NeedHunShi: 0,
  }).by('MingHunID>Level'),
  /** `AttrId` holds "level:set id" for each suit level. */
  Cfg_Equip_ZhuHun_Suit_Data: table({
    SuitId: 0,
    MingHunID: 0,
    EquipNum: 0,
    SuitName: '',
    AttrId: '',
    SkillID: 0,
  }).list(),

  /** Row n is the cost of the step up from level n. */
  Cfg_Equip_DuJin_Cost_Data: table({ Level: 0, CostItem: '' }).list(),
  Cfg_Equip_DuJin_Attr_Data: table({ Part: 0, Level: 0, AttrId: 0 }).by('Part,Level'),

  /** By part, "_" and level. `BaseAttrId` holds at `MinLev`, and each level after it adds `AttrId`. */
  Cfg_Equip_ShenDuanLv_AwardId: table({
    Part: 0,
    MinLev: 0,
    MaxLev: 0,
    BaseAttrId: 0,
    AttrId: 0,
    NeedGrade: 0,
    Cost: '',
  })
    .from('Cfg_Equip_ShenDuanLv')
    .build((rows) =>
      keyRows(rows, (row) => (row.MinLev || row.MaxLev ? rangeKeys(row.Part, row.MinLev, row.MaxLev) : [])),
    ),
  Cfg_Equip_ShenDuanGrade_Data: table({
    Part: 0,
    Grade: 0,
    NeedLevel: 0,
    Cost: '',
    AttrId: 0,
    SkillId: 0,
    Par1: 0,
    Par2: 0,
  }).by('Part>Grade'),
  /** How a god skill's two values are held: 1 in ten-thousandths, 2 as they are, 0 not at all. */
  Cfg_Equip_ShenDuanSkill_Data: table({ SkillId: 0, Param1: 0, Param2: 0 }).by('SkillId'),
};
