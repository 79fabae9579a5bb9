import { expect, test } from 'vitest';
import { WedAnswer } from '#s/m/marry/ids';
import { openLine } from '#sandbox/core/line.fixture';
import { attrs, itemsOf, TAG } from '#sandbox/services';
import { loadFeatures } from '#sandbox/startSandbox';
import { WED_ITEM } from '#table/marry';
import { ProtoId } from '#types/proto';
import { couple, gearOfRing, today } from './couple';
import { SEEKERS } from './rings';

const FEATURES = await loadFeatures();

test('a parting sends what the couple has reached, and its ring serves the next marriage', () => {
  const line = openLine(FEATURES, { veteran: 1, day: 71, marry: 'fresh' });
  const { player, send } = line;
  const { intimacy, ring } = couple(player);
  Object.assign(intimacy, { Level: 5, Received: [2] });
  Object.assign(ring, { Gear: 5, Level: 3 });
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
  const used = itemsOf(player).filter(({ IId, State }) => State && gearOfRing(IId));
  expect(
    used.map(({ IId }) => IId),
    'the plain ring waits in its place',
  ).toEqual([WED_ITEM.ring]);
});

test('a second wedding of the day adds its red bag, and the new partner comes with tokens of the same grades', () => {
  const { player, send, pass, last } = openLine(FEATURES, { veteran: 1, marry: 'fresh' });
  const [token] = couple(player).tokens;
  Object.assign(token, { Gear: 5, Level: 1, PartnerGear: 5 });
  for (const { UserId } of SEEKERS.filter(({ UserId: id }) => id % 5).slice(0, 2)) {
    send(ProtoId.C2SDivorce_ID);
    const ring = itemsOf(player).find(({ IId, State }) => gearOfRing(IId) && !State);
    send(ProtoId.C2SPropose_ID, { UserId, RingId: ring?.Id, GiftIds: [] });
    pass(10);
    expect(attrs(player).MarryPartner).toBe(UserId);
  }
  expect(token.PartnerGear).toBe(5);
  const answers = [1, 2, 3].map(() => {
    send(ProtoId.C2SGetWeddingRedBag_ID);
    return last(ProtoId.S2CWeddingDone_ID)?.Tag;
  });
  expect(answers).toEqual([TAG.done, TAG.done, TAG.taken]);
});

test('a proposal waits for a day with a wedding left', () => {
  const { player, send, last } = openLine(FEATURES, { veteran: 1, marry: 'proposed' });
  const UserId = last(ProtoId.S2CProposeNotify_ID)?.UserId;
  const tags = [2, 0].map((weddings) => {
    today(player).weddings = weddings;
    send(ProtoId.C2SProposeAck_ID, { UserId, Answer: WedAnswer.yes });
    return last(ProtoId.S2CWeddingDone_ID)?.Tag;
  });
  expect([tags, attrs(player).MarryPartner]).toEqual([[TAG.noTimes, TAG.done], UserId]);
});

test('whoever is cut off hears the answer to his proposal when he is back', () => {
  const { player, send, logIn, pass, heard } = openLine(FEATURES, { veteran: 1, marry: 'single' });
  const RingId = itemsOf(player).find(({ IId, State }) => gearOfRing(IId) && !State)?.Id;
  send(ProtoId.C2SPropose_ID, { UserId: SEEKERS[0].UserId, RingId, GiftIds: [] });
  player.drop();
  pass(10);
  logIn();
  pass(2);
  expect(heard(ProtoId.S2CPropose_ID)).toMatchObject([{ Answer: WedAnswer.yes }]);
});
