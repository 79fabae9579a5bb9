import { act, type Label, type Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { SetGrey } from '#m/uts/sprites';

const SHAKING = () =>
  act.repeatForever(act.sequence(act.rotateTo(0.08, 9), act.rotateTo(0.16, -9), act.rotateTo(0.08, 0), act.wait(0.7)));

/** A box on the beast's bar: it opens once the beast has lost that much of its health. */
export class BeastBox extends CmpBse {
  value!: Label;
  hui!: Node;
  liang!: Node;
  baoxiang!: Node;
  img_ylq!: Node;
  img_hongdian!: Node;

  build(percent: number, open: () => void): void {
    const left = 100 - percent;
    this.value.string = left > 0 ? `${left}%` : left;
    setTap(this.baoxiang, open);
  }

  show(isReached: boolean, isClaimed: boolean): void {
    const isDue = isReached && !isClaimed;
    this.hui.active = !isReached;
    this.liang.active = isReached;
    this.img_ylq.active = isReached && isClaimed;
    this.img_hongdian.active = isDue;
    SetGrey(this.baoxiang, isReached && isClaimed);
    this.baoxiang.stopAllActions();
    this.baoxiang.angle = 0;
    if (isDue) this.baoxiang.runAction(SHAKING());
  }
}
