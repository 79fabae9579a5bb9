import { isValid, type Node } from '#engine';
import { CouldAni } from '#m/map/CouldAni';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { windowLayers } from '#m/ui/createUi';
import { UIMgr } from '#m/ui/UIMgr';
import type { GA } from '../events';
import { GuideM } from '../GuideM';
import { GuidePointer, isInReach } from './GuidePointer';

const isInWindow = (control: Node) => windowLayers().some((layer) => control.isWithin(layer));

/**
 * The guide's pointer and tip. They follow their control, and hide while something lies over it or a fight plays.
 */
export class GuideUI extends GuidePointer {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/guide/GuideUI', GmMgr.I.guideUI);
  }

  private watched: GA | undefined;

  override lateUpdate(dt: number): void {
    const guide = GuideM.I;
    // Nobody can follow a hand that he doesn't see. Whoever has opened a window goes his own way.
    if (UIMgr.I.isWindowOpen || this.pointer.active) guide.wait(dt);
    if (!guide.Doing) {
      UIMgr.I.closePrefab(this);
      return;
    }
    const { anchor } = guide;
    this.watch(anchor);
    const target = anchor?.Node;
    const isHidden = guide.isHidden || RoleM.I.isFighting || !isValid(target);
    this.pointer.active = !isHidden && !CouldAni.shown && isInReach(target);
    if (anchor && target && this.pointer.active) this.place(target, anchor.offset);
  }

  override onDestroy(): void {
    this.watch(undefined);
  }

  private watch(anchor: GA | undefined): void {
    if (anchor === this.watched) return;
    this.watched?.Node?.off('touchend', this.tapped, this);
    anchor?.Node?.on('touchend', this.tapped, this);
    this.watched = anchor;
    // A window's own button says what it does.
    this.write(anchor?.Node && isInWindow(anchor.Node) ? '' : (anchor?.tips ?? ''));
  }

  private tapped(): void {
    if (this.watched) GuideM.I.passed(this.watched);
  }
}
