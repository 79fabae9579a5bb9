import type { Label, Toggle } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { dateFormat } from '#m/uts/calendar';
import { MatchTab } from '#s/m/arena/hubTabs';
import type { S2CTTStateInfo } from '#types/proto';
import { croTTiM } from '../croTTiM';
import { croTTiN } from '../croTTiN';

/** Announces a season of the ladder. */
export class TTiAD extends CmpBse {
  lab_time1!: Label;
  lab_time2!: Label;
  to_Sel!: Toggle;

  override start(): void {
    this.to_Sel.setSilently(croTTiM.I.showTianTiAD);
  }

  override onDestroy(): void {
    croTTiM.I.isADOpen = false;
    if (!croTTiM.I.showTianTiAD) croTTiN.I.CSTTSetNoticeClose();
  }

  updateUI({ StartTime, EndTime }: S2CTTStateInfo): void {
    this.lab_time1.string = dateFormat(StartTime, 'm月d日H:i');
    this.lab_time2.string = dateFormat(EndTime, 'm月d日 H:i');
  }

  flipChoice(): void {
    croTTiM.I.showTianTiAD = !croTTiM.I.showTianTiAD;
  }

  goto(): void {
    Views.MatchP.Show(MatchTab.ladder);
    this.colse();
  }
}
