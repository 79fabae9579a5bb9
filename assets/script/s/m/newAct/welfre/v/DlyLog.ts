import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { SignState } from '../ids';
import { LoginM } from '../LoginM';
import { LoginN } from '../LoginN';
import { DLRwd } from './DLRwd';
import { LogRIt } from './LogRIt';

/** The page of the daily sign-in. */
export class DlyLog extends BaseActivity {
  days!: List;
  rewards!: List;
  signed!: Label;
  signLb!: Label;
  signBtn!: Node;
  doneBtn!: Node;

  override onLoad(): void {
    this.addEach([EId.On_Sign_Data, EId.On_Sign_Over, EId.On_S2CMakeUpSign, EId.On_S2CTotalSignPrize], this.draw);
    this.addE(EId.On_RoleAttr_Change, (changed) => ('HaveSign' in changed || 'SignDay' in changed) && this.draw());
  }

  override Show(actId: number): void {
    super.Show(actId);
    this.draw();
    this.days.scrollTo(Math.max(RoleM.I.d.SignDay - 1 - this.days.lanes, 0), 0);
  }

  renderDay(item: Node, index: number): void {
    item.need('', LogRIt).ldItem(index);
  }

  renderReward(item: Node, index: number): void {
    item.need('', DLRwd).stData(LoginM.I.gDTSCfg()[index]);
  }

  sign(): void {
    if (RoleM.I.d.HaveSign) LoginN.I.c_C2SSignSecond();
    else LoginN.I.cSign();
  }

  private draw(): void {
    const model = LoginM.I;
    const { HaveSign, SignDay } = RoleM.I.d;
    this.days.numItems = model.gDSCfg().length;
    this.rewards.numItems = model.gDTSCfg().length;
    this.signed.string = `${model.signedDays()}天`;
    this.signBtn.active = !HaveSign || model.gDSStt(SignDay) === SignState.CanSignAgain;
    this.doneBtn.active = !this.signBtn.active;
    this.signLb.string = HaveSign ? '再签一次' : '签到';
  }
}
