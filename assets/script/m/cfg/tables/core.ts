import { settings, table } from '#m/cfg/table';

const clientFuncs = table({
  Id: 0,
  Name: '',
  /** The function whose limits govern this row. */
  FuncId: 0,
  /** The key of the jump event that opens the function's window. */
  UI: 0 as number | string,
  /** The lobby position at which the function's button stands. */
  Pos2: 0,
  /** For an activity's function: the activity's id. */
  Param1: 0,
  FuncShowDes: '',
  Tab: 0,
  MergeDay: 0,
  LimitDay: 0,
  /** 1: `LimitDay` counts the days of the merged server. */
  LimitUnionDay: 0,
  Reborn: 0,
  Break: 0,
  LimitLv: 0,
  LimitStage: 0,
  LimitTask: 0,
  LimitVIP: 0,
  MontyCard: 0,
  LifeCard: 0,
  /** Yuan recharged. */
  LimitMoney: 0,
  /** The king suit whose ascension is needed. */
  FeiSheng: 0,
  /** -1: the entry is shown once the function is open. */
  ShowLv: 0,
  ShowStage: 0,
}).from('Cfg_Client_Func');

/** Texts, general settings, functions and limits. */
export const coreTables = {
  Cfg_Config_Data: settings(),
  Cfg_ClientMsg_Data: table({ Id: 0, MSG: '' }).by('Id'),
  Cfg_Msg_Data: table({ Id: 0, MSG: '' }).by('Id'),
  Cfg_Client_Func_Data: clientFuncs.by('Id'),
  Cfg_Client_Func_Pos2: clientFuncs.by('Pos2>'),
  /** The functions whose opening is shown. The icon flies to the lobby slot `Pos`, unless `Animation` is set. */
  Cfg_Client_Fn: table({ ID: 0, PicId: '', Decs: '', Pos: 0, Animation: 0, Order: 0, Intro: '', Prize: '' }).by('ID'),
  /**
   * A guide begins when `FuncId` is open and the role has `Level`, at the lobby slot `Pos`. The level may hold
   * rebirths, as the role's does. Views read the last three.
   */
  Cfg_Guide_Data: table({ FuncId: 0, Level: 0, Pos: 0, Tips: '', GuideType: 0, CounterType: 0, TargetCount: 0 }).list(),
  Cfg_LimitCondition_Data: table({ Id: 0, ConditionFunc: 0, Param1: 0, Param2: 0 }).by('Id'),
  Cfg_LimitTimes_Data: table({
    LimitId: 0,
    MaxTimes: 0,
    BuyValue: 0,
    Coin_Type: 0,
    Coin: 0,
    Coin_Add: 0,
    CoinId: 0,
    VipFreeTimes: '',
    VipBuyTimes: '',
  }).by('LimitId'),
  Cfg_LimitTimesCoin_Data: table({ Id: 0, Times: 0, Coin_Type: 0, Coin_Num: 0 }).by('Id>Times'),
  Cfg_MapBgm_Data: table({ Id: 0, Name: '', Vol: 0 }).by('Id'),
  Cfg_RewardGroup: table({
    GroupId: 0,
    ServerType: 0,
    RefType: 0,
    MinDay: 0,
    MaxDay: 0,
    MinLevel: 0,
    MaxLevel: 0,
    ShowItems: '',
  }).by('GroupId>'),
  Cfg_Drop_Data: table({ DropId: 0, DropItemId: 0, DropNum: 0 }).by('DropId>'),
};
