import type { Samples } from '#m/ui/samples';
import { CURRENCY } from '#s/m/shop/ids';
import { ITEM } from '#table/items';
import { PMH_TYPE } from './ids';
import { AHBuyT } from './v/AHBuyT';
import { AnHsBd } from './v/AnHsBd';
import { AnHsLg } from './v/AnHsLg';
import { AucP } from './v/AucP';

const query = { veteran: 1 };
const bid = { itemId: ITEM.lotus, itemNum: 2, currPrice: 200, addPrice: 20, costItemId: CURRENCY.jade };
const purchase = {
  type: 2,
  item1Id: CURRENCY.jade,
  item1Num: 600,
  desc: '以一口价购买九品莲台×2',
  item2Num: 220,
  currPrice: 220,
};

export default {
  AucP: { query, open: () => AucP.Show() },
  AucP_gate: { query, open: () => AucP.Show(1) },
  AucP_over: { query: { ...query, now: '2025-06-02T22:05' }, open: () => AucP.Show() },
  AnHsBd: { query, open: () => AnHsBd.Show({ ...bid, tip: '出价被超过后，货币将立即返还' }, () => {}) },
  AHBuyT: {
    query,
    open: () =>
      AHBuyT.Show(
        () => purchase,
        () => {},
      ),
  },
  AnHsLg: { query, open: () => AnHsLg.Show(PMH_TYPE.ONE) },
} satisfies Samples;
