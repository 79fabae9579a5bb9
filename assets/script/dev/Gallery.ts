import type { Component, ComponentType, Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';

/** A page on which samples lay out cells and rows that have no window of their own. */
export class Gallery extends WinBig {
  static Show(fill: (gallery: Gallery) => void): void {
    UIMgr.I.showWindowFrameBig<Gallery>({ prefabName: 'p/dev/Gallery', fill });
  }

  override defultTitle = '部件';
  paper!: Node;
  lacquer!: Node;
  fill?: (gallery: Gallery) => void;

  override start(): void {
    this.fill?.(this);
  }

  add<View extends Component>(
    prefabName: string,
    type: ComponentType<View>,
    use: (view: View) => void,
    onDark = false,
  ) {
    this.lacquer.active ||= onDark;
    const parent = onDark ? this.lacquer : this.paper;
    UIMgr.I.createUi({ prefabName, parent, callFunc: (node) => use(node.need('', type)) });
  }
}
