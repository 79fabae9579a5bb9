import { numberedSettings, settings, table } from '#m/cfg/table';

/** Arenas, contests and cross-server battles. */
export const arenaTables = {
  Cfg_ZS_RewardGroup_AwardId: table({ Id: 0, PrizeGroup: 0, ShowPrize: '' })
    .from('Cfg_ZS_RewardGroup')
    .by('PrizeGroup>'),
  Cfg_Config_King_Data: settings({
    KingTimeMax: '',
    KingBuyTimeHalf: '',
    KingBuyTimeAll: '',
    KingTimeBuyCoin1: '',
    KingTimeBuyCoin2: '',
    KingRespectPrize: '',
    KingPrize: '',
  }),
  Cfg_Config_NBA_Data: settings({ MaxPlayers: '', AutoCost: '' }),
  /** `RankMax` 0: no upper bound. `Prize` is an item list. */
  Cfg_JJCPrize_Data: table({ Id: 0, RankMin: 0, RankMax: 0, Prize: '' }).by('Id'),
  /** `Star` fills the level; `Rank` is its tier and `RankNum` its number in that. The prizes are reward groups. */
  Cfg_KingRank_Data: table({ Id: 0, Name: '', Star: 0, Rank: 0, RankNum: 0, ShowStar: 0, WinPrize: 0, DayPrize: 0 }).by(
    'Id',
  ),
  Cfg_KingWeekPrize_Data: table({ Id: 0, Prize: 0 }).by('Id'),
  Cfg_NBAFinalPrize_Data: table({ Id: 0, Name: '', Prize: 0 }).list(),
  /** By round. `Cost` is in ingots, and `FailPrize` the ten-thousandths of it that a wrong guess gets back. */
  Cfg_NBAGuessPrize_Data: table({ Name: '', Cost: 0, WinPrize: 0, FailPrize: 0 }).list(),
  /** The ladder's places: their season prize, a reward group, and the tokens that they yield each minute. */
  Cfg_TTRankPrize_Data: table({ Id: 0, RankMin: 0, RankMax: 0, PrizeGroup: 0, MinuteToken: 0 }).list(),
  Cfg_TTRewardGroup_Data: table({ Id: 0, ShowPrize: '' }).by('Id'),
  /** The season tournament. By round of its knock-out. */
  Cfg_ZSFinalState_Data: table({ Id: 0, StateName: '' }).by('Id'),
  /** By the furthest round, best first; 14 is the champion's. `Prize` is a reward group, also in the next ones. */
  Cfg_ZSFinalPrize_Data: table({ Round: 0, Name: '', Prize: 0 }).list(),
  Cfg_ZSGodAttribute_Data: numberedSettings(),
  /** By zone group. */
  Cfg_ZSRegion_Data: table({ Id: 0, Name: '' }).by('Id'),
  /** `CounterType` 1 counts wins, any other matches. */
  Cfg_ZSScorePrize_Data: table({ ID: 0, Prize: 0, PrizeName: '', CounterType: 0, Param: 0 }).by('ID'),
  Cfg_ZSScoreRankPrize_Data: table({ Id: 0, RankMin: 0, RankMax: 0, Prize: 0, PrizeName: '' }).by('Id'),
};
