import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import { recordOf } from '../pools';
import { SectORM } from '../SectORM';
import { SectORN } from '../SectORN';
import { PartnerBoard } from './PartnerBoard';

const limit = () => Number(Config.I.Cfg_Config_Sect_Data.XZXSHelpNum) || 0;

/** The partners that the player lends to the sect. */
export class OfHelp extends PartnerBoard {
  static Show(): void {
    UIMgr.I.showWinFSmall1<OfHelp>({ prefabName: 'p/m/sect/offRwd/OfHelp', title: '协助设置' });
  }

  override onShow(): void {
    this.begin(limit());
    for (const [at, slot] of (SectORM.I.offRwdData?.HelpSlots ?? []).entries()) this.taskPtrArr[at]?.uptDt(slot);
    this.changed();
  }

  override onDestroy(): void {
    SectORM.I.isHelpFull = false;
  }

  submit(): void {
    SectORN.I.lend(this.heads.map(recordOf), () => this.isValid && this.colse());
  }

  protected isLocked(): boolean {
    return false;
  }

  protected onSlotsChanged(): void {
    SectORM.I.isHelpFull = this.heads.length >= limit();
  }
}
