import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';

/** A cell of the ring's skill panel. */
export class MSItem extends CmpBse {
  icon!: Sprite;
  frame!: Node;
  level!: Label;
  unlearned!: Node;

  onChoose = (): void => {};

  upLv(level: number): void {
    this.level.string = `Lv.${level}`;
    this.level.node.active = level > 0;
    this.unlearned.active = level <= 0;
  }

  choose(): void {
    this.onChoose();
  }
}
