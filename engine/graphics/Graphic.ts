import { Component } from '../scene/Component';
import type { Patch } from './patches';

export type Blend = 'normal' | 'add';

/** The base of components that draw. A node has at most one; its picture lies below the node's children. */
export abstract class Graphic extends Component {
  static override readonly settings: readonly string[] = ['grey', 'blend'];

  private greyed = false;
  private blendMode: Blend = 'normal';

  /** What to draw, from back to front. Asked after `node.repaint()` and after a change of size or anchor. */
  abstract paint(): readonly Patch[];

  /** The node's size or anchor changed. */
  onNodeReshaped?(): void;
  onNodeRecolored?(): void;

  /** False for a graphic that has put the node's colour into its picture itself. */
  get tinted(): boolean {
    return true;
  }

  /** Shows the picture without its colours; switching it off brings them back. */
  get grey(): boolean {
    return this.greyed;
  }

  set grey(value: boolean) {
    if (this.greyed === value) return;
    this.greyed = value;
    this.node.repaint();
  }

  /** All textures have premultiplied alpha; 'add' is for light. */
  get blend(): Blend {
    return this.blendMode;
  }

  set blend(value: Blend) {
    this.blendMode = value;
    this.node.repaint();
  }

  override onAttach(): void {
    this.node.graphic = this;
    this.node.repaint();
  }
}
