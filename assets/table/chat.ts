import type { Sample } from '#m/cfg/tables/index';
import { LobbySlot } from '#s/m/main/functionIds';
import { ChatFn, ChatLinkFn } from '#s/m/newCht/ids';
import { CCType } from '#s/m/newCht/kinds';
import { fn, settings } from './rows';
import { FIRST_BUBBLE } from './settings';

export const NOTICE = { pet: 113_000, stage: 113_001, prize: 113_002, scene: 113_003 };
export const CHAT_TAG = { tooFast: 113_000, tooLong: 113_001, listFull: 113_002 };

export const Cfg_Config_Chat: Sample<'Cfg_Config_Chat'> = settings({
  VIPEmojLevel: 3,
  MsgLen: 40,
  MsgCD: 2,
  CrossMsgCD: 5,
  ShowMsgCD: 10,
  ShareMsgCD: 10,
});

export const Cfg_Guide: Sample<'Cfg_Guide_Data'> = [
  { FuncId: ChatFn.firstLine, Level: 36, Pos: LobbySlot.chat, Tips: '和道友们打个招呼', GuideType: 1 },
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(ChatFn.cross, '跨服聊天', 5, { UI: 0 }),
  fn(ChatFn.firstLine, '聊天'),
  fn(ChatFn.blacklist, '黑名单', 5),
  ...Object.values(ChatLinkFn).flatMap((Id) => (typeof Id === 'number' ? fn(Id, '聊天展示') : [])),
];

/** How many each group has: faces, VIP, month card, life card. */
const EMOJI_COUNTS = [12, 8, 6, 6];

export const Cfg_Emoj = EMOJI_COUNTS.flatMap((length, Group) =>
  Array.from({ length }, (_, at) => {
    const Id = 100 * (Group + 1) + at + 1;
    return { Id, Group, AnimId: String(at + 1), Code: `#${Id}` };
  }),
) satisfies Sample<'Cfg_Emoj_D'>;

/** The chat frames beyond the plain one. */
export const Cfg_HeadFrameSkin: Sample<'Cfg_HeadFrameSkin_Data'> = [1, 2, 3].map((step) => ({
  Id: FIRST_BUBBLE + step,
  AnimId: String(FIRST_BUBBLE + step),
}));

/** Whoever has no sect yet says them to all servers. */
export const Cfg_Shouting: Sample<'Cfg_Shouting_Data'> = [
  '初来乍到，请各位道友多多关照',
  '各位道友好，今后一起修行',
].map((Description) => ({ TalkId: 1, WxGame: 1, Description }));

const WHO = '<color=#ffdc66>{U0}</c>';
const EVERYWHERE = `${CCType.CCT_Sys}|${CCType.CCT_Pao}`;

export const Cfg_Notice: Sample<'Cfg_Notice_Data'> = [
  { Id: NOTICE.pet, Range_Client: EVERYWHERE, Msg: `${WHO}福缘深厚，收服了灵宠{Pet0}！` },
  { Id: NOTICE.stage, Range_Client: `${CCType.CCT_Sys}`, Msg: `${WHO}一路斩妖除魔，闯过了第{Stage0}关！` },
  { Id: NOTICE.prize, Range_Client: EVERYWHERE, Msg: `${WHO}鸿运当头，获得了{I0}！` },
  { Id: NOTICE.scene, Range_Client: `${CCType.CCT_SCEN}`, Msg: `${WHO}踏入了{0}` },
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: CHAT_TAG.tooFast, MSG: '发言过快，请稍后再试' },
  { Id: CHAT_TAG.tooLong, MSG: '发言内容过长' },
  { Id: CHAT_TAG.listFull, MSG: '黑名单已满' },
];
