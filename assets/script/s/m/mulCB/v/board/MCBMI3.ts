import type { GiftRank, Theme } from '../../records';
import { GiftCard } from './GiftCard';

/** A place on the board of senders. */
export class MCBMI3 extends GiftCard {
  override init(entry: GiftRank, theme: Theme, itemName: string): void {
    super.init(entry, theme, itemName);
    this.showHolder(entry, theme, itemName, '送出的');
  }
}
