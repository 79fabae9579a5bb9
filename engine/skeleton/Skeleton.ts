import { guarded } from '../core/guard';
import { Graphic } from '../graphics/Graphic';
import { NO_PATCHES, type Patch } from '../graphics/patches';
import { Playback } from '../motion/Playback';
import { poseSkeleton } from './poseSkeleton';
import type { SkeletonAnimation, SkeletonData } from './SkeletonData';

interface Playing {
  name: string;
  loop: boolean;
  animation: SkeletonAnimation;
  duration: number;
  time: number;
  over: boolean;
}

/** Plays the animations of a skeleton, one after another. Its root bone stands at the node's anchor point. */
export class Skeleton extends Graphic {
  static override readonly settings: readonly string[] = ['skeletonData', 'defaultAnimation', 'loop', 'timeScale'];

  /** Played, with `loop`, when the node is first shown and nothing else was asked for. */
  defaultAnimation = '';
  loop = true;
  timeScale = 1;
  private data: SkeletonData | null = null;
  private queue: Playing[] = [];
  private onComplete: ((name: string) => void) | null = null;

  get skeletonData(): SkeletonData | null {
    return this.data;
  }

  set skeletonData(data: SkeletonData | null) {
    this.data = data;
    this.queue = [];
    this.node.repaint();
  }

  /** The name of what is playing, or "". */
  get animation(): string {
    return this.queue[0]?.name ?? '';
  }

  /** Plays from the start, dropping what was queued. False when the data has no such animation. */
  setAnimation(name: string, loop: boolean): boolean {
    if (!this.addAnimation(name, loop)) return false;
    this.queue = this.queue.slice(-1);
    return true;
  }

  /** Plays after those before it have ended, a looping one after its present round. */
  addAnimation(name: string, loop: boolean): boolean {
    const animation = this.data?.json.animations[name];
    if (!this.data || !animation) {
      console.warn(`"${this.node.path}" has no animation "${name}"`);
      return false;
    }
    if (this.queue[0]?.over) this.queue = [];
    this.queue.push({ name, loop, animation, duration: this.data.durationOf(animation), time: 0, over: false });
    this.node.repaint();
    return true;
  }

  /** Called at the end of each round. */
  setCompleteListener(listener: ((name: string) => void) | null): void {
    this.onComplete = listener;
  }

  override onEnable(): void {
    if (this.data && this.defaultAnimation && this.queue.length === 0)
      this.setAnimation(this.defaultAnimation, this.loop);
    Playback.set(this, true);
  }

  override onDisable(): void {
    Playback.set(this, false);
  }

  /** @internal */
  advance(dt: number): void {
    const playing = this.queue[0];
    if (!playing || playing.over) return;
    playing.time += dt * this.timeScale;
    this.node.repaint();
    if (playing.time < playing.duration - 1e-6) return;
    if (this.queue.length > 1) this.queue.shift();
    else if (playing.loop && playing.duration > 0) playing.time = Math.max(0, playing.time - playing.duration);
    else playing.over = true;
    guarded('skeleton', () => this.onComplete?.(playing.name));
  }

  paint(): readonly Patch[] {
    const playing = this.queue[0];
    return this.data ? poseSkeleton(this.data, playing?.animation ?? {}, playing?.time ?? 0) : NO_PATCHES;
  }
}
