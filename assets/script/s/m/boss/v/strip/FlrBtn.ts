import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';

/** A floor's button in a strip or a drop-down. */
export class FlrBtn extends CmpBse {
  face!: Sprite;
  LabelFloor!: Label;
  redDot!: Node;

  private onTap = () => {};

  show(text: string, { chosen = false, locked = false, marked = false }, onTap: () => void): void {
    this.onTap = onTap;
    setSprite(this.face, `i/com/b/btn_biaoqian${chosen ? 2 : 1}`);
    this.face.grey = locked;
    this.LabelFloor.string = text;
    this.LabelFloor.node.color = chosen ? '#ffffff' : locked ? '#6a6254' : '#b87743';
    this.redDot.active = marked;
  }

  tapped(): void {
    this.onTap();
  }
}
