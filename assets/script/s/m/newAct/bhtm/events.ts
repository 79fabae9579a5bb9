import type { RuinsReward } from '#types/proto';
import type { BHGridData } from './BHTmM';

declare module '#m/net/EId' {
  interface Events {
    /** The board has been built anew. */
    On_BHTM_RuinsPData: [];
    On_BHTM_SelOneGrid: [cell: BHGridData];
    /** The cells that were left show what they held. */
    On_BHTM_LeftGrid: [];
    On_BHTM_SelReward: [];
    /** The choice of the grand prize has closed. */
    On_BHTM_SelReEnd: [];
    On_BHTM_ClickReward: [itemId: number];
    On_BHTM_ScreenReward: [rewards: readonly RuinsReward[]];
    /** A floor's winnings are collected: the next one begins. */
    On_BHTM_GetAllGrid: [];
  }
}
