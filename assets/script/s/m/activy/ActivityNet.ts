import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import type { Outcomes } from '#m/ui/OpenRequests';
import { single } from '#m/uts/single';
import { OwnFights } from '#s/com/fights/OwnFights';
import { type ItemInfo, ProtoId, type S2CActivityList, type S2CLimitTimeFight, type TaskChoice } from '#types/proto';
import { ActM } from './ActM';

/** Fills the activity store, and sends the requests that several activities share. Their pages tell the refusals. */
export class ActivityNet extends NetBse {
  static I(): ActivityNet {
    return single(ActivityNet);
  }

  protected override readonly isQuiet = true;

  override init(): void {
    this.hear(ProtoId.S2CActivityList_ID, this.onList);
    this.hear(ProtoId.S2CActivityEnd_ID, ({ ActIds }) => ActM.I().removeActivities(ActIds));
    this.hear(ProtoId.S2CTaskChoices_ID, this.onChoices);
    this.hearDone(ProtoId.S2CTaskChoosePrize_ID, ({ Choice }) => Choice && this.onChoice(Choice));
    this.hear(ProtoId.S2CLimitTimeFight_ID, this.onLimitTimeFight);
    this.hear(ProtoId.S2CGetChargeReturnLog_ID, EId.On_TurnTableLog);
    this.hearDone(ProtoId.S2CGetActPrize_ID, EId.On_GetActPrize);
    this.hearDone(ProtoId.S2CChargeReturnReceivePrize_ID, EId.On_ChargeReturnPrize);
  }

  C2STaskChoosePrize(TaskId: number, Order: number, Prize: ItemInfo, outcomes?: Outcomes<unknown>): void {
    this.ask(ProtoId.C2STaskChoosePrize_ID, { TaskId, Order, Prize }, outcomes);
  }

  C2SGetChargeReturnLog(ActId: number): void {
    this.send(ProtoId.C2SGetChargeReturnLog_ID, { ActId });
  }

  C2SChargeReturnReceivePrize(ActId: number, outcomes?: Outcomes<unknown>): void {
    this.ask(ProtoId.C2SChargeReturnReceivePrize_ID, { ActId }, outcomes);
  }

  /** The prize of the limited-time challenge, which is fought for. */
  C2SGetActPrize(ActId: number, outcomes: Outcomes<unknown> = { quiet: true }): void {
    OwnFights.I.ask({ kinds: BATTLE_TYPE.Act_Challenge }, ProtoId.C2SGetActPrize_ID, { ActId }, outcomes);
  }

  private onList({ List, IsAll }: S2CActivityList): void {
    const store = ActM.I();
    const named = new Set(List.map(({ ActId }) => ActId));
    if (IsAll) store.removeActivities([...store.activityMap.keys()].filter((id) => !named.has(id)));
    store.setActiveData(List);
  }

  private onChoices({ Choices }: { Choices: TaskChoice[] }): void {
    ActM.I().TaskChoosePrize = Choices;
  }

  private onChoice(choice: TaskChoice): void {
    ActM.I().setTaskChoice(choice);
    E.I.onE(EId.On_TaskChoosePrize, choice.TaskId);
  }

  private onLimitTimeFight(state: S2CLimitTimeFight): void {
    ActM.I().LimitTimeFight.set(state.ActId, state);
  }
}
