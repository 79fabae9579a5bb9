import type { Vec2 } from '../core/geometry';
import type { TouchEvent } from './TouchEvent';

/** What a node offers, as its `dragHandler`, to be dragged by touches that begin on it or on its children. */
export interface DragHandler {
  /** A finger came down. True takes the touch at once, as a list in full flight does: that is no tap on a cell. */
  press(event: TouchEvent): boolean;
  /** Asked from the inside out once the finger has gone some way; the first to say yes gets the drag. */
  wants(way: Vec2): boolean;
  drag(event: TouchEvent): void;
  /** The touch is over, whoever had it. */
  release(event: TouchEvent): void;
  /** True when the mouse wheel was put to use. The distance is in root pixels, positive for further down. */
  wheel?(distance: number): boolean;
}
