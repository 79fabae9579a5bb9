import { table } from '#m/cfg/table';

/** The lobby and daily play. */
export const dailyTables = {
  Cfg_WestExp_Data: table({
    Id: 0,
    Intercept: 0,
    QuickCost: '',
    RefreshCost: '',
    BestCost: '',
    DayTimes: 0,
    RobTimes: 0,
    FreeRefresh: 0,
  }).by('Id'),
  Cfg_XCXTask: table({ Id: 0, Prize: '' }).by('Id'),
  /** `ActTime` is "10:00-11:00|21:00-22:00"; `WeekDays` is "1|3|7" from Monday, or empty for every day. */
  Cfg_Active_Data: table({
    ActId: 0,
    ActType: 0,
    ActName: '',
    Priority: 0,
    NamePic: '',
    EntranceIcon: '',
    ClientFuncId: 0,
    Prize: 0,
    ShowDesc: '',
    ReadyMin: 0,
    ActTime: '',
    WeekDays: '',
    NeedSect: 0,
    StartDay: 0,
    EndDay: 0,
    OpenTimeDesc: '',
    StartTime: '',
    EndTime: '',
    AssetId1: '',
    AssetId2: '',
  }).by('ActId'),
  /** The heavenly book. `A`, `D` and `B` are attack, defence and life. */
  Cfg_PracticeLevel_Data: table({ Level: 0, Exp: 0, Desc: '', GodBookId: 0, FV: 0, A: 0, D: 0, B: 0 }).by('Level'),
  /** From `Level` on, the book's attribute is higher by `Rate` in 10,000. */
  Cfg_PracticeRate_Data: table({ AttrType: 0, Name: '', Level: 0, Rate: 0 }).by('AttrType>'),
  /** `Items` can be bought back for each time that the day task `TaskId` was left undone. */
  Cfg_ResourceFind_Data: table({
    Id: 0,
    TaskId: 0,
    Des: '',
    Items: '',
    CostItemId: 0,
    CostItemNum: 0,
    HalfCostId: 0,
  }).by('Id'),
  Cfg_BusinessGoods_Data: table({ Id: 0, Name: '', Icon: '', Price: 0 }).by('Id'),
  Cfg_BusinessCount_Data: table({ Id: 0, Note: '' }).by('Id'),
  Cfg_BusinessPrize_Data: table({ Id: 0, Count: 0, Note: '' }).by('Id'),
  Cfg_BusinessTicket_Data: table({ Id: 0, Name: '', Icon: '', Buy: '', InitGold: 0, TargetGold: 0, Prize: '' }).by(
    'Id',
  ),
  /** The first row of a group is its heading, the others are its tasks. */
  Cfg_GameAssistant: table({ Id: 0, Group: 0, Name: '', Desc: '', FunId: 0, Order: 0, isClose: 0, AddSetState: 0 }).by(
    'Group>',
  ),
  Cfg_WestBoss_Data: table({ Id: 0, Name: '', Img: '', NameImg: '' }).by('Id'),
  Cfg_WestPray_Data: table({ Id: 0, Protect: 0, Prize: 0, Cost: '' }).by('Id'),
  Cfg_WestPrize_List: table({ Id: 0, LevelMin: 0, LevelMax: 0, Prize: '' }).from('Cfg_WestPrize').list(),
  Cfg_LeadTo: table({
    Id: 0,
    Order: 0,
    GetType: 0,
    Condition: '',
    BAnim: '',
    Icon: '',
    Msg: '',
    LinkId: '',
    BtnDesc: '',
    TitResName: '',
    DescResName: '',
    ItemResName: '',
  }).by('Id'),
};
