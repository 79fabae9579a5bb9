import { Animation, type AnimationState } from '#engine';

/** Plays the clips of an actor part, and is the receiver of their attack-end event. */
export class ClipBody extends Animation {
  onAttackEnd?: () => void;

  get state(): AnimationState | null {
    return this.currentClip && this.getAnimationState(this.currentClip.name);
  }

  attackFrameEvent(): void {
    this.onAttackEnd?.();
  }
}
