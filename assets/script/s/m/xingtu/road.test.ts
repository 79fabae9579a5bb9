import { expect, test } from 'vitest';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { stars } from '#sandbox/features/starChart';
import { attrs, countOf, pay } from '#sandbox/services';
import { ITEM } from '#table/items';
import { STAR_ITEM, starMapId } from '#table/starChart';
import { playHeadless } from '#tests/support/headless';
import { tapEntry } from '#tests/support/lobby';
import { ProtoId } from '#types/proto';
import { STARMAP } from './ids';
import { gridPoint } from './rules';
import { XTM } from './XTM';

async function openChart(query = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.pass(6);
  expect(RDM.I.isRed(RId.StarRoad_Entry)).toBe(true);
  await tapEntry(game, 'btn_Xingtu');
  const light = async (pos: number, within = 'StarPan') => {
    await game.tap(`${within}/star${pos}`);
    await game.tap('btn_activate');
    await game.see('btn_upgrade');
    await game.tap('StarPosInfo/btn_close');
  };
  return { game, light };
}

test.each([
  [21, 53.5 + 59 * 20, -53.5],
  [22, 53.5 + 59 * 21, -112.5],
  [10_023, 53.5, -112.5],
])('position %i lies at %d, %d', (pos, x, y) => expect(gridPoint(pos)).toEqual({ x, y }));

test('every kind has a map of its own, on which a position opens its neighbour', async () => {
  const { game, light } = await openChart();
  const power = attrs(game.player).FightValue;
  for (const [tab, type] of XTM.I._idxToType.entries()) {
    if (tab > 2) await game.drag({ text: XTM.I.getNameByType(XTM.I.idxToType(tab - 1)), within: 'foot' }, -110, 0);
    await game.tap({ text: XTM.I.getNameByType(type), within: 'foot' });
    const [root, neighbour] = XTM.I.getMapStarPos(starMapId(type, 1))
      .filter(({ PrePos }, _, rows) => !PrePos || rows.some((row) => !row.PrePos && String(row.Pos) === PrePos))
      .sort((a, b) => a.PrePos.length - b.PrePos.length);
    await light(root.Pos);
    await light(neighbour.Pos);
    await game.see({ text: 'Lv.2', within: 'StarPan' });
  }
  expect(countOf(game.player, STAR_ITEM.dust)).toBe(5000 - 9 * 20);
  expect(attrs(game.player).FightValue).toBeGreaterThan(power);
});

test('a path leads to a skill that can be chosen, and ten levels open the second gear', async () => {
  const { game, light } = await openChart();
  await game.tap('gear2');
  await game.see({ text: '上阶等级10开启' });
  await game.tap('star3002');
  await game.tap('btn_activate');
  await game.see({ text: '请先激活前置星位' });
  expect(game.texts('lvUpConTxt').join()).toContain('或者');
  await game.tap('StarPosInfo/btn_close');
  for (const pos of [1001, 2002, 3002]) await light(pos);
  await game.tap('star1001');
  for (let level = 1; level < 8; level++) await game.tap('btn_upgrade');
  await game.tap('StarPosInfo/btn_close');

  const power = attrs(game.player).FightValue;
  await game.tap('btn_addSkill');
  await game.tap('skill112300/take');
  await game.see('sltSkBg');
  expect(attrs(game.player).FightValue).toBeGreaterThan(power);
  await game.tap('btn_totalStar');
  await game.see({ text: '总星级 10' });
  await game.tap('StarTotal/btn_close');
  await game.tap('gear2');
  await light(1001);
  expect(stars(game.player).levels[starMapId(1, 2)]).toEqual({ 1001: 1 });
});

test('a reset is free, then paid, and the open question turns free again', async () => {
  const { game, light } = await openChart();
  const ingots = countOf(game.player, ITEM.ingot);
  const ask = async () => {
    await light(1001);
    await game.tap('btn_Reset');
    await game.see('confirm');
    return game.texts('MsgBox').join();
  };
  expect(await ask()).toContain('首次重置免费');
  await game.tap('confirm');
  expect(await ask()).toContain('本次重置需要');
  await game.tap('confirm');
  expect([countOf(game.player, ITEM.ingot), countOf(game.player, STAR_ITEM.dust)]).toEqual([ingots - 100, 5000]);

  pay(game.player, `${ITEM.ingot}:${ingots - 100}`);
  stars(game.player).resets[1] = { times: 2, freeAt: Math.floor(game.player.now() / 1000) + 8 };
  expect(await ask()).toMatch(/本次重置需要：.*100.*元宝/);
  await game.pass(9);
  expect(game.texts('MsgBox').join()).toContain('首次重置免费');
  await game.tap('confirm');
  expect(game.player.received(ProtoId.C2SResetStarMap_ID)).toHaveLength(3);
  await game.see({ text: 'Lv.0', within: 'StarPan' });

  pay(game.player, `${STAR_ITEM.dust}:${countOf(game.player, STAR_ITEM.dust) - 3}`);
  await game.tap('star1001');
  await game.tap('btn_activate');
  expect(game.texts('FBP'), 'what is missing of the ten').toContain('7');
});

test('the super star system takes star points along a path, and gives them back', async () => {
  const { game, light } = await openChart();
  await game.tap('btn_superStar');
  await game.tap('attrBtn');
  await game.see({ text: '未激活星位属性' });
  const root = XTM.I.gSuperStarList().find(({ PrePos }) => !PrePos)?.Pos ?? 0;
  await game.tap('skillShowBtn');
  await game.tap('skill112304/take');
  await game.see({ text: '紫微·4' });
  await game.tap('StarPosInfo/btn_close');
  for (const pos of [root, root + 10_002]) await light(pos, 'StarCht');
  expect(attrs(game.player).Cost_Star_Num).toBe(2);
  for (const button of ['infoShowBtn', 'scaleBtn', 'scaleBtn']) await game.tap(button);
  await game.drag('aniScroll', 80, 200);
  await game.tap('attrBtn');
  await game.see({ text: '超星系星位属性' });
  await game.tap('StrSkTp/bClose');
  await game.tap('resetBtn');
  await game.tap('confirm');
  expect([attrs(game.player).Cost_Star_Num, stars(game.player).levels[STARMAP.SUPSTAR]]).toEqual([0, undefined]);
});
