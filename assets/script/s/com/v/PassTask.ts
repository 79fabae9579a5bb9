/*
 * Draws one task of a pass and forwards its two buttons. A subclass hands a record to `show`,
 * which fills the texts and picks the state marks; `go` then follows the link kept from that
 * record, and `gain` runs the subclass's `claim`.
 */
import type { Label, Node } from '#engine';
import { Link } from '#m/mgr/Link';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { TaskState } from '#s/m/task/TaskType';

export interface PassTaskRecord {
  title: string;
  /** What the pass gains by it. */
  exp: number;
  curr: number;
  target: number;
  state: TaskState;
  /** Only for whoever has bought the pass. */
  isLocked?: boolean;
  /** Where a running task leads. */
  funcId: number;
}

/** Base of the row of a pass's task. */
export abstract class PassTask extends CmpBse {
  title!: Label;
  exp!: Label;
  progress!: Label;
  btnGo!: Node;
  btnGain!: Node;
  nNotEnough!: Node;
  nGetted!: Node;
  lock!: Node;

  private funcId = 0;

  protected abstract claim(): void;

  protected show({ title, exp, curr, target, state, isLocked = false, funcId }: PassTaskRecord): void {
    this.funcId = funcId;
    this.title.string = title;
    this.exp.string = `+${exp}`;
    // Progress beyond the target is capped: 12 with a target of 10 counts as 10.
    this.progress.string = `${ConvertNum(Math.min(curr, target))}/${ConvertNum(target)}`;
    this.lock.active = isLocked;
    // For a running, unlocked task, a `funcId` above 0 brings this button and 0 brings the mark
    // below, so the two exclude each other.
    this.btnGo.active = state === TaskState.Running && !isLocked && funcId > 0;
    this.nNotEnough.active = state === TaskState.Running && !isLocked && !funcId;
    this.btnGain.active = state === TaskState.Done && !isLocked;
    this.nGetted.active = state === TaskState.Claimed;
  }

  go(): void {
    Link.I.To(this.funcId);
  }

  gain(): void {
    this.claim();
  }
}
