/*
 * Walks through the totem pages as a player would, by taps in a headless game, and checks the
 * outcome in PetM, in RoleM and in what the sandbox server received. Every test starts a new game;
 * the query decides whether totems are open from the start (totems: 1) or must be opened first.
 * Changes made on the server's side, such as a removed pet or a later clock, reach the client
 * through a new visit.
 */
import { expect, test } from 'vitest';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { NetMgr } from '#m/net/NetMgr';
import { removePets } from '#sandbox/features/pet/pets';
import { countOf } from '#sandbox/services';
import { TOTEM_ITEM } from '#table/petTotem';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { PetM } from '../PetM';
import { TotemCondition } from './ids';

type Game = Awaited<ReturnType<typeof playHeadless>>;

const totem = (id: number) => PetM.I.gToTeList().find(({ TotemId }) => TotemId === id);
/**
 * A totem that is not open gives undefined and an open one without pets gives [], so the
 * comparisons with [] below also prove that the totem is still open.
 */
const placed = (id: number) => totem(id)?.UnTotemInfo?.TotemPets.map(({ PetId }) => PetId);
const active = (id: number) => totem(id)?.UnTotemInfo?.TotemPowers.map(({ IsActive }) => IsActive);

const ownOf = (speciesId: number) => PetM.I.ptByid(speciesId)[0].Id;

async function openTotems(game: Game): Promise<void> {
  await game.tap({ text: '灵宠' });
  // The tabs are dragged sideways first, to bring the totem tab within reach of the tap.
  await game.drag({ text: '吞噬' }, -300, 0);
  await game.tap({ text: '图腾' });
}

test('a totem is opened, filled with an own and a lent pet, geared up, and loses the loan with a notice', async () => {
  const game = await playHeadless({ veteran: 1 });
  const best = ownOf(7003);
  await openTotems(game);
  await game.tap('totem1');
  await game.tap('TotePan/slot1');
  await game.see({ text: '该图腾未解锁' });
  await game.tap('TotePan/unlock');
  await game.see('DSnGet');
  await game.gone('DSnGet');

  // Read after the opening and before the first pet, so that only the filling counts towards the
  // gain.
  const power = RoleM.I.d.FightValue;
  await game.tap('TotePan/slot1');
  await game.tap(`TmPtSl/pet_${best}`);
  await game.tap('TmPtSl/confBtn');
  await game.tap('TotePan/slot2');
  await game.tap({ text: '家族外援' });
  // loan6 is in use by other members and is refused; the selection stays open, so loan2 can be
  // chosen next.
  await game.tap('TmPtSl/pet_loan6');
  await game.see({ text: '该宠物已被其他家族成员使用' });
  await game.tap('TmPtSl/pet_loan2');
  await game.tap('TmPtSl/confBtn');
  await game.until('three steps are active', () => String(active(1)) === '1,1,1,0');
  // Adds up the three active steps of the four. The role must gain at least that sum; a larger
  // gain passes too.
  const shown = totem(1)
    ?.PowerList.slice(0, 3)
    .reduce((sum, { AttrInfo }) => sum + AttrInfo.fightValue, 0);
  expect(shown).toBeGreaterThan(0);
  expect(RoleM.I.d.FightValue - power).toBeGreaterThanOrEqual(Number(shown));

  await game.tap('fulingBtn');
  for (let gear = 0; gear < 3; gear++) await game.tap('raiseBtn');
  await game.see('ToteFul/figure/newSpine');
  // The three raises cost 2, 4 and 6, so 288 of the 300 are left.
  expect(countOf(game.player, TOTEM_ITEM.gear)).toBe(300 - 2 - 4 - 6);

  // The clock moves before the new visit, so the loan has run out by the time the client loads:
  // only the own pet is left in the slots, and the notice leads back to totem 1.
  game.player.setNow(Date.parse('2025-06-11T12:10:00+08:00'));
  await game.visit({});
  await game.inGame();
  expect(placed(1)).toEqual([best]);
  await game.tap('tuteng');
  await game.tap('TotePus/rtclick');
  await game.see('TotePan/totem1/sel');
});

test('the three buttons fill, improve and clear; a pet that is gone leaves its slot', async () => {
  const game = await playHeadless({ veteran: 1, totems: 1 });
  const best = ownOf(7003);
  const second = ownOf(7004);
  await openTotems(game);
  await game.tap('totem2');
  await game.tap('TotePan/fill');
  expect(active(2)).toEqual([1, 1, 1, 0]);
  await game.tap('TotePan/clear');
  // Clearing empties the slots but does not close the totem.
  expect(placed(2)).toEqual([]);

  await game.tap('totem1');
  for (const [slot, pet] of [
    ['slot1', best],
    ['slot2', second],
  ]) {
    await game.tap(`TotePan/${slot}`);
    await game.tap(`TmPtSl/pet_${pet}`);
    await game.tap('TmPtSl/confBtn');
  }
  // Improving trades `second` for loan1, which brings in the fourth step. The end of the test
  // shows it: with `best` gone, loan1 is all that remains.
  await game.tap('TotePan/improve');
  expect(active(1)).toEqual([1, 1, 1, 1]);

  // This removes the pet on the server only; the visit makes the client load the totems again.
  removePets(game.player, [best]);
  await game.visit({});
  await game.inGame();
  expect(placed(1)).toEqual(['loan1']);
});

test('what a family has lent goes with it', async () => {
  const game = await playHeadless({ veteran: 1, totems: 1 });
  await openTotems(game);
  await game.tap('totem2');
  expect(placed(2)).toEqual(['loan1', 'loan3']);
  NetMgr.I.sendMessage(ProtoId.C2SFamilyLeave_ID, {});
  await game.pass(1);
  // Leaving the family must empty both the slots that held loans and the list of what the family
  // lends.
  expect([placed(2), PetM.I.ToteFamData.TotemPets]).toEqual([[], []]);
});

test('only the pet of the lending slot is taken back', async () => {
  const game = await playHeadless({ veteran: 1 });
  // Opens the lending slot, taps the given pets in turn and confirms, so the same pet given twice
  // is chosen and then let go.
  const choose = async (...taps: string[]) => {
    await game.tap('help0/clk');
    for (const pet of taps) await game.tap(`TmPnSl/pet_${pet}`);
    await game.tap('TmPnSl/confBtn');
  };
  const [first, second] = PetM.I.FgPet.map(({ Id }) => Id);
  await openTotems(game);
  await game.tap('otherBtn');
  await choose(first);
  await game.see({ text: '正在帮助家族成员激活图腾' });
  // The two taps cancel out and confirming sends nothing, so the count stays at the one request
  // made for `first`.
  await choose(second, second);
  expect(game.player.received(ProtoId.C2STotemHelpPetChange_ID)).toHaveLength(1);
  await choose(second);
  // The new pet takes the place of `first` instead of joining it.
  expect(RoleM.I.toteHelpPets).toEqual([second]);
  await game.tap('help0/btn');
  await game.see({ text: '成功移除外援宠物' });
  expect(RoleM.I.toteHelpPets).toEqual([]);
});

test('a VIP condition is worded by its own rank, also at 10 and 20', async () => {
  await playHeadless({ level: 30 });
  const worded = [9, 10, 11, 20].map((Param1) => {
    // Each round overwrites the same made-up row 999 with the next rank before it is worded.
    Object.assign(Config.I.Cfg_LimitCondition_Data, { 999: { ConditionFunc: TotemCondition.Vip, Param1 } });
    return PetM.I.gToteLimitD({ UnlockId: 999 }).desc;
  });
  // Ranks up to 10 are VIP and higher ones are SVIP, counted from 1 again: 11 gives 1 and 20 gives
  // 10. A plain remainder by 10 would word both 10 and 20 as 0.
  expect(worded).toEqual(['VIP等级达到9级解锁', 'VIP等级达到10级解锁', 'SVIP等级达到1级解锁', 'SVIP等级达到10级解锁']);
});
