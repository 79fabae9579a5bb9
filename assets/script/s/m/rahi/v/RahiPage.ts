import { E } from '#m/net/E';
import { CmpBse } from '#m/ui/CmpBse';

/** Base of the beasts' pages and popups: drawn at the start, then once a frame at most, and not while hidden. */
export abstract class RahiPage<Data = unknown> extends CmpBse<Data> {
  protected abstract readonly follows: readonly string[];
  private isStale = false;

  override start(): void {
    E.I.addEach(this.follows, () => this.refresh(), this);
    this.draw();
  }

  override lateUpdate(): void {
    if (this.isStale) this.draw();
    this.isStale = false;
  }

  protected refresh(): void {
    this.isStale = true;
  }

  protected abstract draw(): void;
}
