import type { Label } from '#engine';
import type { GiftRank, Theme } from '../../records';
import { GiftCard } from './GiftCard';

/** What a place wins, and what its supporters win. */
export class MCBMI2 extends GiftCard {
  supportCaption!: Label;

  override init(entry: GiftRank, theme: Theme, itemName: string): void {
    super.init(entry, theme, itemName);
    this.supportCaption.string = `${theme.HelpDesc}奖励`;
  }
}
