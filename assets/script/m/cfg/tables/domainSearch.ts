import { numberedSettings, table } from '#m/cfg/table';

/** The exploration of the divine domain. */
export const domainSearchTables = {
  Cfg_SYExplore: numberedSettings(),
  Cfg_SYExploreBOSS: table({ Id: 0, BossName: '', BossModelY: 0, AnimId: 0, BossHP: 0 }).by('Id'),
  /** The damage of one hit, by the fight value of all partners in units of 10000. */
  Cfg_SYExploreBOSSBat: table({ CombatNumSection: '[0,0]', Dmg: 0 }).list(),
  /** What the partners who fight a boss must be for each level of co-operation, and what it adds to their fight value. */
  Cfg_SYExploreBOSSXL: table({
    BossId: 0,
    Level: 0,
    XLCondition: '[]',
    XLEffMateType: '',
    XLEffValueType: 0,
    XLEffValue: 0,
  }).by('BossId>Level'),
  Cfg_SYExploreCollection: table({ Id: 0, CollectionName: '', Effect: 0 }).by('Id'),
  /** By the camp's place. */
  Cfg_SYExploreDmgRank: table({ Id: 0, RewardGroupID: 0 }).by('Id'),
  Cfg_SYExploreLv: table({ ID: 0, ExploreExp: 0, RewardGroupID: 0 }).list(),
  Cfg_SYExploreSoulWell: table({ Id: 0, SoulWellName: '', SoulWellNum: 0, PartnerType: 0 }).by('Id'),
  Cfg_SYExploreTask: table({
    Id: 0,
    TaskName: '',
    TaskDesc: '',
    TaskProjectNum: 0,
    RewardNumLimit: 0,
    RewardGroupID: 0,
    // A figure [1, id] or an effect [2, number]; the first and the last hour of a day's exploration.
    MobShape: '[]',
    TaskRefreshTime: '',
  }).by('Id'),
};
