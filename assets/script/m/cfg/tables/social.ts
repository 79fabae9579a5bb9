import { settings, table } from '#m/cfg/table';

/** Chat and friends. */
export const socialTables = {
  /** The cool-downs are seconds. */
  Cfg_Config_Chat: settings({
    VIPEmojLevel: 0,
    MsgLen: 0,
    MsgCD: 0,
    CrossMsgCD: 0,
    ShowMsgCD: 0,
    ShareMsgCD: 0,
    Changeconsumption: '',
  }),
  Cfg_Config_QieCuo: settings({ ShoutId: 0, ShoutCD: 0, QC_ShoutCD: 0 }),
  Cfg_Emoj_D: table({ Id: 0, Group: 0, AnimId: '', Code: '' }).by('Id'),
  Cfg_Notice_Data: table({ Id: 0, Level: 0, Range_Client: '', Important: 0, Msg: '' }).by('Id'),
  Cfg_Shouting_Data: table({ TalkId: 0, WxGame: 0, Description: '' }).list(),
  Cfg_Instance_ActLuck_Data: table({
    ActId: 0,
    MapId: 0,
    Name: '',
    MonsterId: 0,
    NameIcon: '',
    PicID: '',
    TitleID: '',
    ShowPrize: '',
  }).by('ActId'),
};
