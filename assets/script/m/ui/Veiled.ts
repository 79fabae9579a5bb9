import { Component, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { windowLayers } from './createUi';

/** They fill the screen. */
const FULL_WINDOWS = ['WinFrm', 'WinBB'];

const veilOf = (node: Node) => node.children.find((part) => part.getComponent(Veiled))?.getComponent(Veiled);

/** The popups that stand on each other, from back to front. What lies under a full window is none of them. */
function pile(): Veiled[] {
  const windows = [...windowLayers(), GmMgr.I.tipsUI]
    .flatMap((layer) => layer.drawOrder)
    .filter(({ active }) => active);
  const full = windows.findLastIndex((node) => FULL_WINDOWS.some((name) => node.getComponent(name)));
  return windows.slice(full + 1).flatMap((node) => veilOf(node) ?? []);
}

export const isPopup = (node: Node) => veilOf(node) !== undefined;

/** On the veil of a popup. Where several stand on each other, only the frontmost is drawn, over one veil. */
export class Veiled extends Component {
  /** The own opacity of the parts that are not drawn now. They go on running. */
  private readonly hidden = new Map<Node, number>();

  override lateUpdate(): void {
    const popups = pile();
    // The rearmost, which stands already when the next one comes; but some popups hardly darken the screen.
    const darkest = popups.reduce((a, b) => (b.darkness > a.darkness ? b : a), popups[0]);
    const isInPile = popups.includes(this);
    for (const part of this.node.parent?.children ?? [])
      this.draw(part, !isInPile || (part === this.node ? darkest : popups.at(-1)) === this);
  }

  private get darkness(): number {
    return this.hidden.get(this.node) ?? this.node.opacity;
  }

  private draw(part: Node, isDrawn: boolean): void {
    const own = this.hidden.get(part);
    if (isDrawn && own !== undefined) {
      part.opacity = own;
      this.hidden.delete(part);
    } else if (!isDrawn) {
      if (own === undefined) this.hidden.set(part, part.opacity);
      part.opacity = 0;
    }
  }
}
