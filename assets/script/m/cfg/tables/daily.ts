import { table } from '#m/cfg/table';

/** The lobby and daily play. */
export const dailyTables = {
  Cfg_WestExp_Data: table({ Id: 0, Intercept: 0, QuickCost: '' }).by('Id'),
  Cfg_XCXTask: table({ Id: 0, Prize: '' }).by('Id'),
  Cfg_Active_Data: table({ ActId: 0, ClientFuncId: 0, ActType: 0, StartDay: 0 }).by('ActId'),
  Cfg_BusinessCount_Data: table().by('Id'),
  Cfg_BusinessPrize_Data: table().by('Id'),
  Cfg_BusinessTicket_Data: table().by('Id'),
  /** The first row of a group is its heading, the others are its tasks. */
  Cfg_GameAssistant: table({ Id: 0, Group: 0, Name: '', FunId: 0, Order: 0, isClose: 0, AddSetState: 0 }).by('Group>'),
  Cfg_WestBoss_Data: table().by('Id'),
  Cfg_WestPray_Data: table().by('Id'),
  Cfg_WestPrize_List: table().list(),
  Cfg_LeadTo: table({ Id: 0, Order: 0, GetType: 0, Condition: '', BAnim: '', Icon: 0, Msg: '', LinkId: 0 }).by('Id'),
};
