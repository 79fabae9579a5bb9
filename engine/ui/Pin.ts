import type { Rect } from '../core/geometry';
import { Component } from '../scene/Component';
import type { Node } from '../scene/Node';
import { stage } from '../scene/Stage';

/** Keeps its node's edges at a distance from those of its parent or of the screen. Two opposite edges stretch it. */
export class Pin extends Component {
  static override readonly settings: readonly string[] = ['to', 'left', 'right', 'top', 'bottom'];

  /** 'screen' takes the parent's origin for the centre of the screen, as it is on every layer. */
  to: 'parent' | 'screen' = 'parent';
  left: number | null = null;
  right: number | null = null;
  top: number | null = null;
  bottom: number | null = null;
  private watched: Node | null = null;

  // Already on loading, so that the sizes are right in every `onLoad` further down.
  override onLoad(): void {
    this.apply();
  }

  override onEnable(): void {
    if (this.to === 'screen') {
      stage.on('resize', this.apply, this);
    } else {
      this.watched = this.node.parent;
      this.watched?.on('size-changed', this.apply, this);
      this.watched?.on('child-removed', this.followMove, this);
    }
    // A picture or text that comes later sizes its node.
    this.node.on('size-changed', this.apply, this);
    this.apply();
  }

  override onDisable(): void {
    stage.off('resize', this.apply, this);
    this.watched?.targetOff(this);
    this.watched = null;
    this.node.off('size-changed', this.apply, this);
  }

  /** Call it after changing a distance by code. */
  apply(): void {
    const { node, left, right, top, bottom } = this;
    const frame = this.frame();
    if (!frame || !this.enabled) return;
    node.setContentSize(
      left !== null && right !== null ? frame.width - left - right : node.width,
      top !== null && bottom !== null ? frame.height - top - bottom : node.height,
    );
    const width = node.width * Math.abs(node.scaleX);
    const height = node.height * Math.abs(node.scaleY);
    if (left !== null) node.x = frame.x + left + node.anchorX * width;
    else if (right !== null) node.x = frame.x + frame.width - right - (1 - node.anchorX) * width;
    if (bottom !== null) node.y = frame.y + bottom + node.anchorY * height;
    else if (top !== null) node.y = frame.y + frame.height - top - (1 - node.anchorY) * height;
  }

  /** A move between two shown parents brings no `onEnable`. */
  private followMove(child: Node): void {
    if (child !== this.node || !child.parent?.activeInHierarchy) return;
    this.onDisable();
    this.onEnable();
  }

  private frame(): Rect | undefined {
    const { width, height } = stage.size;
    return this.to === 'screen' ? { x: -width / 2, y: -height / 2, width, height } : this.node.parent?.localRect;
  }
}
