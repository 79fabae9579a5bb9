import { expect, test } from 'vitest';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { emptyTeam, isVacant } from '#s/m/newAct/crosTTi/teams';
import { PetM } from '#s/m/pet/PetM';
import { PetN } from '#s/m/pet/PetN';
import { placeUnit as sendToLadder, teams } from '#sandbox/contests/ladderTeams';
import { membersOf, placeUnit as sendToForest } from '#sandbox/dungeon/forestTeam';
import { petsOf } from '#sandbox/pet/pets';
import { playHeadless } from '#tests/support/headless';
import type { Pet2 } from '#types/proto';
import { lineUpsOf } from './lineUps';

const SEAT = { UnitType: UNIT_TYPE.Pet, Pos: 3 };
const inForest = (pet: Pet2) => ({ ...SEAT, Id: pet.IId, IdStr: pet.Id });

test('whoever is lent or stands in a team of the ladder or the forest is held back, and leaves a free place', async () => {
  const game = await playHeadless({ veteran: 1 });
  const { player } = game;
  const [climber, hunter, lent, next] = petsOf(player).filter(({ B }) => !B);
  const place = emptyTeam(2).find(({ UnitType, Pos }) => UnitType === UNIT_TYPE.Pet && Pos === 3);
  sendToLadder(player, { Set: Object.assign(place!, { IntId: climber.IId, StrId: climber.Id }), Pos: 0, Team: 0 });
  sendToForest(player, inForest(hunter));
  PetN.I.s_ToteHelpChange(lent.Id, null);
  await game.pass(1);
  // Neither window has been opened since.
  await game.visit({});
  await game.inGame();
  const lineUps = [climber, hunter, lent, next].map(({ Id }) => lineUpsOf(PetM.I.gPById(Id) as Pet2));
  expect(lineUps).toEqual([['跨服天梯2队阵容'], ['仙林阵容'], ['家族外援'], []]);

  const [{ seat }] = membersOf(player).slice(-1);
  seat.HpPercent /= 2;
  for (const { Id } of [climber, hunter]) {
    PetN.I.C2SPet2GiveUp(Id);
    await game.pass(1);
  }
  expect(teams(player)[1].every(isVacant)).toBe(true);
  expect([sendToForest(player, inForest(next)), membersOf(player).at(-1)?.seat.key]).toEqual([0, next.Id]);
});
