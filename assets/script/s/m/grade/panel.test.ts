import { expect, test } from 'vitest';
import { Link } from '#m/mgr/Link';
import { GuideM } from '#s/m/guide/GuideM';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { gradeLevelOf } from '#sandbox/features/growth/grade';
import { attrs, countOf, grant, pay } from '#sandbox/services';
import { GRADE_ITEM, LINES } from '#table/grade';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { FuncType } from './FuncType';
import { GradeM } from './GradeM';
import { runningWindow } from './prizeWindows';

type Game = Awaited<ReturnType<typeof playHeadless>>;

async function openGrade(query = {}): Promise<Game> {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap('btn_Grade');
  await game.see('UpDegr');
  return game;
}

async function breakThrough(game: Game, caption = '突破奖励'): Promise<void> {
  await game.tap('btn_Auto');
  await game.tap('btnTuPo');
  await game.see({ text: '突破成功' });
  await game.see({ text: caption, within: 'DeSGet' });
  await game.tap('DeSGet/back');
}

test.each([
  ['坐骑', FuncType.Horse, 'Show_Horse_Skin', 0],
  ['羽翼', FuncType.Wing, 'Show_Wing_Skin', 1],
  ['光武', FuncType.Weapon, 'Show_God_Skin', 2],
  ['法宝', FuncType.Precious, 'Show_Precious_Skin', 3],
] as const)('%s is advanced, browsed and worn, and its side entries raise it', async (name, type, shownIn, at) => {
  const game = await openGrade();
  const { stone, mindPill } = LINES[at];
  const record = () => GradeM.T(type).getUserGrade();
  const stones = countOf(game.player, stone);
  const power = attrs(game.player).FightValue;
  if (at) await game.tap({ text: name });
  await game.tap('btn_JinJie');
  await game.see({ text: '10/20' });
  await breakThrough(game);
  expect(gradeLevelOf(game.player, type)).toBe(2);
  expect(countOf(game.player, stone)).toBe(stones - 20);
  expect(attrs(game.player).FightValue).toBeGreaterThan(power);

  await game.tap('btn_huanHua');
  expect(attrs(game.player)[shownIn]).toBe(type * 1000 + 2);
  await game.tap('btn_right');
  await game.see({ text: '三阶' });
  expect([game.shows('btn_right'), game.shows('btn_huanHua')]).toEqual([false, false]);

  await game.tap('btnDan');
  await game.tap('BtnOneKey');
  expect([record()?.M, countOf(game.player, mindPill)]).toEqual([10, 190]);
  await game.tap('BtnOneKey');
  await game.see({ text: '当前吞噬数量已达上限' });
  await game.tap('btn_close');

  await game.tap('btnLng');
  await game.tap('pour');
  await game.see({ text: 'Lv.1', within: 'DeZhuL' });
  await game.tap('btn_close');

  await game.tap('slots/skill0');
  await game.tap('actNd');
  await game.tap('btnUp');
  await game.tap('DegSkl/skill1');
  await game.tap('actNd');
  await game.see({ text: '达到3阶可激活' });
  expect([record()?.SK1, record()?.SK2]).toEqual([2, 0]);
  await game.tap('btn_close');

  await game.tap('slots/equip2');
  await game.tap('DegEqp/wear');
  await game.see({ text: '已穿戴' });
  expect(GradeM.T(type).gEquipInf().map(Boolean)).toEqual([false, false, true, false]);
  await game.tap('btn_close');

  await game.tap('btnAwd');
  await game.tap('GradeAward/get');
  expect(countOf(game.player, mindPill)).toBe(192);
  await game.tap('btn_close');

  await game.tap('UpDegr/ZhanLiNode/btn_help');
  await game.see({ text: `${name}炼神属性` });
});

test('without items the shop is offered, and automatic buying pays in ingots', async () => {
  const game = await openGrade();
  const { stone } = LINES[0];
  pay(game.player, { IId: stone, N: countOf(game.player, stone) });
  await game.pass(1);
  await game.tap('btn_Auto');
  await game.see('FBP');
  expect(game.player.received(ProtoId.C2SGradeUp_ID)).toEqual([]);
  await game.tap('btn_close');

  grant(game.player, { IId: ITEM.ingot, N: 9999 });
  const ingots = countOf(game.player, ITEM.ingot);
  await game.tap('grdNd/autoBuy');
  await game.tap('confirm');
  await game.tap('btn_Auto');
  await game.see('btnTuPo');
  expect(countOf(game.player, ITEM.ingot)).toBeLessThan(ingots);
});

test('a badge follows the items up to the lobby, and the guide leads to the first advance', async () => {
  const game = await playHeadless({ level: 20 });
  await game.pass(6);
  expect(RDM.I.isRed(RId.G_Horse)).toBe(false);
  grant(game.player, { IId: LINES[0].stone, N: 2 });
  await game.until('the badge', () => RDM.I.isRed(RId.Grade_Btn));
  GuideM.I.begin({ FuncId: FuncType.Horse, Level: 0, Pos: 0, Tips: '', GuideType: 0, CounterType: 0, TargetCount: 1 });
  await game.tap('btn_Grade');
  await game.until('the pointer', () => GuideM.I.anchor?.tips === '自动升阶');
  await game.tap('btn_Auto');
  await game.until('the badge to go', () => !RDM.I.isRed(RId.G_Horse));
  expect(GuideM.I.anchor?.tips).toBe('返回');
});

test.each([
  [FuncType.HorseTongLing, 0, '坐骑通灵'],
  [FuncType.Weapon, FuncType.HorseSkin, '光武皮肤'],
  [FuncType.CircleHero, 0, '已激活 0/2'],
])('a link to %i with %i shows %s', async (functionId, subTarget, text) => {
  const game = await playHeadless({ veteran: 1 });
  Link.I.To(functionId, subTarget);
  await game.see({ text });
});

test('the final break-through opens forging, which fills the pool', async () => {
  const game = await openGrade({ topGrade: FuncType.Horse });
  await game.tap('btnTuPo');
  await game.see({ text: '0/100' });
  expect(game.shows('btn_Auto')).toBe(false);
  await game.tap('btnQuench');
  await game.see({ text: '等级提升' });
  await game.see({ text: '0/200' });
  expect(countOf(game.player, GRADE_ITEM.forgePill)).toBe(989);
});

test('a level reached within its window pays three times, and the button goes when the windows end', async () => {
  const game = await openGrade();
  const books = countOf(game.player, GRADE_ITEM.skillBook);
  await game.tap('btnSLng');
  await game.see({ text: '限时突破至三阶，以下奖励可得3倍' });
  await game.tap('DeSGet/back');
  await breakThrough(game);
  await breakThrough(game, '突破奖励（3倍）');
  expect(countOf(game.player, GRADE_ITEM.skillBook)).toBe(books + 2 + 3 * 3);
  await game.visit({ now: '2025-06-15T12:00' });
  await game.tap('btn_Grade');
  await game.see('btnAwd');
  expect(game.shows('btnSLng')).toBe(false);
});

test.each([
  [50, 2],
  [100, 3],
  [200, undefined],
])('at %i the window of level %s runs', (now, level) => {
  expect(runningWindow('159:3:200|158:1:300|159:1|159:2:100', FuncType.Horse, now)?.l).toBe(level);
});

test('the psychic is fed to its cap, its track worn and its next level begun', async () => {
  const game = await openGrade();
  await game.tap('btn_psychic');
  await game.tap('BT_TS');
  await game.see('DeTLGet');
  await game.gone('DeTLGet');
  expect(countOf(game.player, GRADE_ITEM.psychicPill)).toBe(989);
  await game.see({ text: '坐骑进阶属性+5%' });
  await game.tap('N_Grade');
  await game.see('BT_TS');
  await game.tap('DePsychic/btn_huanHua');
  await game.gone('DePsychic/btn_huanHua');
  expect(attrs(game.player).HorseFoot).toBe(1);
  await game.tap('DePsychic/btn_right');
  await game.see({ text: '二阶', within: 'DePsychic' });
});
