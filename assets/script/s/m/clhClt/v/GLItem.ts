import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';

/** A group of keepsakes. */
export class GLItem extends CmpBse {
  title!: Label;
  pieces!: Node;
  prizes!: Node;
  get!: Node;
  got!: Node;
  go!: Node;

  onGo = () => {};
  onGet = () => {};

  goThere(): void {
    this.onGo();
  }

  claim(): void {
    this.onGet();
  }
}
