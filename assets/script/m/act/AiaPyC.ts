import { Component } from '#engine';
import type { FigureBase } from './figure/FigureBase';

/** Tells a figure that its node has gone, also when it went with a parent. */
export class AiaPyC extends Component {
  pNode: FigureBase | null = null;

  override onEnd(): void {
    if (!this.pNode) return;
    this.pNode.isUsed = false;
    this.pNode.release();
  }
}
