import type { Node } from '#engine';
import { type ActGoods, GoodsState } from '#s/com/giftPk/ActGoods';
import { ActGfIt } from '#s/m/newAct/com/v/ActGfIt';

/** A discounted pack. Its price stands beside the button, and shows before the pack can be bought, too. */
export class PfGfIt extends ActGfIt {
  priceBox!: Node;

  override stData(goods: ActGoods): void {
    super.stData(goods);
    const { state, bTimes, tTimes } = goods;
    const colour = bTimes < tTimes ? this.color_g : this.color_r;
    this.limit.string = `<color=#8d4a2c>限购次数</c><color=${colour}>(${bTimes}/${tTimes})</c>`;
    this.priceBox.active = state !== GoodsState.SoldOut;
  }
}
