import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { RushN } from '#s/m/xinFCB/RushN';
import type { ActShopGoods } from '#types/proto';
import { DisSMI } from './DisSMI';

const rowOf = ({ Gid }: ActShopGoods) => Config.I.Cfg_ActShop_Data[Gid];
const placeOf = (goods: ActShopGoods) => goods.Sort || (rowOf(goods)?.Sort ?? 0);

/** The discount shop. Its goods keep their places when they sell out. */
export class DisSM extends BaseActivity {
  ItemPar!: List;
  private goods: ActShopGoods[] = [];

  override Show(actId: number): void {
    super.Show(actId);
    this.addE(EId.On_ActShopData, this.updateUi);
    RushN.I.CActShop(actId);
  }

  updateUi(): void {
    const goods = (GiftPkM.I.actShopList.get(this.actId) ?? []).filter(rowOf);
    if (!goods.length) return;
    this.goods = goods.sort((a, b) => placeOf(a) - placeOf(b));
    this.ItemPar.numItems = goods.length;
  }

  renderGoods(item: Node, index: number): void {
    item.need('', DisSMI).setData(this.goods[index]);
  }
}
