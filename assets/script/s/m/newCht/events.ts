import type { S2CBlack, S2CGetFriendInfos, S2CNotice } from '#types/proto';
import type { ChtRec } from './kinds';

declare module '#m/net/EId' {
  interface Events {
    /** A notice comes once for each of its ranges. */
    On_New_Chat: [record: ChtRec, range?: number];
    On_SYNew_Chat: [record: ChtRec];
    /** A family or couple line of somebody else: outside the two event maps, in the divine domain, at the demon gate. */
    On_New_Msg_QP: [channel: number];
    On_New_SY_Msg_QP: [channel: number];
    On_New_YM_Msg_QP: [channel: number];
    /** The window shows or has left this page: the bubbles of the three places may go. */
    On_New_Msg_QP_CLOSE: [page: number];
    On_New_SY_Msg_QP_CLOSE: [page: number];
    On_New_YM_Msg_QP_CLOSE: [page: number];
    On_ChtClose: [];
    /** Turns the open window to a page. */
    On_Init_Chat: [page: number];
    /** The player mentions somebody. */
    On_CloseChatAt: [closes: boolean];
    On_AtMeNewMsg: [channel: number];
    On_S2CScenNotic: [notice: S2CNotice];
    On_SY_SYS_NOTICE: [notice: S2CNotice];
    /** Records have left their lists, or lists were replaced. */
    On_Chat_DelData: [];
    On_GetFrienInfos: [summary: S2CGetFriendInfos];
    On_HateHandle: [reply: S2CBlack];
  }
}
