import type { Label, Node, ProgressBar } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';

interface Target {
  name: string;
  /** What is left of it, or done. */
  share: number;
  isOver: boolean;
  over: string;
  go(): void;
}

/** A site of the exploration in a list. */
export class TargetRow extends CmpBse {
  caption!: Label;
  bar!: ProgressBar;
  btn!: Node;
  state!: Label;

  private target: Target | null = null;

  show(target: Target): void {
    this.target = target;
    this.caption.string = target.name;
    this.bar.progress = target.share;
    this.btn.active = !target.isOver;
    this.state.string = target.isOver ? target.over : '';
  }

  go(): void {
    this.target?.go();
  }
}
