import type { Label } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { String2Item } from '#m/uts/itemTexts';
import { ConvertNum } from '#m/uts/numbers';
import { showRainBowStr } from '#m/uts/rainbow';
import { type ActGoods, GoodsState } from '#s/com/giftPk/ActGoods';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';
import { ActGfIt } from '#s/m/newAct/com/v/ActGfIt';
import { RushN } from '#s/m/xinFCB/RushN';

/** The one goods of a theme, at a discount. */
export class OpnGds extends ActGfIt {
  oldPrice!: Label;
  itemName!: Label;
  private actId = 0;

  override onLoad(): void {
    E.I.addE(EId.On_ActShopData, this.draw, this);
    E.I.addE(EId.On_Discount_Suc, this.ask, this);
  }

  show(actId: number): void {
    this.actId = actId;
    this.ask();
    this.draw();
  }

  override stData(goods: ActGoods): void {
    super.stData(goods);
    const item = Config.I.GetCfgItem(String2Item(goods.items).id);
    if (item) showRainBowStr(item.Name, this.itemName, item.Quality);
    const whole = goods.Price || (goods.dis && Math.round((goods.cNum * 10) / goods.dis));
    this.oldPrice.string = whole ? `原价 ${ConvertNum(whole)}` : '';
    if (this.oldPrice.node.parent) this.oldPrice.node.parent.active = goods.state === GoodsState.Buyable;
  }

  private ask(): void {
    if (this.actId) RushN.I.CActShop(this.actId);
  }

  private draw(): void {
    const [goods] = GiftPkM.I.gGoods(this.actId);
    if (goods) this.stData(goods);
  }
}
