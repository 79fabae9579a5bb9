import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { TaskData } from '#s/m/task/TaskData';
import { TaskState, TaskType } from '#s/m/task/TaskType';
import type {
  S2CActRechargeTurntabItem,
  S2CGetActRechargeTurntabInfo,
  S2CGetRechargeGearData,
  S2CRechargeGearDraw,
} from '#types/proto';
import { RechargeAct } from './kinds';

type WealthReward = Row<'Cfg_ActReTurntabRewad_Data'>;

/** What the server has told of the recharge turntable and of the gear draw, and what the tables say of them. */
export class SmlRcgM extends ModBse {
  static get I(): SmlRcgM {
    return single(SmlRcgM);
  }

  ActRecTurInfo: S2CGetActRechargeTurntabInfo | null = null;
  /** A draw whose prizes have not been shown. */
  ActRecTurItem: S2CActRechargeTurntabItem | null = null;

  private _GetRGearData: S2CGetRechargeGearData | null = null;
  private _RGearDraw: S2CRechargeGearDraw | null = null;

  get wealthRewards(): WealthReward[] {
    return rowsOf(Config.I.Cfg_ActReTurntabRewad_Data);
  }

  getActReTICfg(actId: number) {
    return actId === RechargeAct.turntable ? Config.I.Cfg_ActReTurntabItem_Data : undefined;
  }

  /** The first reward that is still open; the last one when all are claimed. */
  getMinRwdCfg(): WealthReward | undefined {
    const info = this.ActRecTurInfo;
    const isOpen = ({ Id, MoneyPoint }: WealthReward) =>
      info && (!info.RewardId.includes(Id) || MoneyPoint > info.MoneyPoint);
    return this.wealthRewards.find(isOpen) ?? this.wealthRewards.at(-1);
  }

  getTurnRedState(): boolean {
    return this.wealthRewards.some((row) => this.stateOf(row) === TaskState.Done);
  }

  stateOf({ Id, MoneyPoint }: WealthReward): TaskState {
    const info = this.ActRecTurInfo;
    if (info?.RewardId.includes(Id)) return TaskState.Claimed;
    return info && info.MoneyPoint >= MoneyPoint ? TaskState.Done : TaskState.Running;
  }

  /** All daily returns are claimed. */
  isHideDay(): boolean {
    const tasks = CountActTaskN.I.GetTaskByActId(RechargeAct.dailyReturns) ?? [];
    const isClaimed = (id: number) =>
      TaskData.I.GetTaskByIdType(TaskType.TaskType_Activity, id)?.State === TaskState.Claimed;
    return tasks.length > 0 && tasks.every(({ Id }) => isClaimed(Id));
  }

  getRebateGear(gear: number, actId: number): Row<'Cfg_RechargeGear_Data'> | undefined {
    return Config.I.Cfg_RechargeGear_Data.find((row) => row.Gear === gear && row.ActId === actId);
  }

  getGearMax(actId: number): number {
    return Config.I.Cfg_RechargeGear_Data.filter(({ ActId }) => ActId === actId).length;
  }

  getRebateGTurnInfo(gear: number, actId: number): Row<'Cfg_RebateTurntab_Data'>[] {
    return Config.I.Cfg_RebateTurntab_Data.filter((row) => row.Gear === gear && row.ActId === actId);
  }

  getGetRGeardata(): S2CGetRechargeGearData | null {
    return this._GetRGearData;
  }

  setGetRGeardata(reply: S2CGetRechargeGearData): void {
    this._GetRGearData = reply;
    E.I.onE(EId.On_GetRechargeGearData);
  }

  getRGearDraw(): S2CRechargeGearDraw | null {
    return this._RGearDraw;
  }

  /** Nothing, once its prize has been shown. */
  setRGearDraw(reply: S2CRechargeGearDraw | null): void {
    this._RGearDraw = reply;
    if (reply) E.I.onE(EId.On_RechargeGearDraw);
  }
}
