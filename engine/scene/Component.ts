import { Mortal } from '../core/Mortal';
import { endComponentLater, refreshComponent } from './lifecycle';
import type { Node } from './Node';
import { Timers } from './Timers';

export type ComponentClass<T extends Component = Component> = new () => T;
/** For look-ups, which also take abstract bases. */
export type ComponentType<T extends Component = Component> = abstract new () => T;

const NO_FIELDS: readonly string[] = [];

/**
 * A piece of behaviour on a node.
 *
 * `onLoad` and `onEnable` run inside the call that first makes the node active in the scene; `start` runs before the
 * first `update`, so data handed over after the add call is there in `start`, not in `onLoad`.
 */
export class Component extends Mortal {
  /** Fields that a copy takes over, in this order, beside those of the bases and those that the prefab has set. */
  static readonly settings: readonly string[] = ['enabled'];
  /** Paths of children that the class looks up by name. A layout that lacks one fails the build. */
  static readonly nodeNames: readonly string[] = [];

  /** Set by `addComponent`. */
  node!: Node;

  /** @internal */
  boundFields = NO_FIELDS;
  /** @internal */
  loaded = false;
  /** @internal */
  started = false;
  /** @internal Between `onEnable` and `onDisable`. */
  running = false;
  /** True once `extDestroyImmediate` has been told of the component's end. */
  ended = false;
  /** @internal */
  timers: Timers | null = null;
  private switchedOn = true;

  /** Right after `addComponent` has set `node`, on or off the scene. */
  onAttach?(): void;
  /** On each component of a new copy, once all settings and references are in. */
  onBuilt?(): void;
  onLoad?(): void;
  onEnable?(): void;
  start?(): void;
  /** @param dt seconds */
  update?(dt: number): void;
  lateUpdate?(dt: number): void;
  onDisable?(): void;
  /** At the end of the frame, and only if the component was loaded. */
  onDestroy?(): void;
  /** After `onDestroy`, and also for a component that was never loaded: the place to give back what it took off scene. */
  onEnd?(): void;

  get enabled(): boolean {
    return this.switchedOn;
  }

  set enabled(value: boolean) {
    if (this.switchedOn === value) return;
    this.switchedOn = value;
    if (!this.node) return;
    const { graphic, mask } = this.node;
    if (graphic === (this as Component) || mask === (this as Component)) this.node.repaint();
    refreshComponent(this);
  }

  get enabledInHierarchy(): boolean {
    return this.switchedOn && !this.destroyed && this.node?.activeInHierarchy === true;
  }

  getComponent<T extends Component = Component>(type: ComponentType<T> | string): T | null {
    return this.node.getComponent(type);
  }

  addComponent<T extends Component = Component>(type: ComponentClass<T> | string): T {
    return this.node.addComponent(type);
  }

  /**
   * Calls `callback` on the component every `interval` seconds (0: every frame), `times` times in all, the first time
   * after `delay`. Scheduling the same function again replaces it. Timers pause while the component is inactive.
   */
  schedule(callback: (dt: number) => void, interval = 0, times = Number.POSITIVE_INFINITY, delay = interval): void {
    if (this.destroyed) return;
    this.timers ??= new Timers(this);
    this.timers.add(callback, interval, times, delay);
  }

  /** A delay of 0 means the next frame. */
  scheduleOnce(callback: (dt: number) => void, delay = 0): void {
    this.schedule(callback, delay, 1);
  }

  unschedule(callback: (dt: number) => void): void {
    this.timers?.remove(callback);
  }

  unscheduleAllCallbacks(): void {
    this.timers?.clear();
  }

  /** While set, all timers of this component stand still. */
  get timersPaused(): boolean {
    return this.timers?.paused ?? false;
  }

  set timersPaused(value: boolean) {
    this.timers ??= new Timers(this);
    this.timers.paused = value;
  }

  /** Takes the component off its node now; it ends at the end of the frame. */
  destroy(): void {
    if (this.destroyed) return;
    this.destroyed = true;
    if (!this.node) return;
    this.node.forgetComponent(this);
    endComponentLater(this);
  }
}
