import type { Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { showSYRept, showSYSTXX } from '../../openers';
import { ShenYM } from '../../ShenYM';
import { SyMapM } from '../../SyMapM';
import { SYStage } from '../../stages';

/** What waits for the player on the map: battle reports, and the income of the altars. */
export class SyNoti extends CmpBse {
  ZhanBao!: Node;
  Gain!: Node;

  override onLoad(): void {
    const reports = [EId.On_SYMap_UpdateReports, EId.On_SYMap_DeleteReports, EId.On_SYMap_ReadReports];
    this.addEach([...reports, EId.On_SYMap_UpdateNotification], this.onUpdateReports);
    const income = [EId.On_SYMap_UpdateAwardState, EId.On_SYMap_UpdateCampFlag, EId.On_SYMap_UpdateNotification];
    this.addEach(income, this.onUpdateGain);
    UIMgr.I.clk(this.ZhanBao, showSYRept, this);
    UIMgr.I.clk(this.Gain, () => showSYSTXX(1), this);
    RedDot.Add(RId.SYMain_Notifi_Rept, this.ZhanBao, { x: 28, y: 28 });
    RedDot.Add(RId.SYMain_Notifi_Gain, this.Gain, { x: 28, y: 28 });
  }

  override start(): void {
    this.onUpdateReports();
    this.onUpdateGain();
  }

  /** Income comes with the clock. */
  override uptPerS(): void {
    this.onUpdateGain();
  }

  private onUpdateReports(): void {
    const { reports } = ShenYM.I;
    this.ZhanBao.active = reports.getReportLength() > 0;
    mark(RId.SYMain_Notifi_Rept, reports.getUnReadReportsCount() > 0);
  }

  private onUpdateGain(): void {
    const waits = ShenYM.I.getNewSyStage() !== SYStage.SY_OVER && SyMapM.I.hasAward();
    mark(RId.SYMain_Notifi_Gain, waits);
    this.Gain.active = waits;
  }
}

function mark(badge: number, isDue: boolean): void {
  if (isDue === RDM.I.isRed(badge)) return;
  RDM.I.ChgSta(badge, isDue);
  E.I.onE(EId.On_RedDot_State_Change);
}
