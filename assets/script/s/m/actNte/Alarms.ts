import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { DragonBall, DragonBallId } from '#m/mgr/DragonBall';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { dateFormat } from '#m/uts/calendar';
import { Now } from '#m/uts/serverClock';
import { TTimer } from '#m/uts/TTimer';
import { MINUTE } from '#m/uts/timeUnits';
import { DailyFn } from '#s/m/daily/ids';
import { announce } from './announce';
import { getActTime, type Span } from './hours';
import { TimeActId } from './kinds';
import { type ActRow, isOnServer, isSectShow, sectInstanceSpan } from './slots';

const ringAt = (moment: number, ring: () => void) => TTimer.I.add(dateFormat(moment, 'H:i'), ring);

/** The alarms of today's activities: about to open, begun, ended. */
export class Alarms {
  /** By activity and start, so that arming again adds only what is new. */
  private readonly armed = new Set<string>();

  arm(): void {
    if (!Game.I.ServerOpenAge || RoleM.I.getSLevel() <= OpenLmtM.LmtLv(DailyFn.calendar)) return;
    for (const row of rowsOf(Config.I.Cfg_Active_Data)) {
      if (!isOnServer(row) || !isSectShow(row)) continue;
      for (const listed of getActTime(row, Now())) {
        const span = row.ActId === TimeActId.YJ ? sectInstanceSpan() : { ...listed, readyMin: row.ReadyMin };
        if (span && Now() < span.end) this.armSlot(row, span);
      }
    }
  }

  private armSlot(row: ActRow, { start, end, readyMin }: Span & { readyMin: number }): void {
    const key = `${row.ActId}/${start}`;
    if (this.armed.has(key)) return;
    this.armed.add(key);
    const popUp = () => {
      // A page that has slept rings late.
      if (Now() < end && mayJoin(row)) announce(row, end);
    };
    const ready = start - readyMin * MINUTE;
    if (Now() <= start) ringAt(start, popUp);
    else DragonBall.I.AddConfig(`ActPrePopup${row.ActId}`, [DragonBallId.ActPrePopup], popUp);
    if (Now() < ready) ringAt(ready, () => E.I.onE(EId.On_Activity_Show));
    ringAt(end, () => E.I.onE(EId.On_Activity_Popup_End, row));
  }
}

function mayJoin({ ActId }: ActRow): boolean {
  return ActId !== TimeActId.survival || Config.I.Cfg_Config_JXSC.JXSCDayJoinTimes > RoleM.I.d.JXSC_Join_Times;
}
