import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import type { Outcomes } from '#m/ui/OpenRequests';
import { single } from '#m/uts/single';
import { type ActTaskInfo, ProtoId, type RandomGoods, type S2CGetInvestInfo } from '#types/proto';

/** The task lists of activities, with their investments and corner marks. Progress is the task system's. */
export class CountActTaskN extends NetBse {
  static get I(): CountActTaskN {
    return single(CountActTaskN);
  }

  protected override readonly isQuiet = true;
  /** True once the activity's plan is bought. */
  readonly InvestDataMap: Partial<Record<number, boolean>> = {};
  SecretMallList: RandomGoods[] = [];
  private readonly tasks = new Map<number, ActTaskInfo[]>();
  private marked: readonly number[] = [];

  override init(): void {
    this.hearDone(ProtoId.S2CGetActTask_ID, this.onTasks);
    this.hearDone(ProtoId.S2CGetInvestInfo_ID, this.onInvestInfo);
    this.hearDone(ProtoId.S2CBuyInvest_ID, this.onInvested);
    this.relay(ProtoId.S2CCornerMarks_ID, EId.On_CorenrMark_Change, ({ ActIds }) => (this.marked = ActIds));
    this.hear(ProtoId.S2CSecretMallOpen_ID, this.onSecretMall);
    this.addE(EId.On_ActivityClosed, this.forget);
  }

  C2SGetActTask(ActId: number): void {
    this.send(ProtoId.C2SGetActTask_ID, { ActId });
  }

  C2SGetInvestInfo(ActId: number): void {
    this.send(ProtoId.C2SGetInvestInfo_ID, { ActId });
  }

  C2SBuyInvest(ActId: number, outcomes?: Outcomes<unknown>): void {
    this.ask(ProtoId.C2SBuyInvest_ID, { ActId }, outcomes);
  }

  /** Undefined until the list has come. */
  GetTaskByActId(actId: number): ActTaskInfo[] | undefined {
    return this.tasks.get(actId);
  }

  GetTaskInfoByTaskIdAndActId(taskId: number, actId: number): ActTaskInfo | undefined {
    return this.tasks.get(actId)?.find(({ Id }) => Id === taskId);
  }

  /** The task with the showcase prize: the hardest, of those with a model if there are any. */
  GetTaskInfoByTaskIdMaxPrize(actId: number): ActTaskInfo | undefined {
    const tasks = this.tasks.get(actId) ?? [];
    return tasks.toSorted((a, b) => Number(!a.AnimId) - Number(!b.AnimId) || b.Target - a.Target)[0];
  }

  isCorenrMarkShow(actId: number): boolean {
    return this.marked.includes(actId);
  }

  private onTasks({ ActId, Task }: { ActId: number; Task: ActTaskInfo[] }): void {
    this.tasks.set(ActId, Task);
    E.I.onE(EId.On_Count_Task, { ActId, Task });
  }

  private onInvestInfo({ ActId, Bought, Task }: S2CGetInvestInfo): void {
    this.InvestDataMap[ActId] = Bought;
    this.tasks.set(ActId, Task);
    E.I.onE(EId.On_Invest_Task, { ActId, Task });
  }

  private onInvested({ ActId }: { ActId: number }): void {
    this.InvestDataMap[ActId] = true;
    E.I.onE(EId.On_BuyInvest_Task, ActId);
  }

  private onSecretMall({ List }: { List: RandomGoods[] }): void {
    this.SecretMallList = List;
  }

  private forget(actId: number): void {
    delete this.InvestDataMap[actId];
    this.tasks.delete(actId);
  }
}
