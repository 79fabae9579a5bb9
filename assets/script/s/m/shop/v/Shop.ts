import { Label, type Node, type Sprite } from '#engine';
import type { Row } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { ConvertNum } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import { BagM } from '#s/m/bag/BagM';
import { ShopM } from '../ShopM';
import type { ShopMallGoodsData } from '../ShopMallGoodsData';
import { ShopN } from '../ShopN';
import { BuyG } from './BuyG';
import { GoodsCard } from './GoodsCard';

type MallTypeRow = Row<'Cfg_ShopCityType_Data'>;

/** By `LimitPeriod`. */
const LIMIT_WORDS = ['限购', '每日限购', '每周限购'];

/** The page of one mall: its types as tabs, and the goods of the chosen type. */
export class Shop extends CmpBse {
  banner!: Sprite;
  typeList!: List;
  goodsList!: List;
  purse!: Node;
  purseIcon!: Sprite;
  purseCount!: Label;
  empty!: Node;

  private types: MallTypeRow[] = [];
  private mallType = 0;
  private goods: ShopMallGoodsData[] = [];

  override onLoad(): void {
    this.addEach([EId.On_S2CShopMallList, EId.On_ShopMallBuy], this.showGoods);
    this.addEach([EId.On_RoleAttr_Change, EId.On_Bag_Item_Change], this.showPurse);
  }

  /** Shows the wanted type, else the one that is shown, else the first. */
  upUi(wantedType: number, tab: number, types: MallTypeRow[]): void {
    const has = (id: number) => types.some(({ Id }) => Id === id);
    this.types = types;
    setSprite(this.banner, `i/m/shop/top${tab}`);
    this.choose([wantedType, this.mallType].find(has) ?? types[0]?.Id ?? 0);
    this.typeList.scrollTo(Math.max(0, types.findIndex(({ Id }) => Id === this.mallType) - 1), 0);
  }

  renderType(tab: Node, index: number): void {
    const { Id, Name } = this.types[index];
    for (const face of tab.children) {
      face.active = (face.name === 'on') === (Id === this.mallType);
      face.need('Label', Label).string = Name;
    }
    setTap(tab, () => this.choose(Id));
  }

  renderGoods(item: Node, index: number): void {
    const goods = this.goods[index];
    const { LimitType, LimitUseTimes, LimitTotalTimes, mallPrice, GoodsPrice } = goods;
    item.getComponent(GoodsCard)?.show({
      item: { id: goods.ItemID, num: goods.BuyNum },
      price: { id: goods.GoldType, num: mallPrice },
      sale: mallPrice < GoodsPrice ? goods.Sale : 0,
      note: LimitTotalTimes ? `${LIMIT_WORDS[LimitType] ?? ''} ${LimitUseTimes}/${LimitTotalTimes}` : '',
      isSoldOut: goods.left === 0,
      onTap: () => BuyG.Show({ GoodsId: goods.GoodsID }),
    });
  }

  private choose(mallType: number): void {
    const isNew = mallType !== this.mallType;
    this.mallType = mallType;
    this.typeList.numItems = this.types.length;
    this.showGoods();
    if (!isNew || !mallType) return;
    this.goodsList.scrollTo(0, 0);
    ShopN.I.cGList({ MallType: mallType });
  }

  private showGoods(): void {
    this.goods = ShopM.I.goodsOfType(this.mallType);
    this.goodsList.numItems = this.goods.length;
    this.empty.active = this.goods.length === 0 && ShopM.I.openMall.length > 0;
    this.showPurse();
  }

  private showPurse(): void {
    const currency = this.goods[0]?.GoldType;
    this.purse.active = !!currency;
    if (!currency) return;
    setItemIcon(this.purseIcon, currency, true);
    this.purseCount.string = ConvertNum(BagM.I.getNumByIId(currency));
  }
}
