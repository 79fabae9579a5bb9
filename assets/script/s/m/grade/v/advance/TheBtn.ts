import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import type { TimeDw } from '#s/com/TimeDw';
import { type PrizeWindow, runningWindow } from '../../prizeWindows';

/** The button that counts down a line's multiple-prize window, and is hidden without one. */
export class TheBtn extends CmpBse {
  tmDw!: TimeDw;

  FuncType = 0;
  _nData: PrizeWindow | undefined;

  stData(type: number): void {
    if (!this.FuncType) this.addE(EId.On_RoleAttr_Change, this.stTime);
    this.FuncType = type;
    this.stTime();
  }

  showOffer(): void {
    if (this._nData) Views.DeSGet.Show(this.FuncType, null, 1, this._nData.l);
  }

  private stTime(): void {
    this._nData = runningWindow(RoleM.I.d.GradeMutilPrize, this.FuncType, Now());
    this.node.active = Boolean(this._nData);
    if (this._nData) this.tmDw.stTime(Now(), this._nData.tm, () => this.stTime());
  }
}
