export enum ChargeFn {
  recharge = 406,
  svipGifts = 12_002,
  ingotExchange = 107_201,
  diamonds = 107_202,
}

export enum SHOP_TYPE {
  XYShop = 1,
  GDShop = 8,
}

export enum GiftTab {
  recharge,
  diamonds,
  dayGift,
  svipGift,
}

/** The kind of goods that sells gold diamonds for money. */
export const DIAMONDS_FOR_MONEY = 17;
/** The `I` of a goods whose amount is doubled. */
export const DOUBLED = 2;
export const GIFT_PICTURES = 'i/m/newAct/gftAct/allGft/';
