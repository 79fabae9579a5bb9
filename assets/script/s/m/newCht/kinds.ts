import type { ChatMsg, S2CNotice, S2CReportCommonShout, S2CReportShowItem } from '#types/proto';

/** The channels, after the three places where a notice can show. */
export enum CCType {
  CCT_SCEN = 1,
  CCT_Pao = 2,
  CCT_Error = 3,
  CCT_Sys = 10001,
  CCT_World = 10002,
  CCT_Cross = 10003,
  CCT_Sect = 10004,
  CCT_Fam = 10005,
  CCT_MiYu = 10006,
  CCT_SY_World = 10010,
  CCT_SY_ZY = 10011,
  CCT_SY_Sys = 10012,
  CCT_YM_World = 10021,
  CCT_YM_ZY = 10022,
  CCT_YM_Sys = 10023,
}

export enum CFType {
  CFT_Talk = 1,
  CFT_Show = 2,
  CFT_Notice = 3,
  CFT_Shout = 4,
  /** The type of a shown item that is a place of the divine domain. */
  CFT_syShare = 5,
}

export enum CMType {
  CFT_Str = 0,
  CFT_Emo = 1,
}

export enum ShowType {
  pet = 1,
  item = 2,
  place = 5,
  equipment = 101,
  medal = 104,
  title = 105,
}

export enum BlockType {
  block = 1,
  lift = 2,
}

/** One record of a channel. It carries one message, which `Type_CF` names. */
export interface ChtRec {
  Ndata: {
    /** Unless it is an emoji's code, its `Content` is rich text in which what the player typed is already plain. */
    Talk_Msg?: ChatMsg;
    Show_Msg?: S2CReportShowItem;
    Notice_Msg?: S2CNotice;
    Shout_Msg?: S2CReportCommonShout;
  };
  Type_CF: CFType;
  Type_CM: CMType;
  /** The client's clock, in milliseconds. */
  TimeStamp: number;
}

/** By channel: its list in `ChtM`, and its tag on the lobby's strip. */
export const CHANNELS = {
  [CCType.CCT_Sys]: { list: 'Msg_Sys', tag: '系统' },
  [CCType.CCT_World]: { list: 'Msg_World', tag: '' },
  [CCType.CCT_Cross]: { list: 'Msg_Cross', tag: '跨服' },
  [CCType.CCT_Sect]: { list: 'Msg_Sect', tag: '仙宗' },
  [CCType.CCT_Fam]: { list: 'Msg_Fam', tag: '家族' },
  [CCType.CCT_MiYu]: { list: 'Msg_MiYu', tag: '蜜语' },
  [CCType.CCT_SY_World]: { list: 'Msg_SY_NY', tag: '神域' },
  [CCType.CCT_SY_ZY]: { list: 'Msg_SY_ZY', tag: '阵营' },
  [CCType.CCT_SY_Sys]: { list: 'Msg_SY_XT', tag: '系统' },
  [CCType.CCT_YM_World]: { list: 'Msg_YM_World', tag: '万妖' },
  [CCType.CCT_YM_ZY]: { list: 'Msg_YM_ZY', tag: '阵营' },
  [CCType.CCT_YM_Sys]: { list: 'Msg_YM_XT', tag: '系统' },
} as const;

export const channelOf = (id: number) => (id in CHANNELS ? CHANNELS[id as keyof typeof CHANNELS] : undefined);

export const EVENT_WORLDS: readonly number[] = [CCType.CCT_SY_World, CCType.CCT_YM_World];
export const EVENT_CAMPS: readonly number[] = [CCType.CCT_SY_ZY, CCType.CCT_YM_ZY];
export const EVENT_SYSTEMS: readonly number[] = [CCType.CCT_SY_Sys, CCType.CCT_YM_Sys];
