import { Component, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { windowLayers } from './createUi';

/** They fill the screen. */
const FULL_WINDOWS = ['WinFrm', 'WinBB'];
const OPAQUE = 255;

const layers = () => [...windowLayers(), GmMgr.I.tipsUI];
const veilOf = (node: Node) => node.children.find((part) => part.getComponent(Veiled))?.getComponent(Veiled);

/** The popups that stand on each other, from back to front. What lies under a full window is none of them. */
function pile(): Veiled[] {
  const windows = layers().flatMap(({ drawOrder }) => drawOrder.filter(({ active }) => active));
  const full = windows.findLastIndex((node) => FULL_WINDOWS.some((name) => node.getComponent(name)));
  return windows.slice(full + 1).flatMap((node) => veilOf(node) ?? []);
}

export const isPopup = (node: Node) => veilOf(node) !== undefined;

/** On the veil of a popup. Where several stand on each other, only the frontmost is drawn, over one veil. */
export class Veiled extends Component {
  /** The own opacity of what is not drawn now. It goes on running. */
  private readonly hidden = new Map<Node, number>();

  override lateUpdate(): void {
    const popup = this.node.parent;
    if (!popup?.parent || !layers().includes(popup.parent)) return;
    const popups = pile();
    // That of the rearmost stands already when the next one comes; but some popups hardly darken the screen.
    const darkest = popups.reduce((a, b) => (b.darkness > a.darkness ? b : a), popups[0]);
    const isFront = popups.at(-1) === this;
    for (const part of popup.children) this.draw(part, part === this.node ? darkest === this : isFront, part.opacity);
    // It may just be fading in.
    this.draw(popup, isFront || darkest === this, OPAQUE);
  }

  private get darkness(): number {
    return this.hidden.get(this.node) ?? this.node.opacity;
  }

  private draw(node: Node, isDrawn: boolean, opacity: number): void {
    const own = this.hidden.get(node);
    if (isDrawn && own !== undefined) {
      node.opacity = own;
      this.hidden.delete(node);
    } else if (!isDrawn) {
      if (own === undefined) this.hidden.set(node, opacity);
      node.opacity = 0;
    }
  }
}
