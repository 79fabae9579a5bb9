import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';

/** The base of components that fit their node to the root size, when they start and whenever that changes. */
export abstract class ScreenFit extends CmpBse {
  static override readonly settings: readonly string[] = ['align'];

  /** Read like a numeric keypad: 7 8 9 are the top row, 5 is the centre; 46 joins the keys 4 and 6. */
  align = 5;
  readonly designX = 720;
  readonly designY = 1280;

  /** Always starts from the node as it was at the first call, so that repeated calls do not add up. */
  abstract setPosition(): void;

  override start(): void {
    this.setPosition();
    this.addE(EId.On_ResolutionChange, this.setPosition);
  }
}
