import { expect, test } from 'vitest';
import { CounterType } from '#s/m/task/TaskType';
import { FESTIVAL_PASS } from '#table/festivalPass';
import { FIRST_GOODS } from '#table/paidOffers';
import { imagine } from '#tools/laws/imagine';
import { ProtoId } from '#types/proto';
import { openLine } from './core/line.fixture';
import { differences, FEATURES, fortuneOf, tapAll } from './eve.fixture';
import type { Player, Query } from './feature';
import { skipTo } from './features/clock';
import { setWallet, type WalletMood } from './features/payments';
import { count, rowsOf, tables } from './services';

/** Orders and pays. Answers the refusal, if any. */
function order(player: Player, Gid: number, mood: WalletMood): number {
  let reply = { Tag: 0, data: '' };
  const send = (id: number, message: typeof reply) => {
    if (id === ProtoId.S2CChargeMallBuy_ID) reply = message;
  };
  Object.assign(player, { send });
  player.world.answers.get('C2SChargeMallBuy')?.(player, { Gid });
  Reflect.deleteProperty(player, 'send');
  if (reply.Tag) return reply.Tag;
  setWallet(player, mood);
  const pay = player.world.features.map(({ web }) => web?.['/kit/paid']).find(Boolean);
  pay?.(player, { fields: JSON.parse(reply.data) } as Parameters<typeof pay>[1]);
  return 0;
}

const DAY = 86_400;

test.each<{ end: string; query: Query; wait?: number }>([
  { end: 'the day, the week and the domain season', query: { day: 30, season: 'busy', now: '2025-06-08T21:59:30' } },
  { end: "the opening's activities", query: { day: 7, now: '2025-06-08T23:59:20' } },
  { end: "the pass's season", query: { day: 106, now: '2025-06-04T23:59:20' } },
  { end: "the pass's last day", query: { day: 121, now: '2025-06-04T23:59:20' } },
  { end: 'a flash gift', query: { now: '2025-06-04T12:00' }, wait: 570 },
  { end: 'the offer after the first payment', query: { firstPaid: 1, now: '2025-06-04T12:00' }, wait: DAY - 30 },
])('money that comes after the end of $end brings what it was paid for', ({ query, wait = 0 }) => {
  const { player } = openLine(FEATURES, { veteran: 1, ...query });
  if (wait) skipTo(player, player.now() + wait * 1000);
  const next = player.now() + (DAY / 2) * 1000;
  // Some goods are offered only to whoever has had another.
  const onOffer = rowsOf(tables.Cfg_ChargeMall_D)
    .map(({ GoodsId }) => GoodsId)
    .filter((id) => imagine(player, () => !order(player, id, 'late')));
  const buyAll = (mood: WalletMood) =>
    imagine(player, () => {
      const bought = onOffer.filter((id) => order(player, id, mood) === 0);
      skipTo(player, next);
      tapAll(player);
      return { bought, fortune: fortuneOf(player) };
    });
  const atOnce = buyAll('pays');
  const late = buyAll('late');
  expect(late.bought).toEqual(atOnce.bought);
  expect(differences(atOnce.fortune, late.fortune)).toEqual([]);
});

test('what is paid for counts against a limit before it comes', () => {
  const { player } = openLine(FEATURES, { veteran: 1 });
  const { packCards, day } = FIRST_GOODS;
  const whole = day + 3;
  const mayBuy = [packCards, packCards + 1, packCards + 2, whole, whole, day].map((id) => !order(player, id, 'late'));
  expect(mayBuy).toEqual([true, true, false, true, false, false]);
});

test('whoever buys the pass late has all of its paid prizes, also those of the level that repeats', () => {
  const { player } = openLine(FEATURES, { veteran: 1, day: 92 });
  const { page } = FESTIVAL_PASS.season;
  const buyAt = (time: 'first' | 'last') =>
    imagine(player, () => {
      if (time === 'first') order(player, page, 'pays');
      player.world.answers.get('C2SPassCheckBuyLevel')?.(player, { ActId: page, BuyLevel: 27 });
      for (const counter of [CounterType.StageWins, CounterType.JadeSpent]) count(player, counter, 1000);
      tapAll(player);
      if (time === 'last') order(player, page, 'pays');
      tapAll(player);
      return fortuneOf(player);
    });
  expect(differences(buyAt('first'), buyAt('last'))).toEqual([]);
});
