import type { Component, Label } from '#engine';

/** Counts seconds down on a label, and then does what the button beside it does. */
export class SkipCountdown {
  private left = 0;
  private running = false;

  constructor(
    private readonly owner: Component,
    private readonly label: Label,
    private readonly skip: () => void,
  ) {}

  /** One that already runs goes on: short turns must not put the skip off for ever. */
  start(seconds: number): void {
    this.label.node.active = true;
    if (this.running) return;
    this.running = true;
    this.show(seconds);
    this.owner.schedule(this.tick, 1);
  }

  stop(): void {
    this.running = false;
    this.label.node.active = false;
    this.owner.unschedule(this.tick);
  }

  private readonly tick = () => {
    this.show(this.left - 1);
    if (this.left <= 0) this.skip();
  };

  private show(seconds: number): void {
    this.left = seconds;
    this.label.string = `${seconds}秒后`;
  }
}
