import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';

/** One purchase on the way to the discount. */
export interface PurchasePoint {
  isDiscount: boolean;
  isBought: boolean;
}

/** The search for immortals, whose activation becomes cheaper with every few purchases. */
export class QlxrM extends ModBse {
  static get I(): QlxrM {
    return single(QlxrM);
  }

  ActId = 0;
  Act_Name = '';
  /** 1 while an activation is in force. */
  isActJH = 0;
  /** That one was bought at the discount. */
  isDisBuy = false;

  private get cfg() {
    return Config.I.Cfg_ActTheme3Cfg[this.ActId];
  }

  get hasDiscounts(): boolean {
    return Config.I.Cfg_ActCfg.ActTheme3NewVersionSwitch !== 0;
  }

  get discountTimes(): number {
    return Config.I.Cfg_ActCfg.ActTheme3DiscountTimes;
  }

  /** The currency that finishes tasks at once. */
  get Dian_name(): string {
    return Config.I.GetCfgItemName(this.cfg?.PointItem ?? 0);
  }

  get taskPoint(): number {
    return this.cfg?.TaskPoint ?? 1;
  }

  numShw(): number {
    const isCheap = this.hasDiscounts && (this.isActJH ? this.isDisBuy : this.isDis());
    return (isCheap ? this.cfg?.DiscounUnlockCost : this.cfg?.UnlockCost) ?? 0;
  }

  idShw(): number {
    return (this.hasDiscounts && this.isDis() ? this.cfg?.DiscountUnlockGoodsId : this.cfg?.UnlockGoodsId) ?? 0;
  }

  /** Whether the next activation is discounted. */
  isDis(): boolean {
    const toGo = this.discountTimes - 1 - RoleM.I.d.ActTheme3BuyTimes;
    return toGo < 0 || (toGo === 0 && !this.isActJH);
  }

  /** The purchases that the bar shows, of which `reached` are made; after the last they begin anew. */
  progress(): { reached: number; points: PurchasePoint[] } {
    const needed = this.discountTimes;
    const bought = RoleM.I.d.ActTheme3BuyTimes;
    const last = needed - 1;
    if (bought > 1 && (bought - 1) % (needed - 1) === 0) {
      const points = Array.from({ length: needed }, (_, at) => ({ isDiscount: true, isBought: at === 0 }));
      return { reached: 1, points };
    }
    const latest = (bought - 1) % (needed - 1);
    const points = Array.from({ length: needed }, (_, at) => {
      const isBought = at <= latest && at < last;
      return { isDiscount: at === last || bought - at + Number(!isBought) >= needed, isBought };
    });
    return { reached: latest + 1, points };
  }
}
