import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { RushN } from '#s/m/xinFCB/RushN';
import { type OG_ShopData, OGFM } from '../OGFM';
import { OGFIt } from './OGFIt';

/** The packs that are offered once, while the server is new. */
export class OpnGft extends BaseActivity {
  list!: List;
  private goods: OG_ShopData[] = [];

  override onLoad(): void {
    this.addE(EId.On_ActShopData, this.draw);
    this.addE(EId.On_Discount_Suc, this.ask);
  }

  override Show(actId: number): void {
    super.Show(actId);
    this.ask();
    this.draw();
  }

  renderPack(item: Node, index: number): void {
    item.need('', OGFIt).stData(this.goods[index]);
  }

  private ask(): void {
    RushN.I.CActShop(this.actId);
  }

  private draw(): void {
    this.goods = OGFM.I.gGoodsLi(this.actId);
    this.list.numItems = this.goods.length;
  }
}
