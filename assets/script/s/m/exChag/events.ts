import type { ChargeGoods } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_Currency_List_Change: [list: ChargeGoods[]];
    On_Diamond_List_Change: [];
    /** A payment has come through, or an exchange has been answered. */
    On_Recharge_Callback: [];
    /** A goods has been bought with gold diamonds. */
    On_GDRecharge_Callback: [];
  }
}
