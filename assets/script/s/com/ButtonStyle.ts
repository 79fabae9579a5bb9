import { isValid, type Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';

const PRESSED = 0.9;

/** Shrinks a node, and others with it, while its own node is pressed. */
export class ButtonStyle extends CmpBse {
  /** The node that shrinks; the own one unless set. */
  node_: Node | null = null;
  /** These take the scale of `node_`, not their own. */
  nodeArr: Node[] = [];
  myScalex = 1;
  myScaley = 1;

  override start(): void {
    this.node_ ??= this.node;
    this.myScalex = this.node_.scaleX;
    this.myScaley = this.node_.scaleY;
    this.setStyle();
  }

  /** Call it again after the node's touch listeners were removed. */
  setStyle(): void {
    this.node.on('touchstart', this.press, this);
    this.node.on('touchend', this.release, this);
    this.node.on('touchcancel', this.release, this);
  }

  override onDestroy(): void {
    this.node.targetOff(this);
  }

  private press(): void {
    this.scaleBy(PRESSED);
  }

  private release(): void {
    this.scaleBy(1);
  }

  private scaleBy(factor: number): void {
    for (const node of [this.node_, ...this.nodeArr]) {
      if (isValid(node)) {
        node.scaleX = factor * this.myScalex;
        node.scaleY = factor * this.myScaley;
      }
    }
  }
}
