import type { Vec2 } from '../core/geometry';
import type { TouchType } from '../scene/events';
import type { Node } from '../scene/Node';

/** One step of a touch. Its points are in world space: root pixels from the bottom left. */
export class TouchEvent {
  /** The node whose listeners are being called. */
  currentTarget: Node;
  /** @internal */
  stopped = false;

  constructor(
    readonly type: TouchType,
    /** The node on which the finger came down. */
    readonly target: Node,
    private readonly location: Vec2,
    private readonly previous: Vec2 = location,
    private readonly start: Vec2 = location,
    /** In milliseconds, on the clock of the input device. */
    readonly time = 0,
  ) {
    this.currentTarget = target;
  }

  getLocation(): Vec2 {
    return { ...this.location };
  }

  getStartLocation(): Vec2 {
    return { ...this.start };
  }

  /** The way since the last event. */
  getDelta(): Vec2 {
    return { x: this.location.x - this.previous.x, y: this.location.y - this.previous.y };
  }

  /** Keeps the event from the ancestors. A scroll view around the node can still take a drag over. */
  stopPropagation(): void {
    this.stopped = true;
  }
}
