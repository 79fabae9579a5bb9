import { isValid, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { UIMgr } from '#m/ui/UIMgr';
import { GuidePointer, isInReach } from '#s/m/guide/v/GuidePointer';
import type { SYGuideAttr } from '../SYGuideAttr';
import { SYGuideM } from '../SYGuideM';

/** The hand of the domain's guides. It shows the step of `SYGuideM`, and goes when there is none. */
export class SYGuideUI extends GuidePointer {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/newAct/shenYu/SYGuideUI', GmMgr.I.guideUI);
  }

  veil!: Node;

  private watched: SYGuideAttr | null = null;
  private seconds = 0;

  override lateUpdate(dt: number): void {
    const step = SYGuideM.I.shown;
    if (!step || !isValid(step.T_Node)) {
      if (step) SYGuideM.I.shown = null;
      UIMgr.I.closePrefab(this);
      return;
    }
    if (step !== this.watched) this.watch(step);
    const target = step.T_Node;
    const isShown = !RoleM.I.isFighting && isInReach(target);
    this.pointer.active = isShown;
    this.veil.active = isShown && step.isBgOp > 0;
    if (!isShown) return;
    this.place(target);
    const { showCompCallback } = step;
    step.showCompCallback = null;
    showCompCallback?.();
    this.seconds += dt;
    if (step.time > 0 && this.seconds > step.time) {
      // A dungeon's map is locked until its guide has ended. Elsewhere whoever does not follow is left in peace.
      if (SYGuideM.I.isDoing()) this.tapped();
      else SYGuideM.I.shown = null;
    }
  }

  override onDestroy(): void {
    this.watch(null);
  }

  private watch(step: SYGuideAttr | null): void {
    const before = this.watched?.T_Node;
    if (isValid(before)) before.off('touchend', this.tapped, this);
    this.watched = step;
    this.seconds = 0;
    if (!step) return;
    step.T_Node?.on('touchend', this.tapped, this);
    this.veil.opacity = step.isBgOp / 2;
    this.write(step.tips);
  }

  /** The control may have shown the next step itself by now. */
  private tapped(): void {
    const step = this.watched;
    if (!step) return;
    if (SYGuideM.I.shown === step) SYGuideM.I.shown = null;
    step.func?.(step.NextID);
  }
}
