import { rectContains, type Vec2 } from '../core/geometry';
import { Component } from '../scene/Component';

export type MaskType = 'rect' | 'ellipse';

/** Cuts what its node and the children draw, and their touches, to the node's box. */
export class Mask extends Component {
  static override readonly settings: readonly string[] = ['type'];

  private shape: MaskType = 'rect';

  get type(): MaskType {
    return this.shape;
  }

  set type(value: MaskType) {
    this.shape = value;
    this.node.repaint();
  }

  override onAttach(): void {
    this.node.mask = this;
    this.node.repaint();
  }

  /** @param point in the node's space */
  contains(point: Vec2): boolean {
    const box = this.node.localRect;
    if (this.shape === 'rect') return rectContains(box, point);
    return Math.hypot((point.x - box.x) / box.width - 0.5, (point.y - box.y) / box.height - 0.5) <= 0.5;
  }
}
