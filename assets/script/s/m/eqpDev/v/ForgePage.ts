import { E } from '#m/net/E';
import { CmpBse } from '#m/ui/CmpBse';
import { forgeChanges } from '../badges';
import { EqDevM } from '../EqDevM';

/** Base of the forge's pages. One step changes bag, role and records; the page draws once for all, and only while shown. */
export abstract class ForgePage extends CmpBse {
  private isStale = false;

  protected get forge(): EqDevM {
    return EqDevM.I;
  }

  override start(): void {
    for (const change of forgeChanges()) E.I.addE(change, this.drawSoon, this);
    this.begin();
    this.draw();
  }

  override update(): void {
    if (!this.isStale) return;
    this.isStale = false;
    this.draw();
  }

  protected drawSoon(): void {
    this.isStale = true;
  }

  /** Runs once, before the first drawing. */
  protected begin(): void {}

  protected abstract draw(): void;
}
