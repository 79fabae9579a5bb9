import { Config, type Keyed, type Row, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { RandomShop } from '#s/m/shop/RandomShop';
import { SecretMall } from '#s/m/shop/SecretMall';
import type { RandomGoods, S2CRandomShopOpen } from '#types/proto';
import { ShenYM } from '../ShenYM';
import { ShenYN } from '../ShenYN';
import { SHOPTYPE } from '../stages';

/** The domain's shop and the secret mall, which share a window. */
export class SYShpM extends ModBse {
  static get I(): SYShpM {
    return single(SYShpM);
  }

  private sySpList: readonly RandomGoods[] = [];
  private nextTime = 0;

  sShopList({ List, NextTime }: S2CRandomShopOpen): void {
    this.sySpList = List;
    this.nextTime = NextTime;
    E.I.onE(EId.On_RandomShop_Change);
  }

  gShopList = () => this.sySpList;

  getShopData(type: SHOPTYPE): readonly RandomGoods[] {
    return type === SHOPTYPE.SHENMI ? SecretMall.I.stock : this.gShopList();
  }

  csShopOpen(type: SHOPTYPE): void {
    if (type === SHOPTYPE.SHENMI) SecretMall.I.open();
    else ShenYN.I.c_C2SRandomShopOpen();
  }

  shopCfg(type: SHOPTYPE): Keyed<Row<'Cfg_ShenyuShopCfg_Data'>> {
    return type === SHOPTYPE.SHENMI ? Config.I.Cfg_SecretMallCfg_Data : Config.I.Cfg_ShenyuShopCfg_Data;
  }

  listCfg(type: SHOPTYPE): Keyed<Row<'Cfg_ShenyuShopGood_Data'>> {
    return type === SHOPTYPE.SHENMI ? Config.I.Cfg_SecretMall_Data : Config.I.Cfg_ShenyuShopGood_Data;
  }

  /** Refreshes made today. */
  shopShux(type: SHOPTYPE): number {
    return type === SHOPTYPE.SHENMI ? RoleM.I.d.SecretMallRe : RoleM.I.d.ShenyuShop_RefreshCount;
  }

  /** Whether the domain's shop can be refreshed for free. */
  get hasFreeRefresh(): boolean {
    const { rules, refreshes } = this.shopOf(SHOPTYPE.SHENYU);
    return rules !== undefined && refreshes < rules.FreeRefresh;
  }

  /** As the shops' page takes it. */
  shopOf(type: SHOPTYPE): RandomShop {
    const model = this;
    const mall = type === SHOPTYPE.SHENMI ? SecretMall.I : null;
    return {
      banner: mall ? undefined : 'i/m/newAct/shenYu/shop',
      get rules() {
        return rowsOf(model.shopCfg(type)).at(0);
      },
      get rows() {
        return model.listCfg(type);
      },
      get stock() {
        return model.getShopData(type);
      },
      get nextTime() {
        return mall ? mall.nextTime : model.nextTime;
      },
      get refreshes() {
        return model.shopShux(type);
      },
      warning: (itemId) => (mall ? '' : ShenYM.I.buffs.aboutItem(itemId)),
      open: () => model.csShopOpen(type),
      buy: (id) => (mall ? mall.buy(id) : ShenYN.I.c_C2SRandomShopBuy(id)),
      refresh: () => (mall ? mall.refresh() : ShenYN.I.c_C2SRandomShopRefresh()),
    };
  }
}
