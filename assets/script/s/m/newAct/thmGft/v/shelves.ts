/** The two shelves whose gifts the panel sells as well: the timed shop and the moonlight box. */
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { TMchN } from '#s/m/newAct/small/TMchN';
import type { TimeShopGood } from '#types/proto';
import { DirectState } from '../kinds';
import { ThmGN } from '../ThmGN';

export const SHELVES = {
  timed: {
    ask: () => TMchN.I.gTimeShowD(),
    claim: (giftId: number) => TMchN.I.gTimShopPrice(giftId),
  },
  moonlight: {
    ask: () => ThmGN.I.CMoonlightBox(),
    claim: (giftId: number) => ThmGN.I.gMoonLGiftPrize(giftId),
  },
} as const;
export type ShelfName = keyof typeof SHELVES;

/** The server counts 0 on sale, 2 paid, 3 claimed. */
export const shelfState = ({ State }: TimeShopGood): DirectState => (State > 1 ? State + 1 : DirectState.onSale);

/** Tells a view whenever a shelf has come. */
export function onShelf(view: object, hear: (name: ShelfName, list: readonly TimeShopGood[]) => void): void {
  E.I.addE(EId.On_GetTimeShopGift, ({ List }) => hear('timed', List), view);
  E.I.addE(EId.On_GetMoonlightBox, ({ List }) => hear('moonlight', List), view);
}
