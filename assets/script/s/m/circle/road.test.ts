import { expect, test } from 'vitest';
import { GKN } from '#s/m/stage/GKN';
import { ownedCircles } from '#sandbox/features/growth/circles';
import { attrs, countOf } from '#sandbox/services';
import { BOND_STONE } from '#table/circle';
import { playHeadless } from '#tests/support/headless';
import { CirclM } from './CirclM';

async function openCircles() {
  const game = await playHeadless({ veteran: 1 });
  await game.tap('btn_Grade');
  await game.drag('WinFrm/tabs', -300, 0);
  await game.tap({ text: '法阵' });
  await game.see('Circle');
  return game;
}

test('a circle is activated, raised, worn and bonded', async () => {
  const game = await openCircles();
  const power = attrs(game.player).FightValue;
  await game.tap('field0');
  await game.tap('circle4202');
  // A field that is refused leaves the choice as it was.
  await game.tap('field4');
  await game.see({ text: '暂无典藏法阵' });
  await game.tap('BtnActive');
  expect([...ownedCircles(game.player).keys()]).toEqual([4202]);
  expect(attrs(game.player).FightValue).toBeGreaterThanOrEqual(power + CirclM.I.getFightValue(4202));
  await game.tap('hh');
  expect(attrs(game.player).Show_FaZheng_Role).toBe(4202);

  await game.tap('Circle/BtnFind');
  await game.tap('CirFnd/BtnFind');
  await game.tap('CirTFd/BtnFind');
  await game.see({ text: '法阵阶级未满足要求' });
  await game.tap('btn_close');
  await game.tap('CirFnd/qx');
  await game.see('CirFnd/hh');
  await game.tap('btn_back');

  expect(CirclM.I.checkItemRedRZ(4202)).toBe(false);
  await game.tap('BtnUp');
  await game.see({ text: '二阶' });
  expect(CirclM.I.checkItemRedRZ(4202)).toBe(true);
  await game.tap('Circle/BtnFind');
  await game.tap('CirFnd/BtnFind');
  const unbonded = [attrs(game.player).FightValue, CirclM.I.getFzRzFightValueById(4202)];
  await game.tap('CirTFd/BtnFind');
  await game.until('the bond', () => CirclM.I.getFzStageById(4202) === 1);
  const gains = [attrs(game.player).FightValue, CirclM.I.getFzRzFightValueById(4202)].map(
    (value, at) => value - unbonded[at],
  );
  // The role's percent attributes add a little.
  expect(gains[0] / gains[1]).toBeCloseTo(1, 1);
  expect(game.texts('CirTFd').join()).toContain('防御提升60点(Lv.1)');
  expect(countOf(game.player, BOND_STONE)).toBe(295);

  await game.visit({});
  await game.inGame();
  expect([CirclM.I.getFzLvById(4202), CirclM.I.getFzStageById(4202)]).toEqual([2, 1]);
});

test("a circle's item leads to its circle, which then lies under the fighting pets", async () => {
  const game = await playHeadless({ veteran: 1 });
  const item = `item${CirclM.I.gIcon(9052)}`;
  await game.tap('btn_pkg');
  await game.tap('btnItm');
  await game.type('eSrch', '万灵');
  await game.tap('bSrch');
  await game.tap(item);
  await game.tap('btn_use');
  await game.tap('BtnActive');
  await game.tap('hh');
  expect(attrs(game.player).Show_FaZheng_Pet).toBe(9052);

  GKN.I.CSSFight();
  await game.see('battleArray');
});
