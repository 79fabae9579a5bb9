import type { Node } from '#engine';
import type { Row } from '#m/cfg/Config';
import type { LiveTask } from '#m/sdk/host';
import type { ActTaskInfo, S2CChargeReturnReceivePrize, S2CGetActPrize, S2CGetChargeReturnLog } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** The list is empty when activities have only begun or changed. */
    On_ActivityTimeChange: [endedIds: number[]];
    On_ActivityIconChange: [];
    /** The top area was folded or unfolded by its own button. */
    On_aniUp: [];
    On_Hide_Push: [unfolded: boolean];
    On_TopActAreaShow: [];
    On_TopActAreaHide: [];
    On_Act_AddBlackActId: [actId: number];
    On_Act_RemoveBlackActId: [actId: number];
    On_ActGift_Change: [];
    On_ThemeGift_List: [];
    On_AddPushData: [pushes: { data: Row<'Cfg_ThemeGift_Push'>; node: Node }[]];
    On_LobFstActTimeOut: [];
    On_FirstBtn_Over: [];
    On_SelectRwd: [itemId: number, count: number, param: { actId: number; id: number; type: number }];
    On_LiveStreaming_TaskChange: [task: LiveTask];
    On_Invest_Task: [list: { ActId: number; Task: ActTaskInfo[] }];
    On_BuyInvest_Task: [actId: number];
    /** Also for a refusal, which the page tells. */
    On_TurnTableLog: [reply: S2CGetChargeReturnLog];
    On_ChargeReturnPrize: [reply: S2CChargeReturnReceivePrize];
    On_GetActPrize: [reply: S2CGetActPrize];
  }
}
