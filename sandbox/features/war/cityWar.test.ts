/*
 * Plays the wars through a test line: it opens a session at a chosen time, sends requests, moves
 * the clock and reads the last answers. The tests cover prizes for absent members, leaving a
 * family during the war, wounds after a reconnect, and the call to a war on joining a sect.
 */
import { expect, test } from 'vitest';
import { RId } from '#s/m/redDot/RId';
import { WAR_MAP } from '#s/m/sect/sctWar/ids';
import { GATE_MAP } from '#s/m/sect/yjym/YMConfig';
import { openLine } from '#sandbox/core/line.fixture';
import { honours } from '#sandbox/features/sect/honour';
import { familyOf } from '#sandbox/features/sect/roster';
import { grant, sceneOf, tables } from '#sandbox/services';
import { loadFeatures } from '#sandbox/startSandbox';
import { Cfg_CityWarMap as CITIES } from '#table/crossScenes';
import { ProtoId } from '#types/proto';

/**
 * Loaded once and shared by the tests; each opens its own line on it.
 */
const FEATURES = await loadFeatures();
const SATURDAY = '2025-06-07T';

test('whoever takes no part in the war has the prizes of the cities that his family wins, and honours the winner', () => {
  const line = openLine(FEATURES, { veteran: 1, now: `${SATURDAY}19:00` });
  // Jumps past the whole war without a single join, so any prize must come from the family alone.
  line.player.setNow(Date.parse(`${SATURDAY}23:00+08:00`));
  line.pass(2);
  line.send(ProtoId.C2SCityWarData_ID);
  const capital = line.last(ProtoId.S2CCityWarData_ID)?.CityData.at(-1);
  const winner = capital?.Familys.find(({ FamilyState }) => FamilyState);
  expect(honours(line.player).familyId).toBe(winner?.FamilyId);
  const own = familyOf(line.player)?.Id;
  const won = line
    .last(ProtoId.S2CCityWarData_ID)
    ?.CityData.filter(({ Familys }) => Familys.some((each) => each.FamilyState && each.FamilyId === own));
  const letters = line.last(ProtoId.S2CMailList_ID)?.Mails.filter(({ Title }) => Title === '城池占领奖励') ?? [];
  // The second value keeps the test from passing when the family has won nothing and no letter
  // came.
  expect([letters.length, letters.length > 0]).toEqual([won?.length, true]);
});

test('whoever leaves his family in the midst is led out, and gets his share of what it has won with him', () => {
  const line = openLine(FEATURES, { veteran: 1, now: `${SATURDAY}20:29` });
  const { player, send } = line;
  line.pass(180);
  send(ProtoId.C2SCityWarJoin_ID, { CityId: CITIES[0].Id });
  // Gives the donation items of layer 1 in such numbers that one gift decides the battle.
  grant(
    player,
    tables.Cfg_CityWarGive.filter(({ Id }) => Id === 1).map(({ ItemId: IId }) => ({ IId, N: 9999 })),
  );
  send(ProtoId.C2SCityWarGive_ID);
  expect(line.last(ProtoId.S2CCityWarWinner_ID)?.FamilyId).toBe(familyOf(player)?.Id);
  send(ProtoId.C2SFamilyLeave_ID);
  line.pass(1);
  // He has neither family nor scene now, so the letter below can only rest on the side noted when
  // he joined.
  expect([familyOf(player), sceneOf(player)]).toEqual([undefined, undefined]);
  player.setNow(Date.parse(`${SATURDAY}23:00+08:00`));
  line.pass(2);
  expect(line.last(ProtoId.S2CMailList_ID)?.Mails.map(({ Title }) => Title)).toContain('城池占领奖励');
});

test.each([
  ['the city war', `${SATURDAY}20:31`, CITIES[0].MapId],
  ['the sect war', '2025-06-06T20:45:01', WAR_MAP],
  ['the demon gate', '2025-06-05T20:00:30', GATE_MAP],
])('%s: what has been wounded still is after a cut line', (_, now, map) => {
  // Logging in directly on the battle map also enters the role for the war there.
  const line = openLine(FEATURES, { veteran: 1, now, map });
  const { player, logIn } = line;
  const wounds = () => sceneOf(player)?.foes.map((foe) => foe.wounds ?? 0);
  for (const foe of sceneOf(player)?.foes ?? []) foe.wounds = 7;
  const before = wounds();
  // Makes sure that there was a wounded foe at all; two empty lists would be equal as well.
  expect(before).toContain(7);
  player.drop();
  logIn();
  expect(wounds()).toEqual(before);
});

test('whoever joins a sect that is at war is called to it at once', () => {
  const { send, last } = openLine(FEATURES, { veteran: 1, sect: 'none', now: '2025-06-06T20:31' });
  const isCalled = () =>
    last(ProtoId.S2CRedDotState_ID)?.States.some(({ RedDotId, State }) => RedDotId === RId.Sect_SectWar && State === 1);
  // Checked before joining too, so that the call is shown to come from the join.
  expect(isCalled()).toBe(false);
  send(ProtoId.C2SSectJoin_ID);
  expect(isCalled()).toBe(true);
});
