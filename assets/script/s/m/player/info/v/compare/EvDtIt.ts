import { Component, type Label, type Node, type ProgressBar } from '#engine';
import { showOnSharedScale } from './sharedScale';

/** A detail row of the comparison. */
export class EvDtIt extends Component {
  title!: Label;
  selfNd!: ProgressBar;
  othNd!: ProgressBar;
  line!: Node;

  stData(caption: string, own: number, other: number, isLast = false): void {
    this.title.string = caption;
    showOnSharedScale(this.selfNd, this.othNd, own, other);
    this.line.active = !isLast;
  }
}
