import { settings, table } from '#m/cfg/table';

/** Dungeons and towers. */
export const dungeonTables = {
  Cfg_Config_Instance_Data: settings(),
  Cfg_FairyTreasure_Data: table({ Id: 0, Name: '', NeedItemId: 0, NeedNum: 0, ShowPrize: '' }).by('Id'),
  Cfg_GuideGame: settings({
    ...{ PlayerScale: 1, PlayerHp: 0, PlayerMoveSpeed: 0, PlayerTalkId: 0, PlayerWinScale: 0 },
    ...{ ElfId: 0, ElfOffsetX: 0, ElfOffsetY: 0, ElfScale: 1, ElfTalkId: 0 },
    ...{ LayerLiftSpeed: 0, RightMinLayerCount: 0, FightEndTime: 0 },
  }),
  Cfg_GuideGameMonster: table({ Id: 0, Type: '', Direct: 0, Scale: 1, Hp: 0, TalkId: 0 }).list(),
  Cfg_GuideGameTalk: table({ Id: 0, ShowSpeed: 0, ShowStayTime: 0, HideStayTime: 0 }).list(),
  Cfg_IllusionCfg: settings(),
  Cfg_Instance_Material_Data: table({
    Id: 0,
    Name: '',
    TextPic_id: 0,
    Pic_id: 0,
    MaxStar: 0,
    StartUp: '',
    Unlock: '',
    OpenSort: 0,
    LimitTimesId: 0,
    ShowPrize: '',
  }).by('Id'),
  Cfg_Instance_SL_Data: table({ Id: 0, LimitTimesId: 0, Unlock: '' }).by('Id'),
  Cfg_Instance_SL_Level_Data: table({ Id: 0, InsType: 0, MinLevel: 0, MaxLevel: 0, DropExp: 0, DropGold: 0 }).by('Id'),
  Cfg_Instance_SwordTower_Data: table({ Id: 0, DayGetPrize: '' }).by('Id'),
  /** The floors of each tower, from the first. */
  Cfg_Instance_Tower_Data: table({
    ...{ MapId: 0, Id: 0, BossId: 0, NeedLv: 0, Re_Fv: 0, LayerType: 0 },
    ...{ SP: '', Sp_S: 0, Sp_P: '', ShowPrize: '' },
  }).by('MapId>'),
  Cfg_Instance_TowerCfg_Data: table({
    ...{ MapId: 0, JoinX: 0, JoinY: 0, RankAttr: 0 },
    ...{ NextLayerX1: 0, NextLayerY1: 0, NextLayerX2: 0, NextLayerY2: 0 },
  }).by('MapId'),
  Cfg_Instance_TowerPrize_Data: table({ MapId: 0, Id: 0, SepPrize: '' }).by('MapId>Id'),
  Cfg_Instance_Team_Cfg_Data: table({
    InstanceType: 0,
    NewBuyTimes: 0,
    RankAttr: 0,
    SweepSVip: 0,
    SweepLevel: 0,
    BG: '',
    ShowPrize: '',
    Jump: '',
    MaxLevel: 0,
  }).by('InstanceType'),
  Cfg_JungleElves: table({ Id: 0, GroupId: 0, CostItemId: 0, CostItemNum1: 0, CostItemNum2: 0 }).by('Id'),
  Cfg_JungleHuntCfg: settings({
    ...{ JungleRefreshCostItemInfo: '', JungleCureCostItemInfo: '', JungleResetTmsLimitId: '' },
    ...{ JungleResetTime: '', JungleSweepVip: 0 },
  }),
  Cfg_SLIns_Inspire_List: table({ Id: 0, Coin3: 0, Coin4: 0 }).by('Id'),
  Cfg_YJFB_Cfg_Data: settings({
    ...{ YJFBPowerMax: 0, YJFBPowerExchangeCostItemId: '', YJFBPowerExchangeAddPower: 0, YJFBWareHouseId: '' },
  }),
  Cfg_YJFB_Event_Data: table({ Id: 0, EventType: 0, Name: '', Desc: '', Verb: '', Power: 0, AnimId: 0, Prize: '' }).by(
    'Id',
  ),
  Cfg_YJFB_GuanQia_Data: table({
    ...{ FuBenId: 0, GuanQiaId: 0, MapX: 0, MapY: 0, BGMap: '', ExplorePrize: 0, FirstPrize: '' },
  }).by('FuBenId>GuanQiaId'),
  Cfg_YanJiaFuBen_Data: table({ Id: 0, Icon: '', Name: '', LimitFBId: 0, LimitStage: 0 }).list(),
};
