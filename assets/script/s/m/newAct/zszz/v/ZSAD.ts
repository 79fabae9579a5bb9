import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { dateFormat } from '#m/uts/calendar';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import type { S2CZSReportNotice } from '#types/proto';
import { ZsNotice, ZszzTab } from '../ids';
import { monthDay } from '../season';
import { ZszzM } from '../ZszzM';
import { Zszz } from './Zszz';

/** Announces that a stage of the season begins or is about to. */
export class ZSAD extends CmpBse {
  BtnSignUp!: Node;
  BtnGoto!: Node;
  sp_zhanqu!: Node;
  lab_name!: Label;
  lab_time!: Label;
  lab3!: Label;

  private repritdata!: S2CZSReportNotice;

  updateUI(notice: S2CZSReportNotice): void {
    this.repritdata = notice;
    this.BtnSignUp.active = notice.State === ZsNotice.signUp;
    this.BtnGoto.active = !this.BtnSignUp.active;
    this.sp_zhanqu.active = notice.State === ZsNotice.race;
    this.uptPerS();
  }

  override uptPerS(): void {
    const { State, Time } = this.repritdata;
    if (Now() >= Time) return void this.colse();
    const isRace = State === ZsNotice.race;
    const isSignUp = State === ZsNotice.signUp;
    this.lab_name.string = isRace ? '战区积分赛将于' : isSignUp ? '报名截止' : '战区淘汰赛';
    this.lab_time.string = isRace
      ? `${monthDay(Time)}${dateFormat(Time, 'H点i分')}`
      : toDateFormat(Time, 'd天H时i分s秒');
    this.lab3.string = isRace ? '准时开启' : '';
  }

  signUp(): void {
    this.go(ZszzTab.own);
  }

  goto(): void {
    const isOwn = this.repritdata.State !== ZsNotice.race && ZszzM.I.isSignUp;
    this.go(isOwn ? ZszzTab.own : ZszzTab.zones);
  }

  private go(tab: ZszzTab): void {
    Zszz.Show(tab);
    this.colse();
  }
}
