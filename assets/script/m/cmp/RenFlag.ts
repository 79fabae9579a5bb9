import { Component, type Node } from '#engine';

/**
 * Marks a node whose children are drawn as a batch of their own, so that changes among them and in the rest of the
 * scene do not cost each other.
 */
export class RenFlag extends Component {
  static override readonly settings: readonly string[] = ['key'];

  key = '';

  override onLoad(): void {
    this.node.drawnApart = true;
  }

  /** Has no effect: the renderer batches across textures, so drawing equal ones together would gain nothing. */
  setCustomRenderSort(_compare: (a: Node, b: Node) => number): void {}
}
