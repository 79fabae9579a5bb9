import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { isToday } from '#m/uts/calendar';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { MINUTE } from '#m/uts/timeUnits';

/** Counts the online time on between two reports of the server. */
export class OGiftM extends ModBse {
  static get I(): OGiftM {
    return single(OGiftM);
  }

  readonly GiftTimeOutMap = new Map<number, { count: number; curTime: number; endCount: number }>();

  /** The seconds to show for a task whose reported progress is `count`. */
  setGiftTimeOutMap(taskId: number, count: number): number {
    const known = this.GiftTimeOutMap.get(taskId);
    // Yesterday's count may come again today.
    const curTime = known?.count === count && isToday(known.curTime) ? known.curTime : Now();
    const endCount = count + Now() - curTime;
    this.GiftTimeOutMap.set(taskId, { count, curTime, endCount });
    return endCount;
  }

  gLineT(): number {
    return Math.floor(RoleM.I.d.DayOnlineSecond / MINUTE);
  }
}
