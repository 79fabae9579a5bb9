/*
 * Turns the activity table into today's slots, the week's list and the lobby's entries. `tActLst`
 * gathers the slots through `slotsOf`, which sends special rows to their own sources; `showAct`
 * narrows them down and adds the ranking competition. Alarms start with the first complete map
 * data and are armed again as the day or the player's state changes. Asking for the ranking entry
 * is not a mere read: it may announce a boss or start a timer, with `bdjjPushed` and
 * `bdjjPushTimers` keeping repeated calls from doing so twice.
 */
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { gWeekDay, isSameWeek } from '#m/uts/calendar';
import { Now, NowS } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { MINUTE } from '#m/uts/timeUnits';
import { RnkCptM } from '#s/m/boss/rnkCpt/RnkCptM';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { YMBatM } from '#s/m/sect/yjym/YMBatM';
import { Alarms } from './Alarms';
import { announce, beginAnnouncing } from './announce';
import { getActTime } from './hours';
import { type ActShowIt, type ActSlot, ActState, type ActWeekIt, RANKING_FN, TimeActId, type ZszzPhase } from './kinds';
import {
  type ActRow,
  entryOf,
  isListed,
  PHASE_ROWS,
  pictureOf,
  sectInstanceSlot,
  shownPhase,
  tableSlots,
  tournamentSlot,
} from './slots';

export { ActState, TimeActId };

/**
 * As a number, so that two slots can be subtracted in a sort: open gives 0, over gives 1.
 */
const isOver = ({ state }: ActSlot) => Number(state === ActState.Closed);

/** The timed activities: what runs today and this week, and what the lobby shows of it. */
export class ActNtM extends ModBse {
  static get I(): ActNtM {
    return single(ActNtM);
  }

  /** The badge of the flying sword race: null undecided, true to be shown, false seen. */
  yjRed: boolean | null = null;

  private readonly alarms = new Alarms();
  private inited = false;
  /**
   * Set by an announcement and cleared when the timer of `awaitBoss` runs out.
   */
  private bdjjPushed = false;
  private bdjjPushTimers: TimerHandle | null = null;

  override init(): void {
    this.addE(EId.On_MAP_DATA_COMPLETE, this.initTimer);
  }

  override onDrop(): void {
    TaskQueue.I.clearInterval(this.bdjjPushTimers);
  }

  /** Arms today's alarms, and again whenever more of them may have become due. */
  initTimer(): void {
    // Map data can complete more than once; a second pass would add the listeners again.
    if (this.inited) return;
    this.inited = true;
    beginAnnouncing();
    const arm = () => this.alarms.arm();
    this.addEach([EId.On_SectInfo, EId.On_YJYM_Times, RoleM.I.getAttrEId('Level')], arm);
    const beginDay = () => {
      arm();
      E.I.onE(EId.On_Activity_Show);
      E.I.onE(EId.On_Activity_Refreah);
    };
    this.addE(EId.On_Game_ServerAge, beginDay);
    beginDay();
  }

  /** Those that are over come last; else the earlier first. */
  tActLst(): ActSlot[] {
    // A row gives several slots, one or none; null becomes an empty list and drops out.
    return rowsOf(Config.I.Cfg_Active_Data)
      .flatMap((row) => this.slotsOf(row) ?? [])
      .sort((a, b) => isOver(a) - isOver(b) || a.startNum - b.startNum);
  }

  wActLst(): ActWeekIt[] {
    // Rows of the tournament's phases are left out here, as are those whose opening text turns out
    // empty or false.
    return rowsOf(Config.I.Cfg_Active_Data)
      .filter((row) => isListed(row) && !PHASE_ROWS.some(([, id]) => id === row.ActId))
      .map((row) => ({ ...pictureOf(row), actTime: this.getActOpenTimeDesc(row) || '' }))
      .filter(({ actTime }) => actTime);
  }

  showAct(): ActShowIt[] {
    // A slot that has not begun appears only within its `readyMin` minutes; one that is over does
    // not appear.
    const near = this.tActLst().filter(({ state, cdTime, readyMin }) =>
      state === ActState.NotOpen ? cdTime <= readyMin * MINUTE : state !== ActState.Closed,
    );
    const ranking = OpenLmtM.isOpen(RANKING_FN.window) ? this.getBDJJSAct() : null;
    return [...near, ...(ranking ? [ranking] : [])].sort((a, b) => a.priority - b.priority);
  }

  /** The ranking competition's entry. Asking announces a boss that has woken. */
  getBDJJSAct(): ActShowIt | null {
    const rowOf = ({ JJId }: { JJId: number }) =>
      Config.I.Cfg_Active_Data[Config.I.Cfg_BangDanJJ_Boss[JJId]?.ActId ?? 0];
    // The everyday boss is no activity.
    const bosses = RnkCptM.I.getDatas().filter(rowOf);
    // A boss that is awake goes first, else the first in the list.
    const boss = bosses.find(({ State }) => State) ?? bosses[0];
    const row = boss && rowOf(boss);
    if (!row) return null;
    // `ETime` is passed on as the end for a boss that is awake; for one asleep, the seconds left
    // set the timer, and none is set at 0 or below.
    const cdTime = boss.ETime - Now();
    if (boss.State) this.announceBoss(row, boss.ETime);
    else if (cdTime > 0) this.awaitBoss(row, cdTime);
    return { ...entryOf(row), cdTime, state: boss.State ? ActState.On : ActState.NotOpen, openTime: row.StartTime };
  }

  getYJYMActData(row: ActRow): ActSlot | null {
    const slot = sectInstanceSlot(row);
    // Also refreshes the badge, but only with a slot today; `gYJYMActData` reads the same slot
    // without this.
    if (slot) YMBatM.I.upYjymRed();
    return slot;
  }

  /** Today's slot of the demon gate. */
  gYJYMActData(): ActSlot | null {
    const row = Config.I.Cfg_Active_Data[TimeActId.YJ];
    return row ? sectInstanceSlot(row) : null;
  }

  getZszzDay(row: ActRow, phase: ZszzPhase): ActSlot | null {
    return tournamentSlot(row, phase);
  }

  /** The earliest start of today's slots that have not ended (mode 0) or not begun; 0 without one. */
  gNStart(actId: number, mode = 0): number {
    const row = Config.I.Cfg_Active_Data[actId];
    // With slots at 12 to 13 and 18 to 19 o'clock, at 12:30 mode 0 answers 12, as that slot still
    // runs, and another mode answers 18.
    const left = row ? getActTime(row, Now()).filter(({ start, end }) => Now() <= (mode ? start : end)) : [];
    return left.length ? Math.min(...left.map(({ start }) => start)) : 0;
  }

  getActOpenTimeDesc({ ActId, OpenTimeDesc }: ActRow): string | false {
    // Two activities take their time from `ShenYM`; the rest use the table's text.
    if (ActId !== TimeActId.GQ && ActId !== TimeActId.TG) return OpenTimeDesc;
    const { times } = ShenYM.I;
    const [startMs, hours] =
      ActId === TimeActId.GQ
        ? [times.getWyFbStartTimeNumber(), times.getWyFbActTime()]
        : [times.getNyFbStartTimeNumber(), times.getNyFbActTime()];
    // False when the start falls in another week, which takes the row off the week's list.
    // `startMs` is in milliseconds, and `gWeekDay` wants seconds.
    return isSameWeek(startMs, NowS()) && `${gWeekDay(startMs / 1000)}：${hours}`;
  }

  private slotsOf(row: ActRow): ActSlot[] | ActSlot | null {
    if (row.ActId === TimeActId.YJ) return this.getYJYMActData(row);
    if (row.ActType !== TimeActId.Zszz_Type) return tableSlots(row);
    // Only the row of the phase now shown gives a slot, so the tournament is not listed once per
    // phase.
    const [phase, actId] = shownPhase() ?? [];
    return phase && actId === row.ActId ? this.getZszzDay(row, phase) : null;
  }

  private announceBoss(row: ActRow, end: number): void {
    if (this.bdjjPushed) return;
    // A timer left running would clear `bdjjPushed`, and the next call would announce the same
    // boss again.
    TaskQueue.I.clearInterval(this.bdjjPushTimers);
    this.bdjjPushTimers = null;
    this.bdjjPushed = true;
    announce(row, end);
  }

  private awaitBoss(row: ActRow, seconds: number): void {
    // Keeps a timer already running: asked with 300 seconds left and again with 290, only the
    // first call sets one. The callback empties the field so that a later wait can start.
    this.bdjjPushTimers ??= TaskQueue.I.setTimeout(() => {
      this.bdjjPushTimers = null;
      this.bdjjPushed = false;
      E.I.onE(EId.On_Activity_Popup_End, row);
    }, seconds * 1000);
  }
}
