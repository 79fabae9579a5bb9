import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { grantPets, petOf } from '#sandbox/features/pet/pets';
import { countOf, grant, ownTeam, pay } from '#sandbox/services';
import { AWAKEN_ITEM, AWAKENED_SKILLS, Cfg_PetAwaken } from '#table/petAwaken';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { PetM } from '../PetM';
import { PetN } from '../PetN';
import { awakeningList } from './awakening';

const readyPet = () => awakeningList()[0].Id;

test('an awakening takes a pet and a universal item; a locked or deployed material leaves its slot', async () => {
  const game = await playHeadless({ veteran: 1 });
  const ready = readyPet();
  const twin = PetM.I.ptByid(7003).filter(({ Id }) => Id !== ready)[0].Id;
  const choose = async (slot: number, id: string) => {
    await game.tap(`cost${slot}`);
    if (!id.startsWith('uni')) await game.drag('PetMSl/picker', 0, -200);
    await game.tap(`PetMSl/pet_${id}`);
    await game.tap('PetMSl/confirm');
  };
  await game.tap({ text: '灵宠' });
  await game.tap({ text: '觉醒' });
  await choose(0, twin);
  await choose(1, `uni${AWAKEN_ITEM.any}#11`);
  for (const lock of [1, 0]) {
    PetN.I.C2SPet2Lock(twin, lock);
    await game.pass(1);
  }
  await game.tap('awkBtn');
  await game.see({ text: '觉醒材料不足' });

  await choose(0, twin);
  await game.tap({ text: '吞噬' });
  PetN.I.p2BtPs(twin, 3);
  await game.tap({ text: '觉醒' });
  expect(game.texts('cost0')).toContain('0/1');
  PetN.I.p2BtPs(twin, 0);
  await game.pass(1);

  const life = PetM.I.gPById(ready)?.H ?? 0;
  await choose(0, twin);
  await game.tap('attrBtn');
  const promised = Number(/\((\d+)\)/.exec(game.texts('PetAkT').join())?.[1]);
  await game.tap('PetAkT/btn_close');
  await game.tap('awkBtn');
  await game.tap('PetAkC/confirm');
  await game.see('TunSuc');
  expect(game.player.received(ProtoId.C2SPetAwaken_ID)).toMatchObject([{ Materials: `${twin}|index_1` }]);
  expect(PetM.I.gPById(ready)).toMatchObject({ Awaken: 1, H: life + promised });
  expect([PetM.I.gPById(twin), petOf(game.player, twin)]).toEqual([undefined, undefined]);
  expect(countOf(game.player, AWAKEN_ITEM.any)).toBe(11);

  PetN.I.p2BtPs(ready, 3);
  await game.pass(1);
  const flame = AWAKENED_SKILLS.find(({ id }) => id === PetM.I.gAwkSkill('7003_1')[0]);
  expect(ownTeam(game.player).flatMap(({ skills = [] }) => skills.map(({ id }) => id))).toContain(flame?.id);
});

test('a locked pet is unlocked by consent, and leaves its totem when the awakening takes it', async () => {
  const game = await playHeadless({ veteran: 1, totems: 1 });
  const ready = readyPet();
  const [twin] = PetM.I.ptByid(7003).filter(({ Id }) => Id !== ready);
  PetN.I.C2SPet2Lock(twin.Id, 1);
  PetN.I.s_totePetChange(1, 1, twin.Id, RoleM.I.userID);
  await game.pass(1);
  await game.tap({ text: '灵宠' });
  await game.tap({ text: '觉醒' });
  await game.tap('cost0');
  await game.drag('PetMSl/picker', 0, -200);
  await game.tap(`PetMSl/pet_${twin.Id}`);
  await game.tap({ text: '确定' });
  await game.tap('PetMSl/confirm');
  grant(game.player, `${AWAKEN_ITEM.any}:1`);
  await game.pass(1);
  expect(game.texts('cost0')).toContain('1/1');
  const isInTotem = () => PetM.I.ToteSZPetLi.some(({ PetId }) => PetId === twin.Id);
  expect([isInTotem(), PetM.I.gPById(twin.Id)?.Lock]).toEqual([true, 0]);

  await game.tap('cost1');
  await game.tap(`PetMSl/${game.outline('PetMSl').match(/pet_uni\S+/)?.[0]}`);
  await game.tap('PetMSl/confirm');
  await game.tap('awkBtn');
  await game.tap('PetAkC/confirm');
  await game.see('TunSuc');
  expect([isInTotem(), petOf(game.player, twin.Id)]).toEqual([false, undefined]);
});

test('the badge counts no pet twice and no locked one, and the server takes no pet twice', async () => {
  const game = await playHeadless({ veteran: 1 });
  const ready = readyPet();
  const isPaid = () => PetM.I.gAwkRedState(PetM.I.petLis.filter(({ Id }) => Id === ready)[0]);
  const [twin] = PetM.I.ptByid(7003).filter(({ Id }) => Id !== ready);
  pay(game.player, `${AWAKEN_ITEM.own}:12|${AWAKEN_ITEM.any}:12`);
  for (const { Id } of [...PetM.I.ptByid(7004), ...PetM.I.ptByid(7015)]) {
    PetN.I.C2SPet2Lock(Id, 1);
    await game.pass(1);
  }
  expect(isPaid()).toBe(false);
  PetN.I.C2SPetAwaken(ready, `${twin.Id}|${twin.Id}`);
  await game.pass(1);
  expect(petOf(game.player, twin.Id)).toBeDefined();
  grantPets(game.player, [7015], { quiet: true });
  await game.pass(1);
  expect(isPaid()).toBe(true);
});

test('a pet awakens through every level, and its page then offers no more', async () => {
  const game = await playHeadless({ veteran: 1 });
  const ready = readyPet();
  await game.tap({ text: '灵宠' });
  await game.tap({ text: '觉醒' });
  grant(game.player, `${AWAKEN_ITEM.own}:4|${AWAKEN_ITEM.any}:9`);
  grantPets(game.player, [7003, 7003], { quiet: true, fields: { Awaken: 1 } });
  await game.pass(1);
  for (const { Star, Cost = '' } of Cfg_PetAwaken) {
    const life = PetM.I.gPById(ready)?.H ?? 0;
    for (const [slot, cost] of Cost.split('|').entries()) {
      await game.tap(`cost${slot}`);
      const offered = game.outline('PetMSl').match(/pet_\S+/g) ?? [];
      for (const name of offered.slice(0, Number(cost.split(':')[1]))) await game.tap(`PetMSl/${name}`);
      await game.tap('PetMSl/confirm');
    }
    await game.tap('awkBtn');
    await game.tap('PetAkC/confirm');
    await game.see('TunSuc');
    await game.pass(8);
    expect(PetM.I.gPById(ready)?.Awaken).toBe(Star);
    expect(PetM.I.gPById(ready)?.H).toBeGreaterThan(life);
  }
  expect(game.shows('awkBtn')).toBe(false);
});
