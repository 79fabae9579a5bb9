import { clamp } from '../core/geometry';
import type { Sprite } from '../graphics/Sprite';
import { Component } from '../scene/Component';

/** Shows a share by the length of a bar's node, or by the fill of a 'filled' sprite. */
export class ProgressBar extends Component {
  static override readonly settings: readonly string[] = ['barSprite', 'mode', 'totalLength', 'progress'];

  /** Grows from its anchor: anchor it at the start of the track. */
  barSprite: Sprite | null = null;
  mode: 'horizontal' | 'vertical' | 'filled' = 'horizontal';
  private length = 1;
  private share = 0;

  /** The bar's length when full. */
  get totalLength(): number {
    return this.length;
  }

  set totalLength(value: number) {
    this.length = value;
    this.show();
  }

  /** 0 to 1; what is no number counts as 0. */
  get progress(): number {
    return this.share;
  }

  set progress(value: number) {
    this.share = clamp(value || 0, 0, 1);
    this.show();
  }

  override onBuilt(): void {
    this.show();
  }

  private show(): void {
    const bar = this.barSprite;
    if (!bar) return;
    if (this.mode === 'filled') bar.fillRange = this.share;
    else bar.node[this.mode === 'horizontal' ? 'width' : 'height'] = this.length * this.share;
  }
}
