import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { S2CSignData, SignDayState, SignTotalState } from '#types/proto';
import { SignedToday, SignState } from './ids';

const byId = (a: { Id: number }, b: { Id: number }) => a.Id - b.Id;

/** The cycle of the daily sign-in. */
export class LoginM extends ModBse {
  static readonly State = SignState;
  static readonly BtnState = SignedToday;

  static get I(): LoginM {
    return single(LoginM);
  }

  readonly dailyState = new Map<number, SignDayState>();
  readonly totalState = new Map<number, SignTotalState>();
  private dailySignCfg: Row<'Cfg_DailySign'>[] = [];
  private dailyTotalSignCfg: Row<'Cfg_TotalSignPrize'>[] = [];
  private _signGroup = -1;
  private _signGroupL = -1;

  uSData({ items, totalItems }: S2CSignData): void {
    for (const day of items) this.dailyState.set(day.Id, day);
    for (const reward of totalItems) this.totalState.set(reward.Id, reward);
  }

  gDSCfg(): readonly Row<'Cfg_DailySign'>[] {
    const group = RoleM.I.d.SignGroup;
    if (group !== this._signGroup) this.dailySignCfg = rowsOf(Config.I.Cfg_DailySign[group] ?? {}).toSorted(byId);
    this._signGroup = group;
    return this.dailySignCfg;
  }

  gDTSCfg(): readonly Row<'Cfg_TotalSignPrize'>[] {
    const group = RoleM.I.d.SignGroup;
    if (group !== this._signGroupL)
      this.dailyTotalSignCfg = rowsOf(Config.I.Cfg_TotalSignPrize[group] ?? {}).toSorted(byId);
    this._signGroupL = group;
    return this.dailyTotalSignCfg;
  }

  gDSStt(day: number): SignState {
    return this.dailyState.get(day)?.State ?? SignState.NoSign;
  }

  isReChargeById(day: number): number {
    return this.dailyState.get(day)?.IsReCharge ?? 0;
  }

  gDTSStt(id: number): SignState {
    return this.totalState.get(id)?.State ?? SignState.NoSign;
  }

  signedDays(): number {
    return this.gDSCfg().filter(({ Id }) => [SignState.Received, SignState.CanSignAgain].includes(this.gDSStt(Id)))
      .length;
  }
}
