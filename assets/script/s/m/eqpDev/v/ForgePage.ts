import { E } from '#m/net/E';
import { DrawnView } from '#m/ui/DrawnView';
import { forgeChanges } from '../badges';
import { EqDevM } from '../EqDevM';

/** Base of the forge's pages, which follow bag, role and records. */
export abstract class ForgePage extends DrawnView {
  protected get forge(): EqDevM {
    return EqDevM.I;
  }

  override start(): void {
    for (const change of forgeChanges()) E.I.addE(change, this.drawSoon, this);
    this.begin();
    super.start();
  }

  /** What a link asks the page for: one of the ten parts, or a gem to make. */
  select(_choice: number): void {}

  /** Runs once, before the first drawing. */
  protected begin(): void {}
}
