import type { Label, Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import type { ChargeGoods } from '#types/proto';
import { CrcyM } from '../CrcyM';
import { CrcyN } from '../CrcyN';
import { SHOP_TYPE } from '../ids';
import type { GDItm } from './GDItm';
import { RegItm } from './RegItm';

/** The page that sells gold diamonds for money, and jade for gold diamonds. */
export class GDchrg extends CmpBse {
  topVip!: GDItm;
  cnt!: List;
  exchangeTab!: Toggle;
  diamonds!: Label;
  empty!: Node;

  private goods: ChargeGoods[] = [];

  override start(): void {
    this.addEach([EId.On_Diamond_List_Change, RoleM.I.getAttrEId('Coin11')], this.fill);
    this.addE(EId.On_GDRecharge_Callback, () => CrcyN.I.CSDiamondList());
    this.topVip.setData(SHOP_TYPE.GDShop);
    this.fill();
    // The list is still to come.
    this.empty.active = false;
    CrcyN.I.CSDiamondList();
  }

  fill(): void {
    this.goods = this.exchangeTab.isChecked ? CrcyM.I.gGDChangeL() : CrcyM.I.gGDBuyL();
    this.cnt.numItems = this.goods.length;
    this.empty.active = this.goods.length === 0;
    this.diamonds.string = RoleM.I.d.Coin11;
  }

  renderGoods(item: Node, index: number): void {
    item.getComponent(RegItm)?.setDta(this.goods[index]);
  }
}
