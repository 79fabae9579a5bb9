/*
 * Shapes the rows of fights, skills and buffs into lookups. Scene rows and skill level rows are
 * each declared once and then served in several forms: keyed by a column, or passed through a
 * build function that regroups, filters or renumbers them. A change to one of these shared
 * declarations therefore reaches all the tables derived from it.
 */
import { indexRows, type Keyed, keyRows, table } from '#m/cfg/table';
import { String2Items } from '#m/uts/itemTexts';

/**
 * Packs skill and level into one number: skill 12 at level 3 is 12003. Levels must stay below
 * 1000, or level 1000 of skill 12 would take the key of skill 13 at level 0.
 */
const LEVELS_PER_SKILL = 1000;

const scenes = table({
  Id: 0,
  FBType: '',
  IsBoss: 0,
  KillFight: 0,
  NeedShield: 0,
  NoWait: 0,
  ShowFightCD: 0,
  RankId: 0,
  FightReportWin: 0,
  FightReportFail: 0,
  FightReportSweep: 0,
}).from('Cfg_FightScene');

const skillLevels = table({
  SkillId: 0,
  SkillLevel: 0,
  Effect_Type: 0,
  Param1: '',
  Param2: '',
  Param3: '',
  Param4: '',
  Cparam: '',
  Quality: 0,
  Flash_Quality: 0,
}).from('Cfg_SkillData');

/**
 * Only the first entry of `FBType` counts, and a row without entries adds nothing. If scene 50
 * starts with id 3 and num 2, the result holds 50 under 3, then 2.
 */
function sceneIdsByKind(rows: { Id: number; FBType: string }[]): Keyed<Keyed<number>> {
  const entries = rows.flatMap(({ Id, FBType }) =>
    String2Items(FBType)
      .slice(0, 1)
      .map((kind) => ({ Id, ...kind })),
  );
  return indexRows(entries, {}, 'id>num', 'Id');
}

/**
 * Keyed by the whole `FBType` text, not its parsed entries. Repeated kinds collapse into one, and
 * a kind without the flag is absent, not false.
 */
function flaggedKinds(rows: { FBType: string }[]): Keyed<true> {
  return Object.fromEntries(rows.map((row) => [row.FBType, true]));
}

/** Fight scenes, seats, skills and buffs. */
export const battleTables = {
  Cfg_FightScene_Data: scenes.by('Id'),
  /** Scene id by battle kind and its number. */
  _Cfg_FightScene_D: scenes.build(sceneIdsByKind),
  Cfg_FightScene_NeedShield: scenes.build((rows) => flaggedKinds(rows.filter((row) => row.NeedShield))),
  Cfg_FightScene_NoWait: scenes.build((rows) => flaggedKinds(rows.filter((row) => row.NoWait))),
  Cfg_FightPosition_Data: table({ Id: 0, Pos_x: 0, Pos_y: 0 }).by('Id'),
  Cfg_ClientSkill_Data: table({ Id: 0, ForObj: 0, Result: 0, BeginX: 0, BeginY: 0 }).by('Id'),
  Cfg_Buff_Data: table({ BuffId: 0, BuffEffect: 0, ClientEffect: 0, Param1: 0, Param2: 0, ParamClient: '' }).by(
    'BuffId',
  ),
  Cfg_BuffEffect_Data: table({ Id: 0, Name: '' }).by('Id'),
  Cfg_Skill_Data: table({
    SkillId: 0,
    SkillName: '',
    SkillDesc: '',
    /** 1 active, 2 passive. */
    SkillType: 0,
    SkillIconID: 0,
    ClientSkillName: 0,
    AnimId: 0,
    AnimPId: 0,
    AttackFenShen: 0,
    IsShake: 0,
    AnimEnlarge: 0,
    Transform: 0,
    SkillSound: '',
    TargetNum: 0,
  }).by('SkillId'),
  Cfg_SkillData_Data: skillLevels.build((rows) =>
    keyRows(rows, (row) => row.SkillId * LEVELS_PER_SKILL + row.SkillLevel),
  ),
  Cfg_SkillData2_Data: skillLevels.by('SkillId,SkillLevel'),
  Cfg_SkillData3_Data: skillLevels.by('SkillId'),
  Cfg_SkillRefreshLevel_Data: table({ CountMin: 0 }).build((rows) =>
    [...new Set(rows.map((row) => row.CountMin))].sort((a, b) => b - a),
  ),
};
