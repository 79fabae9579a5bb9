/*
 * Checks two promises about paid goods on a simulated player line: money that comes too late is
 * returned as jade, and a pass bought late yields as much as one bought early. Both tests drive
 * the loaded features directly, through messages, web handlers and commands, and then look at the
 * mail or the purse. Each opens a line of its own, while the features are loaded once for both.
 */
import { expect, test } from 'vitest';
import { CounterType } from '#s/m/task/TaskType';
import { FESTIVAL_PASS } from '#table/festivalPass';
import { ITEM } from '#table/items';
import { FIRST_GOODS } from '#table/paidOffers';
import { imagine } from '#tools/laws/imagine';
import { purseOf } from '#tools/laws/purse';
import { ProtoId } from '#types/proto';
import { openLine } from './core/line.fixture';
import { setWallet } from './features/payments';
import { count } from './services';
import type { Prizes } from './services/claims';
import { loadFeatures } from './startSandbox';

const FEATURES = await loadFeatures();

test('what cannot be had any more when its money comes is paid back in jade', () => {
  const { player, send, last, pass } = openLine(FEATURES, { veteran: 1 });
  // The payment handler belongs to one of the features, so it is searched for by its web path.
  const pay = player.world.features.map(({ web }) => web?.['/kit/paid']).find(Boolean);
  setWallet(player, 'late');
  // Two may be bought.
  for (const card of [0, 1, 2]) {
    send(ProtoId.C2SChargeMallBuy_ID, { Gid: FIRST_GOODS.packCards + card });
    // The answer to the purchase carries the order as JSON text, which is handed to the payment
    // handler as its fields.
    const { data = '' } = last(ProtoId.S2CChargeMallBuy_ID) ?? {};
    pay?.(player, { fields: JSON.parse(data) } as Parameters<typeof pay>[1]);
  }
  pass(62);
  const letters = last(ProtoId.S2CMailList_ID)?.Mails.filter(({ Title }) => Title === '充值退还');
  // The array must match in length too: three orders were paid where two may be bought, so exactly
  // one letter is expected.
  expect(letters).toMatchObject([{ AttachData: [{ IId: ITEM.jade }] }]);
});

test('whoever buys the pass late has all of its paid prizes, also those of the level that repeats', () => {
  const { player } = openLine(FEATURES, { veteran: 1, day: 92 });
  const { page } = FESTIVAL_PASS.season;
  const claimAll = () => {
    for (const list of player.world.claims) if ('claim' in list) (list as Prizes).claim(player);
  };
  const { buy } = Object.assign({}, ...player.world.features.map(({ commands }) => commands));
  const buyAt = (time: 'first' | 'last') =>
    imagine(player, () => {
      if (time === 'first') buy(player, page);
      player.world.answers.get('C2SPassCheckBuyLevel')?.(player, { ActId: page, BuyLevel: 27 });
      for (const counter of [CounterType.StageWins, CounterType.JadeSpent]) count(player, counter, 1000);
      claimAll();
      if (time === 'last') buy(player, page);
      // A late buyer gets the paid prizes in this second round. For an early buyer it repeats the
      // first, so paid prizes given twice would make the purses differ.
      claimAll();
      return new Map([...purseOf(player)].sort());
    });
  expect(buyAt('first')).toEqual(buyAt('last'));
});
