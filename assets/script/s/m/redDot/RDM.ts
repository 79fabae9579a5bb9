import { guarded } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { steadyMs } from '#m/uts/steadyClock';
import { TaskQueue } from '#m/uts/TaskQueue';
import type { RedDotState } from '#types/proto';
import { RId } from './RId';

/** One badge of the tree. */
export class NodeData {
  id = 0;
  /** 0 for a root. */
  parentId = 0;
  isShow = false;
  /** Decides a leaf. On an inner node it is a gate: the node shows only while it holds and a child shows. */
  trigger: ((param: never) => unknown) | null = null;
  param: unknown = null;
  childArray: number[] = [];
  /** The events after which the trigger runs again; empty for all. */
  eventArray: readonly string[] = [];

  /** A trigger that throws is logged and counts as false, so that one feature cannot stop the others' badges. */
  holds(): boolean {
    let result = false;
    guarded(`badge ${this.id}`, () => {
      result = Boolean(this.trigger?.(this.param as never));
    });
    return result;
  }
}

/** The login data comes in a burst, so the first check waits this long after the start. */
const QUIET_START_MS = 5000;
const SHOWN = 1;
/** A check of all triggers at once would cost several frames: there are hundreds, and some go through whole tables. */
const PER_FRAME = { triggers: 40, ms: 3 };
const NEXT_FRAME_MS = 10;
/** Stands among the events for all of them. */
const EVERY_EVENT = '*';

/** The tree of notification badges: a leaf shows by its trigger, an inner node while one of its children does. */
export class RDM extends ModBse {
  static get I(): RDM {
    return single(RDM);
  }

  /** In seconds. */
  readonly lockTime = 1;
  redStateArr: readonly RedDotState[] = [];
  sllh_red_state = 0;

  private readonly _map = new Map<number, NodeData>();
  /**
   * The last result of every trigger, or undefined while it has not run. A state set from outside stays until that
   * result changes.
   */
  private readonly _rid_func_map = new Map<number, boolean | undefined>();
  /** The events that have asked for a check and not had it yet. */
  private readonly asked = new Set<string>();
  private waitingTask: number | null = null;
  /** The badges whose triggers a check has yet to run. */
  private due: number[] = [];
  private dueTask: number | null = null;

  override onDrop(): void {
    TaskQueue.I.removeTask(this.waitingTask);
    TaskQueue.I.removeTask(this.dueTask);
  }

  getDataMap(): ReadonlyMap<number, NodeData> {
    return this._map;
  }

  /** An unknown id gives an empty node, which is not kept. */
  getDataById(id: number): NodeData {
    return this._map.get(id) ?? new NodeData();
  }

  isRed(id: number): boolean {
    return this._map.get(id)?.isShow ?? false;
  }

  checkOwnById(id: number): boolean {
    return this._map.has(id);
  }

  /**
   * Registers a badge, or registers it anew. An unknown parent becomes a root. Before the role's data has come a
   * trigger has nothing to go by, and waits for the first check.
   */
  addMap<Param>(
    id: number,
    trigger: ((param: Param) => unknown) | null = null,
    parentId = 0,
    param: Param | null = null,
    eventArray: readonly string[] = [],
  ): void {
    if (!id) return;
    const node = this.getDataById(id);
    node.id = id;
    node.trigger = trigger;
    node.param = param;
    node.eventArray = eventArray;
    node.parentId = parentId === id ? 0 : parentId;
    this._map.set(id, node);
    if (node.parentId) {
      if (!this._map.has(node.parentId)) this.addMap(node.parentId);
      const siblings = this.getDataById(node.parentId).childArray;
      if (!siblings.includes(id)) siblings.push(id);
    }
    if (trigger && Game.I.StartTime && !GmMgr.I.loginSuccess) {
      this._rid_func_map.set(id, undefined);
    } else if (trigger) {
      this.applyResult(node, node.holds());
    } else {
      this._rid_func_map.delete(id);
      this.ChgSta(id, node.isShow);
    }
  }

  remMap(id: number): void {
    this.ChgSta(id, false);
    this._map.delete(id);
    this._rid_func_map.delete(id);
  }

  /** Sets a badge and works out its ancestors. Dots follow at the next `On_RedDot_State_Change`. */
  ChgSta(id: number, shown: boolean): void {
    const node = this._map.get(id);
    if (!node) return;
    node.isShow = shown;
    const parent = this._map.get(node.parentId);
    if (!parent) return;
    if (parent.trigger) this.applyResult(parent, parent.holds());
    else this.ChgSta(parent.id, shown || this.anyChildShows(parent));
  }

  /** Asks for a check after an event: from the next frame on, then at most once more when `lockTime` is over. */
  Check(eventId: string): void {
    const { StartTime } = Game.I;
    if (!StartTime) return;
    this.asked.add(eventId);
    if (this.waitingTask !== null) return;
    const quietMs = StartTime + QUIET_START_MS - steadyMs();
    this.waitingTask = TaskQueue.I.addTaskMs(
      () => {
        this.waitingTask = null;
        this.checkAsked();
      },
      quietMs > 0 ? quietMs : this.lockTime * 1000,
    );
    if (quietMs <= 0) this.checkAsked();
  }

  /** As `Check`, for every badge, whatever it listens to. */
  CheckAll(): void {
    this.Check(EVERY_EVENT);
  }

  /** What was seen yesterday may call again. */
  beginDay(): void {
    for (const [id, result] of this._rid_func_map) if (result && !this.isRed(id)) this._rid_func_map.set(id, undefined);
    this.CheckAll();
  }

  /** Runs the triggers that listen to one of the events, at once. */
  Check1(...eventIds: string[]): void {
    for (const id of this.idsAfter(eventIds)) this.runTrigger(id);
    E.I.onE(EId.On_RedDot_State_Change);
  }

  /** Runs one badge's trigger out of turn. It raises nothing. */
  recheck(id: number): void {
    const node = this._map.get(id);
    if (node?.trigger) this.applyResult(node, node.holds());
  }

  /** The state in the server's last list, or -1. */
  getRedState(id: number): number {
    return this.redStateArr.find((entry) => entry.RedDotId === id)?.State ?? -1;
  }

  getSllhRedState(): number {
    return this.sllh_red_state;
  }

  /** Takes over the badges that the server keeps. */
  NetCheck(states: readonly RedDotState[]): void {
    this.redStateArr = states;
    for (const { RedDotId, State } of states) {
      if (RedDotId > RId.ActBase) E.I.onE(EId.On_RedDot_Activity, RedDotId - RId.ActBase, State);
      if (RedDotId === RId.SLLH) this.sllh_red_state = State;
      // Its feature or activity may still come.
      if (!this._map.has(RedDotId)) this.addMap(RedDotId);
      this.ChgSta(RedDotId, State === SHOWN);
    }
    E.I.onE(EId.On_RedDot_State_Change);
  }

  private checkAsked(): void {
    if (this.asked.size === 0) return;
    this.due = [...new Set([...this.due, ...this.idsAfter([...this.asked])])];
    this.asked.clear();
    this.dueTask ??= TaskQueue.I.addTaskMs(() => this.runDue());
  }

  private runDue(): void {
    const until = performance.now() + PER_FRAME.ms;
    for (let left = PER_FRAME.triggers; left > 0 && this.due.length > 0 && performance.now() <= until; left--) {
      this.runTrigger(this.due.shift()!);
    }
    this.dueTask = this.due.length ? TaskQueue.I.addTaskMs(() => this.runDue(), NEXT_FRAME_MS) : null;
    if (!this.dueTask) E.I.onE(EId.On_RedDot_State_Change);
  }

  /** The badges that listen to one of the events, by rising id. */
  private idsAfter(eventIds: string[]): number[] {
    const isForAll = eventIds.includes(EVERY_EVENT);
    const listens = (id: number) => {
      const { eventArray } = this.getDataById(id);
      return isForAll || !eventArray.length || eventArray.some((event) => eventIds.includes(event));
    };
    const ids = [...this._rid_func_map].filter(([id, result]) => result === undefined || listens(id));
    return ids.map(([id]) => id).sort((a, b) => a - b);
  }

  private runTrigger(id: number): void {
    const node = this._map.get(id);
    if (!node?.trigger) return;
    const result = node.holds();
    if (result !== this._rid_func_map.get(id)) this.applyResult(node, result);
  }

  private applyResult(node: NodeData, holds: boolean): void {
    this._rid_func_map.set(node.id, holds);
    this.ChgSta(node.id, holds && (node.childArray.length === 0 || this.anyChildShows(node)));
  }

  private anyChildShows(node: NodeData): boolean {
    return node.childArray.some((child) => this.isRed(child));
  }
}
