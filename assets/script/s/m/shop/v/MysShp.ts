import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { sayLacking } from '#m/ui/showSources';
import { String2Item } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { inGreen } from '#m/uts/tints';
import { askToSpend } from '#s/com/askToSpend';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { TimeDw } from '#s/com/TimeDw';
import { PriceTag } from '#s/com/v/PriceTag';
import { ensure } from '#s/m/bag/costs';
import { type RandomShop, refreshCost } from '../RandomShop';
import { GoodsCard } from './GoodsCard';

/** The page of a shop whose goods are drawn by lot. */
export class MysShp extends CmpBse {
  banner!: Sprite;
  list!: List;
  next!: TimeDw;
  refreshesLeft!: Label;
  costIcon!: Sprite;
  cost!: Label;

  private shop!: RandomShop;

  override onLoad(): void {
    const refreshes = (['SecretMallRe', 'ShenyuShop_RefreshCount'] as const).map((name) => RoleM.I.getAttrEId(name));
    this.addEach([EId.On_RandomShop_Change, ...refreshes], this.fill);
  }

  upUi(shop: RandomShop): void {
    this.shop = shop;
    if (shop.banner) setSprite(this.banner, shop.banner);
    this.fill();
    shop.open();
  }

  renderGoods(card: Node, index: number): void {
    const { Id, Bought } = this.shop.stock[index];
    const { Item, Price, Sale = 0 } = this.shop.rows[Id] ?? {};
    const item = String2Item(Item);
    const price = String2Item(Price);
    const name = inGreen(`${Config.I.GetCfgItemName(item.id)}×${item.num}`);
    const spending = { key: 'MysShp.buy', price, deed: `购买${name}` };
    const buy = () => this.shop.buy(Id);
    const onTap = () => {
      const warning = this.shop.warning?.(item.id);
      if (Bought) MsgToast.ShowWithColor('已卖完');
      else if (!warning) askToSpend(spending, buy);
      else if (ensure(price, sayLacking)) {
        MsgBox.Ask(warning, buy, { yes: '购买' });
      }
    };
    card.getComponent(GoodsCard)?.show({ item, price, sale: Sale, note: '仅此一份', isSoldOut: Bought, onTap });
  }

  refresh(): void {
    const { rules, refreshes } = this.shop;
    if (!rules) return;
    const cost = refreshCost(rules, refreshes);
    if (refreshes >= rules.MaxRefresh) MsgToast.ShowWithColor('今日刷新次数已用完');
    else if (cost) askToSpend({ key: 'MysShp.refresh', price: cost, deed: '刷新商品' }, () => this.shop.refresh());
    else this.shop.refresh();
  }

  private fill(): void {
    if (!this.shop?.rules) return;
    const { rules, refreshes, stock, nextTime } = this.shop;
    const cost = refreshCost(rules, refreshes);
    this.list.numItems = stock.length;
    this.refreshesLeft.string = `今日还可刷新${Math.max(0, rules.MaxRefresh - refreshes)}次`;
    this.costIcon.node.active = !!cost;
    PriceTag.Show(this.cost, cost?.id ?? 0, cost?.num ?? 0, cost?.num ?? '本次免费');
    if (cost) setItemIcon(this.costIcon, cost.id, true);
    if (nextTime > Now()) this.next.stTime(Now(), nextTime + 1, () => this.shop.open());
  }
}
