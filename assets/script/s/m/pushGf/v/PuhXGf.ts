import type { Label, Sprite } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { showSources } from '#m/ui/showSources';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PriceTag } from '#s/com/v/PriceTag';
import { ensure } from '#s/m/bag/costs';
import type { PushGift } from '#types/proto';
import { PuhGN } from '../PuhGN';
import { PushedGiftPage } from './PushedGiftPage';

/** A pushed gift that costs jade. */
export class PuhXGf extends PushedGiftPage {
  costIcon!: Sprite;
  price!: Label;

  override start(): void {
    this.addE(EId.On_PushGifthopBuy, ({ Tag, GoodsId }) => !Tag && GoodsId === this.gift?.Id && this.colse());
  }

  buy(): void {
    const row = Config.I.Cfg_PushGift_Data[this.gift?.Id ?? 0];
    if (!row) return;
    if (ensure({ id: row.CostItemId, num: row.CostItemNum }, showSources)) PuhGN.I.s_buyGift(row.Id, 1);
  }

  protected showPrice(_gift: PushGift, row: Row<'Cfg_PushGift_Data'> | undefined): void {
    if (row) setItemIcon(this.costIcon, row.CostItemId, true);
    PriceTag.Show(this.price, row?.CostItemId ?? 0, row?.CostItemNum ?? 0, `${row?.CostItemNum ?? ''} 购买`);
  }
}
