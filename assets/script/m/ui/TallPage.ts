import { Component, type Node } from '#engine';
import { WinFrm } from './WinFrm';

/** The root of a `BigPage`: it takes the height that a tall screen has beyond the design size. */
export class TallPage extends Component {
  static override readonly settings: readonly string[] = ['grows', 'most'];

  /** The path below the column of the node that takes the extra height; every node on that path grows. */
  grows = '';
  /** The most that node takes. The rest widens the gaps of the column. */
  most = Number.MAX_SAFE_INTEGER;

  private frame: WinFrm | null = null;
  private extra = 0;

  override onEnable(): void {
    for (let node = this.node.parent; node && !this.frame; node = node.parent) this.frame = node.getComponent(WinFrm);
    this.frame?.pages.add(this);
    this.frame?.fitPages();
  }

  override onDisable(): void {
    this.frame?.pages.delete(this);
    this.frame?.fitPages();
    this.frame = null;
  }

  /** Works by differences, so that a view may change the same heights for reasons of its own. */
  stretch(extra: number): void {
    if (extra === this.extra) return;
    const change = extra - this.extra;
    const taken = Math.min(extra, this.most) - Math.min(this.extra, this.most);
    this.extra = extra;
    const column = this.node.need('page');
    this.node.height += change;
    column.height += change;
    if (!this.grows) return;

    let node = column;
    for (const name of this.grows.split('/')) {
      node = node.need(name);
      growKeepingScroll(node, taken);
    }
    if (column.$Layout) column.$Layout.spacingY += (change - taken) / Math.max(1, column.children.length - 1);
  }
}

/** Scrolled content is placed from the middle of its view port, and would come away from the top. */
function growKeepingScroll(node: Node, by: number): void {
  const scroll = node.$ScrollView;
  if (scroll?.vertical && scroll.content) scroll.content.y += by / 2;
  node.height += by;
}
