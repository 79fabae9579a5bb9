import type { Sample } from '#m/cfg/tables/index';
import { ChatFn } from '#s/m/newCht/ids';
import { CCType } from '#s/m/newCht/kinds';

export const NOTICE = { pet: 113_000, stage: 113_001, prize: 113_002 };
export const CHAT_TAG = { tooFast: 113_000, tooLong: 113_001, listFull: 113_002 };

export const Cfg_Config_Chat: Sample<'Cfg_Config_Chat'> = Object.entries({
  VIPEmojLevel: 3,
  MsgLen: 40,
  MsgCD: 2,
  CrossMsgCD: 5,
  ShowMsgCD: 10,
  ShareMsgCD: 10,
}).map(([CfgKey, CfgValue]) => ({ CfgKey, CfgValue }));

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  { Id: ChatFn.cross, FuncId: ChatFn.cross, Name: '跨服聊天', LimitLv: 5 },
];

const WHO = '<color=#ffdc66>{U0}</c>';
const EVERYWHERE = `${CCType.CCT_Sys}|${CCType.CCT_Pao}`;

export const Cfg_Notice: Sample<'Cfg_Notice_Data'> = [
  { Id: NOTICE.pet, Range_Client: EVERYWHERE, Msg: `${WHO}福缘深厚，收服了灵宠{Pet0}！` },
  { Id: NOTICE.stage, Range_Client: `${CCType.CCT_Sys}`, Msg: `${WHO}一路斩妖除魔，闯过了第{Stage0}关！` },
  { Id: NOTICE.prize, Range_Client: EVERYWHERE, Msg: `${WHO}鸿运当头，获得了{I0}！` },
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: CHAT_TAG.tooFast, MSG: '发言过快，请稍后再试' },
  { Id: CHAT_TAG.tooLong, MSG: '发言内容过长' },
  { Id: CHAT_TAG.listFull, MSG: '黑名单已满' },
];
