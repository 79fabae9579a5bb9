import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { ActKinds } from '#s/m/activy/ActKinds';
import { hangBadge } from '#s/m/activy/hangBadge';
import { ifPayable } from '#s/m/exChag/payFor';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { CARD_KIND, CardBadge, CardFn, CardNo, PgType } from './ids';
import { PgM } from './PgM';
import { PgN } from './PgN';

const changesOf = (card: keyof typeof PgType) => [
  RoleM.I.getAttrEId(card),
  RoleM.I.getAttrEId(`${card}DayPrize`),
  EId.On_Game_ServerAge,
];
const opens = (tab: PgType) => () => ifPayable(() => Views.PgP.Show(tab));

/** Week, month and life cards. */
export default {
  models() {
    ActKinds.I.add([CARD_KIND.month, CARD_KIND.life], { page: 'p/m/activy/monCar/MonCar' });
    ActKinds.I.add(CARD_KIND.growth, { arrived: ({ ActId }) => hangBadge(RId.ActBase + ActId, RId.Pg_RoleLabel) });
    LobbyPlugs.I.activityEntries.push({
      name: 'cards',
      text: '特权卡',
      icon: 'i/m/actIcn/cards',
      functionId: CardFn.week,
      badge: CardBadge.Pg_Entry,
    });
  },
  packets: () => PgN.I,
  badges: () => [
    { id: CardBadge.Pg_Entry, parent: RId.ActArea_3 },
    {
      id: RId.Pg_WeekLabel,
      parent: CardBadge.Pg_Entry,
      on: changesOf('WeekCard'),
      when: () => PgM.I.getIsWCard() > Now() && PgM.I.checkRedDot(CardNo.week),
    },
    {
      id: RId.Pg_MontLabel,
      parent: CardBadge.Pg_Entry,
      on: changesOf('MonthCard'),
      when: () => PgM.I.getIsMCard() > Now() && PgM.I.checkRedDot(CardNo.month),
    },
    { id: RId.Pg_RoleLabel, parent: CardBadge.Pg_Entry },
    {
      id: CardBadge.Pg_LifeDay,
      parent: RId.Pg_RoleLabel,
      on: changesOf('LifeCard'),
      when: () => PgM.I.getIsLCard() && !PgM.I.getLifePrizeT(),
    },
  ],
  routes: {
    [CardFn.week]: opens(PgType.WeekCard),
    [CardFn.month]: opens(PgType.MonthCard),
    [CardFn.life]: opens(PgType.LifeCard),
  },
} satisfies Feature;
