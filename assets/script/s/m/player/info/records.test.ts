import { expect, test } from 'vitest';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { RoleN } from '#s/m/role/RoleN';
import { playHeadless } from '#tests/support/headless';
import { PInfoM } from './PInfoM';
import { PInfoN } from './PInfoN';
import { COMPARED_LINES, categories } from './v/compare/categories';

const RICHEST = 200_001;
const MIDDLING = 200_030;
const WEAK = 200_050;
const POOREST = 200_060;

function askForAll(userId: number): void {
  const net = PInfoN.I;
  PInfoM.view(userId);
  RoleN.I.C2SOtherInfo(userId);
  net.C2SOtherInfoGradeInfo(userId, FuncType.Horse);
  net.C2SOtherTotemInfo(userId);
  net.C2SOtherTPetA(userId);
  net.C2SOtherKidsInfo(userId);
  net.C2SOtherYanJiaInfo(userId);
  net.C2SOtherHeroInfo(userId);
  net.C2SOtherAlienInfo(userId);
  net.C2SOtherBeastInfo(userId);
  net.C2SOtherZorvanInfo(userId);
  net.C2SOtherSwordSoulInfo(userId);
}

/** One figure of every feature. */
function figures(): Record<string, number> {
  const model = PInfoM.I;
  const mount = PInfoM.T(FuncType.Horse);
  return {
    ...Object.fromEntries(mount.gTAttr().map(({ t, a }) => [t, a?.fightValue ?? 0])),
    totems: model.gToTeList().length,
    fairyStones: model.gear.gPartStoneAttr(1).fightValue,
    kidSkills: model.gPartnerSk(1001)?.filter(({ bOpen }) => bOpen).length ?? 0,
    toys: model.gtBookL().length,
    mechaCore: model.gYJAttr().AddCore.fightValue,
    soldierSouls: model.gBHAnyData().totleFV,
    hero: model.gHeroFv(1),
    aliens: model.gSortList().length,
    beastGear: model.getEqpAttr(1)?.fightValue ?? 0,
    companionGear: model.ghosts.eqpAllAttr().fightValue,
    companionSkins: model.ghosts.skinAllAttr().fightValue,
    companionSkills: model.ghosts.skillAllAttr().fightValue,
    insightWeapon: model.ghosts.getLWBat(),
    souls: model.getZHAndMstFightValue(),
    kingWing: model.gWingAttr(1).fightValue,
  };
}

const namesOf = (isWanted: (value: number) => boolean) =>
  Object.entries(figures()).flatMap(([name, value]) => (isWanted(value) ? name : []));

test("every figure is the viewed player's: not the viewer's, nor that of whoever was viewed before", async () => {
  const game = await playHeadless({ veteran: 1, dressed: 1, heroes: 1, kids: 1, mecha: 2 });
  const own = GradeM.I.gTFV();
  askForAll(RICHEST);
  await game.pass(1);
  expect(namesOf((value) => !(value > 0))).toEqual([]);
  expect(GradeM.I.gTFV()).toBe(own);

  // The replies about the first are still on their way when the second is opened.
  askForAll(RICHEST);
  PInfoM.view(POOREST);
  await game.pass(1);
  expect(namesOf((value) => value !== 0)).toEqual([]);

  askForAll(POOREST);
  await game.pass(1);
  expect(namesOf((value) => value !== 0)).toEqual([]);
});

test("what a player's parts are worth stays below their fight value", async () => {
  const game = await playHeadless({ veteran: 1 });
  for (const userId of [RICHEST, MIDDLING, WEAK, POOREST]) {
    askForAll(userId);
    for (const line of COMPARED_LINES) PInfoN.I.fetchLine(userId, line);
    await game.pass(1);
    const [whole, ...parts] = categories().map((work) => work().tleVal.oth);
    const sum = parts.reduce((all, part) => all + part);
    expect(sum, `${userId}`).toBeLessThan(whole);
    expect(sum, `${userId}`).toBeGreaterThan(userId === POOREST ? 0 : whole / 3);
  }
});
