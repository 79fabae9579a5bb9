import { isValid, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { single } from '#m/uts/single';
import { Floor, Turn } from './Floor';
import { currentWish } from './wishes';

const LOOK_EVERY_SECONDS = 0.25;
/** So many looks find the floor free before one speaks: a result, and where it leads back to, come a moment after the fight. */
const FREE_LOOKS = 4;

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
  private readonly urgent = new WeakSet<Node>();
  private readonly occasions = new Map<Node, () => boolean>();
  private freeLooks = 0;

  constructor() {
    Floor.I.awaitsHerald = () =>
      this.line.some((node) => isValid(node) && !node.active && (!this.isPaused || this.urgent.has(node)));
  }

  private get isPaused(): boolean {
    return this.pauses.some((holds) => holds());
  }

  /**
   * Call it as soon as the window stands on its layer. Copies of one window lie on each other, the newest in front.
   * @param manner `urgent` for what would come too late after a pause; `patient` waits until the player has closed all
   * windows, as whatever nobody has tapped for does
   * @param isDue asked again until the window closes, which it does without an occasion: nobody is invited to where he
   * stands, or to what he has just left
   */
  lineUp(window: Node, manner?: 'urgent' | 'patient', isDue?: () => boolean): void {
    if (isDue && !isDue()) {
      window.destroy();
      return;
    }
    if (isDue) this.occasions.set(window, isDue);
    const isUrgent = manner === 'urgent';
    const isTappedFor = currentWish().clears > 0;
    const isPatient = manner === 'patient' || (!isUrgent && !isTappedFor);
    if (isUrgent) this.urgent.add(window);
    if (isPatient) window.active = false;
    this.line = this.line.filter((node) => isValid(node) && node !== window);
    const shown = this.line.find(({ active }) => active);
    const isCovered = isPatient && !shown && !Floor.I.isFreeFor(Turn.herald);
    const isHeld = isCovered || (this.isPaused && !isUrgent);
    window.active = shown ? isCopyOf(window, shown) : !isHeld;
    // Its map may go before the pause ends.
    if (isHeld) window.forever = true;
    if (shown || isHeld) this.line.push(window);
    else this.line.unshift(window);
    GmMgr.I.schedule(this.advance, LOOK_EVERY_SECONDS);
  }

  /** Steps aside for a window that the player has asked for, and comes back. False for what is no herald. */
  postpone(window: Node): boolean {
    if (!this.line.includes(window)) return false;
    window.active = false;
    GmMgr.I.schedule(this.advance, LOOK_EVERY_SECONDS);
    return true;
  }

  /** A fight begins that the player has asked for. What has announced itself comes back after it, whatever is cleared away. */
  makeWay(): void {
    for (const window of this.line.filter((node) => isValid(node) && node.active)) {
      window.forever = true;
      this.postpone(window);
    }
  }

  private readonly advance = (): void => {
    for (const [node, isDue] of this.occasions) {
      if (!isValid(node)) this.occasions.delete(node);
      else if (!isDue()) node.destroy();
    }
    this.line = this.line.filter(isValid);
    const hidden = this.line.filter(({ active }) => !active);
    if (hidden.length === 0 && this.occasions.size === 0) GmMgr.I.unschedule(this.advance);
    const isFree = hidden.length === this.line.length && Floor.I.isFreeFor(Turn.herald);
    this.freeLooks = isFree ? this.freeLooks + 1 : 0;
    if (this.freeLooks < FREE_LOOKS) return;
    const next = this.isPaused ? hidden.find((node) => this.urgent.has(node)) : hidden[0];
    for (const node of hidden.filter((each) => next && (each === next || isCopyOf(each, next)))) {
      node.forever = false;
      node.active = true;
    }
  };
}
