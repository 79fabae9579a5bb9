/*
 * Plays a headless game against the sandbox server and checks how the client's pet list follows
 * requests, replies and unasked records. Each test starts its own game, acts through PetN or sends
 * a server message itself, and lets game.pass deliver the answers before it reads PetM and RoleM.
 */
import { expect, test, vi } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { NetMgr } from '#m/net/NetMgr';
import { grantPets, petOf, petsOf, removePets } from '#sandbox/features/pet/pets';
import { grant, ownTeam, tables } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { PetAttrPerType } from './ids';
import { PetM } from './PetM';
import { PetN } from './PetN';
import { meetsPosition } from './petRules';

const ids = () => PetM.I.petLis.map(({ Id }) => Id);

test('a granted pet takes a position, follows, fights and adds its fight value; a closed position refuses', async () => {
  const game = await playHeadless({ level: 10 });
  grant(game.player, { IId: tables.Cfg_Pet2_D[7004]?.UnlockItem ?? 0, N: 1 });
  await game.pass(1);
  const [fox, dragon] = PetM.I.petLis;
  const bare = RoleM.I.d.FightValue;
  // The dragon pushes the fox out of position 1, so the fox is back at 0; its move to position 2
  // is then refused at level 10, which is below 25.
  for (const [pet, position] of [
    [fox, 1],
    [dragon, 1],
    [fox, 2],
  ] as const) {
    PetN.I.p2BtPs(pet.Id, position);
    await game.pass(1);
  }
  expect([fox.B, dragon.B, RoleM.I.d.Show_PetId1, PetM.I.petTxRed]).toEqual([0, 1, 7004, false]);
  expect(ownTeam(game.player).slice(1)).toMatchObject([{ name: '小青龙', atk: dragon.A }]);
  // `bare` was read before any pet stood in a position, so the difference is the dragon's value
  // alone.
  expect(RoleM.I.d.FightValue - bare).toBe(PetM.I.figPt2(dragon, PetAttrPerType.All));
  expect(PetM.I.gFlOpen(2).s.replace(/<[^>]*>/g, '')).toBe('主角25级或者\nVIP3直接开启');
  // With vip 0 the second alternative fails, which leaves the level to decide: 24 is refused, 25
  // passes.
  const isOpenAt = (level: number) => meetsPosition('1:25|3:3', { level, rebirths: 0, vip: 0 });
  expect([isOpenAt(24), isOpenAt(25)]).toEqual([false, true]);

  // Position 0 takes the pet out of battle.
  PetN.I.p2BtPs(dragon.Id, 0);
  await game.pass(1);
  expect([PetM.I.FgPet, RoleM.I.d.FightValue, PetM.I.petTxRed]).toEqual([[], bare, true]);
});

test("a whole record clears what has fallen to nothing, and keeps the position and the client's fields", async () => {
  const game = await playHeadless({ veteran: 1 });
  const [pet] = PetM.I.FgPet;
  // The copy must come before the edits below, or the record sent back would carry them too.
  const sent = structuredClone(pet);
  pet.E = 9;
  pet.Awaken = 2;
  pet.S = [{ I: 1, L: 1, Lock: 0 }];
  pet.BdjjIds = [3];
  // E, Awaken and S return to the values in the record, while B and BaseFv survive the zeros sent
  // for them and BdjjIds stays [3].
  game.player.send(ProtoId.S2CPet2Reborn_ID, { Pet2: { ...sent, B: 0, Lock: 0, BaseFv: 0 } });
  await game.pass(1);
  expect(PetM.I.gPFgt(pet.Id)).toEqual({ ...sent, Lock: 0, BdjjIds: [3] });
});

test('a devour removes the pets of its own request only, and a late reply brings the whole list', async () => {
  const game = await playHeadless({ veteran: 1 });
  // The test plays the server for the devour.
  const send = NetMgr.I.sendMessage.bind(NetMgr.I);
  // Only the devour request is held back. The rest goes on through `send`, which was bound before
  // the spy took the method's place; calling the method here would recurse.
  vi.spyOn(NetMgr.I, 'sendMessage').mockImplementation((id, message) => {
    if (id !== ProtoId.C2SPet2Devour_ID) send(id, message);
  });
  const [main, kept, eaten, late] = PetM.I.ptByid(7001).map(({ Id }) => Id);
  const answer = async (Tag = 0) => {
    game.player.send(ProtoId.S2CPet2Devour_ID, { Tag, Pet2: petOf(game.player, main) });
    await game.pass(1);
  };
  // The reply with Tag 1 is a refusal, so `kept` must still be listed afterwards.
  PetN.I.C2SPet2Devour(main, [kept]);
  await answer(1);
  // Two requests now wait and one reply comes: it settles the earlier one, so `eaten` goes and
  // `kept` stays.
  PetN.I.C2SPet2Devour(main, [eaten]);
  PetN.I.C2SPet2Devour(main, [kept]);
  await answer();
  expect([kept, eaten].map((id) => ids().includes(id))).toEqual([true, false]);

  // By the time the reply comes, the wait has run out, so the client must end up with the server's
  // own list, from which both pets were removed.
  PetN.I.C2SPet2Devour(main, [late]);
  await game.pass(10);
  removePets(game.player, [eaten, late]);
  await answer();
  expect(ids()).toEqual(petsOf(game.player).map(({ Id }) => Id));
});

test('a full list is told at once', async () => {
  const game = await playHeadless({ veteran: 1 });
  grantPets(game.player, Array(200).fill(7001), { quiet: true });
  await game.see({ text: '宠物栏已满，请先吞噬或放生一些宠物' });
  // The veteran has pets already, so 200 more would exceed the limit; the list stops at exactly
  // 200.
  expect(ids()).toHaveLength(200);
});
