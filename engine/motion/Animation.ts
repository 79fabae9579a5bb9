import { Emitter } from '../core/Emitter';
import { guarded } from '../core/guard';
import type { Sprite } from '../graphics/Sprite';
import { Component } from '../scene/Component';
import type { AnimationClip, ClipEvent, WrapMode } from './AnimationClip';
import { Playback } from './Playback';

/** One playing of a clip. Speed and wrap mode can be changed while it runs. */
export interface AnimationState {
  readonly clip: AnimationClip;
  speed: number;
  wrapMode: WrapMode;
  /** Rounds of a looping clip before it finishes. */
  repeatCount: number;
  /** Seconds of the clip that have passed, over all rounds. */
  time: number;
}

export interface AnimationEvents {
  play: [state: AnimationState];
  finished: [state: AnimationState];
}

const TOLERANCE = 1e-6;

/** Holds clips by name and plays them on its node. */
export class Animation extends Component {
  static override readonly settings: readonly string[] = ['clips', 'playOnLoad'];

  clips: AnimationClip[] = [];
  /** Plays `defaultClip` when the node is first shown. */
  playOnLoad = false;
  currentClip: AnimationClip | null = null;
  /** Replaced, never changed, so that a callback may start or stop clips during a walk over them. */
  private states: readonly AnimationState[] = [];
  private emitter: Emitter<AnimationEvents> | null = null;
  /** Set while a sheet without events plays alone: what hundreds of figures do all the time. */
  private plainSheet: { state: AnimationState; sprite: Sprite; shown: number } | null = null;

  /** The first clip. */
  get defaultClip(): AnimationClip | null {
    return this.clips[0] ?? null;
  }

  get isPlaying(): boolean {
    return this.states.length > 0;
  }

  getClip(name: string): AnimationClip | null {
    return this.clips.find((clip) => clip.name === name) ?? null;
  }

  /** Replaces a clip of the same name. */
  addClip(clip: AnimationClip): void {
    this.removeClip(clip.name);
    this.clips.push(clip);
  }

  removeClip(name: string): void {
    this.stop(name);
    this.clips = this.clips.filter((clip) => clip.name !== name);
  }

  /** Stops all others and plays a clip from its start, showing its first frame at once. Throws for an unknown name. */
  play(name?: string): AnimationState {
    return this.begin(this.clipNamed(name), []);
  }

  /** Plays a clip beside those that are playing. */
  playAdditive(name?: string): AnimationState {
    const clip = this.clipNamed(name);
    return this.begin(clip, this.statesBut(clip.name));
  }

  /** The state of a clip while it plays. */
  getAnimationState(name: string): AnimationState | null {
    return this.states.find((state) => state.clip.name === name) ?? null;
  }

  /** Stops one clip or all. What they show stays. */
  stop(name?: string): void {
    this.states = name === undefined ? [] : this.statesBut(name);
    if (!this.isPlaying) this.plainSheet = null;
    Playback.set(this, this.isPlaying);
  }

  /** Stops everything and holds one frame of a sheet's clip. */
  showFrame(name: string, index: number): void {
    const clip = this.clipNamed(name);
    this.stop();
    this.currentClip = clip;
    clip.showAt(this.node, index / clip.frameRate);
  }

  on(type: keyof AnimationEvents, handler: (state: AnimationState) => void, owner?: unknown): void {
    this.events.on(type, handler, owner);
  }

  once(type: keyof AnimationEvents, handler: (state: AnimationState) => void, owner?: unknown): void {
    this.events.once(type, handler, owner);
  }

  off(type: keyof AnimationEvents, handler?: (state: AnimationState) => void, owner?: unknown): void {
    this.emitter?.off(type, handler, owner);
  }

  override onLoad(): void {
    if (this.playOnLoad && this.defaultClip && !this.isPlaying) this.play();
  }

  override onEnable(): void {
    Playback.set(this, this.isPlaying);
  }

  override onDisable(): void {
    Playback.set(this, false);
  }

  override onEnd(): void {
    this.emitter?.offAll();
  }

  /** @internal */
  advance(dt: number): void {
    const plain = this.plainSheet;
    if (plain?.state.wrapMode === 'loop' && plain.state.repeatCount === Number.POSITIVE_INFINITY) {
      const { state } = plain;
      const { frames, frameRate } = state.clip;
      state.time += dt * state.speed;
      const count = Math.floor((state.time + TOLERANCE) * frameRate);
      if (count !== plain.shown) plain.sprite.spriteFrame = frames[Math.max(0, count) % frames.length];
      plain.shown = count;
      return;
    }
    for (const state of this.states) if (this.isCurrent(state)) this.advanceState(state, dt);
  }

  private get events(): Emitter<AnimationEvents> {
    this.emitter ??= new Emitter();
    return this.emitter;
  }

  private clipNamed(name: string | undefined): AnimationClip {
    const clip = name === undefined ? this.defaultClip : this.getClip(name);
    if (!clip) throw new Error(`"${this.node.path}" has no clip "${name ?? ''}"`);
    return clip;
  }

  private statesBut(name: string): AnimationState[] {
    return this.states.filter((state) => state.clip.name !== name);
  }

  private begin(clip: AnimationClip, beside: AnimationState[]): AnimationState {
    const state = { clip, speed: 1, wrapMode: clip.wrapMode, repeatCount: Number.POSITIVE_INFINITY, time: 0 };
    this.currentClip = clip;
    this.states = [...beside, state];
    const sprite = beside.length === 0 && clip.frames.length > 0 && clip.events.length === 0 && this.node.$Sprite;
    this.plainSheet = sprite ? { state, sprite, shown: 0 } : null;
    Playback.set(this, true);
    clip.showAt(this.node, 0);
    this.emitter?.emit('play', state);
    return state;
  }

  /** Any callback may have stopped or restarted the clip, or destroyed the node. */
  private isCurrent(state: AnimationState): boolean {
    return !this.destroyed && this.states.includes(state);
  }

  private advanceState(state: AnimationState, dt: number): void {
    const { clip } = state;
    const { duration } = clip;
    const rounds = state.wrapMode === 'loop' && duration > 0 ? state.repeatCount : 1;
    const before = state.time;
    state.time += dt * state.speed;
    const now = state.time + TOLERANCE;
    const length = duration * rounds;
    if (before <= length) clip.showAt(this.node, now >= length ? duration : now % duration);

    let end = length;
    for (const event of clip.events) {
      end = Math.max(end, length - duration + event.time);
      // The last round in which the event's time has come.
      const round = duration > 0 ? Math.min(rounds - 1, Math.floor((now - event.time) / duration)) : 0;
      const due = event.time + round * duration;
      if (round < 0 || due > now || (before > 0 && due <= before + TOLERANCE)) continue;
      this.fire(event);
      if (!this.isCurrent(state)) return;
    }
    if (now < end) return;
    this.stop(clip.name);
    this.emitter?.emit('finished', state);
  }

  private fire({ func, params = [] }: ClipEvent): void {
    for (const component of this.node.components) {
      const method: unknown = Reflect.get(component, func);
      if (typeof method === 'function') guarded(`clip event ${func}`, () => method.apply(component, params));
    }
  }
}
