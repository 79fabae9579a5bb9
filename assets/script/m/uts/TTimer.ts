import { isClockSure, Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { BEIJING_OFFSET, DAY, MINUTE } from '#m/uts/timeUnits';

const MINUTES_A_DAY = DAY / MINUTE;

/** Minutes since the epoch on the Beijing clock of the server. */
function currentMinute(): number {
  return Math.floor((Now() + BEIJING_OFFSET) / MINUTE);
}

/** Alarms that ring once, at a minute of the Beijing day on server time. */
export class TTimer {
  static get I(): TTimer {
    return single(TTimer);
  }

  /** Held by absolute minute, so that an alarm still rings after the page has slept through its time. */
  private alarms: { minute: number; fn: () => void }[] = [];
  private ringing = false;

  /** `time` is "hour:minute". A time that has passed today rings tomorrow. */
  add(time: string, fn: () => void): void {
    const [hour, minute] = time.split(':').map((part) => Number.parseInt(part, 10));
    const now = currentMinute();
    let due = now - (now % MINUTES_A_DAY) + hour * 60 + minute;
    if (Number.isNaN(due)) return;
    // A daily callback registers itself again while it runs: it means tomorrow, not this minute once more.
    if (due < now || (due === now && this.ringing)) due += MINUTES_A_DAY;
    this.alarms.push({ minute: due, fn });
  }

  update(): void {
    if (!isClockSure()) return;
    const now = currentMinute();
    const due = this.alarms.filter((alarm) => alarm.minute <= now).sort((a, b) => a.minute - b.minute);
    this.alarms = this.alarms.filter((alarm) => alarm.minute > now);
    for (const { minute, fn } of due) {
      this.ringing = minute === now;
      try {
        fn();
      } catch (error) {
        console.error('A daily alarm failed:', error);
      }
    }
    this.ringing = false;
  }
}
