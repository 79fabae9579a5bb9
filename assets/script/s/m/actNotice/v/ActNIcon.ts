/*
 * Shows a notice's picture and end time, and asks for its window by event. `upUi` must hand over
 * the notice first; until then `uptPerS` and `open` do nothing.
 */
import type { Label, Sprite } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { showServerPicture } from '#s/m/activy/serverPicture';
import type { ActNoticeInfo } from '#types/proto';

/** The lobby icon of a notice. It goes when its time is up. */
export class ActNIcon extends CmpBse {
  sp_icon!: Sprite;
  lbl_time!: Label;

  private notice: ActNoticeInfo | null = null;

  upUi(notice: ActNoticeInfo): void {
    this.notice = notice;
    showServerPicture(this.sp_icon, 'i/m/newAct/actNotice/icon/', notice.IconPath);
    // Fills in the time at once, and removes the icon right away if the notice has already ended.
    this.uptPerS();
  }

  override uptPerS(): void {
    if (!this.notice) return;
    if (this.notice.EndDate <= Now()) this.node.destroy();
    else this.lbl_time.string = toDateFormat(this.notice.EndDate, 'H:i:s');
  }

  open(): void {
    if (this.notice) E.I.onE(EId.On_ActNotice_Open_Win, this.notice.ActiveId);
  }
}
