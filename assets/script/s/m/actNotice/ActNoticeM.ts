/*
 * Keeps the latest notice of an activity and decides when its window opens. Server lists go
 * through `takeAll` to `setActInfo`, which stores, reports the change and may ask for the window
 * by event; `pushNoticeWin` answers that event, whoever sent it. Views read the stored notices
 * back.
 */
import { DragonBall } from '#m/mgr/DragonBall';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { TaskQueue } from '#m/uts/TaskQueue';
import { type ActNoticeInfo, ProtoId } from '#types/proto';
import { NoticeState } from './NoticeState';

declare module '#m/net/EId' {
  interface Events {
    On_ActNotice_Open_Win: [actId: number];
  }
}

const DEFERRAL_MS = 3000;

/** The illustrated announcements of activities. */
export class ActNoticeM extends ModBse {
  static get I(): ActNoticeM {
    return single(ActNoticeM);
  }

  /**
   * By activity id; a later notice replaces the earlier one. Ended ones stay and are filtered on
   * reading.
   */
  private readonly _ActNoticeInfo = new Map<number, ActNoticeInfo>();

  override init(): void {
    this.addE(EId.On_ActNotice_Open_Win, this.pushNoticeWin);
    E.I.hear(ProtoId.S2CActNotices_ID, ({ List }) => this.takeAll(List), this);
  }

  setActInfo(notice: ActNoticeInfo): void {
    // Stored before the events go out, since the window looks its notice up by id.
    this._ActNoticeInfo.set(notice.ActiveId, notice);
    E.I.onE(EId.On_ActNotice_Up);
    if (notice.State !== NoticeState.ShowAndOpen) return;
    const open = () => E.I.onE(EId.On_ActNotice_Open_Win, notice.ActiveId);
    // While this check holds, the window waits three seconds.
    if (DragonBall.I.CheckName('ActNoticePush')) TaskQueue.I.setTimeout(open, DEFERRAL_MS);
    else open();
  }

  /** Earliest first. */
  getOpenNoticeInfo(): ActNoticeInfo[] {
    // Sorts a copy, so the map keeps its order.
    return [...this._ActNoticeInfo.values()]
      .filter(({ State, EndDate }) => State > NoticeState.Close && EndDate > Now())
      .sort((a, b) => a.StartDate - b.StartDate);
  }

  getNoticeInfoByActId(actId: number): ActNoticeInfo | null {
    return this._ActNoticeInfo.get(actId) ?? null;
  }

  pushNoticeWin(actId: number): void {
    Views.ActNotice.Show(actId);
  }

  private takeAll(notices: readonly ActNoticeInfo[]): void {
    for (const notice of notices) this.setActInfo(notice);
  }
}
