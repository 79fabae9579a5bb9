/*
 * Follows one couple through a divorce and into the next marriage, by sending the client's
 * messages and reading the mails, attributes and items that result. What was earned but not yet
 * received must arrive by mail, and the gear of the old ring must pass to the new one.
 */
import { expect, test } from 'vitest';
import { openLine } from '#sandbox/core/line.fixture';
import { attrs, itemsOf } from '#sandbox/services';
import { loadFeatures } from '#sandbox/startSandbox';
import { WED_ITEM } from '#table/marry';
import { ProtoId } from '#types/proto';
import { couple, gearOfRing } from './couple';
import { SEEKERS } from './rings';

const FEATURES = await loadFeatures();

test('a parting sends what the couple has reached, and its ring serves the next marriage', () => {
  const line = openLine(FEATURES, { veteran: 1, day: 71, marry: 'fresh' });
  const { player, send } = line;
  const { intimacy, ring } = couple(player);
  // Level 5 is reached but only 2 is received, so the parting owes the reward for 5.
  Object.assign(intimacy, { Level: 5, Received: [2] });
  ring.Gear = 5;
  send(ProtoId.C2SWeddingSeeking_ID, { Page: 0 });
  send(ProtoId.C2SDivorce_ID);
  send(ProtoId.C2SMailList_ID);
  const letters = line.last(ProtoId.S2CMailList_ID)?.Mails.map(({ Title }) => Title);
  expect(letters).toEqual(expect.arrayContaining(['亲密度奖励', '天赐良缘奖励']));
  expect(intimacy.Received).toEqual([2, 5]);

  const plain = itemsOf(player).find(({ IId, State }) => IId === WED_ITEM.ring && !State);
  send(ProtoId.C2SPropose_ID, { UserId: SEEKERS[0].UserId, RingId: plain?.Id, GiftIds: [] });
  line.pass(10);
  expect([attrs(player).MarryPartner, attrs(player).RingGear]).toEqual([SEEKERS[0].UserId, 5]);
  // Of the rings, just those with a `State` set count as in use.
  const used = itemsOf(player).filter(({ IId, State }) => State && gearOfRing(IId));
  expect(
    used.map(({ IId }) => IId),
    'the plain ring waits in its place',
  ).toEqual([WED_ITEM.ring]);
});
