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

  /** Nothing opens by itself while one of these holds, such as a guide that shows the player round. */
  readonly pauses: (() => boolean)[] = [];
  private line: Node[] = [];

  private get isPaused(): boolean {
    return this.pauses.some((holds) => holds());
  }

  /** Call it as soon as the window stands on its layer. Copies of one window lie on each other, the newest in front. */
  lineUp(window: Node): void {
    this.line = this.line.filter((node) => isValid(node) && node !== window);
    const shown = this.line.find(({ active }) => active);
    window.active = shown ? isCopyOf(window, shown) : !this.isPaused;
    // Its map may go before the pause ends.
    if (this.isPaused) window.forever = true;
    if (shown || this.isPaused) this.line.push(window);
    else this.line.unshift(window);
    GmMgr.I.schedule(this.advance, LOOK_EVERY_SECONDS);
  }

  private readonly advance = (): void => {
    this.line = this.line.filter(isValid);
    const hidden = this.line.filter(({ active }) => !active);
    if (hidden.length === 0) GmMgr.I.unschedule(this.advance);
    else if (hidden.length === this.line.length && this.isScreenFree())
      for (const node of hidden.filter((each) => each === hidden[0] || isCopyOf(each, hidden[0]))) {
        node.forever = false;
        node.active = true;
      }
  };

  private isScreenFree(): boolean {
    const { defaultUI, topUI, popOverUI } = GmMgr.I;
    const isOpen = (node: Node) => node.active && !this.line.includes(node);
    return (
      !this.isPaused &&
      !RoleM.I.isFighting &&
      ![defaultUI, topUI, popOverUI].some(({ children }) => children.some(isOpen))
    );
  }
}
