import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { WinSm } from '#m/ui/WinSm';
import { Now } from '#m/uts/serverClock';
import { ActComM } from '#s/com/actCom/ActComM';
import type { TimeDw } from '#s/com/TimeDw';
import { openSmall } from '#s/m/match/com/v/contestants';
import { MatchFn } from '#s/m/match/ids';
import { NBAActId } from '../ids';

/** Tells those who have signed up that the preliminaries are running. */
export class TCTip extends WinSm {
  static Show(): void {
    openSmall('topCpt/TCTip', '巅峰竞技', MsgBoxBtnType.Close_Cancel_Confirm);
  }

  timeLabel!: TimeDw;

  override start(): void {
    const end = ActComM.I.ATime[NBAActId.Act_NBA_2]?.timeE ?? 0;
    if (end > Now()) this.timeLabel.stTime(Now(), end);
  }

  override onConfirm(): void {
    Link.I.To(MatchFn.peak);
    this.colse();
  }

  override onClose(): void {
    E.I.onE(EId.On_NBACloseNoti);
    this.colse();
  }

  override onCancel(): void {
    this.onClose();
  }
}
