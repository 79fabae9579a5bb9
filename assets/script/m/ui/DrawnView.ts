import { CmpBse } from './CmpBse';

/**
 * Base of a view that shows what models hold. One step changes several of them, each with an event of its own: the view
 * is drawn once for all, at the end of the frame, and only while it is shown.
 */
export abstract class DrawnView<Data = unknown> extends CmpBse<Data> {
  private isStale = false;

  override start(): void {
    this.isStale = false;
    this.draw();
  }

  override lateUpdate(): void {
    if (!this.isStale) return;
    this.isStale = false;
    this.draw();
  }

  protected drawSoon(): void {
    this.isStale = true;
  }

  /** Changes no state and asks no server, so that it may run at any time. The headless game tells of one that does. */
  protected abstract draw(): void;
}
