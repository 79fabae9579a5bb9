/*
 * Taps through the partner views of a headless game and compares the outcome with the sandbox's
 * line-up and the client's own state. The steps of a test build on each other: a partner is sent
 * to fight first, and only then is its card put into a slot. Cards are named by unit id, which is
 * a pet's own id but the kind's number for other partners. One test leaves the views aside and
 * checks the texts of `limitMsg`.
 */
import { expect, test } from 'vitest';
import { Config } from '#m/cfg/Config';
import { FairyM } from '#s/m/fairy/FairyM';
import { FairyN } from '#s/m/fairy/FairyN';
import { FuncType } from '#s/m/grade/FuncType';
import { PetM } from '#s/m/pet/PetM';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { lineUp } from '#sandbox/features/pet/lineUp';
import { attrs } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';
import { limitMsg } from './limitMsg';
import { fightingFairy } from './partnerKinds';
import { TePtM } from './TePtM';

test('pets and a fairy are sent to fight, and three partners are lined up and taken down', async () => {
  const game = await playHeadless({ veteran: 1, kids: 1 });
  const pet = PetM.I.ptByid(7003)[0].Id;
  // Read from the sandbox and not from the client, as "position:id", so "2:24" is the fairy in the
  // second place.
  const units = () => lineUp(game.player).units.map(({ Id, Pos }) => `${Pos}:${Id}`);
  await game.tap({ text: '灵宠' });
  await game.tap('PetLnS/positions');
  await game.tap(`partner_${pet}`);
  await game.tap('petPos3/btn');
  expect(PetM.I.gPById(pet)?.B).toBe(3);

  // Picks a fairy that does not fight yet, so that the check below proves a change.
  const [{ Cfg_Item: resting }] = FairyM.I.getActPets().filter(({ Get_Item }) => !Get_Item?.B && !Get_Item?.Use);
  await game.tap('togCon/1');
  await game.tap(`partner_${resting.PetAId}`);
  await game.tap('nde_Fairy/btn');
  expect(fightingFairy()?.Cfg_Item.PetAId).toBe(resting.PetAId);

  await game.tap({ text: '组队阵容' });
  await game.see({ text: '您有未设置的组队出站位置' });
  for (const [at, id] of [pet, '24', '11161'].entries()) {
    await game.tap(`card_${id}`);
    // `at` counts from 0 but the slots from 1.
    await game.tap(`slot${at + 1}/Btn2`);
  }
  expect(units()).toEqual([`1:${pet}`, '2:24', '3:11161']);
  await game.see({ text: '3号伙伴站位设置，当玩家为队长时生效' });
  // All three positions are taken now, so `hasVacancy` turns false.
  await game.until('the badge goes out', () => !RDM.I.isRed(RId.TeamUnit_Red));
  // Unit 24 already stands in slot 2, so its card only brings the refusal. The slot has to be
  // emptied before another partner can take it.
  await game.tap('card_24');
  await game.see({ text: '不要重复上阵' });
  await game.tap('slot2/Btn1');
  await game.tap('card_14001');
  await game.tap('slot2/Btn2');
  expect(units()).toContain('2:14001');

  // A pet that rests keeps its place in the line-up.
  await game.tap({ text: '出战' });
  await game.tap('togCon/0');
  await game.tap('petPos3/btn');
  await game.tap({ text: '组队阵容' });
  // The card goes because the pet no longer fights, while its slot still shows its name.
  await game.gone(`card_${pet}`);
  await game.see({ text: PetM.I.petCfg(7003)?.Name ?? '', within: 'slot1' });
  await game.tap('slot1/Btn1');
  // Positions 2 and 3 keep their numbers after the first is emptied; the list is merely sorted by
  // them.
  expect(TePtM.I.units.map(({ Id }) => Id)).toEqual(['14001', '11161']);
  // Changes only the client's list and sends nothing.
  TePtM.I.dropPet('14001');
  expect(TePtM.I.units.map(({ Id }) => Id)).toEqual(['11161']);

  // With her rest a fairy leaves the team, too.
  await game.tap('card_24');
  await game.tap('slot1/Btn2');
  expect(units()).toContain('1:24');
  // Position 0 takes the fairy out of the fight; no slot is tapped, so her unit has to go by
  // itself.
  FairyN.I.CSPABPos(resting.PetAId, 0);
  await game.until('she has left', () => !TePtM.I.holds('24'));
});

test('a locked place words only the first things that are missing', async () => {
  await playHeadless({ level: 12, day: 2 });
  // Clears all limits of the copied row, so that a case fails only on those it names.
  const plain = { LimitDay: 0, Reborn: 0, Break: 0, LimitLv: 0, LimitStage: 0, LimitVIP: 0 };
  const cases = [
    [{ LimitDay: 9, LimitLv: 40, LimitVIP: 12 }, '开服9天且\n主角40级'],
    [{ Reborn: 1, Break: 2, LimitLv: 40, LimitStage: 900 }, '主角1转2重40级'],
    [{ LimitStage: 900, LimitVIP: 12 }, '通关第900关关卡'],
    [{ LimitVIP: 12 }, 'SVIP2'],
    [{ LimitLv: 12 }, ''],
  ] as const;
  // The last case asks for level 12, which the player has: a limit that is just reached counts as
  // met.
  for (const [limits, text] of cases) {
    Object.assign(Config.I.Cfg_Client_Func_Data, {
      999: { ...Config.I.Cfg_Client_Func_Data[36], ...plain, ...limits },
    });
    // Strips the colour tags, so that only the words are compared.
    expect(limitMsg(999).replace(/<.*?>/g, '')).toBe(text);
  }
});

test('a hero and an alien beast are sent to fight, and lined up with the mecha', async () => {
  const game = await playHeadless({ veteran: 1, heroes: 1, beasts: 1, mecha: 1 });
  const shown = () => [attrs(game.player).Show_HeroId, attrs(game.player).Show_Alien_Id];
  // Both start as 1, so the 2 expected later can only come from the taps.
  expect(shown()).toEqual([1, 1]);
  await game.tap({ text: '灵宠' });
  await game.tap('PetLnS/positions');
  for (const tab of [2, 3]) {
    await game.tap(`togCon/${tab}`);
    await game.tap('partner_2');
    await game.tap({ text: '替换', within: 'PetBSt' });
  }
  expect(shown()).toEqual([2, 2]);
  await game.tap({ text: '组队阵容' });
  const kinds = [FuncType.Hero, FuncType.YIShow, FuncType.YanJia];
  for (const [at, kind] of kinds.entries()) {
    await game.tap(`card_${kind}`);
    await game.tap(`slot${at + 1}/Btn2`);
  }
  // The slots were filled in the order of `kinds`, and the units come back in the same order.
  expect(lineUp(game.player).units.map(({ Type }) => Type)).toEqual(kinds);
});
