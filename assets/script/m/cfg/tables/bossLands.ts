import { settings, table } from '#m/cfg/table';

/** Boss area, beast land and sky tower. A `DropId`, `Reward` or `ShowPrize` names a drop list that the server has. */
export const bossLandTables = {
  /** `Unlock` is "kind:value|…": 1 level, 2 stage, 3 the level of companion `ZVId`. */
  Cfg_ZVTJ_Type: table({ Id: 0, Name: '', TittleID: '', Unlock: '', ZVId: 0 }).by('Id'),
  Cfg_ZVTJ_Layer: table({ Id: 0, Type: 0, Name: '', PVP: 0, MapId: 0, Unlock: '', ZVId: 0, DropId: 0 }).by('Id'),
  /** `BossId` is a monster. `Reward1` is for each fight with it, `Reward2` for all who took part in its fall. */
  Cfg_ZVTJ_Boss: table({ Id: 0, InsId: 0, BossId: 0, Reward1: 0, Reward2: 0 }).by('Id'),

  /** `Unlock` is "kind:value": 1 rebirths, 2 stage. `StartUp` has the wins that each star takes. */
  Cfg_XSD_Boss_XL: table({
    Id: 0,
    BossId: 0,
    MaxStar: 0,
    StartUp: '',
    LimitTimesId: 0,
    BeastId: 0,
    Unlock: '',
    DropId: 0,
  }).by('Id'),
  Cfg_Xsd_All: table({ Id: 0, Name: '', LimitTimesId: 0, CollectTimes: 0 }).by('Id'),
  Cfg_XSD_Boss: table({
    Id: 0,
    XsdId: 0,
    BossId: 0,
    MonsterId: 0,
    MonsterType: 0,
    BeastId: 0,
    Unlock: '',
    MapId: 0,
    ShowPrize1: 0,
    ShowPrize2: 0,
    ShowPrize3: 0,
  }).by('Id'),

  /** The two drops and `RewardId` are reward groups. */
  Cfg_TTBoss: table({ Id: 0, StageId: 0, BossId: 0, MonsterId: 0, BeDropId: 0, KillDropId: 0 }).by('Id'),
  /** Down to `LastRank`, for the boss `Key`; 0 is for every boss of the stage. */
  Cfg_TTBoss_Rank: table({ Id: 0, StageId: 0, Key: 0, LastRank: 0, RewardId: 0 }).by('Id'),
  Cfg_TTBoss_Config: settings({ InspireCost: '', InspireStep: 0, InspireMost: 0 }),
};
