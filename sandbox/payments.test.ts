import { expect, test } from 'vitest';
import { CounterType } from '#s/m/task/TaskType';
import { FESTIVAL_PASS } from '#table/festivalPass';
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

type Line = ReturnType<typeof openLine>;

/** Orders, and pays with a wallet that takes its time. Answers the refusal, if any. */
function order({ player, send, last }: Line, Gid: number): number {
  send(ProtoId.C2SChargeMallBuy_ID, { Gid });
  const { Tag = 0, data = '' } = last(ProtoId.S2CChargeMallBuy_ID) ?? {};
  if (Tag) return Tag;
  setWallet(player, 'late');
  const pay = player.world.features.map(({ web }) => web?.['/kit/paid']).find(Boolean);
  pay?.(player, { fields: JSON.parse(data) } as Parameters<typeof pay>[1]);
  return 0;
}

test('what is paid for counts against a limit before it comes', () => {
  const line = openLine(FEATURES, { veteran: 1 });
  const { packCards, day } = FIRST_GOODS;
  const whole = day + 3;
  const mayBuy = [packCards, packCards + 1, packCards + 2, whole, whole, day].map((id) => !order(line, id));
  expect(mayBuy).toEqual([true, true, false, true, false, false]);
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
      claimAll();
      return new Map([...purseOf(player)].sort());
    });
  expect(buyAt('first')).toEqual(buyAt('last'));
});
