import { Config } from '#m/cfg/Config';
import { GmCfg } from '#m/cfg/GmCfg';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { VipM } from '#s/m/vip/VipM';
import type { ChargeGoods } from '#types/proto';
import { DIAMONDS_FOR_MONEY, SHOP_TYPE } from './ids';

/** The most that the iOS shell and the mini-game platforms take in one payment. */
const HIGHEST_STORE_PRICE = 64_800;
const FREE = 1;

/** The recharge mall: its two lists, the exchange of jade for ingots, and the way to the next VIP level. */
export class CrcyM extends ModBse {
  static get I(): CrcyM {
    return single(CrcyM);
  }

  list: ChargeGoods[] = [];
  GDList: ChargeGoods[] = [];
  GDChangeList: ChargeGoods[] = [];
  GDFreeGoods: ChargeGoods | null = null;

  sList({ List }: { List: ChargeGoods[] }): void {
    const most = GmCfg.I.os_IOSPayOrTTGame ? HIGHEST_STORE_PRICE : Infinity;
    this.list = List.filter(({ P }) => P <= most).sort((a, b) => a.Gid - b.Gid);
    E.I.onE(EId.On_Currency_List_Change, List);
  }

  sDiamondList({ List }: { List: ChargeGoods[] }): void {
    const own = List.filter(({ Mt }) => Mt === SHOP_TYPE.GDShop);
    const forDiamonds = own.filter(({ Gt }) => Gt !== DIAMONDS_FOR_MONEY);
    const bySortKey = (a: ChargeGoods, b: ChargeGoods) => a.S - b.S;
    this.GDList = own.filter(({ Gt }) => Gt === DIAMONDS_FOR_MONEY).sort(bySortKey);
    this.GDChangeList = forDiamonds.filter(({ P }) => P !== FREE).sort(bySortKey);
    this.GDFreeGoods = forDiamonds.findLast(({ P }) => P === FREE) ?? null;
    E.I.onE(EId.On_Diamond_List_Change);
  }

  gCharL(): ChargeGoods[] {
    return this.list;
  }

  gGDBuyL(): ChargeGoods[] {
    return this.GDList;
  }

  gGDChangeL(): ChargeGoods[] {
    return this.GDChangeList;
  }

  gExchL() {
    return Config.I.Cfg_DH_D.toSorted((a, b) => a.Id - b.Id);
  }

  /** The VIP level, the next one, the experience, what the next level needs (0 at the top), and what is lacking. */
  gProg(): { v: number; nv: number; c: number; n: number; l: number } {
    const { VipLevel: v, VipExp: c } = RoleM.I.d;
    const nv = Math.min(VipM.I.maxVip, v + 1);
    const needed = VipM.I.gNExp(nv);
    return { v, nv, c, n: nv > v ? needed : 0, l: needed - c };
  }
}
