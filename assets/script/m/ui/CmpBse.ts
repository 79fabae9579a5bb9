import { Component, living, type Node, stage } from '#engine';
import { E } from '#m/net/E';
import type { EventId } from '#m/net/EId';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';

declare module '#engine/scene/Node' {
  interface Node {
    /** Closing hides the node instead of destroying it. */
    hideOnClose?: boolean;
    /** Survives every window clear-out. */
    forever?: boolean;
    /** Survives one window clear-out. */
    notCloseOnce?: boolean;
  }
}

/** In microseconds. */
const SECOND = 1_000_000;

type WatchedChild = Node & { onAdded?(): void; onRemoved?(): void };

/**
 * Base of every view: takes its creation data, ticks once a second and closes itself.
 *
 * When it ends it leaves the event bus and stops its timers, so a view needs no `onDestroy` for that.
 */
export class CmpBse<Data = unknown> extends Component {
  /** No link in a rich text can call a method of a base class. */
  static readonly sealedAgainstLinks = true;

  /**
   * The view of this class that came last, until it closes. `Views.Bag.I` knows its type; for `Bag.I` the class says
   * it: `declare static readonly I: Bag | null;`.
   */
  static get I(): unknown {
    // biome-ignore lint/complexity/noThisInStatic: each class is asked for its own view.
    return living(this);
  }

  /** From `showPrefab`: there in `start`, not yet in `onLoad`. */
  createData: Data | null = null;
  resourcePathKey: string | null = null;

  private readonly c_r = '#ff3e40';
  private readonly c_g = '#12a710';
  /** Whole numbers, which cost no memory to change in every frame. */
  private __oneSecond__ = SECOND;
  private pageTimers: Set<TimerHandle> | undefined;

  /** For a shortfall or a running wait. */
  get color_r(): string {
    return this.c_r;
  }

  /** For enough, or a finished wait. */
  get color_g(): string {
    return this.c_g;
  }

  initFrame(frame: Node): void {
    frame.getChildByName('btn_close')?.on('touchend', this.colse, this);
  }

  /** The place to put notification badges. */
  initRedDot(): void {}

  /** Runs about once a second while the view is shown, unless `update` is overridden without calling the base. */
  uptPerS(): void {}

  /** Closes the view. */
  colse(): void {
    this.node.off('child-added', this.addedChildHandler, this);
    this.node.off('child-removed', this.removedChildHandler, this);
    this.node.destroy();
  }

  /** Listens to a client event for as long as the view lives. The same function is kept once. */
  protected addE<P extends unknown[]>(id: EventId<P>, fn: NoInfer<(...values: P) => unknown>): void {
    E.I.addE(id, fn, this);
  }

  /** One listener for several events, whose values it does not read. */
  protected addEach(ids: readonly string[], fn: () => unknown): void {
    for (const id of ids) this.addE(id as EventId<[]>, fn);
  }

  addedChildHandler(child: WatchedChild): void {
    child.onAdded?.();
  }

  removedChildHandler(child: WatchedChild): void {
    child.onRemoved?.();
  }

  /** Unlike `scheduleOnce`, it also fires while the view or the page is hidden. */
  after(ms: number, work: () => void): TimerHandle {
    const handle: TimerHandle = TaskQueue.I.setTimeout(() => {
      this.cancel(handle);
      if (this.isValid) work.call(this);
    }, ms);
    return this.keep(handle);
  }

  /** Unlike `schedule`, it also runs while the view or the page is hidden. */
  every(ms: number, work: () => void): TimerHandle {
    return this.keep(TaskQueue.I.setInterval(() => this.isValid && work.call(this), ms));
  }

  /** Calls off an `after` or an `every`. */
  cancel(handle: TimerHandle | null | undefined): void {
    if (handle && this.pageTimers?.delete(handle)) TaskQueue.I.clearInterval(handle);
  }

  override update(dt: number): void {
    if (this.__oneSecond__ > 0) {
      this.__oneSecond__ -= Math.round(dt * SECOND);
      return;
    }
    this.__oneSecond__ = SECOND;
    this.uptPerS();
  }

  override onEnd(): void {
    E.I.remAll(this);
    E.I.remAllNE(this);
    stage.targetOff(this);
    for (const handle of this.pageTimers ?? []) this.cancel(handle);
  }

  private keep(handle: TimerHandle): TimerHandle {
    this.pageTimers ??= new Set();
    this.pageTimers.add(handle);
    if (!this.isValid) this.cancel(handle);
    return handle;
  }
}
