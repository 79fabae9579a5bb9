import type { Label, Sprite, Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { showSources } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import { showDarkRainBow, showRainBowStr } from '#m/uts/rainbow';
import { ensure, lackOf } from '#s/m/bag/costs';
import { ShopM } from '#s/m/shop/ShopM';
import { BuyPrp } from '../item/BuyPrp';
import { setItemIcon } from '../item/itemIcon';
import { ShowNeedItem2 } from '../item/itemNeeds';
import { Needed } from './Needed';

/** A rainbow name is drawn by a twin of the label, for which the row would keep no room. */
const NO_RAINBOW = -1;

/** The cost of a growth page on one line: the item, held/needed, a way to get more, and buying by itself. */
export class CostRow extends Needed {
  icon!: Sprite;
  itemName!: Label;
  count!: Label;
  autoBuyBox!: Toggle;
  onDark = false;
  /** Under which "do not ask again" is kept for automatic buying. Empty: the row offers none. */
  saveFlag = '';
  /** The button for more lists the item's sources, and the shop is one of them. */
  onlySources = false;

  /** The player has agreed that the server buys what is lacking: send it with the request. */
  autoBuy = false;

  /** Ask before the request: true when it may be sent. Otherwise the player is offered so many of the item. */
  ensure(offered = this.needNum): boolean {
    const lack = this.autoBuy && lackOf(this.amount);
    if (!lack) return ensure(this.amount, (itemId) => BuyPrp.I.buyPrp(itemId, offered));
    const { num, GoldType } = ShopM.I.getQukShopMaxNum(lack.id, lack.num);
    if (num < lack.num) showSources(GoldType || lack.id);
    return num >= lack.num;
  }

  getMore(): void {
    if (this.onlySources) showSources(this.itemId);
    else BuyPrp.I.buyPrp(this.itemId);
  }

  /** The tick comes only with the player's confirmation. */
  onAutoBuy({ isChecked }: Toggle): void {
    if (isChecked === this.autoBuy) return;
    const agree = () => this.isValid && this.setAutoBuy(true);
    this.setAutoBuy(false);
    if (isChecked) Views.BuyTip.Show(this.saveFlag, this.itemId, agree, agree);
  }

  setAutoBuy(on: boolean): void {
    this.autoBuy = on;
    this.autoBuyBox.isChecked = on;
  }

  protected drawItem(): void {
    const { Name = '', Quality = 0 } = Config.I.GetCfgItem(this.itemId) ?? {};
    setItemIcon(this.icon, this.itemId, true);
    (this.onDark ? showRainBowStr : showDarkRainBow)(Name, this.itemName, Quality, NO_RAINBOW, false);
    this.autoBuyBox.node.active = this.saveFlag !== '' && Boolean(ShopM.I.quickGoodsOf(this.itemId));
  }

  protected drawCount(): void {
    ShowNeedItem2(this.count, this.itemId, this.needNum);
    if (this.onDark) this.count.node.color = this.isEnough ? '#46ff69' : '#ff6b62';
  }
}
