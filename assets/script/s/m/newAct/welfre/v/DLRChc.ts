import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import { LoginM } from '../LoginM';
import { LoginN } from '../LoginN';
import { MakeUpDialog } from './MakeUpDialog';

/** Makes up a missed sign-in: for a price, or free if the player recharged on that day. */
export class DLRChc extends MakeUpDialog {
  static Show(day: number): void {
    UIMgr.I.showWinFSmall1<DLRChc>({ prefabName: 'p/m/newAct/welfre/dlyLog/DLRChc', title: '补签' }, day);
  }

  private day = 0;

  override onShow([day]: [number]): void {
    this.day = day;
    const price = LoginM.I.isReChargeById(day) ? '' : String(Config.I.Cfg_Config_Data.MakeUpSignCost ?? '');
    this.offer(day, LoginM.I.gDSCfg()[day - 1]?.Prize ?? '', price);
  }

  protected send(): void {
    LoginN.I.cMSign(this.day);
  }
}
