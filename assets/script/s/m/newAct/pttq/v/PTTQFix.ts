import { UIMgr } from '#m/ui/UIMgr';
import { MakeUpDialog } from '#s/m/newAct/welfre/v/MakeUpDialog';
import { GiftType, PTTQItData } from '../kinds';
import { PTTQN } from './PTTQN';

/** Makes up a missed day of a celebration. */
export class PTTQFix extends MakeUpDialog {
  static Show(missed: PTTQItData): void {
    UIMgr.I.showWinFSmall1<PTTQFix>({ prefabName: 'p/m/newAct/pttq/PTTQFix', title: '补签' }, missed);
  }

  private missed = new PTTQItData();

  override onShow([missed]: [PTTQItData]): void {
    this.missed = missed;
    this.offer(missed.day, missed.itmes, `${missed.repairItemId}:${missed.repairItemNum}`);
  }

  protected send(): void {
    PTTQN.I.c_RepairSign(this.missed.actId, GiftType.daily, this.missed.day);
  }
}
