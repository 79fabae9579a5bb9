import { stage, touches } from '#engine';
import { MapCfg } from '#m/cfg/MapCfg';
import { ownStorage } from '#m/mgr/ownStorage';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { CmpBse } from '#m/ui/CmpBse';
import { comeBack } from '#m/ui/comeBack';
import { Floor } from '#m/ui/Floor';
import { NowS } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';

export interface Run<State> {
  /** How it stands now, as the switch has left it. */
  state(): State;
  /** Brings it back to how it stood. Called only when it stands otherwise. */
  resume(state: State): unknown;
}

/** A page that fights on by itself. It ends with each of its fights, and opens again afterwards. */
export interface RunningPage {
  isOn(): boolean;
  /** The page, or one of its fights, has the player. */
  isOpen(): boolean;
  goOn(): void;
}

interface Watched {
  name: string;
  run: Run<unknown>;
  /** The controls in a scene. They need not be on the screen, since every battle hides them. */
  bar?: CmpBse;
  /** The map on which its controls were seen last: those of all scenes exist at the same time. */
  home: number;
  /** Looks until it is as it was. A scene may still set its controls up when they are seen first. */
  settling: number;
  /** When it was first seen as it was, in the stage's seconds. */
  settledAt?: number;
}

interface Kept {
  mapId: number;
  /** When the role was there last, in server milliseconds. */
  at: number;
  states: Record<string, unknown>;
}

const KEY = 'runs';
const LOOK_MS = 1000;
const SETTLING_LOOKS = 3;
const STAMP_MS = 10_000;
/** Whoever comes back later begins anew. */
const LONGEST_BREAK_MS = 30 * 60_000;

/**
 * What the player lets run by itself: after a dropped line or a reload it stands as it did, if the role is still where it
 * was. The browser keeps it.
 */
export class Runs {
  static get I(): Runs {
    return single(Runs);
  }

  private watched: Watched[] = [];
  private readonly pages: RunningPage[] = [];
  private kept: Kept | null = null;
  /** As it stood before the login, for those who have not taken it up again. */
  private readonly before = new Map<string, unknown>();
  private looks: TimerHandle | undefined;

  init(): void {
    E.I.addE(EId.On_InitMonsterToMap, this.arrived, this);
    // What the restart takes down is not switched off.
    E.I.addEach([EId.On_Net_Lost, EId.On_Game_Stop], this.stop, this);
    this.looks = TaskQueue.I.setInterval(this.look, LOOK_MS);
  }

  onDrop(): void {
    TaskQueue.I.clearInterval(this.looks);
  }

  /** Call it once, where the switch is. With `bar` it belongs to the scene of those controls, else to the lobby. */
  watch<State>(name: string, run: Run<State>, bar?: CmpBse): void {
    this.watched.push({ name, run: run as Run<unknown>, bar, home: 0, settling: SETTLING_LOOKS });
  }

  /** Whether a page fights on by itself, also between two of its fights. */
  get isPageOn(): boolean {
    return this.pageOn !== undefined;
  }

  /** Such a page. What takes the player from it unasked leads him back by its `goOn`. */
  get pageOn(): RunningPage | undefined {
    return this.pages.find(({ isOn, isOpen }) => isOn() && isOpen());
  }

  watchPage(name: string, page: RunningPage): void {
    const { isOn, goOn } = page;
    // Between the end of a fight and its result the page is still away.
    const isOpen = () => page.isOpen() || Floor.I.awaitsResult();
    this.pages.push({ ...page, isOpen });
    // Of a page that does not run nothing is kept.
    this.watch(name, { state: () => (isOn() && isOpen()) || undefined, resume: (on) => on && comeBack(goOn) });
  }

  private readonly look = (): void => {
    const { currentMap, isLoadMapComplete } = MapCfg.I;
    if (!currentMap || !isLoadMapComplete || !this.isHere) return;
    this.watched = this.watched.filter(({ bar }) => bar?.isValid !== false);
    const states = { ...this.kept?.states };
    for (const each of this.watched) {
      const isSeen = each.bar ? each.bar.node.activeInHierarchy : !currentMap.InstanceType;
      if (isSeen) each.home = currentMap.MapId;
      if (isSeen && each.settling > 0) this.resume(each);
      if (each.settling === 0 && each.home === currentMap.MapId) states[each.name] = each.run.state();
    }
    const isStale = NowS() - (this.kept?.at ?? 0) > STAMP_MS;
    if (isStale || JSON.stringify(states) !== JSON.stringify(this.kept?.states)) this.keep(states);
  };

  private resume(each: Watched): void {
    const { name, run } = each;
    const before = this.before.get(name);
    each.settling = before === undefined ? 0 : each.settling - 1;
    const isAsBefore = before === undefined || JSON.stringify(before) === JSON.stringify(run.state());
    // The player has switched it himself meanwhile.
    if (!isAsBefore && touches.beganAt > (each.settledAt ?? Infinity)) each.settling = 0;
    else if (!isAsBefore) run.resume(before);
    each.settledAt ??= stage.time;
    if (each.settling === 0) this.before.delete(name);
  }

  private stop(): void {
    if (this.looks) this.look();
    TaskQueue.I.clearInterval(this.looks);
    this.looks = undefined;
  }

  private get isRecent(): boolean {
    return NowS() - (this.kept?.at ?? 0) < LONGEST_BREAK_MS;
  }

  private get isHere(): boolean {
    return this.kept?.mapId === MapCfg.I.currentMap?.MapId;
  }

  /** Whoever has left has stopped. */
  private arrived(): void {
    if (!this.kept) this.readBefore();
    const states = this.isHere ? this.kept?.states : undefined;
    if (!states) this.before.clear();
    this.keep(states ?? {});
  }

  /** Only the login tells whose they are. */
  private readBefore(): void {
    this.kept = ownStorage.getJson<Kept>(KEY);
    if (!this.kept || !this.isRecent) return;
    for (const [name, state] of Object.entries(this.kept.states)) this.before.set(name, state);
  }

  private keep(states: Kept['states']): void {
    this.kept = { mapId: MapCfg.I.currentMap?.MapId ?? 0, at: NowS(), states };
    ownStorage.setJson(KEY, this.kept);
  }
}
