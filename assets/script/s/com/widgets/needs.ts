/** What the shared widgets ask of other features. Nothing imports this file for its values. */
export interface QuickGoods {
  GoodsID: number;
  /** The currency's item id. */
  GoldType: number;
  GoodsPrice: number;
  SalePrice: number;
  Sale: number;
}

declare module '#s/uts/plugs' {
  interface ShopPlug {
    /** What the quick shop sells the item as, with the role's own state of it, such as a sale. */
    quickGoodsOf(itemId: number): QuickGoods | undefined;
    /** `onBought` runs only when the server agrees. */
    buy(goodsId: number, count: number, onBought: (() => void) | null): void;
  }

  interface TeamPlug {
    /** Answers 1 when the role is in no team scene or the player agrees to leave it, else 0. */
    checkInSceTeam(answer: (mayLeave: number) => void): void;
  }

  interface Plugs {
    ShopM: ShopPlug;
    CTeamM: TeamPlug;
    TitleM: { gTTLv(titleId: number): number };
    CountActTaskN: { isCorenrMarkShow(actId: number): boolean };
    /** Starts a payment. */
    CrcyN: { scCharg(goodId: number): void };
    /** The pet-share activity, by activity id. */
    SSLBM: { readonly LBData: Record<number, { PetId: number; MyAmount: number } | undefined> };
    SSLBN: { sendExchangeGift(actId: number, goodId: number): void };
    /** Makes a player of the gift log the receiver, if the gift panel is open. */
    chooseGiftReceiver(userId: number): void;
  }
}
