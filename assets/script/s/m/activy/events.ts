import type { LiveTask } from '#m/sdk/host';
import type { ActTaskInfo, S2CChargeReturnReceivePrize, S2CGetActPrize, S2CGetChargeReturnLog } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** The list is empty when activities have only begun or changed. */
    On_ActivityTimeChange: [endedIds: number[]];
    On_ActivityIconChange: [];
    On_LiveStreaming_TaskChange: [task: LiveTask];
    On_Invest_Task: [list: { ActId: number; Task: ActTaskInfo[] }];
    On_BuyInvest_Task: [actId: number];
    /** Also for a refusal, which the page tells. */
    On_TurnTableLog: [reply: S2CGetChargeReturnLog];
    On_ChargeReturnPrize: [reply: S2CChargeReturnReceivePrize];
    On_GetActPrize: [reply: S2CGetActPrize];
    On_LimitTimeFight: [actId: number];
  }
}
