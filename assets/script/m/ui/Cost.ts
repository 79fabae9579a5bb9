import type { Node } from '#engine';
import { CmpBse } from './CmpBse';

/**
 * Tells what a tap takes from the player, on the control itself or beside it. A hurried finger pays for nothing else than it
 * has meant (`Taps`). The widgets of prices and materials extend it.
 */
export class Cost extends CmpBse {
  /** For a control whose price stands in a sentence. Without one it is free. */
  static Mark(control: Node, price?: { id: number; num: number }): void {
    const { id: itemId = 0, num = 0 } = price ?? {};
    Object.assign(control.getOrAddComponent(Cost), { itemId, price: num, isDue: num > 0 });
  }

  /** 0 when only words say it, as those of a question do. */
  itemId = 0;
  /** The sum. Materials have none, for they grow with every level. */
  price = 0;
  /** False while the offer is free. */
  isDue = true;
}
