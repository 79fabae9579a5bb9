import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { ENTRANCE_KIND, Enum_ActivityType } from '#s/m/activy/kinds';
import { GiftTab } from '#s/m/exChag/ids';
import { ShopM } from '#s/m/shop/ShopM';
import type { Feature } from '#s/reg/Feature';
import { OfferKind } from './kinds';
import { OneSalN } from './OneSalN';

const PAGES = {
  [OfferKind.discountShop]: 'p/m/activy/disSM/DisSM',
  [OfferKind.investment]: 'p/m/newAct/gftAct/MulRtn',
  [OfferKind.shopGifts]: 'p/m/newAct/gftAct/QDSC',
  [OfferKind.singlePack]: 'p/m/newAct/gftAct/ZXTP',
  [OfferKind.chosenWheel]: 'p/m/newAct/gftAct/ChosenWheel',
  [OfferKind.floors]: 'p/m/newAct/gftAct/FlopFloor',
  [Enum_ActivityType.TurnTable]: 'p/m/rebateTurnTable/RebateTurnTable',
};

export default {
  models() {
    const kinds = ActKinds.I;
    for (const [kind, page] of Object.entries(PAGES)) kinds.add(Number(kind), { page });
    kinds.add(OfferKind.packCards, { open: (actId) => Views.LNXG.Show(actId) });
    kinds.add(ENTRANCE_KIND.dayGift, { open: () => ShopM.I.goToCharge(GiftTab.dayGift) });
    kinds.add(ENTRANCE_KIND.svipGift, { open: () => ShopM.I.goToCharge(GiftTab.svipGift) });
  },
  packets: () => OneSalN.I,
} satisfies Feature;
