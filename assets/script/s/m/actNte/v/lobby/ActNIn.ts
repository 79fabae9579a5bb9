import { Color, type Label, type Sprite } from '#engine';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { DailyFn } from '#s/m/daily/ids';
import { FUNCTION } from '#s/m/main/functionIds';
import { UIR2 } from '#s/m/main/UIR2';
import { ActNtM } from '../../ActNtM';
import { type ActShowIt, ActState, RANKING_FN } from '../../kinds';

const LOOKS: Partial<Record<ActState, { text: string; color: string }>> = {
  [ActState.NotOpen]: { text: '即将开启', color: '#fb3838' },
  [ActState.On]: { text: '正在进行', color: '#80ff7a' },
};

/** A timed activity in the lobby, about to open or running. */
export class ActNIn extends CmpBse {
  sp_icon!: Sprite;
  lbl_name!: Label;
  lbl_time!: Label;
  lbl_state!: Label;

  private data: ActShowIt | null = null;
  private end = 0;
  private shownAt = 0;

  private get isRace(): boolean {
    return this.data?.clientId === FUNCTION.swordRace;
  }

  upUi(entry: ActShowIt): void {
    const look = LOOKS[entry.state];
    if (!look) {
      this.colse();
      return;
    }
    this.data = entry;
    this.shownAt = Now();
    this.end = this.shownAt + entry.cdTime;
    setSprite(this.sp_icon, `i/m/actNte/${entry.icon}`);
    this.lbl_name.string = entry.name;
    this.lbl_state.string = look.text;
    this.lbl_state.node.color = Color.from(look.color);
    this.lbl_time.string = toDateFormat(this.end, 'H:i:s');
    if (this.isRace && entry.state === ActState.On) markRace(ActNtM.I.yjRed ?? true);
  }

  override update(): void {
    if (!this.data || this.shownAt === Now()) return;
    this.shownAt = Now();
    this.lbl_time.string = toDateFormat(this.end, 'H:i:s');
    if (this.isRace && UIR2.I?.yjfxAct) UIR2.I.yjfxAct.cdTime = this.end - Now();
    if (Now() < this.end) return;
    markRace(null);
    E.I.onE(EId.On_Activity_Show);
  }

  onTap(): void {
    const column = UIR2.I;
    const entry = this.data;
    if (!entry) return;
    if (column && column.actList.length > 1 && this.node.parent === column.nde_Main) {
      if (column.nde_actCnt.node.parent) column.nde_actCnt.node.parent.active = true;
      column.showAct(column.actList);
      return;
    }
    const isOn = entry.state === ActState.On;
    Link.I.To(isOn || RANKING_FN.bosses.includes(entry.clientId) ? entry.clientId : DailyFn.calendar);
    if (isOn && this.isRace) markRace(false);
    column?.hidePanel();
  }
}

function markRace(badge: boolean | null): void {
  ActNtM.I.yjRed = badge;
  E.I.onE(EId.On_XJZJ_Red);
}
