import { expect, test, vi } from 'vitest';
import { Config } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { Views } from '#m/ui/Views';
import { ConstItem } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { waitingInMail } from '#sandbox/features/mail';
import { lineUp } from '#sandbox/features/pet/lineUp';
import { grantPets, petOf, petsOf } from '#sandbox/features/pet/pets';
import { devour, feed } from '#sandbox/features/pet/raising';
import { reset, undoDevour } from '#sandbox/features/pet/recycling';
import { countOf, grant, rowsOf, tables } from '#sandbox/services';
import { PET_ITEM } from '#table/pet';
import { playHeadless } from '#tests/support/headless';
import type { Pet2 } from '#types/proto';
import { PetFn } from './ids';
import { TALENTS } from './kinds';
import { PetM } from './PetM';
import { PetN } from './PetN';
import { rarityRowOf } from './raisingBadges';
import { PetTun } from './v/devour/PetTun';
import { PetCln } from './v/raise/PetCln';
import { PYang } from './v/raise/PYang';

const RABBIT = 7001;
const FOX = 7002;
const PHOENIX = 7003;
const BLUE_BIRD = 7012;

/** The pet window, opened from the lobby. With `pick` that pet is the viewed one. */
async function inPetWindow(query: Record<string, number>, pick?: (pet: Pet2) => unknown) {
  const game = await playHeadless(query);
  PetM.I.viewedId = (pick && PetM.I.petLis.find(pick)?.Id) ?? '';
  await game.tap('btn_Pet');
  await game.see('PetLnS');
  const { Id } = PetM.I.viewed as Pet2;
  const tab = (text: string) => game.tap({ text, within: 'foot' });
  return { game, tab, id: Id, kept: () => petOf(game.player, Id) as Pet2 };
}

test('a pet fights, is fed only up to the end of its stage, and is reborn', async () => {
  const { game, kept } = await inPetWindow({ level: 20 });
  grant(game.player, `${ConstItem.ExpPill1}:1|${ConstItem.ExpPill3}:50|${ConstItem.RebornPill}:5`);
  await game.tap({ text: '蓝', within: 'PetLnS' });
  await game.tap({ text: '红', within: 'PetLnS' });
  await game.see({ text: '没有红品宠物' });
  await game.tap('lockPet');
  await game.tap('PetLnS/fight');
  await game.see({ text: '1号位' });
  const before = RoleM.I.d.FightValue;
  await game.tap('cultivate');
  await game.tap('useAll');
  await game.tap('food2');
  await game.tap('useAll');
  await game.tap('toRebirth');
  expect([kept().L, kept().Lock, countOf(game.player, ConstItem.ExpPill3)]).toEqual([30, 1, 37]);
  await game.tap('PetRbn/rebirth');
  await game.see('SucTip');
  expect([kept().R, kept().L, countOf(game.player, ConstItem.RebornPill)]).toEqual([1, 1, 0]);
  expect(kept().E, 'what the last pill had over').toBe(675);
  expect(RoleM.I.d.FightValue).toBeGreaterThan(before);
});

test('a pet is new until it has been looked at', async () => {
  const { game, id } = await inPetWindow({ level: 20 });
  await game.gone(`pet_${id}/new`);
  const [{ Id }] = grantPets(game.player, [FOX], { quiet: true });
  await game.see(`pet_${Id}/new`);
  await game.tap(`pet_${Id}`);
  await game.gone(`pet_${Id}/new`);
});

test('the open cultivation window takes the badges of the pet with which it is asked for again, and keeps that pet', async () => {
  const { game } = await inPetWindow({ veteran: 1 });
  const dotOf = ({ Id }: Pet2) => {
    PetM.I.viewedId = Id;
    PYang.Show();
    return PYang.I?.winframe.btns[0].getComponentsInChildren(RedDot)[0].badgeId;
  };
  const [first, second] = PetM.I.FgPet;
  dotOf(first);
  await game.see('PetLvPg');
  expect([dotOf(first), dotOf(second)]).toEqual([RId.Pet_PY_LV_1, RId.Pet_PY_LV_2]);
  Views.Pet.I?.colse();
  await game.gone('PetLnS');
  expect(PetM.I.viewedId).toBe(second.Id);
});

test('washing buys by itself once agreed, and asks before it mutates a full pet', async () => {
  const { game, tab, kept } = await inPetWindow({ level: 20 });
  grant(game.player, { IId: ConstItem.Coin4, N: 5000 });
  for (const talent of TALENTS) kept()[talent] = kept()[`Max${talent}`] - 1;
  await game.tap('cultivate');
  await tab('洗炼');
  await game.tap('autoBuy');
  await game.tap('confirm');
  await game.tap('PetCln/wash');
  expect(countOf(game.player, ConstItem.Coin4)).toBeLessThan(5000);
  for (let tries = 0; kept().PetType === 1 && tries < 10; tries++) {
    await game.tap('PetCln/wash');
    await game.see({ text: '继续洗炼有几率变异,是否继续洗炼？' });
    await game.tap('confirm');
  }
  await game.see('ClnTip');
});

test('buying by itself ends with a pet that is washed with something else, at another price', async () => {
  const { game, tab } = await inPetWindow({ level: 20 });
  const [{ Id }] = grantPets(game.player, [FOX], { quiet: true });
  await game.tap('cultivate');
  await tab('洗炼');
  await game.tap('autoBuy');
  await game.tap('confirm');
  const page = game.find('PetCln')?.getComponent(PetCln);
  expect(page?.btnABy.isChecked).toBe(true);
  const row = { ...rarityRowOf(FOX)!, ItemId: PET_ITEM.fineDew };
  const rows = vi.spyOn(Config.I, 'Cfg_Pet2_Devour_D', 'get').mockReturnValue(new Proxy({}, { get: () => row }));
  PetM.I.viewedId = Id;
  await tab('升级');
  await tab('洗炼');
  rows.mockRestore();
  expect(page?.btnABy.isChecked).toBe(false);
});

test('with no free position a pet replaces the chosen fighter; a divine one is washed with the item at hand', async () => {
  const { game, tab, id } = await inPetWindow({ level: 20 });
  const [bird] = grantPets(game.player, [BLUE_BIRD], { quiet: true });
  const talent = bird.ATalent;
  grant(game.player, { IId: PET_ITEM.fineDew, N: 1 });
  await game.tap('PetLnS/fight');
  await game.tap(`PetLnS/pet_${bird.Id}`);
  // It could evolve, and nobody has asked yet why it may not.
  expect(game.shows({ text: OpenLmtM.getLimitMsg(FuncType.DSGL) })).toBe(false);
  await game.tap('PetLnS/fight');
  await game.tap(`PetSwap/pet_${id}/tick`);
  await game.tap('PetSwap/confirm');
  expect(PetM.I.FgPet.map(({ Id, B }) => [Id, B])).toEqual([[bird.Id, 1]]);
  await game.tap('cultivate');
  await tab('洗炼');
  await game.tap('PetCln/wash');
  await game.see({ text: `+${bird.ATalent - talent}`, within: 'talent0' });
  expect(countOf(game.player, PET_ITEM.fineDew)).toBe(0);
});

test('devouring by hand, by one key and by pill; a break gives the eaten pets back', async () => {
  const { game, tab, id, kept } = await inPetWindow({ veteran: 1 }, ({ IId }) => IId === RABBIT);
  const count = () => petsOf(game.player).length;
  const all = count();
  // The pet stays the viewed one when it leaves the filter.
  await game.tap({ text: '绿', within: 'PetLnS' });
  await game.tap(`PetLnS/pet_${id}`);
  await game.tap('PetLnS/pill');
  await game.tap('TunDtl/confirm');
  await game.see('TunSuc');
  await game.gone('TunSuc');
  expect([PetM.I.viewedId, kept().Q, countOf(game.player, PET_ITEM.divinePill)]).toEqual([id, 2, 99]);

  await tab('吞噬');
  await game.tap({ text: '蓝', within: 'PetTun' });
  await game.tap(`PetTun/pet_${id}`);
  await game.tap('PetSub0/NoHead');
  await game.tap('SlSPet/tick');
  await game.tap('SlSPet/confirm');
  await game.tap('autoSelect');
  const [skill] = rowsOf(tables.Cfg_Pet2Skill_D);
  for (const { Id } of PetTun.I?.curfuDat ?? []) petOf(game.player, Id)?.S.push({ I: skill.Id, L: 1, Lock: 0 });
  const books = countOf(game.player, skill.ItemId);
  await game.tap('PetTun/devour');
  await game.see({ text: '您的副宠中有高稀有度宠物，确定要吞噬吗?' });
  await game.tap('confirm');
  await game.tap('TunDtl/confirm');
  await game.see('TunSuc');
  await game.gone('TunSuc');
  expect([kept().Q, count(), PetM.I.petLis.length]).toEqual([3, all - 2, all - 2]);

  await tab('灵宠');
  await game.tap('PetLnS/recycle');
  await tab('拆解');
  await game.tap('PetBreak/recycle');
  await game.tap('confirm');
  await game.see('Reward1');
  expect([kept().Q, count(), countOf(game.player, PET_ITEM.divinePill)]).toEqual([1, all, 100]);
  expect(countOf(game.player, skill.ItemId)).toBe(books + 2);
});

test('one key devours only the ticked groups, and no locked pet', async () => {
  const { game, tab } = await inPetWindow({ level: 20 });
  const rabbits = grantPets(game.player, Array(10).fill(RABBIT), { quiet: true });
  await game.pass(1);
  const locked = PetM.I.sort(PetM.I.ptByid(RABBIT)).at(-1) as Pet2;
  PetN.I.C2SPet2Lock(locked.Id, 1);
  grant(game.player, { IId: ConstItem.Coin1, N: 10_000 });
  await tab('吞噬');
  await game.tap('devourAll');
  await game.tap('group1/Bt_DG');
  expect(game.texts('CostCount')).toEqual(['4000']);
  await game.tap('OneKTn/confirm');
  const left = rabbits.flatMap(({ Id }) => PetM.I.gPById(Id)?.Q ?? []);
  expect([left.sort(), Boolean(petOf(game.player, locked.Id))]).toEqual([[1, 1, 1, 1, 2, 2], true]);
});

test('a locked skill outlasts a replacing book; books become pages, and pages a book', async () => {
  const { game, tab, kept } = await inPetWindow({ veteran: 1 }, ({ IId }) => IId === RABBIT);
  const learn = async () => {
    await game.tap('PetSkPg/learn');
    await game.tap('PetSSk/confirm');
  };
  await tab('技能');
  await learn();
  await game.tap('PetSkPg/PetSIt/new');
  await game.tap('SklTip/btn_close');
  await game.tap('lockSkill');
  expect(game.shows('PetSkPg/PetSIt/new')).toBe(false);
  await learn();
  const [locked, loose] = structuredClone(kept().S);
  await learn();
  await game.tap('windowFrameSmall/confirm');
  expect([kept().S[0], kept().S[1].I === loose.I]).toEqual([{ ...locked, Lock: 1 }, false]);

  await game.tap('recycleBooks');
  await game.tap('copy0');
  await game.tap('PSkRcy/confirm');
  await game.see('Reward1');
  const pages = countOf(game.player, PET_ITEM.page);
  expect(pages).toBeGreaterThan(100);
  await game.visit({ veteran: 1 });
  await game.inGame();
  Link.I.To(PetFn.composing, 0, 0, PET_ITEM.page);
  await game.tap('PetCpd/min');
  await game.tap('PetCpd/confirm');
  expect(countOf(game.player, PET_ITEM.page)).toBe(pages - 12);
});

test('fragments make pets in the codex, and a chosen pet evolves', async () => {
  const { game, tab } = await inPetWindow({ level: 40, evolvingPet: 1 });
  const chip = tables.Cfg_Pet2_D[FOX]?.ChipId ?? 0;
  grant(game.player, { IId: chip, N: 45 });
  await game.tap('codex');
  await game.see('PCard/evolve');
  const growth = game.texts('PCard/growth');
  await game.tap('turnLeft');
  expect(game.texts('PCard/growth')).not.toEqual(growth);
  await tab('合成');
  await game.tap(`chip${chip}/compose`);
  await game.see({ text: '小灵狐×2' });
  await game.gone('PetGet');
  expect(countOf(game.player, chip)).toBe(5);

  // A phoenix won in another way takes nothing from the bird, which may stand in the team's line-up.
  grantPets(game.player, [PHOENIX], { quiet: true });
  const [{ Id }] = PetM.I.ptByid(BLUE_BIRD);
  lineUp(game.player).units.push({ Id, Type: FuncType.Pet, Pos: 1 });
  await tab('图鉴');
  await game.tap('PCard/evolve');
  await game.tap('DSGL/choose');
  await game.tap(`DSGLChose/pet_${Id}`);
  await game.tap('DSGLChose/confirm');
  await game.tap('DSGL/evolve');
  await game.see('ClnTip');
  expect([petOf(game.player, Id)?.IId, countOf(game.player, PET_ITEM.evolution)]).toEqual([PHOENIX, 0]);
});

test('a reset and a release give back what was spent, once', async () => {
  const { game, tab, id, kept } = await inPetWindow({ veteran: 1, raisedPets: 1 }, ({ S }) => S.length);
  const held = () => [ConstItem.ExpPill2, PET_ITEM.divinePill].map((item) => countOf(game.player, item));
  const [food, pills] = held();
  lineUp(game.player).units.push({ Id: id, Type: FuncType.Pet, Pos: 1 });
  await game.tap('PetLnS/recycle');
  await game.tap('PetRst/recycle');
  await game.tap('confirm');
  await game.see('Reward1');
  expect([kept().L, ...held()]).toEqual([1, food + 12, pills]);

  await game.visit({ veteran: 1 });
  await game.inGame();
  PetM.I.viewedId = id;
  await game.tap('btn_Pet');
  await game.tap('PetLnS/release');
  await game.tap('PetFre/confirm');
  await game.gone('PetFre');
  expect([kept(), ...held()]).toEqual([undefined, food + 12, pills + 16]);

  await game.tap('PetLnS/recycle');
  await tab('放生');
  await game.tap('pickPlain');
  await game.tap('PetFre1/recycle');
  await game.tap('confirm');
  await game.see({ text: '太可惜了，放生之后什么也没有得到' });
  expect(PetM.I.ptByid(RABBIT)).toEqual([]);
});

test('an awakened pet is converted, and its awakening undone', async () => {
  const { game, id, kept } = await inPetWindow({ veteran: 1, raisedPets: 1 }, ({ Awaken }) => Awaken);
  const all = petsOf(game.player).length;
  const pet = kept();
  const washed = () => TALENTS.map((talent) => pet[talent] / pet[`Max${talent}`]);
  for (const talent of TALENTS) pet[talent] = pet[`Max${talent}`];
  Link.I.To(PetFn.conversion, id);
  await game.tap('addBtn');
  await game.tap(`PickPets/pet_${PHOENIX}`);
  await game.tap('PickPets/confirm');
  await game.tap('convert');
  await game.tap('confirm');
  expect([kept().IId, countOf(game.player, PET_ITEM.divineSoul)]).toEqual([PHOENIX, 97]);
  expect(washed(), 'other caps take nothing of what was washed').toEqual([1, 1, 1, 1]);
  await game.tap({ text: '回退', within: 'foot' });
  await game.tap('PetSht/recycle');
  await game.tap('confirm');
  await game.see('Reward1');
  expect([kept().Awaken, petsOf(game.player).length, PetM.I.petLis.length]).toEqual([0, all + 1, all + 1]);
});

test('a pet that was caught of a better quality loses none of it, nor of its talents, on any way back', async () => {
  const { player } = await playHeadless({ level: 40 });
  const caught = { fields: { Q: 3 }, quiet: true };
  const [main, ...eaten] = grantPets(player, [FOX, FOX, FOX], caught);
  const talents = () => TALENTS.map((talent) => main[talent]);
  const born = talents();
  grant(player, `${ConstItem.ExpPill2}:8|${ConstItem.Coin1}:6000`);
  feed(player, main, ConstItem.ExpPill2, 8);
  expect(devour(player, [{ MainId: main.Id, Ids: eaten.map(({ Id }) => Id) }])).toBe(0);
  undoDevour(player, main);
  reset(player, main.Id);
  expect([main.Q, talents(), countOf(player, PET_ITEM.divinePill)]).toEqual([3, born, 2 * 4]);

  grantPets(player, Array(200 - petsOf(player).length).fill(RABBIT), { quiet: true });
  grantPets(player, [FOX], caught);
  const IId = tables.Cfg_Pet2_D[FOX]?.UnlockItem;
  const letter = [
    { IId, N: 1 },
    { IId: PET_ITEM.divinePill, N: 4 },
  ];
  expect(waitingInMail(player)).toContainEqual(letter);
});
