import { Canvas, type Component, stage } from '#engine';

/** The scene's own timers: unlike those of an actor's components, they go on while the actor is hidden. */
export function sceneScheduler(): Component {
  return stage.canvas.getOrAddComponent(Canvas);
}

/** The timers of one actor. Starting a name again replaces its timer. */
export class ActorTimers {
  private readonly running = new Map<unknown, () => void>();

  constructor(private readonly owner: { readonly isValid: boolean }) {}

  has(name: unknown): boolean {
    return this.running.has(name);
  }

  /** A delay of 0 means the next frame. */
  after(name: unknown, seconds: number, work: () => void): void {
    this.start(name, seconds, 1, () => {
      this.running.delete(name);
      work();
    });
  }

  every(name: unknown, seconds: number, work: () => void): void {
    this.start(name, seconds, Number.POSITIVE_INFINITY, work);
  }

  cancel(name: unknown): void {
    const tick = this.running.get(name);
    if (!tick) return;
    this.running.delete(name);
    // A scene that has been cleared took its timers with it, and must not be given a new canvas for this.
    stage.find('Canvas')?.getComponent(Canvas)?.unschedule(tick);
  }

  clear(): void {
    for (const name of this.running.keys()) this.cancel(name);
  }

  private start(name: unknown, seconds: number, times: number, work: () => void): void {
    this.cancel(name);
    if (!this.owner.isValid) return;
    const tick = () => this.owner.isValid && work();
    this.running.set(name, tick);
    sceneScheduler().schedule(tick, seconds, times);
  }
}
