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
  UnlockItem: '',
  AttrId: 0,
}).from('Cfg_Skin', 'Cfg_SkinGrade');
const suits = table({ Id: 0, Type: 0, SkinRequire: '', TitleY: '' }).from('Cfg_SkinSuit');

function mountOffsets(rows: { Type: number; AnimId: string; OffsetY: string }[]): Keyed<number> {
  const mounts = rows.filter((row) => row.Type === MOUNT_SKIN);
  return Object.fromEntries(mounts.map((row) => [row.AnimId, Number.parseInt(row.OffsetY.split(',')[1], 10) || 0]));
}

/** Skins, outfits, magic circles and the advancement lines. */
export const skinTables = {
  Cfg_Skin_Data: skins.by('Id'),
  Cfg_SkinIds_Type_Dict: skins.build((rows): Keyed<number[]> => indexRows(rows, {}, 'Type>', 'Id')),
  /** By animation id: how many pixels higher the displays of mounts place that actor. */
  SkinAnimIdOffsetMap: skins.from('Cfg_Skin').build(mountOffsets),
  Cfg_SkinSuit_Data: suits.by('Id'),
  _Cfg_SkinSuit_List: suits.list(),
  /** The suit that a skin belongs to. */
  _Cfg_SkinSuitId: suits.build((rows) => keyRows(rows, (row) => numbersOf(row.SkinRequire))),
  Cfg_SkinGradeSkill_Data: table({ SkinId: 0, Grade: 0, Star: 0, ActiveSkillIds: '', PassiveSkills: '' }).by(
    'SkinId>Grade>Star',
  ),
  Cfg_FaZheng_Data: table({ Id: 0, Type: 0, FieldId: 0, AnimId: 0 }).by('Id'),
  Cfg_Grade_Data: table()
    .from(...GRADE_LINES.map((line) => `Cfg_Grade_${line}`))
    .by('Type>Level>Star'),
  Cfg_SkillGrade_Data: table()
    .from(...SKILL_LINES.map((line) => `Cfg_SkillGrade_${line}`))
    .by('Client_ID'),
  Cfg_SkinSuitUp_Data: table().by('Level'),
  Cfg_FaZhengRZ_Data: table().by('Id>Step'),
  Cfg_GradeForge_Data: table().by('Level'),
  Cfg_GradeSoul_Data: table().by('Level'),
  Cfg_GradePill_Data: table().by('Type'),
  Cfg_GradeTongLing_Data: table().list(),
  Cfg_Ride_Track_Data: table({ Id: 0, Name: '', AnimId: '' }).by('Id'),
};
