import type { ZeroGoods } from './ZeroGfM';

declare module '#m/net/EId' {
  interface Events {
    /** The refund plans have come. */
    On_ZeroGf_Data: [];
    /** A plan has changed, or a refund has been claimed. */
    On_ZeroGf_Get: [];
    On_ZeroGf_Sel: [goods: ZeroGoods];
  }
}
