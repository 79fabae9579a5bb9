import type { Label, Node } from '#engine';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { WinMi } from '#m/ui/WinMi';
import { Now } from '#m/uts/serverClock';
import type { TimeDw } from '#s/com/TimeDw';
import { openDialog } from '#s/m/match/com/v/contestants';
import { MatchFn } from '#s/m/match/ids';
import { NBAActId, PeakNotice } from '../ids';
import { TopCpM } from '../TopCpM';
import { TCPrgs } from './TCPrgs';

/** The schedule of the last sixteen, as a notice to those who are among them. */
export class TCStat extends WinMi {
  declare static readonly I: TCStat | null;
  static stage_TY = 0;

  static Show(stage: PeakNotice, fightTime: number): void {
    if (TCStat.I) TCStat.I.showInfo(stage, fightTime);
    else openDialog('topCpt/TCStat', '十六强赛程', stage, fightTime);
  }

  node_1!: Node;
  node_2!: Node;
  node_3!: Node;
  node_tu!: Node;
  t_Time1!: Label;
  t_Time2!: TimeDw;

  override onShow([stage, fightTime]: [PeakNotice, number]): void {
    this.addE(EId.On_NBAFinalData, this.upPrgs);
    this.showInfo(stage, fightTime);
  }

  override onClose(): void {
    if (TCStat.stage_TY === PeakNotice.due) E.I.onE(EId.On_NBACloseNoti);
  }

  override onCancel(): void {
    this.onClose();
  }

  showInfo(stage: PeakNotice, fightTime: number): void {
    TCStat.stage_TY = stage;
    this.node_1.active = stage === PeakNotice.drawn;
    this.node_2.active = stage === PeakNotice.due;
    this.node_3.active = stage === PeakNotice.over;
    this.t_Time1.string = TopCpM.I.getActInfo(NBAActId.Act_NBA_3)?.OpenTimeDesc ?? '';
    if (this.node_2.active) this.t_Time2.stTime(Now(), fightTime);
    this.upPrgs();
  }

  upPrgs(): void {
    TCPrgs.show(this.node_tu, 0.86);
  }

  enter(): void {
    Link.I.To(MatchFn.peak);
    this.colse();
  }
}
