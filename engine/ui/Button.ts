import type { TouchEvent } from '../input/TouchEvent';
import type { RunningAction } from '../motion/ActionList';
import { tween } from '../motion/act';
import type { EventHandler } from '../prefab/EventHandler';
import { Component } from '../scene/Component';

const PRESS_SECONDS = 0.06;

/** Gives way under the finger, and calls its `clickEvent` on a tap. */
export class Button extends Component {
  static override readonly settings: readonly string[] = ['interactable', 'zoomScale', 'isExact', 'clickEvent'];

  /** False: no feedback and no `clickEvent`. The node's own touch listeners still hear everything. */
  interactable = true;
  /** Size while pressed; 1 for no feedback. */
  zoomScale = 0.94;
  /**
   * While it is hardly larger than a thumb, a button also hears touches that hit bare ground close beside it. One that
   * may cost something takes only those that are meant for nothing else.
   */
  isExact = false;
  clickEvent: EventHandler<[event: TouchEvent]> | null = null;
  private pressed = false;
  /** The factor that the feedback has put on the node's own scale. */
  private zoom = 1;
  /** The scale as the feedback left it. */
  private zoomed = { x: 1, y: 1 };
  private zooming: RunningAction | null = null;

  override onEnable(): void {
    this.node.on('touchstart', this.press, this);
    this.node.on('touchend', this.lift, this);
    this.node.on('touchcancel', this.letGo, this);
  }

  override onDisable(): void {
    this.node.off('touchstart', this.press, this);
    this.node.off('touchend', this.lift, this);
    this.node.off('touchcancel', this.letGo, this);
    this.pressed = false;
    this.zooming?.stop();
    this.setZoom(1);
  }

  protected tapped(event: TouchEvent): void {
    this.clickEvent?.emit(event);
  }

  private press(): void {
    if (!this.interactable) return;
    // Code that rebinds taps removes listeners by type, and the button must not stay pressed for that.
    this.node.on('touchend', this.lift, this);
    this.node.on('touchcancel', this.letGo, this);
    this.pressed = true;
    this.zoomTo(this.zoomScale);
  }

  private lift(event: TouchEvent): void {
    const wasPressed = this.pressed;
    this.letGo();
    if (wasPressed && this.interactable) this.tapped(event);
  }

  private letGo(): void {
    this.pressed = false;
    this.zoomTo(1);
  }

  private zoomTo(target: number): void {
    this.zooming?.stop();
    const from = this.zoom;
    if (from === target) return;
    this.zooming = this.node.runAction(
      tween(PRESS_SECONDS, () => (share) => this.setZoom(from + (target - from) * share)),
    );
  }

  private setZoom(zoom: number): void {
    if (zoom === this.zoom) return;
    const { node, zoomed } = this;
    // A size that somebody else has written meanwhile, such as the tap's handler, holds no feedback.
    const own = (scale: number, left: number) =>
      Math.abs(scale) === Math.abs(left) ? Math.round((scale / this.zoom) * 1e9) / 1e9 : scale;
    this.zoomed = { x: own(node.scaleX, zoomed.x) * zoom, y: own(node.scaleY, zoomed.y) * zoom };
    this.zoom = zoom;
    node.setScale(this.zoomed.x, this.zoomed.y);
  }
}
