import { Component } from '#engine';
import type { AiaPly } from './AiaPly';

/** Tells a figure that its node has gone, also when it went with a parent. */
export class AiaPyC extends Component {
  pNode: AiaPly | null = null;

  override onEnd(): void {
    if (!this.pNode) return;
    this.pNode.isUsed = false;
    this.pNode.release();
  }
}
