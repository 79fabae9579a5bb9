import { isValid, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { single } from '#m/uts/single';

const LOOK_EVERY_SECONDS = 0.25;

const isCopyOf = (node: Node, other: Node) =>
  node.prefabInfo !== null && node.prefabInfo.assetId === other.prefabInfo?.assetId;

/** The windows that open by themselves, in a line: each is seen when those before it, and what they led to, are gone. */
export class Heralds {
  static get I(): Heralds {
    return single(Heralds);
  }

  private line: Node[] = [];

  /** Call it as soon as the window stands on its layer. Copies of one window lie on each other, the newest in front. */
  lineUp(window: Node): void {
    this.line = this.line.filter((node) => isValid(node) && node !== window);
    const shown = this.line.find(({ active }) => active);
    window.active = !shown || isCopyOf(window, shown);
    if (shown) this.line.push(window);
    else this.line.unshift(window);
    GmMgr.I.schedule(this.advance, LOOK_EVERY_SECONDS);
  }

  private readonly advance = (): void => {
    this.line = this.line.filter(isValid);
    const hidden = this.line.filter(({ active }) => !active);
    if (hidden.length === 0) GmMgr.I.unschedule(this.advance);
    else if (hidden.length === this.line.length && this.isScreenFree())
      for (const node of hidden) node.active = node === hidden[0] || isCopyOf(node, hidden[0]);
  };

  private isScreenFree(): boolean {
    const { defaultUI, topUI, popOverUI } = GmMgr.I;
    const isOpen = (node: Node) => node.active && !this.line.includes(node);
    return !RoleM.I.isFighting && ![defaultUI, topUI, popOverUI].some(({ children }) => children.some(isOpen));
  }
}
