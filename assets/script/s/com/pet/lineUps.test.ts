/*
 * Puts one pet into a ladder team and another into the forest team, gives both up, and checks that
 * neither keeps its place. The pets are placed directly through the sandbox, while giving up goes
 * through the game's own request, so the clean-up on the server is what gets tested.
 */
import { expect, test } from 'vitest';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { emptyTeam, isVacant } from '#s/m/newAct/crosTTi/teams';
import { PetN } from '#s/m/pet/PetN';
import { placeUnit as sendToLadder, teams } from '#sandbox/features/contests/ladderTeams';
import { membersOf, placeUnit as sendToForest } from '#sandbox/features/dungeon/forestTeam';
import { petsOf } from '#sandbox/features/pet/pets';
import { playHeadless } from '#tests/support/headless';
import type { Pet2 } from '#types/proto';

const SEAT = { UnitType: UNIT_TYPE.Pet, Pos: 3 };
/**
 * A seat carries both ids: `IId` as `Id`, and the pet's own `Id` as `IdStr`.
 */
const inForest = (pet: Pet2) => ({ ...SEAT, Id: pet.IId, IdStr: pet.Id });

test('a pet that is gone leaves a free place in the teams of the ladder and the forest', async () => {
  const game = await playHeadless({ veteran: 1 });
  const { player } = game;
  // Only pets whose `B` is 0 or unset are used.
  const [climber, hunter, next] = petsOf(player).filter(({ B }) => !B);
  const place = emptyTeam(2).find(({ UnitType, Pos }) => UnitType === UNIT_TYPE.Pet && Pos === 3);
  sendToLadder(player, { Set: Object.assign(place!, { IntId: climber.IId, StrId: climber.Id }), Pos: 0, Team: 0 });
  sendToForest(player, inForest(hunter));
  const [{ seat }] = membersOf(player).slice(-1);
  // The hunter has just been added and so is the last member; halving its health makes the seat
  // differ from a fresh one.
  seat.HpPercent /= 2;
  for (const { Id } of [climber, hunter]) {
    PetN.I.C2SPet2GiveUp(Id);
    await game.pass(1);
  }
  expect(teams(player)[1].every(isVacant)).toBe(true);
  // The array is filled from left to right, so `next` is placed before the members are read. It
  // takes the same position 3 that the hunter had.
  expect([sendToForest(player, inForest(next)), membersOf(player).at(-1)?.seat.key]).toEqual([0, next.Id]);
});
