import type { TouchEvent } from '../input/TouchEvent';
import { Component } from '../scene/Component';

const TYPES = ['touchstart', 'touchmove', 'touchend', 'touchcancel'] as const;

/** Keeps touches on its node's box from what lies behind it, and from its ancestors. */
export class BlockTouches extends Component {
  override onEnable(): void {
    for (const type of TYPES) this.node.on(type, this.swallow, this);
  }

  override onDisable(): void {
    this.node.targetOff(this);
  }

  private swallow(event: TouchEvent): void {
    event.stopPropagation();
  }
}
