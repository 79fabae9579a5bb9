import { type ColorLike, Component, Label, Layout, Node, Sprite } from '#engine';
import { setSprite } from '#m/uts/sprites';

/** A short text with pictures beside it, lined up on a node that has no layout of its own. */
export abstract class Decoration extends Component {
  strTitle = '';
  aimColor: ColorLike = '#8d5d2c';
  aimScale = 1;

  protected lineUp(spacing: number): void {
    // A copy of a decorated node comes with the pieces of its source.
    this.node.clearChildren();
    this.node.getOrAddComponent(Layout).spacingX = spacing;
    this.node.scale = this.aimScale;
  }

  protected addPicture(name: string, path: string): Node {
    const node = this.addPiece(name);
    setSprite(node.addComponent(Sprite), path);
    return node;
  }

  protected addText(): void {
    const node = this.addPiece('lbl_info');
    node.color = this.aimColor;
    Object.assign(node.addComponent(Label), { fontSize: 25, lineHeight: 27, string: this.strTitle });
  }

  private addPiece(name: string): Node {
    const node = new Node(name);
    this.node.addChild(node);
    return node;
  }
}
