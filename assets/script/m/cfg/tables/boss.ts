import { settingRows, settings, table } from '#m/cfg/table';

/** `BossId` is a monster. `ExtCond`: 1 needs the month card, any other the life card. */
const soloBosses = () =>
  table({ Id: 0, BossId: 0, NeedLevel: 0, NeedVipLevel: 0, ExtCond: 0, Times: 0, FightValue: 0, ShowPrize: '' });

/** Bosses. A `ShowPrize` is entries of item, mark and count. */
export const bossTables = {
  Cfg_Act_WorldBoss_RGPrize_Data: table({ Id: 0, FightTimes: 0, Prize: 0 }).by('Id'),
  Cfg_BangDanJJ: settings({ ReportShowLimit: 0, MaxTimes: 0, ResetHour: 0, AddHour: 0 }),
  Cfg_BangDanJJ_Boss: table({
    JJId: 0,
    MonsterId: 0,
    ActId: 0,
    Intro: '',
    Handbook: '',
    Awards: '',
    DailyPrizeTimes: 0,
    DropID: 0,
    /** Pairs of a bracket's last rank and its reward group. */
    RankAwards: '',
  }).by('JJId'),
  Cfg_Boss_CfgCfg_Data: settings({
    AutoFightMinVip: 0,
    MultiBossAddTimes: 0,
    /** Percent of the attack: of one purchase, and of all. */
    InspireStep: 0,
    InspireMost: 0,
    InspireSeconds: 0,
    InspireIngot: '',
    InspireJade: '',
    WorldDropPrize: '',
    WorldOwnerPrize: '',
    WorldLuckyPrize: '',
    WorldDicePrize: '',
  }),
  Cfg_Boss_Personal_Data: soloBosses().by('Id'),
  Cfg_Boss_Vip_Data: soloBosses().by('Id'),
  Cfg_Boss_GoodDrop_Data: table({ Quality: 0, Up: 0, Star: 0 }).by('Quality>'),
  Cfg_Boss_Home_Boss_Data: table({
    HomeId: 0,
    BossId: 0,
    MonsterId: 0,
    RefreshId: 0,
    ShowPrize1: '',
    ShowPrize2: '',
    ShowPrize3: '',
  }).by('HomeId>BossId'),
  /** `VipLimitBP`: pairs of VIP level and stamina cap. */
  Cfg_Boss_Home_Cfg_Data: settings({ KillDeductBP: 0, CostItemId: 0, RestoreBP: 0, VipLimitBP: '' }),
  Cfg_Boss_Home_Data: table({ HomeId: 0, RebornLevel: 0, ShowLabel: '', MapId: 0 }).by('HomeId'),
  Cfg_Boss_Multi_Data: table({
    Id: 0,
    BossId: 0,
    NeedLevel: 0,
    ShowLabel: '',
    CfgParam: '',
    MapId: 0,
    ShowPrize1: '',
    ShowPrize2: '',
    Order1PrizeShow: '',
    Order2PrizeShow: '',
    Order3PrizeShow: '',
    Order4PrizeShow: '',
    Order5PrizeShow: '',
  }).by('Id'),
  Cfg_Boss_XuanShangCfg: settings({
    FamilySkillDesc: '',
    TeamSkillID: 6,
    TeamSkillLevel: 1,
    ExchangeItemID: 0,
    QualityMaxCost: '',
    QualityUpCost: '',
    MaxFreeRefreshTimes: 0,
    MaxFreeFightTimes: 0,
    /** Pairs of VIP level and the challenges that it may buy. */
    VipBuyTimes: '',
  }),
  Cfg_Boss_XuanShangDrop: table({ Reborn: 0, Quality: 0, RewardDisplay: '' }).by('Reborn>Quality'),
  Cfg_Boss_XuanShangList: table({
    Quality: 0,
    QualityName: '',
    MonsterID: 0,
    MapID: 0,
    RewardScore: 0,
    AllowHelp: 0,
  }).by('Quality'),
  Cfg_Boss_XuanShangScore: table({ Id: 0, NeedScore: 0, Reward: '' }).by('Id'),
  Cfg_LimitFightConfig: settingRows(),
  Cfg_LimitFightMoster: table({ Id: 0, BossId: 0, Prize: '' }).by('Id'),
  Cfg_LimitIntegralRank: table({ Id: 0, ShowItemStr: '' }).by('Id'),
  Cfg_LimitRewardPara: table({ Id: 0, Para1: 0, Para2: 0, Para3: 0 }).by('Id'),
  Cfg_LimitSectRank: table({ Id: 0, Sort: 0, ItemStr: '' }).by('Id'),
  Cfg_LimitSpeedReward: table({ Id: 0, Layer: 0, ItemStr: '' }).by('Id'),
  /** `ShowPrize2` drops, `ShowPrize3` is shown on the page, `ShowPrize4` is the owner's. */
  Cfg_MiJing_Boss_Data: table({
    LayerId: 0,
    BossId: 0,
    MonsterId: 0,
    FightValue: 0,
    ShowPrize2: '',
    ShowPrize3: '',
    ShowPrize4: '',
  }).by('LayerId>BossId'),
  /** Entering is free from `JoinVipLevel`; nothing drops above `LimitLevel`. */
  Cfg_MiJing_Boss_Layer_Data: table({
    LayerId: 0,
    MapId: 0,
    RebornLevel: 0,
    JoinVipLevel: 0,
    JoinPayItem: '',
    LimitLevel: 0,
  }).by('LayerId'),
  Cfg_MiJing_Box_Vip_Data: table({ VipLevel: 0, ExtOpenTimes: 0 }).by('VipLevel'),
  Cfg_WareHouse_Data: table({ Id: 0, WhId: 0, RedId: 0 }).by('Id'),
};
