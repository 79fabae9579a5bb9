import type { S2CMoonlightBox } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** A title gift has been claimed. */
    On_ThemeGift_Getted: [];
    /** The direct gifts have changed. */
    On_S2CDirectGift: [];
    On_GetMoonlightBox: [reply: S2CMoonlightBox];
  }
}
