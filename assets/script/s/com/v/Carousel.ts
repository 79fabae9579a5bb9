import { act, type Node, type TouchEvent } from '#engine';
import type { CmpBse } from '#m/ui/CmpBse';

interface Look {
  /** Between the chosen entry and its neighbours. */
  spacing: number;
  /** Of all but the chosen entry. */
  scale: number;
}

const SLIDE = 0.3;
/** How far out an entry goes that passes behind the others, in spacings. */
const BEHIND = 1.5;
const LEAST_DRAG = 40;

/** Entries on a ring, seen from the front: the chosen one in the middle, its neighbours beside it. It ends with its owner. */
export class Carousel {
  index = 0;
  /** While the entries move, the choice stays. */
  isMoving = false;

  private entries: readonly Node[] = [];
  private dragged = 0;

  constructor(
    private readonly owner: CmpBse,
    private readonly look: Look,
    /** Runs when another entry has arrived in the middle. */
    private readonly onChosen: (index: number) => void,
  ) {}

  show(entries: readonly Node[], index = 0): void {
    this.entries = entries;
    this.index = index;
    for (const [at, node] of entries.entries()) this.put(node, this.sideOf(at));
  }

  /** A swipe over the area turns by one. */
  listen(area: Node): void {
    area.on('touchmove', this.drag, this);
    for (const end of ['touchend', 'touchcancel'] as const) area.on(end, this.release, this);
  }

  /** 1 brings the entry on the right into the middle, -1 that on the left. */
  turn(by: number): void {
    const count = this.entries.length;
    if (this.isMoving || count < 2) return;
    this.isMoving = true;
    const before = this.entries.map((_, at) => this.sideOf(at));
    this.index = (this.index + by + count) % count;
    for (const [at, node] of this.entries.entries()) this.move(node, before[at], this.sideOf(at), by);
    this.owner.after(SLIDE * 1000, () => {
      this.isMoving = false;
      this.onChosen(this.index);
    });
  }

  private drag(event: TouchEvent): void {
    this.dragged += event.getDelta().x;
  }

  private release(): void {
    if (Math.abs(this.dragged) >= LEAST_DRAG) this.turn(-Math.sign(this.dragged));
    this.dragged = 0;
  }

  /** 0 for the chosen entry, -1 and 1 beside it. */
  private sideOf(at: number): number {
    const count = this.entries.length;
    const right = (at - this.index + count) % count;
    return right > count / 2 ? right - count : right;
  }

  private put(node: Node, side: number): void {
    node.setPosition(side * this.look.spacing, 0);
    node.scale = side ? this.look.scale : 1;
    node.opacity = Math.abs(side) > 1 ? 0 : 255;
    node.zIndex = -Math.abs(side);
  }

  private move(node: Node, from: number, to: number, by: number): void {
    const { spacing, scale } = this.look;
    node.stopAllActions();
    node.zIndex = -Math.abs(to);
    node.runAction(act.scaleTo(SLIDE, to ? scale : 1));
    node.runAction(act.fadeTo(SLIDE, Math.abs(to) > 1 ? 0 : 255));
    const place = (seconds: number, side: number) => act.moveTo(seconds, side * spacing, 0);
    if (Math.abs(to - from) <= 1) node.runAction(place(SLIDE, to));
    else node.runAction(act.sequence(place(SLIDE / 2, -by * BEHIND), place(0, by * BEHIND), place(SLIDE / 2, to)));
  }
}
