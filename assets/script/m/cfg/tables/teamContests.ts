import { settings, table } from '#m/cfg/table';

/** The dream land, the nine provinces and the clan teams. */
export const teamContestTables = {
  /** One kind at one difficulty. `Name` is the title of its chapter list. */
  Cfg_IllusionType: table({ IsType: 0, TabId: 0, Level: 0, Open: 0, Name: '', FuncId: 0 }).by('IsType'),
  Cfg_IllusionChapter: table({
    IsType: 0,
    ChapterId: 0,
    IsName: '',
    CoverName: '',
    NeedLevel: 0,
    FightCondDesc: '',
  }).by('IsType>ChapterId'),
  Cfg_IllusionCheckPoint: table({
    IsType: 0,
    ChapterId: 0,
    CheckPointId: 0,
    CoverName: '',
    BossId: 0,
    MinFv: 0,
    FirstPassPrize: '',
    SweepPrize: '',
  }).by('IsType>ChapterId>CheckPointId'),

  /** `FvTimes` multiplies the fight values of the stages. */
  Cfg_PrefectWarTab: table({ TabId: 0, Name: '', LockTips: '', FvTimes: 1 }).by('TabId'),
  /** A checkpoint has a row for each number of stars, with a boss of its own. The prizes are reward groups. */
  Cfg_PrefectWarStage: table({
    CpId: 0,
    Star: 0,
    Name: '',
    BossId: 0,
    Fv: 0,
    FightPrize: 0,
    HelpPrize: 0,
    HirePrize: 0,
  }).by('CpId>'),

  Cfg_FT_Config: settings(),
  Cfg_FT_Vows: table({ Vows: '' }).list(),
  Cfg_FT_Halo: table({ SkillId: 0, PeopleNum: 0 }).list(),
};
