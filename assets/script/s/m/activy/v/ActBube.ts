import { isValid, type Label, type Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { TimerHandle } from '#m/uts/TaskQueue';

const OFFSET = { x: -36, y: -50 };
const DRAGON_SHOWN_MS = 10_000;
const DRAGON_AGAIN_MS = 30_000;

/** The reminder under an entrance. */
export class ActBube extends CmpBse {
  bg!: Node;
  lab!: Label;
  drgwsh!: Node;

  private act_node: Node | null = null;
  private DrgTimer: TimerHandle | null = null;
  private hiding: TimerHandle | null = null;

  /** As a child of its entrance. */
  showText(text: string, ms: number): void {
    this.lab.string = text;
    this.node.position = OFFSET;
    // The entrances of the next row would lie over it.
    this.liftEntrance(1);
    this.showFor(ms, false);
  }

  /** It lies above the whole area, and follows its entrance. */
  showDrgWsh(entrance: Node, again: () => void): void {
    this.act_node = entrance;
    this.showFor(DRAGON_SHOWN_MS, true);
    this.update();
    this.clearDrgTimer();
    this.DrgTimer = this.after(DRAGON_AGAIN_MS, again);
  }

  hideDrgWsh(): void {
    this.node.active = false;
    this.clearDrgTimer();
  }

  clearDrgTimer(): void {
    this.cancel(this.DrgTimer);
  }

  override update(): void {
    const entrance = this.act_node;
    if (!isValid(entrance) || !entrance.parent) return;
    this.node.setPosition(entrance.x + entrance.parent.x + OFFSET.x, entrance.y + entrance.parent.y + OFFSET.y);
  }

  private showFor(ms: number, isDragon: boolean): void {
    this.node.active = true;
    this.bg.active = !isDragon;
    this.drgwsh.active = isDragon;
    this.cancel(this.hiding);
    this.hiding = this.after(ms, () => {
      this.node.active = false;
      if (!isDragon) this.liftEntrance(0);
    });
  }

  private liftEntrance(zIndex: number): void {
    if (this.node.parent) this.node.parent.zIndex = zIndex;
  }
}
