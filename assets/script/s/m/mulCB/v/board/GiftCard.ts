import type { Node, RichText } from '#engine';
import { ShowItems } from '#s/com/item/itemLists';
import { PlaceCard } from '#s/m/xinFCB/v/rank/PlaceCard';
import { MulM } from '../../MulM';
import type { GiftRank, Theme } from '../../records';
import type { GiftSlot } from './GiftSlot';

/** Base of the items of the gift boards. It fills whichever of its parts the layout has. */
export class GiftCard extends PlaceCard {
  mainPrize: Node | null = null;
  supportPrize: Node | null = null;
  holder: GiftSlot | null = null;
  sendLink: RichText | null = null;

  private onSend: (() => void) | null = null;

  init(entry: GiftRank, _theme: Theme, _itemName: string): void {
    this.dress(entry.rank, `第 ${entry.rank} 名奖励`);
    if (this.mainPrize) ShowItems(this.mainPrize, entry.bPrize);
    if (this.supportPrize) ShowItems(this.supportPrize, entry.aPrize);
  }

  send(): void {
    this.onSend?.();
  }

  protected showHolder(entry: GiftRank, theme: Theme, itemName: string, deed: string): void {
    this.holder?.show(entry, deed + itemName, `达到${entry.RankLimit}可上榜`);
    this.onSend = () => MulM.I.opnRecPan(MulM.I.forMatRushD(entry), theme.ThemeItemID, theme.ActId);
    if (!this.sendLink) return;
    this.sendLink.node.active = entry.uId > 0;
    this.sendLink.string = `<color=#12A710><u>赠送${itemName}</u></color>`;
  }
}
