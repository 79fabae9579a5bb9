import { clamp } from '../core/geometry';
import type { TouchEvent } from '../input/TouchEvent';
import type { EventHandler } from '../prefab/EventHandler';
import { Component } from '../scene/Component';
import type { Node } from '../scene/Node';
import type { ProgressBar } from './ProgressBar';

/** A knob that the finger moves along the width of its node. Only the finger raises "slide" and `slideEvent`. */
export class Slider extends Component {
  static override readonly settings: readonly string[] = ['handle', 'bar', 'progress', 'slideEvent'];

  /** A child of the slider's node. */
  handle: Node | null = null;
  /** Filled up to the knob. */
  bar: ProgressBar | null = null;
  slideEvent: EventHandler<[slider: Slider]> | null = null;
  private share = 0;

  get progress(): number {
    return this.share;
  }

  set progress(value: number) {
    this.share = clamp(value || 0, 0, 1);
    if (this.handle) this.handle.x = (this.share - this.node.anchorX) * this.node.width;
    if (this.bar) this.bar.progress = this.share;
  }

  override onEnable(): void {
    this.node.dragHandler = {
      press: (event) => this.follow(event),
      wants: () => true,
      drag: (event) => this.follow(event),
      release: () => {},
    };
    // The knob reaches beyond the track, and is only hit there if it listens.
    this.handle?.on('touchstart', () => {}, this);
    this.progress = this.share;
  }

  override onDisable(): void {
    this.node.dragHandler = null;
    this.handle?.targetOff(this);
  }

  private follow(event: TouchEvent): true {
    const before = this.share;
    this.progress = this.node.toLocal(event.getLocation()).x / this.node.width + this.node.anchorX;
    if (this.share !== before) {
      this.slideEvent?.emit(this);
      this.node.emit('slide', this);
    }
    return true;
  }
}
