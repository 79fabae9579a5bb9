import { DrawnView } from '#m/ui/DrawnView';

/** Base of the beasts' pages and popups. */
export abstract class RahiPage<Data = unknown> extends DrawnView<Data> {
  protected abstract readonly follows: readonly string[];

  override start(): void {
    this.addEach(this.follows, this.refresh);
    super.start();
  }

  protected refresh(): void {
    this.drawSoon();
  }
}
