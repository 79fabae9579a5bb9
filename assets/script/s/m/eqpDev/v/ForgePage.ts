import { DrawnView } from '#m/ui/DrawnView';
import { forgeChanges } from '../badges';
import { EqDevM } from '../EqDevM';

/** Base of the forge's pages, which follow bag, role and records. */
export abstract class ForgePage extends DrawnView {
  protected get forge(): EqDevM {
    return EqDevM.I;
  }

  override start(): void {
    this.addEach(forgeChanges(), this.drawSoon);
    this.begin();
    super.start();
  }

  /** One of the ten parts, on the pages that work on one. */
  select(_part: number): void {}

  /** Runs once, before the first drawing. */
  protected begin(): void {}
}
