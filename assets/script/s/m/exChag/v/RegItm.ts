import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Item } from '#m/uts/itemTexts';
import { setSprite } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PuhGM } from '#s/m/pushGf/PuhGM';
import type { ChargeGoods } from '#types/proto';
import { CrcyN } from '../CrcyN';
import { DIAMONDS_FOR_MONEY, DOUBLED, GIFT_PICTURES, SHOP_TYPE } from '../ids';

const RELIST_MS = 500;

const costsDiamonds = ({ Mt, Gt }: ChargeGoods) => Mt === SHOP_TYPE.GDShop && Gt !== DIAMONDS_FOR_MONEY;

/** One goods of the recharge pages: jade or gold diamonds for money, or jade for gold diamonds. */
export class RegItm extends CmpBse {
  /** The mark of a first purchase that counts twice. */
  Bq!: Node;
  GodNm!: Label;
  Godsp!: Sprite;
  currency!: Sprite;
  GodZSC!: Label;
  /** What comes on top every time. */
  DoubleGodZS!: Node;
  GodZS!: Label;
  Godcount!: Label;

  private curdata!: ChargeGoods;
  private canGetXY = 0;

  setDta(goods: ChargeGoods): void {
    const { Gid, P, I, Mt, Gt } = goods;
    const row = Config.I.Cfg_ChargeMall_D[Gid];
    const { id, num } = String2Item(row?.ItemString);
    const isDiamonds = Mt === SHOP_TYPE.GDShop && Gt === DIAMONDS_FOR_MONEY;
    this.curdata = goods;
    this.canGetXY = I === DOUBLED ? 2 * num : num;
    this.node.name = `charge${Gid}`;
    const mall = Mt === SHOP_TYPE.GDShop ? Mt : SHOP_TYPE.XYShop;
    this.DoubleGodZS.active = !isDiamonds && row?.MallType === mall && row.LimitId === 0;
    this.Bq.active = !isDiamonds && I === DOUBLED && !this.DoubleGodZS.active;
    this.GodNm.string = row?.GoodsTitle ?? '';
    this.GodZSC.string = this.GodZS.string = num || '';
    this.Godcount.string = costsDiamonds(goods) ? `${P}金钻` : `${P / 100}元`;
    setItemIcon(this.currency, id, true);
    this.Godsp.node.active = !!row;
    if (row) setSprite(this.Godsp, `${GIFT_PICTURES}${isDiamonds ? 'img_jinzuan' : 'img_xianyuchongzhi'}${row.PicId}`);
  }

  buy(): void {
    const { Gid, P, Mt } = this.curdata;
    if (costsDiamonds(this.curdata)) PuhGM.I.gGDBuyGift(Gid, P, this.canGetXY);
    else CrcyN.I.scCharg(Gid);
    if (Mt !== SHOP_TYPE.GDShop) this.after(RELIST_MS, () => CrcyN.I.CSList());
  }
}
