import { Component } from '#engine';
import type { AiaBse } from './AiaBse';

/** Figures in these layers go on loading while they are hidden, since they come back at any moment. */
const WORLD_LAYERS = ['ActionLayer', 'battle'];

/** Ties an actor part to its node's life: it rests while its panel is hidden and gives back its sheets at the end. */
export class AiaBsC extends Component {
  pNode: AiaBse | null = null;

  override onEnable(): void {
    this.pNode?.setResting(false);
  }

  override onDisable(): void {
    const layer = this.node.parent?.parent?.parent;
    // A part that is hidden by itself, as for a missing sheet, must still be able to load the next one.
    if (layer && this.node.active && !WORLD_LAYERS.includes(layer.name)) this.pNode?.setResting(true);
  }

  override onEnd(): void {
    if (!this.pNode) return;
    this.pNode.isUsed = false;
    this.pNode.release();
    this.pNode = null;
  }
}
