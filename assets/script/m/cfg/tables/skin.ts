import { indexRows, type Keyed, keyRows, table } from '#m/cfg/table';
import { numbersOf } from '#m/uts/itemTexts';

const MOUNT_SKIN = 11;
const GRADE_LINES = [
  'Horse',
  'Wing',
  'Weapon',
  'Precious',
  'Warrior',
  'WarriorPet',
  'GodClass',
  'FailyClass',
  'Beast',
  'Baby',
  'Dharma',
  'YanJia',
];
const SKILL_LINES = [
  'Horse',
  'Wing',
  'Weapon',
  'Precious',
  'WarriorPet',
  'GodClass',
  'FailyClass',
  'Dharma',
  'Beast',
  'Baby',
  'YanJia',
];

const skins = table({
  Id: 0,
  Name: '',
  Type: 0,
  AnimId: '',
  OffsetY: '',
  HeadPic: '',
  BelongToId: 0,
  /** The star from which the skin shows the animation `Dynamic`; 0 for never. */
  Level: 0,
  Dynamic: '',
  UnlockItem: 0,
  AttrId: 0,
  /** The function type that shows it. */
  FuncType: 0,
  NamePic: '',
  /** Its tab on the skin page. */
  FieldId: 0,
  /** Listed even while it is neither owned nor in the bag. */
  IsShow: 0,
  IsSuit: 0,
  /** The item that stands for it, as "man's|woman's", where that is not the unlock item. */
  SpecialSuit: '',
  /** By how much it raises the cap of the mind pills. */
  Prize: 0,
  /** Not 0: it has an extension line. */
  SpeFuncType: 0,
}).from('Cfg_Skin', 'Cfg_SkinGrade');
const suits = table({
  Id: 0,
  Name: '',
  Type: 0,
  SkinRequire: '',
  TitleY: '',
  IsShow: 0,
  IconId: '',
  SortId: 0,
  /** The bonuses for that many parts. */
  AttrId2: 0,
  AttrId3: 0,
  AttrId4: 0,
  ActiveDesc: '',
}).from('Cfg_SkinSuit');
/** One row for each star of a skin or level of a suit, from 1. The lists are joined by "|", levels in step with ids. */
const starSkills = table({ Id: 0, SkillId: '', SkillLevel: '', IncreaseId: '', IncreaseLevel: '' });
const poolLevels = table({ Level: 0, Exp: 0, AttrId: 0 });

function mountOffsets(rows: { Type: number; AnimId: string; OffsetY: string }[]): Keyed<number> {
  const mounts = rows.filter((row) => row.Type === MOUNT_SKIN);
  return Object.fromEntries(mounts.map((row) => [row.AnimId, Number.parseInt(row.OffsetY.split(',')[1], 10) || 0]));
}

/** Skins, outfits, magic circles and the advancement lines. */
export const skinTables = {
  Cfg_Skin_Data: skins.by('Id'),
  /** The skin that an item unlocks. */
  Cfg_Skin_ByItem: skins.build((rows) => keyRows(rows, (row) => row.UnlockItem || [])),
  Cfg_SkinIds_Type_Dict: skins.build((rows): Keyed<number[]> => indexRows(rows, {}, 'Type>', 'Id')),
  /** By animation id: how many pixels higher the displays of mounts place that actor. */
  SkinAnimIdOffsetMap: skins.from('Cfg_Skin').build(mountOffsets),
  Cfg_SkinSuit_Data: suits.by('Id'),
  _Cfg_SkinSuit_List: suits.list(),
  /** The suit that a skin belongs to. */
  _Cfg_SkinSuitId: suits.build((rows) => keyRows(rows, (row) => numbersOf(row.SkinRequire))),
  /** `Limit` is the skin star from which the row holds. */
  Cfg_SkinGradeSkill_Data: table({
    SkinId: 0,
    Grade: 0,
    Star: 0,
    Limit: 0,
    AttrId: 0,
    Icon: 0,
    Name: '',
    ActiveSkillIds: '',
    PassiveSkills: '',
    GainBuffs: '',
  }).by('SkinId>Grade>Star'),
  Cfg_SkinSkill_Data: starSkills.by('Id>'),
  Cfg_SkinSuitSkill_Data: starSkills.by('Id>'),
  /** `Costs` counts the items `ItemId` for each level, from the activation on. Both sets are those of one level. */
  Cfg_FaZheng_Data: table({
    Id: 0,
    Type: 0,
    FieldId: 0,
    IsShow: 0,
    Name: '',
    ItemId: 0,
    Rarity: 0,
    AnimId: 0,
    OffsetY: 0,
    AttrId: 0,
    ExtraAttrId: 0,
    Costs: '',
  }).by('Id'),
  /** `Total` is the progress that fills the star, and 0 on the star that waits for the break-through. */
  Cfg_Grade_Data: table({
    Type: 0,
    Level: 0,
    Star: 0,
    Total: 0,
    NeedItem: '',
    AttrId: 0,
    PillCount: 0,
    Name: '',
    NamePic: '',
    SkinId: 0,
    /** For breaking through to the level, and how many times over while a multiple-prize window runs. */
    Prize: '',
    PrizeTimes: 0,
  })
    .from(...GRADE_LINES.map((line) => `Cfg_Grade_${line}`))
    .by('Type>Level>Star'),
  /** By "type_slot_level". `NeedItem` is the cost of reaching the row. */
  Cfg_SkillGrade_Data: table({ Client_ID: '', SkillName: '', IconID: 0, OpenLevel: 0, NeedItem: '', AttrId: 0 })
    .from(...SKILL_LINES.map((line) => `Cfg_SkillGrade_${line}`))
    .by('Client_ID'),
  /** `Item_Id` and `Part_Level` are the cost of reaching the level, and the star that it asks of every part. */
  Cfg_SkinSuitUp_Data: table({ Level: 0, AttrId: 0, Part_Level: 0, Item_Id: '' }).by('Level'),
  /** A circle's bond stages. `NeedLevel` is the circle's level, and `Skill` reads "id:level". */
  Cfg_FaZhengRZ_Data: table({ Id: 0, Step: 0, RZLevel: 0, NeedLevel: 0, Cost: '', AttrId: 0, Skill: '' }).by('Id>Step'),
  /** `Exp` is what it takes to leave the level. */
  Cfg_GradeForge_Data: poolLevels.by('Level'),
  /** `Exp` is what it takes to reach the level. */
  Cfg_GradeSoul_Data: poolLevels.by('Level'),
  Cfg_GradePill_Data: table({ Type: 0, MindPill: 0, SoulPill: 0, SoulPillAdd: 0, ForgePill: 0, ForgePillAdd: 0 }).by(
    'Type',
  ),
  /** `Count` pills fill a level, each giving `AttrId`. `GradeAdd` is the whole bonus, in percent, once it is full. */
  Cfg_GradeTongLing_Data: table({
    Level: 0,
    SkinId: 0,
    NameIcon: '',
    ItemId: 0,
    Count: 0,
    AttrId: 0,
    GradeAdd: 0,
  }).list(),
  /** The refinement levels of a line's equipment. */
  Cfg_GradeEquipHJ_Data: table({ ObjType: 0, EquipPart: 0, Level: 0, AttrId: 0 }).by('ObjType,EquipPart,Level'),
  Cfg_Ride_Track_Data: table({ Id: 0, Name: '', AnimId: '' }).by('Id'),
};
