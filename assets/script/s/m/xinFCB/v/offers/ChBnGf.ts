import type { ActGoods } from '#s/com/giftPk/ActGoods';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import type { ActGoodsList } from '#s/m/newAct/com/v/ActGoodsList';
import { RushM } from '../../RushM';

/** The gift packs of a rush. */
export class ChBnGf extends BaseActivity {
  goods!: ActGoodsList;

  override Show(actId: number): void {
    super.Show(actId);
    this.goods.select = (goods) => this.order(goods);
    this.goods.show(actId);
  }

  protected order(_goods: ActGoods[]): ActGoods[] {
    return RushM.I.gGoods(this.actId);
  }
}
