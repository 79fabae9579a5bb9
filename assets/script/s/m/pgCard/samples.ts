import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { ShopM } from '#s/m/shop/ShopM';
import { PAID } from '#table/paidOffers';
import { PgType } from './ids';
import { PgP } from './v/PgP';

const query = { veteran: 1 };

export default {
  PgWeek: { query, open: () => PgP.Show() },
  PgMont: { query: { veteran: 1, cardDays: 2, firstPaid: 1 }, open: () => PgP.Show(PgType.MonthCard) },
  PgRole: { query, open: () => PgP.Show(PgType.LifeCard) },
  RechrgWithCards: { query, open: () => ShopM.I.goToCharge() },
  MonCar: { query, open: () => openActivity(PAID.monthCard) },
  MonCarLife: { query, open: () => openActivity(PAID.lifeCard) },
} satisfies Samples;
