import type { Label, Node, Sprite } from '#engine';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { type ActSlot, ActState, type ActWeekIt } from '../../kinds';

const refusalOf = ({ openLmt }: ActSlot) => openLmt.replace('角色达到', '');

/** An entry of the calendar: one of today's slots with its state, or a row of the week. */
export class ActNIt extends CmpBse {
  sp_bg!: Sprite;
  sp_tle!: Sprite;
  lbl_times!: Label;
  lbl_rwd!: Label;
  nde_time!: Node;
  lbl_time!: Label;
  nde_on!: Node;
  nde_limit!: Node;
  lbl_limit!: Label;
  nde_end!: Node;

  /** Null in the weekly list. */
  private slot: ActSlot | null = null;
  /** When the state changes; 0 for never. */
  private changesAt = 0;

  upUi(record: ActSlot | ActWeekIt, index: number, madeAt: number): void {
    const slot = 'state' in record ? record : null;
    this.slot = slot;
    this.changesAt = slot?.cdTime ? madeAt + slot.cdTime : 0;
    setSprite(this.sp_bg, `i/m/actNte/banner_huodong${((index + 1) % 2) + 1}`);
    setSprite(this.sp_tle, `i/m/actNte/${record.namePic}`);
    this.lbl_times.string = record.actTime;
    this.lbl_rwd.string = record.showDesc;
    this.nde_time.active = slot?.state === ActState.NotOpen;
    this.nde_on.active = slot?.state === ActState.On;
    this.nde_end.active = slot?.state === ActState.Closed;
    this.nde_limit.active = slot?.state === ActState.Limit;
    this.lbl_limit.string = slot ? refusalOf(slot) : '';
    this.lbl_time.string = toDateFormat(this.changesAt, 'H:i:s');
  }

  override update(): void {
    if (!this.changesAt) return;
    this.lbl_time.string = toDateFormat(this.changesAt, 'H:i:s');
    if (Now() < this.changesAt) return;
    this.changesAt = 0;
    E.I.onE(EId.On_Activity_Show);
    E.I.onE(EId.On_Activity_Refreah);
  }

  onTap(): void {
    const { slot } = this;
    if (!slot) return;
    if (slot.state === ActState.On) Link.I.To(slot.clientId);
    else if (slot.state === ActState.Limit) MsgToast.Show(refusalOf(slot));
    else MsgToast.Show(slot.state === ActState.Closed ? '活动已结束' : '活动暂未开启');
  }
}
