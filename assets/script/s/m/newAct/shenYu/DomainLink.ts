import { GetTodayRemainMs } from '#m/uts/calendar';
import { NowS } from '#m/uts/serverClock';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { DAY } from '#m/uts/timeUnits';
import { ShenYN } from './ShenYN';
import { DragN } from './vein/DragN';

const SILENT_BEATS = 30;
const EARLIEST = 2;
const LATEST = 5;

/** The link to the domain's own server: its clock, the heartbeat, and the watch for its silence. */
export class DomainLink {
  /** The server is heard from. */
  netStatus = false;
  /** Beats without an answer, counted only for a server that answers them. */
  private silent = 0;
  private isAnswered = false;
  private beat: TimerHandle | null = null;
  /** What the domain's clock is ahead of the game server's, in milliseconds. */
  private ahead = 0;
  private leftToday = 0;

  constructor(private readonly onSilence: () => void) {}

  updateServerTime(seconds: number): void {
    if (seconds) this.ahead = seconds * 1000 - NowS();
  }

  getSYServerTimeMS = () => NowS() + this.ahead;
  getSYServerTime = () => Math.floor(this.getSYServerTimeMS() / 1000);

  getSYServerTodayRemainMs(): number {
    const left = (GetTodayRemainMs() - this.ahead) % (DAY * 1000);
    return left > 0 ? left : left + DAY * 1000;
  }

  /** Beats once a second. Shortly before the server's day ends, it logs in anew. */
  checkServerTime(): void {
    this.clearCheckServerTime();
    this.netStatus = true;
    this.silent = 0;
    const loginAt = EARLIEST + Math.floor(Math.random() * (LATEST - EARLIEST + 1));
    const countDay = () => {
      this.leftToday = Math.floor(this.getSYServerTodayRemainMs() / 1000);
    };
    countDay();
    this.beat = TaskQueue.I.setInterval(() => {
      ShenYN.I.c_C2JSZHeart();
      this.checkSYNetStart();
      if (--this.leftToday > loginAt) return;
      countDay();
      ShenYN.I.c_C2JSZLogin();
      DragN.I.c_C2JSZLMInfo();
    }, 1000);
  }

  clearCheckServerTime(): void {
    TaskQueue.I.clearInterval(this.beat);
    this.beat = null;
  }

  /** One more beat goes out. */
  checkSYNetStart(): void {
    if (this.isAnswered) this.silent++;
    if (!this.netStatus || this.silent <= SILENT_BEATS) return;
    this.netStatus = false;
    this.onSilence();
  }

  /** The server has answered, and told its time. */
  heard(seconds: number): void {
    this.silent = 0;
    this.updateServerTime(seconds);
  }

  beatAnswered(seconds: number): void {
    this.isAnswered = true;
    this.heard(seconds);
  }

  checkSYNetEnd(): void {
    this.clearCheckServerTime();
    this.netStatus = false;
    this.silent = 0;
  }
}
