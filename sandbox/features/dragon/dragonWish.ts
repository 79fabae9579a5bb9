/** The dragon's wish: a hunt with a daily hot time, and coins that are cheaper at first. */
import { Enum_ActivityType } from '#s/m/activy/kinds';
import { DragonFn, SOUL_BAG_SIZE, WISH_ACT } from '#s/m/dragon/ids';
import { priceOfCoins } from '#s/m/dragon/rules';
import { freeDraws } from '#sandbox/features/huntDraws';
import { activity, daily, feature, grant, type Player, pay, postMail, TAG, tables, timetable } from '#sandbox/services';
import { DRAGON_ITEM, DRAGON_TAG, HOT_FACTOR, HOT_PRIZES, WISH_PRIZES } from '#table/dragon';
import { ProtoId } from '#types/proto';
import { hasDragon, soulsOf } from './dragons';

const today = daily(() => ({ isHotOn: false, bought: new Map<number, number>() }));

const hotTime = timetable({
  title: "Dragon's wish",
  phases: { before: '00:00', hot: '20:00', after: '22:00' },
  query: { veteran: 1, dragon: 'grown' },
  onPhase: (player) => tell(player),
});

const isHotTime = (player: Player): boolean => hotTime.at(player).phase === 'hot';
const isHot = (player: Player) => isHotTime(player) && today(player).isHotOn;

function tell(player: Player): void {
  if (!hasDragon(player)) return;
  const { hot, after } = hotTime.at(player).starts;
  const [Coin1BuyTimes, Coin2BuyTimes] = tables._Cfg_DragonBuy_Types.map((id) => today(player).bought.get(id));
  player.send(ProtoId.S2CGetDragonXunBaoData_ID, {
    ActId: WISH_ACT,
    FreeTimes: freeDraws(player, WISH_ACT),
    Coin1BuyTimes,
    Coin2BuyTimes,
    HotState: Number(isHot(player)),
    HotStartTime: hot * 1000,
    HotEndTime: after * 1000,
  });
}

function buyCoins(player: Player, currency: number, count: number): number {
  if (!hasDragon(player)) return TAG.closed;
  const { bought } = today(player);
  const before = bought.get(currency) ?? 0;
  const price = priceOfCoins(tables, currency, before, count);
  const tag = price ? pay(player, { IId: currency, N: price }) : TAG.noTimes;
  if (tag) return tag;
  bought.set(currency, before + count);
  grant(player, { IId: DRAGON_ITEM.coin, N: count });
  tell(player);
  return TAG.done;
}

const HOT_ODDS = WISH_PRIZES.map((prize) =>
  HOT_PRIZES.includes(prize.ItemId) ? { ...prize, Odd: prize.Odd * HOT_FACTOR } : prize,
);

/** Souls that find no room come by mail. */
function deliver(player: Player, prizes: { IId: number; N: number }[]): void {
  let room = SOUL_BAG_SIZE - soulsOf(player).length;
  const kept = prizes.filter(({ IId }) => !tables.Cfg_SL_Soul_Data[IId] || room-- > 0);
  const goods = prizes.filter((prize) => !kept.includes(prize));
  if (goods.length) postMail(player, { title: '龙魂背包已满', text: '龙魂背包空间不足，请整理后领取。', goods });
  grant(player, kept);
}

export default feature({
  client: 's/m/dragon',
  timetables: [hotTime],
  activities: [
    activity({
      ActId: WISH_ACT,
      Type: Enum_ActivityType.DrgWsh,
      Name: '神龙许愿',
      area: 2,
      functionId: DragonFn.wish,
      when: hasDragon,
    }),
  ],
  hunts: {
    [WISH_ACT]: {
      prizes: WISH_PRIZES,
      now: (player) => ({ prizes: isHot(player) ? HOT_ODDS : WISH_PRIZES }),
      refusal: (player) => (hasDragon(player) ? TAG.done : TAG.closed),
      deliver,
      onDrawn: tell,
    },
  },
  answers: {
    C2SGetDragonXunBaoData: tell,
    C2SDragonXBBuyTimes: (player, { Type, Times }, respond) => respond({ Tag: buyCoins(player, Type, Times) }),
    C2SDragonChangeHotState(player, { State }, respond) {
      if (isHotTime(player)) today(player).isHotOn = State === 1;
      const Tag = isHotTime(player) ? TAG.done : DRAGON_TAG.notHot;
      respond({ Tag, State: Number(isHot(player)) });
    },
  },
});
