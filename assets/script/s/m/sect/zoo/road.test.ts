import { expect, test } from 'vitest';
import { MONSTER_TYPE } from '#m/cfg/battleKinds';
import { MapType } from '#m/cfg/mapKinds';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { getDateToMs } from '#m/uts/calendar';
import { isUnasked } from '#s/com/unasked';
import { goFor } from '#s/com/v/sceneTargets';
import { SetM } from '#s/m/set/SetM';
import { petsOf } from '#sandbox/features/pet/pets';
import { attrs, countOf, pay, sceneOf, secondsOf, setAttrs, tables } from '#sandbox/services';
import { ITEM } from '#table/items';
import { SEARCH_ITEMS, TRAP_ITEMS } from '#table/park';
import { dropLine } from '#tests/support/cuts';
import { playHeadless } from '#tests/support/headless';
import { Msg, ProtoId } from '#types/proto';
import { ActId } from '../ids';
import { SectM } from '../SectM';
import { SCORE_ITEM, ZooFn } from './ids';

type Game = Awaited<ReturnType<typeof playHeadless>>;

async function enterPark(query: Record<string, string | number> = {}): Promise<Game> {
  const game = await playHeadless({ veteran: 1, ...query });
  for (const target of ['btn_Sect', 'b_MC', 'btnEnter']) await game.tap(target);
  await game.see('ZooBat');
  return game;
}

async function enterPasture(time: string): Promise<Game> {
  const game = await playHeadless({ veteran: 1, now: `2025-06-11T${time}` });
  for (const target of ['btn_Sect', 'b_MC', 'Zoo/pasture', 'btnCrsEnter']) await game.tap(target);
  await game.see('CrsZoo');
  return game;
}

/** How many figures of the map bear such a mark. */
const marked = (name: string) =>
  [...MapMgr.I.mapAllMonster.values(), ...MapMgr.I.mapAllRole.values()].filter((figure) => figure.getChildByName(name))
    .length;

const leave = async (game: Game, mapId: number) => {
  await game.tap('exitBtn');
  await game.until('the role is out', () => attrs(game.player).MapId !== mapId);
};

test('a player looks at the park, enters, searches, catches what appears and leaves', async () => {
  const game = await playHeadless({ veteran: 1 });
  for (const target of ['btn_Sect', 'b_MC', 'btnPreview']) await game.tap(target);
  await game.see({ text: '神话宠物' });
  await game.tap('btn_back');
  await game.tap('btnShop');
  await game.see({ text: '清香灵草' });
  await game.tap('btn_back');
  await game.tap('btnAuction');
  await game.see('AunHse');
  await game.tap('btn_back');
  await game.tap('btnEnter');
  await game.see('ZooBat');

  const [bait, score] = [SEARCH_ITEMS[0], SCORE_ITEM].map((id) => countOf(game.player, id));
  const pets = petsOf(game.player).length;
  await game.tap('slot0');
  await game.until('a pet is found', () => SectM.I.park.Pets.length === 1);
  expect(bait - countOf(game.player, SEARCH_ITEMS[0])).toBe(1);
  await game.tap('found/head');
  await game.see('BatZoo', 40);
  await game.tap('BatZoo/confirm');
  expect(countOf(game.player, SCORE_ITEM)).toBeGreaterThan(score);
  expect(petsOf(game.player)).toHaveLength(pets + 1);
  expect(SectM.I.park.Pets).toHaveLength(0);

  await game.tap('btnRecords');
  await game.see({ text: '美煞众仙友' });
  await game.tap('btn_close');
  await leave(game, 2341);
  await game.see('AniPrk');
});

test('the automatic search spends the chosen bait and catches by itself until it is stopped', async () => {
  const game = await enterPark();
  const pets = petsOf(game.player).length;
  await game.tap('autoCatch');
  await game.tap('choice1/box');
  await game.tap('choice2/box');
  await game.tap('AuoCth/start');
  await game.until('two pets are caught', () => petsOf(game.player).length >= pets + 2, 120);
  expect(countOf(game.player, SEARCH_ITEMS[1])).toBe(200);
  await game.tap('autoCatch', 30);
  expect(attrs(game.player).SectPastureAuto).toBe(0);
});

test('a blessing stays in the bar until the server ends it', async () => {
  const game = await enterPark();
  const bait = () => game.tap('slot2');
  for (let searches = 0; searches < 8 && !SectM.I.park.Buffs.length; searches++) await bait();
  const [{ Timestamp }] = SectM.I.park.Buffs;
  expect(game.shows('ZooBat/buffs/icon')).toBe(true);
  game.player.setNow(Timestamp * 1000);
  await game.until('it is taken off', () => !game.shows('ZooBat/buffs/icon'));
});

test('the divine beast breaks its seal, is fought, and again when the cool-down is paid off', async () => {
  const game = await enterPark({ now: '2025-06-11T21:29:30' });
  await game.tap('zooE8066/touch');
  await game.see('MsAgrT');
  await game.tap('MsAgrT/btn_close');
  game.player.setNow(getDateToMs('2025-6-11 21:30:01'));
  await game.see({ text: '园中神兽' });
  await game.tap('clearCD', 60);
  expect(SectM.I.park.aFgtF, 'it fights on by itself').toBe(true);
  const ingots = countOf(game.player, ITEM.ingot);
  // A tick counts only with the player's consent.
  for (const target of ['RcdTip/tog', 'btn_close', 'clearCD', 'confirm']) await game.tap(target);
  expect(isUnasked(`RcdTipclsCD${MapType.LSY}`)).toBe(false);
  expect(ingots - countOf(game.player, ITEM.ingot)).toBe(20);
  await dropLine(game);
  await dropLine(game);
  await game.until('it goes on after a line that was lost twice', () => SectM.I.park.aFgtF);
});

test('hosting enters the park, where the server searches until the bait is spent', async () => {
  const game = await playHeadless({ veteran: 1 });
  setAttrs(game.player, { Guard: secondsOf(game.player) + 3600 });
  for (const [at, IId] of SEARCH_ITEMS.entries()) pay(game.player, { IId, N: at ? 200 : 198 });
  const pets = petsOf(game.player).length;
  SetM.I.tasks.setSevGamAstcfg([new Msg.GamAstTask({ Id: 512, FuncId: ZooFn.park })]);
  for (const target of ['Top1/headArea/head', 'GamAstBtn', 'openBtn']) await game.tap(target);
  await game.until('the server lends the right to search', () => attrs(game.player).SectPastureAutoRight, 60);
  await game.until('the last task is done', () => !SetM.I.AutoHelperState, 200);
  expect(attrs(game.player).SectPastureAutoRight).toBe(0);
  expect(countOf(game.player, SEARCH_ITEMS[0])).toBe(0);
  expect(petsOf(game.player).length).toBeGreaterThan(pets);
});

test('a trap lures a pet, which is caught; the automatic mode sets and empties traps', async () => {
  const game = await enterPasture('12:00');
  const pets = petsOf(game.player).length;
  await game.tap('slot3');
  await game.until('the trap counts down', () => marked('wait') === 1);
  await game.until('a pet is lured', () => Boolean(SectM.I.pasture.YBTrapList[0]?.PetId), 30);
  await game.tap('traps/head');
  await game.until('it is caught', () => petsOf(game.player).length === pets + 1, 60);
  await game.gone('PetGet');
  await game.tap('autoCatch');
  await game.tap('AuoCth/start');
  await dropLine(game);
  await game.until('more are caught, also after a lost line', () => petsOf(game.player).length >= pets + 3, 200);
  expect(countOf(game.player, TRAP_ITEMS[0])).toBeLessThan(50);
});

test('a pet from the sky is picked up, another won by force, one chosen, and kept at the end', async () => {
  const game = await enterPasture('14:00:30');
  const pets = petsOf(game.player).length;
  const ownId = RoleM.I.d.UserId;
  const heldBy = (wanted: (userId: number) => boolean) =>
    SectM.I.pasture.ZDPetList.find(({ SeizePet: { UserId } }) => UserId && wanted(UserId))?.SeizePet;
  await game.until('pets have fallen', () => SectM.I.pasture.ZDPetList.length > 0);
  await game.tap(`pet${SectM.I.pasture.ZDPetList[0].SeizePet.PetId}`);
  await game.until('the role holds it', () => heldBy((id) => id === ownId), 90);
  await game.until('a rival holds one', () => heldBy((id) => id !== ownId), 60);
  const rival = heldBy((id) => id !== ownId)!;
  await game.drag('seizables/list', 0, 400);
  await game.tap(`pet${rival.PetId}`);
  await game.see('WinFSe/btnGet', 90);
  await game.pass(3);
  await game.tapHurriedly('WinFSe/btnGet', 8, 0.3);
  expect(game.texts('HvPtSl').join(), 'its time begins behind the result').toMatch(/\(([7-9]|10)s\)/);
  expect(game.player.received(ProtoId.C2SPastureChoosePet_ID), 'who closes the result chooses nothing').toEqual([]);
  const [left, right] = SectM.I.pasture.CanChoicePet.map(({ PetId }) => PetId);
  await game.tap('keepRight');
  await game.gone('HvPtSl');
  expect(heldBy((id) => id === ownId)?.PetId).toBe(right);
  expect(SectM.I.pasture.ZDPetList.find(({ SeizePet }) => SeizePet.PetId === left)?.SeizePet.UserId).toBe(0);
  expect(game.player.received(ProtoId.C2SPastureChoosePet_ID)).toHaveLength(1);
  expect(sceneOf(game.player)?.role.health).toBeLessThan(1);
  for (const target of ['cureBtn', 'CureMb/cure', 'btn_close']) await game.tap(target);
  expect(sceneOf(game.player)?.role.health).toBe(1);
  await game.see('btnSeizures', 60);
  await game.tap('btnSeizures');
  await game.see({ text: '实力惊人' });
  await game.tap('btn_close');

  game.player.setNow(getDateToMs('2025-6-11 14:15:01'));
  await game.until('the pet is kept', () => petsOf(game.player).length === pets + 1, 30);
  await game.rest();
  expect(SectM.I.pasture.ZDPetList).toHaveLength(0);
});

test('a choice that is left open comes back after a login, and goes with the event, as do the held pets', async () => {
  const game = await enterPasture('14:00:30');
  const holders = () =>
    SectM.I.pasture.ZDPetList.flatMap(({ SeizePet: { UserId, PetId } }) => (UserId ? [{ UserId, PetId }] : []));
  await game.until('pets have fallen', () => SectM.I.pasture.ZDPetList.length > 0);
  await game.tap(`pet${SectM.I.pasture.ZDPetList[0].SeizePet.PetId}`);
  await game.until('two are held', () => holders().length === 2, 90);
  await game.drag('seizables/list', 0, 400);
  await game.tap(`pet${holders().find(({ UserId }) => UserId !== RoleM.I.d.UserId)!.PetId}`);
  await game.see('HvPtSl', 90);
  await game.visit({});
  await game.see('HvPtSl', 20);
  await game.pass(1);
  const [Start, End] = [-60, 3600].map((seconds) => secondsOf(game.player) + seconds);
  game.player.send(ProtoId.S2CActTimes_ID, { Times: [{ AId: ActId.Act_CrsTJZoo, Start, End }] });
  await game.pass(0.2);
  expect(game.texts('ownPet').join(), 'the clock of the held pet').toMatch(/59:\d\d|60:00/);
  expect(marked('held')).toBeGreaterThan(0);
  const [left] = SectM.I.pasture.CanChoicePet;
  game.player.setNow(getDateToMs('2025-6-11 14:15:01'));
  await game.gone('HvPtSl');
  const kept = tables.Cfg_Sect_C_Seize_Data[left.PetId]?.PetId;
  expect(petsOf(game.player).at(-1)?.IId, 'the left one stays, as when the time to choose runs out').toBe(kept);
  expect([marked('held'), game.player.received(ProtoId.C2SPastureChoosePet_ID).length]).toEqual([0, 0]);
});

test('an event that begins while another runs is joined too', async () => {
  const game = await enterPasture('14:00:30');
  const joined = () => game.player.received(ProtoId.C2SJoinActive_ID).map(({ AId }) => AId);
  await game.until('the first is joined', () => joined().includes(ActId.Act_CrsTJZoo));
  const round = { Start: secondsOf(game.player) - 1, End: secondsOf(game.player) + 600 };
  const Times = [ActId.Act_CrsTJZoo, ActId.Act_CrsZoo].map((AId) => ({ AId, ...round }));
  game.player.send(ProtoId.S2CActTimes_ID, { Times });
  await game.until('the second is joined', () => joined().includes(ActId.Act_CrsZoo));
});

test('the rare beast is fought for a place in both rankings, the cool-down paid off, and a box opened', async () => {
  const game = await enterPasture('15:00:30');
  await game.tap('atFgt');
  await game.until('the role is ranked', () => game.texts('ranks').join().includes('我：第'), 200);
  await dropLine(game);
  await game.until('it goes on after a lost line', () => SectM.I.pasture.aCrsAFgt);
  await game.tap('atFgt');
  await game.tap('clearCD', 60);
  const jade = countOf(game.player, ITEM.jade);
  await game.tap({ text: '确定' });
  expect(jade - countOf(game.player, ITEM.jade)).toBe(5);
  await game.tap('btnRank');
  await game.see({ text: '伤害:', within: 'ZooRnk' });
  await game.tap({ text: '仙宗排行' });
  await game.see({ text: '虚位以待', within: 'ZooRnk' });
  const views = game.texts('ZooRnk').filter((text) => text === '查看');
  expect(views.length).toBeLessThanOrEqual(SectM.I.pasture.CrsBossRank!.SectRank.length);
  await game.tap('btn_close');
  const goods = () => ['pearl', 'goldChest', 'ingot'].map((key) => countOf(game.player, ITEM[key as 'pearl']));
  const before = goods().join();
  const box = [...MapMgr.I.mapAllMonster.values()].find(({ unitType }) => unitType === MONSTER_TYPE.Goods)!;
  goFor(box);
  await game.until('the box is opened', () => goods().join() !== before, 60);

  const scene = sceneOf(game.player)!;
  const fall = () => {
    if (scene.role.health) scene.role.health = 0.001;
    scene.attack(scene.members[1], scene.role, true);
    return attrs(game.player).LifeState === 1;
  };
  await game.until('the role falls', fall, 90);
  const ingots = countOf(game.player, ITEM.ingot);
  await game.tap('paper');
  await game.tap({ text: '立即复活' });
  expect([attrs(game.player).LifeState, ingots - countOf(game.player, ITEM.ingot)]).toEqual([0, 20]);
});

test('news of times asks for none, also while no event is ahead', async () => {
  const game = await playHeadless({ veteran: 1 });
  for (const target of ['btn_Sect', 'b_MC', 'Zoo/pasture']) await game.tap(target);
  const asked = game.player.received(ProtoId.C2SGetActTimes_ID).length;
  game.player.send(ProtoId.S2CActTimes_ID, { Times: [{ AId: ActId.Act_CrsZoo }, { AId: ActId.Act_CrsTJZoo }] });
  await game.pass(1);
  expect(game.player.received(ProtoId.C2SGetActTimes_ID)).toHaveLength(asked);
});
