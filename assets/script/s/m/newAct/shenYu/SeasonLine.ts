import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Now } from '#m/uts/serverClock';
import { ActivityId } from '#s/m/activy/kinds';
import type { S2CSZInfo } from '#types/proto';
import { autoShowSYS1Op, showSYS2Op, showSYSJOver } from './openers';
import { runAt } from './runAt';

const { SyFirstId, SyActKH } = ActivityId;

/** Follows a season from its preparation to its end: the lobby's entrances, and the panels that come by themselves. */
export class SeasonLine {
  /** The season is being prepared. */
  isPreparing = false;
  /** The lobby shows the domain's entrance. */
  isEntranceShown = false;

  private readonly shown = new Map<ActivityId, boolean>();
  private waiting: (() => void)[] = [];

  start({ PrepareStartTime, PrepareEndTime, StartTime, EndTime }: S2CSZInfo): void {
    this.stop();
    const now = Now();
    // Where the two meet, the entrance goes before it comes again.
    const preparedUntil = PrepareEndTime === StartTime ? PrepareEndTime - 1 : PrepareEndTime;
    if (preparedUntil >= now) this.at(PrepareStartTime, () => this.prepare());
    if (preparedUntil > now) this.at(preparedUntil, () => this.hideEntrances());
    if (EndTime >= now) this.at(StartTime, (isLate) => this.open(!isLate));
    if (EndTime < now) showSYSJOver();
    else {
      this.at(EndTime, () => {
        this.hideEntrances();
        E.I.onE(EId.On_SY_OverTime);
        showSYSJOver();
      });
    }
  }

  stop(): void {
    for (const callOff of this.waiting) callOff();
    this.waiting = [];
    this.shown.clear();
    this.isPreparing = this.isEntranceShown = false;
  }

  /** For a lobby that was built after the season had been told. */
  blackActEvent(): void {
    for (const [actId, isShown] of this.shown) tellLobby(actId, isShown);
  }

  private prepare(): void {
    this.isPreparing = this.isEntranceShown = true;
    this.show(SyFirstId, true);
    autoShowSYS1Op();
  }

  private open(isFresh: boolean): void {
    this.isPreparing = false;
    showSYS2Op(isFresh);
    this.isEntranceShown = true;
    this.show(SyFirstId, true);
    this.show(SyActKH, true);
  }

  private hideEntrances(): void {
    this.isPreparing = this.isEntranceShown = false;
    this.show(SyFirstId, false);
    this.show(SyActKH, false);
  }

  private show(actId: ActivityId, isShown: boolean): void {
    this.shown.set(actId, isShown);
    tellLobby(actId, isShown);
  }

  /** Runs at that second, or at once when it has passed. */
  private at(seconds: number, run: (isLate: boolean) => void): void {
    if (seconds <= Now()) run(true);
    else this.waiting.push(runAt(seconds * 1000, () => run(false)));
  }
}

function tellLobby(actId: ActivityId, isShown: boolean): void {
  E.I.onE(isShown ? EId.On_Act_RemoveBlackActId : EId.On_Act_AddBlackActId, actId);
}
