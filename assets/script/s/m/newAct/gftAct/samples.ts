import type { Sample, Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { PAID } from '#table/paidOffers';
import { OneSalN } from './OneSalN';
import { RebateTurnTableLog } from './v/rebate/RebateTurnTableLog';
import { RebateTurnTableReward } from './v/rebate/RebateTurnTableReward';
import { SupSal } from './v/sale/SupSal';

const query = { veteran: 1 };
const page = (actId: number): Sample => ({ query, open: () => openActivity(actId) });

function showDailyClaim(): void {
  OneSalN.I.CActGiftNewList(PAID.dayGift);
  SupSal.Show(PAID.dayGift);
}

export default {
  OneSal: page(PAID.dayGift),
  SupSal: { query, open: showDailyClaim },
  SvpGft: { ...page(PAID.svipGift), query: { veteran: 1, vip: 11 } },
  DisSM: page(PAID.discount),
  MulRtn: page(PAID.moneyInvest),
  LNXG: page(PAID.packCards),
  QDSC: page(PAID.shopGifts),
  ZXTP: page(PAID.singlePack),
  RebateTurnTable: page(PAID.rebate),
  RebateTurnTableLog: { query, open: () => RebateTurnTableLog.show(PAID.rebate) },
  RebateTurnTableReward: { query, open: () => RebateTurnTableReward.show({ ActId: PAID.rebate, Prize: '1:90' }) },
  ChosenWheel: page(PAID.chosenWheel),
  FlopFloor: page(PAID.floors),
} satisfies Samples;
