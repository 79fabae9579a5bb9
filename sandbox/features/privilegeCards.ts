import { DAY } from '#m/uts/timeUnits';
import { ActFn } from '#s/m/activy/ids';
import { CONTAINER_KIND } from '#s/m/activy/kinds';
import { CARD_DAYS, CARD_GOODS, CARD_KIND, CardNo } from '#s/m/pgCard/ids';
import { CounterType } from '#s/m/task/TaskType';
import {
  activity,
  attrs,
  dayOf,
  feature,
  GROUP,
  grant,
  type Player,
  prizes,
  secondsOf,
  setAttrs,
  startOfDay,
  TAG,
} from '#sandbox/services';
import { ITEM } from '#table/items';
import { PAID } from '#table/paidOffers';
import { CARDS, STORE_BONUS } from '#table/privilegeCard';
import { cardBonus, dropBuff, giveBuff } from './skill';

const TERMS = {
  [CardNo.week]: { name: '周卡', end: 'WeekCard', flags: 'WeekCardDayPrize', jade: CARDS.WeekCardDayCoinPrize },
  [CardNo.month]: { name: '月卡', end: 'MonthCard', flags: 'MonthCardDayPrize', jade: CARDS.MonthCardDayCoinPrize },
} as const;
type DayCard = keyof typeof TERMS;

const giveJade = (player: Player, N: number) => grant(player, { IId: ITEM.jade, N });

/** A card ends with the last second of its last day. */
function begin(player: Player, card: DayCard, daysAgo = 0): void {
  const days = CARD_DAYS[card] ?? 0;
  setAttrs(player, {
    [TERMS[card].end]: startOfDay(dayOf(player) + days - daysAgo) - 1,
    [TERMS[card].flags]: Array(days).fill(0).join('|'),
  });
}

/** All days of a card are paid for. They come one by one. */
function daysOf(card: DayCard) {
  const { name, end, flags, jade } = TERMS[card];
  const flagsOf = (player: Player) => attrs(player)[flags].split('|').filter(Boolean);
  const secondsLeft = (player: Player) => attrs(player)[end] - secondsOf(player);
  return prizes({
    name,
    period: (player) => attrs(player)[end],
    isOpen: (player) => secondsLeft(player) >= 0,
    reached: (player) => flagsOf(player).map((_, at) => ({ Id: at + 1 })),
    isLater: (player, { Id }) => Id > flagsOf(player).length - Math.floor(secondsLeft(player) / DAY),
    goods: (player) => ({ IId: ITEM.jade, N: Math.round(jade * cardBonus(player, card)) }),
    taken: (player) => flagsOf(player).flatMap((flag, at) => (Number(flag) ? at + 1 : [])),
    take(player, ids) {
      const claimed = flagsOf(player).map((flag, at) => (ids.includes(at + 1) ? '1' : flag));
      setAttrs(player, { [flags]: claimed.join('|') });
    },
  });
}
const week = daysOf(CardNo.week);
const month = daysOf(CardNo.month);

const life = prizes({
  name: '主角光环每日',
  period: dayOf,
  isOpen: (player) => attrs(player).LifeCard > 0,
  reached: () => [{ Id: 1 }],
  goods: (player) => ({
    IId: ITEM.jade,
    N: Math.round(CARDS.LifeCardDayCoinPrize * cardBonus(player, CardNo.life)),
  }),
  flag: 'LifeCardDayPrize',
  // Each day is paid for, as those of the other cards are.
  countsAbsent: true,
});

const advert = { functionId: ActFn.activities, container: PAID.cards };

/** The week card, the month card and the life card, with the growth rewards. */
export default feature({
  client: 's/m/pgCard',
  visits: [
    { title: 'Cards: on their third day', query: { veteran: 1, cardDays: 2 } },
    { title: 'Cards: run out', query: { veteran: 1, cardDays: 31 } },
    { title: 'Cards: from the iOS store', query: { veteran: 1, shell: 'ios', iap: 1 } },
  ],
  onVisit(player, { cardDays, shell, iap }) {
    if (shell === 'ios' && iap) giveBuff(player, STORE_BONUS, 1);
    else dropBuff(player, STORE_BONUS);
    if (cardDays) for (const card of [CardNo.week, CardNo.month] as const) begin(player, card, Number(cardDays));
  },
  activities: [
    activity({ ActId: PAID.cards, Type: CONTAINER_KIND, Name: '特权之路', ...advert, container: GROUP.more }),
    activity({ ActId: PAID.monthCard, Type: CARD_KIND.month, Name: '月卡', ...advert }),
    activity({ ActId: PAID.lifeCard, Type: CARD_KIND.life, Name: '主角光环', ...advert }),
    activity({
      ActId: PAID.growth,
      Type: CARD_KIND.growth,
      Name: '成长奖励',
      functionId: ActFn.activities,
      locked: (player) => !attrs(player).LifeCard,
      tasks: [20, 40, 60, 80, 100, 120].map((Target, at) => ({
        Id: 119_300 + at,
        Name: `达到${Target}级`,
        CounterType: CounterType.Level,
        Target,
        Prize: `${ITEM.jade}:${100 + 50 * at}|${ITEM.goldPill}:1|${ITEM.silver}:${20_000 * (at + 1)}`,
      })),
    }),
  ],
  claims: [week, month, life],
  refusesCharge(player, { GoodsId }) {
    const { WeekCard, MonthCard, LifeCard } = attrs(player);
    const owned = [WeekCard, MonthCard > secondsOf(player), LifeCard];
    return owned.some((has, index) => has && GoodsId === CARD_GOODS[index + 1]) ? TAG.taken : TAG.done;
  },
  onCharged(player, _yuan, goods) {
    if (goods?.GoodsId === CARD_GOODS[CardNo.life]) setAttrs(player, { LifeCard: 1 });
    if (goods?.GoodsId === CARD_GOODS[CardNo.week]) begin(player, CardNo.week);
    if (goods?.GoodsId !== CARD_GOODS[CardNo.month]) return;
    if (!attrs(player).MonthCard) giveJade(player, CARDS.MonthCardCoinPrize2);
    begin(player, CardNo.month);
  },
  answers: {
    C2SOpenCard() {},
    C2SWeekCardDayPrize: (player, { Day }, respond) => respond({ Tag: week.claim(player, Day) }),
    C2SMonthCardDayPrize: (player, { Day }, respond) => respond({ Tag: month.claim(player, Day) }),
    C2SLifeCardDayPrize: (player, _, respond) => respond({ Tag: life.claim(player, 1) }),
  },
});
