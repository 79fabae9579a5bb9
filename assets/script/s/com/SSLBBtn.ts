import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { String2Item } from '#m/uts/itemTexts';
import { SetGrey } from '#m/uts/sprites';
import { ensure } from '#s/m/bag/costs';
import { CrcyN } from '#s/m/exChag/CrcyN';
import { SSLBM } from '#s/m/newAct/sslb/SSLBM';
import { SSLBN } from '#s/m/newAct/sslb/SSLBN';
import { setItemIcon } from './item/itemIcon';

export interface ShareGoods {
  ActId: number;
  GoodID: number;
  /** In yuan; 0 when it is not sold for money. */
  CostNum: number;
  /** The item and count that it is exchanged for; empty when it is not. */
  Items: string;
  /** The shares that it gives. */
  Price: number;
  /** The item and count that come with the paid pack. */
  ItemStr: string;
}

function showAmount(text: string, icon: Sprite, count: Label): void {
  const { id, num } = String2Item(text);
  icon.node.active = count.node.active = id > 0 && num > 0;
  if (!icon.node.active) return;
  setItemIcon(icon, id, true);
  count.string = num;
}

/** The two buttons of a pack of the pet-share activity: buy it for money, or exchange items for it. */
export class SSLBBtn extends CmpBse {
  desc1!: Label;
  iconSp!: Sprite;
  costNumLab!: Label;
  btnBuy!: Node;
  buyLab!: Label;
  btnExe!: Node;
  exeSp!: Sprite;
  exeNumLab!: Label;

  private cfg?: ShareGoods;
  private inRevival = false;

  /** Only the first call counts. */
  init(goods: ShareGoods): void {
    if (this.cfg) return;
    this.cfg = goods;
    this.btnBuy.active = goods.CostNum > 0;
    this.buyLab.string = `${goods.CostNum}元`;
    this.btnExe.active = !!goods.Items;
    this.desc1.string = `送${goods.Price}份额`;
    showAmount(goods.ItemStr, this.iconSp, this.costNumLab);
    showAmount(goods.Items, this.exeSp, this.exeNumLab);
  }

  /** During the activity's revival period nothing can be had. */
  uptSta(inRevival: boolean): void {
    this.inRevival = inRevival;
    SetGrey(this.btnBuy, inRevival);
    SetGrey(this.btnExe, inRevival);
  }

  checkLimit(): { limit: boolean; tipMsg: string } {
    const { ActId = 0, CostNum, Items } = this.cfg ?? {};
    const own = SSLBM.I.LBData[ActId];
    const most = own && Config.I.Cfg_1RMBPet[ActId]?.[own.PetId]?.LimitAmount;
    if (!own || most === undefined || own.MyAmount < most) return { limit: false, tipMsg: '' };
    const verb = CostNum && Items ? '购买(兑换)' : CostNum ? '购买' : '兑换';
    return { limit: true, tipMsg: `最多${verb}${most}份` };
  }

  onBuy(): void {
    if (!this.cfg || this.refuses()) return;
    CrcyN.I.scCharg(this.cfg.GoodID);
  }

  onExchange(): void {
    if (!this.cfg || this.refuses()) return;
    if (ensure(this.cfg.Items, showSources)) SSLBN.I.sendExchangeGift(this.cfg.ActId, this.cfg.GoodID);
  }

  private refuses(): boolean {
    const reason = this.inRevival ? '复活期间暂无法操作，请耐心等待' : this.checkLimit().tipMsg;
    if (reason) MsgToast.Show(reason);
    return !!reason;
  }
}
