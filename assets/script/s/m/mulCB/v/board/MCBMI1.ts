import type { Label, Sprite } from '#engine';
import { setSprite } from '#m/uts/sprites';
import { MUL_PICTURES } from '../../ids';
import type { GiftRank, Theme } from '../../records';
import { GiftCard } from './GiftCard';
import type { GiftSlot } from './GiftSlot';

/** A place on the board of receivers, with those who gave most. */
export class MCBMI1 extends GiftCard {
  helpIcon!: Sprite;
  helpTitle!: Label;
  giverCount!: Label;
  supporters: GiftSlot[] = [];

  override init(entry: GiftRank, theme: Theme, itemName: string): void {
    super.init(entry, theme, itemName);
    this.showHolder(entry, theme, itemName, '收到');
    setSprite(this.helpIcon, MUL_PICTURES + theme.MHelpSlider);
    this.helpTitle.string = theme.HelpDesc;
    this.giverCount.string = `赠送者: ${entry.GiveUserCount}`;
    for (const [at, slot] of this.supporters.entries())
      slot.show(entry.rrUserInfo[at], '赠送', '', `赠送${entry.AssistsLimit}可上榜`);
  }
}
