import { centreOf, clamp, type Label, type Node, stage, touches, type Vec2 } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { loopOn } from '#s/uts/loopingSheet';

const TIP_DISTANCE = 104;
const TIP_PADDING = 44;
const EDGE = 12;
/** Nearer to the foot of the screen than this, the hand would be cut off. */
const HAND_ROOM = 110;

/** A hand with a tip, which keep on the screen wherever they point. */
export class GuidePointer extends CmpBse {
  pointer!: Node;
  ring!: Node;
  hand!: Node;
  tip!: Node;
  tipText!: Label;

  override start(): void {
    loopOn(this.ring, 'e/guide/ring');
  }

  protected write(text: string): void {
    this.tipText.string = text;
    this.tip.active = text !== '';
    this.tip.width = this.tipText.node.width + TIP_PADDING;
  }

  protected place(target: Node, offset: Vec2 = { x: 0, y: 0 }): void {
    const centre = this.node.toLocal(centreOf(target));
    const [x, y] = [centre.x + offset.x, centre.y + offset.y];
    const [right, top] = [stage.size.width / 2 - EDGE, stage.size.height / 2 - EDGE];
    const isLow = y - HAND_ROOM < -top;
    const reach = right - this.tip.width / 2;
    this.pointer.setPosition(x, y);
    this.hand.scaleX = x + HAND_ROOM > right ? -1 : 1;
    this.hand.scaleY = isLow ? -1 : 1;
    const isHigh = y + TIP_DISTANCE + this.tip.height / 2 > top;
    const distance = TIP_DISTANCE + (isLow || isHigh ? HAND_ROOM / 3 : 0);
    this.tip.setPosition(clamp(x, -reach, reach) - x, isHigh ? -distance : distance);
  }
}

/** It is shown, and nothing lies over it. */
export function isInReach(target: Node): boolean {
  return target.activeInHierarchy && Boolean(touches.hitTest(centreOf(target))?.isWithin(target));
}
