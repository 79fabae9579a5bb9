import { settings, table } from '#m/cfg/table';

/** The extreme survival, the relic contest and the city war. */
export const crossSceneTables = {
  Cfg_Act_JXSC_ChangeSkin: table({ Id: 0, ResourceId: 0, HeadType: 0 }).by('Id'),
  /** `Rank` is "lowest|highest"; any other row is the default. */
  Cfg_Act_JXSC_RankPrize: table({ Rank: '', FuirstRewards: 0, SecondRewards: 0 }).list(),
  Cfg_Config_JXSC: settings({ JXSCInterval: 0, JXSCDayJoinTimes: 0, JXSCSkinCD: 60 }),
  Cfg_YJZDInfo: table({ Id: 0, Name: '', MapId: 0, BossId: 0, BossLv: 0, AdscPrize: 0, EntrustPrize: 0 }).by('Id'),
  Cfg_Config_YJZD: settings({ YJZDHelpCDTimes: 0, YJZDEntrustShowRwd: 0, YJZDEntrustId: 817, YJZDEntrustMax: 1 }),
  /** `Id` is the layer. */
  Cfg_CityWarGive: table({ Id: 0, ItemId: 0, Score: 0 }).list(),
  Cfg_CityWarKillPrize: table({ RankMin: 0, RankMax: 0, Prize: 0 }).list(),
  Cfg_CityWarLayer: table({
    Id: 0,
    Name: '',
    Desc: '',
    StartTime: '',
    EndTime: '',
    CountDown: 0,
    ScoreMax: 0,
    WinPrize: 0,
  }).by('Id'),
  Cfg_CityWarMap: table({ Id: 0, Name: '', MapId: 0, Layer: 0 }).by('Id'),
  Cfg_Config_CityWar: settings({ CWFightCleanCDCost: '', CWDeclareTime: '', CWActiveTime: '' }),
};
