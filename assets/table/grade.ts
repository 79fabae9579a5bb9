import { grownFigures } from '#look/figures/dyed';
import { type FigureKind, rosterOf } from '#look/figures/roster';
import type { Sample } from '#m/cfg/tables/index';
import { FuncType } from '#s/m/grade/FuncType';
import { LINE_NAMES, SKILL_SLOTS } from '#s/m/grade/lines';
import { LobbySlot } from '#s/m/main/functionIds';
import { TaskType } from '#s/m/task/TaskType';
import { ITEM, SOURCE } from './items';
import { fn, goods, range, setOf } from './rows';

const LEVELS = 10;
const STARS = 10;
const SKILL_LEVELS = 10;
const POOL_LEVELS = 20;
const NUMERALS = [...'一二三四五六七八九十'];
const SKILL_OPENS_AT = [2, 3, 5, 7];
const PARTS = 4;
/** Above the attribute sets that bear the number of an item. */
const FIRST_SET = 20_000_000;

export const GRADE_ITEM = { soulPill: 108_000, forgePill: 108_001, skillBook: 108_002, psychicPill: 108_003 };

interface Line {
  type: FuncType;
  /** The first of the six item ids that it takes: advancement item, mind pill, four pieces. */
  items: number;
  figures: FigureKind;
  picture: number;
  /** Its share of health, attack and defence. */
  leaning: [number, number, number];
  skills: string[];
  pieces: string[];
  /** A material dungeon gives its advancement item away. */
  isWon?: true;
}

/**
 * All the rows of one advancement line. A feature that adds a line calls this and exports the rows under the raw names;
 * with a row in the function table, the sandbox then plays it.
 */
export function gradeLine({ type, items, figures, picture, leaning, skills, pieces, isWon }: Line) {
  const name = LINE_NAMES[type];
  const stone = items;
  const mindPill = items + 1;
  const firstPiece = items + 2;
  const looks = [...rosterOf(figures), ...grownFigures(figures)];
  const lookOf = (level: number) => looks[(level - 1) % looks.length];
  const skinId = (level: number) => type * 1000 + level;
  const set = (id: number, size: number) => setOf(id, size, leaning);
  const stars = range(LEVELS).flatMap((Level) =>
    range(STARS + 1, 0).map((Star) => ({ Level, Star, AttrId: FIRST_SET + (type * 100 + Level) * 100 + Star })),
  );
  const skillSet = (level: number) => FIRST_SET + type * 10_000 + 9000 + level;
  return {
    stone,
    mindPill,
    grades: stars.map((row) => ({
      ...row,
      Type: type,
      Total: row.Star < STARS ? 10 + 10 * row.Level : 0,
      NeedItem: `${stone}:${Math.ceil(row.Level / 3)}`,
      PillCount: 10 * (row.Level - 1),
      Name: lookOf(row.Level).name,
      NamePic: `name_${lookOf(row.Level).id}`,
      SkinId: skinId(row.Level),
      Prize: row.Level > 1 ? `${ITEM.ingot}:${20 * row.Level}|${GRADE_ITEM.skillBook}:${row.Level}` : '',
      PrizeTimes: 3,
    })) satisfies Sample<'Cfg_Grade_Data'>,
    // These come with the level. They have no `Type`, so that no skin page lists them.
    skins: range(LEVELS).map((level) => ({
      Id: skinId(level),
      Name: lookOf(level).name,
      FuncType: type,
      AnimId: `${lookOf(level).id}`,
    })),
    skills: SKILL_SLOTS.flatMap((slot) =>
      range(SKILL_LEVELS).map((level) => ({
        Client_ID: `${type}_${slot}_${level}`,
        SkillName: skills[slot - 1],
        IconID: ((type * 4 + slot) % 16) + 1,
        OpenLevel: SKILL_OPENS_AT[slot - 1],
        NeedItem: level > 1 ? `${GRADE_ITEM.skillBook}:${level}` : '',
        AttrId: skillSet(level),
      })),
    ) satisfies Sample<'Cfg_SkillGrade_Data'>,
    pills: {
      Type: type,
      MindPill: mindPill,
      SoulPill: GRADE_ITEM.soulPill,
      SoulPillAdd: 10,
      ForgePill: GRADE_ITEM.forgePill,
      ForgePillAdd: 10,
    },
    items: [
      {
        ...goods(stone, `${name}进阶丹`, picture, 3, `${name}进阶时所需，每次增加10点祝福值。`),
        FromID: isWon ? `${SOURCE.dungeons}|${SOURCE.shop}` : `${SOURCE.shop}`,
      },
      { ...goods(mindPill, `${name}炼神丹`, 105, 4, `喂给${name}，可永久提升属性。`), AttrId: mindPill },
      ...range(PARTS, 0).map((at) => ({
        ...goods(firstPiece + at, pieces[at], 1102 + at, 3, `${name}的装备。`),
        Type: 6,
        DetailType: 2,
        EquipType: 3,
        IsPlie: 0,
        ObjType: type,
        EquipPart: at + 1,
        Level: 1,
        AttrId: firstPiece,
      })),
    ],
    sets: [
      ...stars.map(({ Level, Star, AttrId }) => set(AttrId, 10 + Level * (Level - 1) * 14 + Star * 2 * Level)),
      ...range(SKILL_LEVELS).map((level) => set(skillSet(level), 12 * level)),
      set(mindPill, 3),
      set(firstPiece, 20),
    ],
    awards: [2, 4, 6, 8, 10].map((level) => ({
      Id: type * 100 + level,
      Type: TaskType.TaskType_Grade,
      ClientFuncId: type,
      Param: level,
      TargetDesc: `${name}达到${NUMERALS[level - 1]}阶`,
      Prize: `${stone}:${10 * level}|${mindPill}:${level}|${ITEM.ingot}:${50 * level}`,
    })) satisfies Sample<'Cfg_AchieveTask_Grade_Data'>,
  };
}

const horse = gradeLine({
  type: FuncType.Horse,
  items: 108_010,
  figures: 'mount',
  picture: 102,
  leaning: [14, 0.8, 0.6],
  skills: ['追风', '踏云', '逐日', '凌霄'],
  pieces: ['云纹鞍', '锁灵缰', '摄魂铃', '踏雪镫'],
  isWon: true,
});
const wing = gradeLine({
  type: FuncType.Wing,
  items: 108_016,
  figures: 'wing',
  picture: 108_016,
  leaning: [10, 0.8, 1],
  skills: ['乘风', '流光', '垂天', '扶摇'],
  pieces: ['流云翎', '玄玉骨', '凝光坠', '御风环'],
  isWon: true,
});
const weapon = gradeLine({
  type: FuncType.Weapon,
  items: 108_022,
  figures: 'weapon',
  picture: 108_022,
  leaning: [6, 1.6, 0.4],
  skills: ['藏锋', '破甲', '斩魄', '开天'],
  pieces: ['寒铁鞘', '缠龙柄', '流苏穗', '淬火石'],
  isWon: true,
});
const precious = gradeLine({
  type: FuncType.Precious,
  items: 108_028,
  figures: 'treasure',
  picture: 108_028,
  leaning: [10, 1.2, 0.6],
  skills: ['聚灵', '护体', '镇邪', '归元'],
  pieces: ['紫檀座', '缚灵索', '定光珠', '通玄印'],
  isWon: true,
});
/** No window raises this line, so it has no goods: it is only seen on other players' pages. */
const spirit = gradeLine({
  type: FuncType.ShouLing,
  items: 108_034,
  figures: 'soul',
  picture: 110,
  leaning: [10, 1, 0.8],
  skills: ['通灵', '护主', '焰心', '啸月'],
  pieces: [],
});

export const MOUNT_PILL = horse.stone;
export const LINES = [horse, wing, weapon, precious];

export const Cfg_Grade_Horse = horse.grades;
export const Cfg_Grade_Wing = wing.grades;
export const Cfg_Grade_Weapon = weapon.grades;
export const Cfg_Grade_Precious = precious.grades;
export const Cfg_Grade_Beast = spirit.grades;
export const Cfg_SkillGrade_Beast = spirit.skills;
export const Cfg_SkillGrade_Horse = horse.skills;
export const Cfg_SkillGrade_Wing = wing.skills;
export const Cfg_SkillGrade_Weapon = weapon.skills;
export const Cfg_SkillGrade_Precious = precious.skills;
export const Cfg_SkinGrade: Sample<'Cfg_Skin_Data'> = [...LINES, spirit].flatMap(({ skins }) => skins);
export const Cfg_GradePill: Sample<'Cfg_GradePill_Data'> = LINES.map(({ pills }) => pills);
export const Cfg_AchieveTask_Grade = LINES.flatMap(({ awards }) => awards);

const SOUL_SETS = 10_800_100;
const FORGE_SETS = 10_800_200;

export const Cfg_GradeSoul: Sample<'Cfg_GradeSoul_Data'> = range(POOL_LEVELS).map((Level) => ({
  Level,
  Exp: 30 * Level,
  AttrId: SOUL_SETS + Level,
}));
export const Cfg_GradeForge: Sample<'Cfg_GradeForge_Data'> = range(POOL_LEVELS).map((Level) => ({
  Level,
  Exp: 100 * Level,
  AttrId: FORGE_SETS + Level,
}));

const tracks = rosterOf('footprint');

export const Cfg_Ride_Track: Sample<'Cfg_Ride_Track_Data'> = tracks.map(({ id, name }, at) => ({
  Id: at + 1,
  Name: name,
  AnimId: `${id}`,
}));

export const Cfg_GradeTongLing: Sample<'Cfg_GradeTongLing_Data'> = tracks.map(({ id }, at) => ({
  Level: at + 1,
  SkinId: at + 1,
  NameIcon: `name_${id}`,
  ItemId: GRADE_ITEM.psychicPill,
  Count: 10 * (at + 1),
  AttrId: GRADE_ITEM.psychicPill,
  GradeAdd: 5 * (at + 1),
}));

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  goods(GRADE_ITEM.soulPill, '注灵甘露', 110, 4, '注灵时所需，每瓶增加10点经验。'),
  goods(GRADE_ITEM.forgePill, '淬炼真火', GRADE_ITEM.forgePill, 5, '进阶圆满后，淬炼时所需。'),
  goods(GRADE_ITEM.skillBook, '进阶技能书', GRADE_ITEM.skillBook, 3, '提升进阶技能时所需。'),
  goods(GRADE_ITEM.psychicPill, '通灵仙果', GRADE_ITEM.psychicPill, 5, '坐骑吞噬后心意相通，步步生辉。'),
  ...LINES.flatMap(({ items }) => items),
];

export const Cfg_Attribute_Grade = [
  ...[...LINES, spirit].flatMap(({ sets }) => sets),
  ...range(POOL_LEVELS).flatMap((level) => [
    setOf(SOUL_SETS + level, 8 * level),
    setOf(FORGE_SETS + level, 30 * level),
  ]),
  setOf(GRADE_ITEM.psychicPill, 5),
];

export const PSYCHIC_VIP = 3;

export const Cfg_Guide: Sample<'Cfg_Guide_Data'> = [
  { FuncId: FuncType.Horse, Level: 16, Pos: LobbySlot.grade, Tips: '坐骑进阶，行走如风', TargetCount: 1 },
];

/** The mount's row is the lobby's advancement button. */
export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(FuncType.Wing, '羽翼', 22),
  fn(FuncType.Weapon, '光武', 28),
  fn(FuncType.Precious, '法宝', 34),
  fn(FuncType.HorseTongLing, '坐骑通灵', 16, { LimitVIP: PSYCHIC_VIP }),
];
