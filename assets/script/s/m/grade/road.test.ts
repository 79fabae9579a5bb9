import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { BagM } from '#s/m/bag/BagM';
import { RoleN } from '#s/m/role/RoleN';
import { raiseLevel } from '#sandbox/features/level';
import { grant } from '#sandbox/services';
import { GRADE_ITEM, LINES } from '#table/grade';
import { playHeadless } from '#tests/support/headless';
import { FuncType, GradeUpType } from './FuncType';
import { GradeM } from './GradeM';
import { LookState } from './records';

const [{ stone, mindPill }] = LINES;
const { Horse, Wing } = FuncType;

async function play(query: Record<string, number> = {}) {
  const game = await playHeadless(query);
  /** Answers the tag. */
  async function step(kind: GradeUpType, count = 0): Promise<number | undefined> {
    let tag: number | undefined;
    const outcomes = { done: () => (tag = 0), refused: (reason: number) => (tag = reason) };
    RoleN.I.CGradeUp(Horse, kind, count, 0, outcomes);
    await game.until('the answer', () => tag !== undefined);
    await game.pass(0.1);
    return tag;
  }
  return { game, step };
}

test('a line opens with its level, fills its stars, breaks through and is worn', async () => {
  const { game, step } = await play();
  const mount = GradeM.T(Horse);
  expect(mount.gGUpData()).toBeUndefined();
  raiseLevel(game.player, 16);
  grant(game.player, `${stone}:25`);
  await game.until('the mount to open', () => BagM.I.getNumByIId(stone) === 25);
  expect(GradeM.T(Wing).gGUpData()).toBeUndefined();
  const looks = () => mount.gAnimD()?.slice(0, 3) ?? [];
  await game.until('the first mount to be ridden', () => RoleM.I.d.Show_Horse_Skin === looks()[0].skinId);
  const steps: unknown[] = [];
  E.I.addE(EId.On_UserGradeUp, (done) => steps.push(done), steps);

  expect(await step(GradeUpType.Break, 1)).not.toBe(0);
  await step(GradeUpType.Advance, 1);
  expect(mount.gGUpData()).toMatchObject({ level: 1, star: 0, curr: 10, max: 20 });
  expect([mount.gNextLvNeed(), mount.gUpTimes()]).toEqual([19, 19]);
  await step(GradeUpType.Advance, 99);
  expect(mount.gGUpData()).toMatchObject({ star: mount.gMaxSubStr(), curr: 20, max: 20 });
  expect(BagM.I.getNumByIId(stone)).toBe(5);
  await step(GradeUpType.Break, 1);
  expect(steps).toEqual([1, 1, 4].map((F) => ({ T: Horse, F })));

  RoleN.I.Send_WearSkin(looks()[2].skinId);
  await game.see({ text: '请先激活该外观' });
  RoleN.I.Send_WearSkin(looks()[1].skinId);
  await game.until('the next mount to be ridden', () => RoleM.I.d.Show_Horse_Skin === looks()[1].skinId);
  expect(looks().map(({ state }) => state)).toEqual([LookState.Owned, LookState.Shown, LookState.Locked]);
  expect(mount.gAwadList(Horse)[0]).toMatchObject({ desc: '坐骑达到二阶', state: 1 });
});

test('a line that opens while the connection is broken is worn as well', async () => {
  const { game } = await play();
  const { player } = game;
  player.faults = { refuse: true, cutNextFrame: true };
  await game.until('the line to break', () => !player.isOnline);
  raiseLevel(player, 16);
  player.faults = {};
  await game.until('the first mount to be ridden', () => RoleM.I.d.Show_Horse_Skin > 0, 60);
});

test('every side system stops at its cap, and the model and the server agree on its worth', async () => {
  const { step } = await play({ veteran: 1, topGrade: Horse });
  const mount = GradeM.T(Horse);
  const plain = () => RoleM.I.d.FightValue;
  const before = { role: plain(), line: mount.gTFV() };

  await step(GradeUpType.MindPill, 200);
  expect([...mount.gLSPgs(), BagM.I.getNumByIId(mindPill)]).toEqual([90, 90, 110]);
  await step(GradeUpType.Soul, mount.gZLInfo().useNum);
  expect(mount.gZLInfo()).toMatchObject({ lv: 1, exp: 0, useNum: 6 });
  await step(GradeUpType.Skill, 2);
  expect(mount.gSkilInf().map(({ lv, nNum }) => [lv, nNum])).toEqual([
    [0, 0],
    [1, 2],
    [0, 0],
    [0, 0],
  ]);

  expect(await step(GradeUpType.Forge)).not.toBe(0);
  await step(GradeUpType.FinalBreak);
  await step(GradeUpType.Forge);
  expect([mount.gCLLv(), BagM.I.getNumByIId(GRADE_ITEM.forgePill)]).toEqual([2, 989]);

  expect(await step(GradeUpType.TLing_HHua, 1)).not.toBe(0);
  await step(GradeUpType.TongLing, 999);
  await step(GradeUpType.TLing_HHua, 1);
  await step(GradeUpType.TLing_Grade);
  expect(mount.gTLInfo()).toMatchObject({ useinfo: [0, 20], own: 989, attr: { gradeAdd: 5 } });
  expect(
    mount
      .gTLAnimD()
      .map(({ state }) => state)
      .slice(0, 2),
  ).toEqual([LookState.Shown, LookState.Locked]);

  // The veteran's buffs raise health and attack by a few percent.
  const ratio = (plain() - before.role) / (mount.gTFV() - before.line);
  expect(ratio).toBeGreaterThan(1);
  expect(ratio).toBeLessThan(1.05);
});
