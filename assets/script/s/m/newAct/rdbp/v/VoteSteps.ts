import type { Node, ProgressBar } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showCopies } from '#m/ui/cells';
import { TaskState } from '#s/m/task/TaskType';
import { type StepRow, VoteStep } from './VoteStep';

interface Steps {
  rows: readonly StepRow[];
  value: number;
  claimed: readonly number[];
  /** What the score is called, after its number. */
  unit?: string;
  /** Where the steps stand, from 0 to 1: one more than there are steps. */
  places: readonly number[];
  /** False: nothing can be claimed. */
  isOpen?: boolean;
  onTap(row: StepRow, state: TaskState): void;
}

/** The share of a bar that is filled when the steps for these scores stand at these places. */
export function filledAt(value: number, scores: readonly number[], places: readonly number[]): number {
  const next = scores.findIndex((score) => value < score);
  if (next < 0) return 1;
  const from = scores[next - 1] ?? 0;
  return places[next] + ((places[next + 1] - places[next]) * (value - from)) / (scores[next] - from);
}

/** A score on the way along its rewards. */
export class VoteSteps extends CmpBse {
  bar!: ProgressBar;
  steps!: Node;
  step!: Node;

  show({ rows, value, claimed, unit = '', places, isOpen = true, onTap }: Steps): void {
    const scores = rows.map(({ Score }) => Score);
    this.bar.progress = filledAt(value, scores, places);
    showCopies(this.steps, this.step, rows, (node, row, at) => {
      const reached = isOpen && value >= row.Score ? TaskState.Done : TaskState.Running;
      const state = claimed.includes(row.Id) ? TaskState.Claimed : reached;
      const step = Object.assign(node, { name: `step${at}` }).need('', VoteStep);
      node.x = (places[at + 1] - 0.5) * this.steps.width;
      step.show(row, state, unit);
      step.onTap = () => onTap(row, state);
    });
  }
}
