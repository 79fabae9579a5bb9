import type { Samples } from '#m/ui/samples';
import { FBP } from '#s/m/shopM/v/FBP';
import { ITEM } from '#table/items';
import { goodsId, MALL } from '#table/shelves';
import { ShopTab } from './ids';
import { BuyG } from './v/BuyG';
import { PayQRCode } from './v/PayQRCode';
import { ShopP } from './v/ShopP';

const query = { veteran: 1 };

export default {
  ShopP: { query, open: () => ShopP.Show() },
  ShopYoung: { query: { level: 40 }, open: () => ShopP.Show(ShopTab.jade, MALL.materials) },
  ShopExchange: { query, open: () => ShopP.Show(ShopTab.exchange, MALL.weekly) },
  MysShp: { query: { ...query, now: '2025-06-11T13:00' }, open: () => ShopP.Show(ShopTab.mystery) },
  BuyG: { query, open: () => BuyG.Show({ GoodsId: goodsId(MALL.sundries, ITEM.forgeStone) }) },
  FBP: { query, open: () => FBP.Show(ITEM.pearl, 3) },
  PayQRCode: { needs: 'game', open: () => PayQRCode.show('') },
} satisfies Samples;
