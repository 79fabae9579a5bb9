import { centreOf, clamp, isValid, type Label, type Node, stage, touches } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { loopOn } from '#s/uts/loopingSheet';
import type { GA } from '../events';
import { GuideM } from '../GuideM';

const TIP_DISTANCE = 104;
const TIP_PADDING = 44;
const EDGE = 12;
/** Nearer to the foot of the screen than this, the hand would be cut off. */
const HAND_ROOM = 110;

/** The guide's pointer and tip. They follow their control, and hide while something lies over it or a fight plays. */
export class GuideUI extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/guide/GuideUI', GmMgr.I.guideUI, null, null, null, true);
  }

  pointer!: Node;
  ring!: Node;
  hand!: Node;
  tip!: Node;
  tipText!: Label;

  private watched: GA | undefined;

  override start(): void {
    loopOn(this.ring, 'e/guide/ring');
  }

  override lateUpdate(dt: number): void {
    const guide = GuideM.I;
    guide.wait(dt);
    if (!guide.Doing) {
      UIMgr.I.closePrefab(this);
      return;
    }
    const { anchor } = guide;
    this.watch(anchor);
    const target = anchor?.Node;
    this.pointer.active = !guide.isHidden && !RoleM.I.isFighting && isValid(target) && isInReach(target);
    if (anchor && target && this.pointer.active) this.place(target, anchor);
  }

  override onDestroy(): void {
    this.watch(undefined);
  }

  private watch(anchor: GA | undefined): void {
    if (anchor === this.watched) return;
    this.watched?.Node?.off('touchend', this.tapped, this);
    anchor?.Node?.on('touchend', this.tapped, this);
    this.watched = anchor;
    this.tipText.string = anchor?.tips ?? '';
    this.tip.active = this.tipText.string !== '';
    this.tip.width = this.tipText.node.width + TIP_PADDING;
  }

  private tapped(): void {
    if (this.watched) GuideM.I.passed(this.watched);
  }

  private place(target: Node, { offset = { x: 0, y: 0 } }: GA): void {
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

function isInReach(target: Node): boolean {
  return target.activeInHierarchy && Boolean(touches.hitTest(centreOf(target))?.isWithin(target));
}
