import { census } from '../core/census';
import { reportError } from '../core/guard';
import { visitEach } from '../core/visitEach';
import type { Node } from '../scene/Node';

/** Given by a `Stepper` that needs more time. */
export const UNFINISHED = -1;

/** Moves an action on by some seconds. Gives the seconds it did not need, or `UNFINISHED`. */
export type Stepper = (dt: number) => number;

/** A description of timed motion, see `act`. It holds no state, so one can run on many nodes. */
export type Action = (run: RunningAction) => Stepper;

export interface RunningAction {
  readonly node: Node;
  readonly done: boolean;
  stop(): void;
}

interface Run extends RunningAction {
  step: Stepper;
  born: number;
}

const ticking = new Set<ActionList>();
let tick = 0;

/** The actions that run on one node. */
export class ActionList {
  private readonly runs = new Set<Run>();

  constructor(private readonly node: Node) {}

  static tickAll(dt: number): void {
    tick++;
    visitEach(ticking, ActionList.advanceOne, dt);
  }

  private static advanceOne(this: void, list: ActionList, dt: number): void {
    list.advance(dt);
  }

  get count(): number {
    return this.runs.size;
  }

  run(action: Action): RunningAction {
    const { node, runs } = this;
    const run: Run = {
      node,
      born: tick,
      step: () => 0,
      get done() {
        return !runs.has(run) || !node.isValid;
      },
      stop: () => {
        if (runs.delete(run)) census.actions--;
        this.refresh();
      },
    };
    if (!node.isValid) return run;
    runs.add(run);
    census.actions++;
    this.refresh();
    run.step = action(run);
    return run;
  }

  stopAll(): void {
    for (const run of this.runs) run.stop();
  }

  /** Only the actions of shown nodes are visited each frame. */
  refresh(): void {
    if (this.node.activeInHierarchy && this.runs.size > 0) ticking.add(this);
    else ticking.delete(this);
  }

  private advance(dt: number): void {
    for (const run of this.runs) {
      if (!this.node.activeInHierarchy) return;
      if (run.born === tick) continue;
      try {
        if (run.step(dt) !== UNFINISHED) run.stop();
      } catch (error) {
        run.stop();
        reportError(`action on "${this.node.path}"`, error);
      }
    }
  }
}
