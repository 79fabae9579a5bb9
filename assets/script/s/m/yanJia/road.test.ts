import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { PARTS } from '#s/com/equip/kinds';
import { FuncType } from '#s/m/grade/FuncType';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { SkinM } from '#s/m/skin/SkinM';
import { attrs, countOf, ownTeam } from '#sandbox/services';
import { GUARD, MECHA_ITEM } from '#table/yanJia';
import { playHeadless } from '#tests/support/headless';
import { tapEntry } from '#tests/support/lobby';
import { MechaBadge } from './ids';
import { YanJM } from './YanJM';

async function openMecha(query = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.pass(6);
  expect(RDM.I.isRed(RId.YanJIcon)).toBe(true);
  if (!game.shows('btn_yanjia')) await game.tap('btn_more');
  await game.tap('btn_yanjia');
  return game;
}
type Game = Awaited<ReturnType<typeof openMecha>>;

async function forgeAndWear(game: Game, suit: number, button: string) {
  await game.tap('slots/slot1');
  await game.tap(`YJEqSl/suit${suit}/btn_dz`);
  for (const slot of PARTS) {
    await game.tap(`YJSuit/piece${slot}`);
    await game.tap('YJSuit/btn_dz');
  }
  await game.tap('page0');
  await game.tap('slots/slot1');
  for (const slot of PARTS) {
    if (button === 'btn_change') await game.tap(`YJEqSl/piece${slot}`);
    await game.tap(`YJEqSl/suit${suit}/${button}`);
  }
  await game.tap('btn_close');
}

test('six pieces are forged and worn, the mecha is activated and fights', async () => {
  const game = await openMecha();
  const before = attrs(game.player).FightValue;
  await game.tap({ text: '铸甲' });
  await game.see({ text: '偃甲未激活' });
  await game.tap('page2');
  await game.tap('btn_ActCore');
  await game.pass(6);
  await game.tap('page0');
  expect(YanJM.I.owner.record()?.CoreList).toHaveLength(1);
  // A core cannot be worn yet, so no badge may ask for it.
  expect(RDM.I.isRed(MechaBadge.Mecha_Fitting)).toBe(false);
  await forgeAndWear(game, 1, 'btn_wear');
  expect(countOf(game.player, MECHA_ITEM.plan)).toBe(24);
  await game.tap('btn_ActYJ');
  await game.pass(6);
  expect(RoleM.I.d.Show_YanJiaId).toBe(3);
  expect(attrs(game.player).FightValue).toBeGreaterThan(before);
  expect(ownTeam(game.player).map(({ name }) => name)).toContain('机甲小宝');
  await game.tap('btn_SSK');
  await game.see('FSkTip');
  game.find('FSkTip')?.destroy();
  await game.tap('btn_Suit');
  await game.see({ text: '套装技' });
});

test('a suit rises, and a second one changes the form; the choice stays with its suit', async () => {
  const game = await openMecha({ mecha: 1 });
  await game.tap('page1');
  await game.tap('btn_up');
  expect(YanJM.I.gOnEquip().map((piece) => piece?.itemData.Lev)).toEqual([2, 1, 1, 1, 1, 1]);
  await game.tap('page0');
  await forgeAndWear(game, 3, 'btn_change');
  await game.see({ text: '天工神将' });
  await game.tap('page1');
  await game.tap('btn_Oneup');
  expect(YanJM.I.gOnEquip().map((piece) => piece?.itemData.Lev)).toEqual([2, 2, 2, 2, 2, 2]);
});

test('a core is activated, raised and worn, though the list sorts anew', async () => {
  const game = await openMecha({ mecha: 1 });
  await game.tap('page2');
  await game.tap('btn_ActCore');
  await game.see('DSnGet');
  await game.pass(6);
  await game.tap('btn_UpCore');
  await game.tap('btn_Star');
  await game.tap('btn_starUp');
  await game.tap('btn_close');
  await game.tap('page0');
  await game.tap('n_core');
  await game.tap('CreSel/btn_wear');
  expect(YanJM.I.owner.record()?.CoreList).toEqual([expect.objectContaining({ Id: 4, Lev: 2, Star: 2, Wear: 1 })]);
  // The worn core raises the mecha and the suit by 40 %, and the one bonus must not replace the other.
  expect(YanJM.I.gYJAttr().AddCore.attrs.find(({ attrType }) => attrType === 2)?.value).toBeCloseTo(120);
});

test('a skin is activated, cast to the end of a grade, worn and dropped', async () => {
  const game = await openMecha({ mecha: 1 });
  const [{ id }] = SkinM.I.gGoldSkinLiByType(FuncType.YanJa);
  await game.tap({ text: '铸甲' });
  await game.tap('unLockBtn');
  await game.tap('btn_active');
  await game.tap('back');
  if (game.shows('btnHua')) await game.tap('btnHua');
  for (const _ of [2, 3]) await game.tap('btn_up');
  await game.tap({ text: '激活铸甲' });
  await game.tap('SkinExtGet/back');
  for (const _ of [4, 5, 6]) await game.tap('btn_up');
  await game.tap({ text: '提升铸甲' });
  for (const _ of [1, 2]) await game.tap('goBtn');
  for (const _ of [3, 4]) {
    await game.tap({ text: '前往升星' });
    for (const _ of [1, 2, 3]) await game.tap('btn_up');
    await game.tap('btn_back');
    await game.tap('goBtn');
  }
  await game.see({ text: '铸甲第1阶已圆满' });
  await game.tap('SkinExtGet/back');
  await game.see({ text: '·一品' });
  expect(RoleM.I.d.Show_YanJia_Skin).toBe(id);
  await game.tap({ text: '偃甲' });
  await game.see('YanJMn/zhujia');
  await game.tap('btn_back');
  await game.see('SceneMap/zhujia');
  await tapEntry(game, 'btn_yanjia');
  await game.tap('btn_SkinCle');
  expect(RoleM.I.d.Show_YanJia_Skin).toBe(0);
});

test('soldier souls eat up to a level and raise their skill; the guard advances', async () => {
  const game = await openMecha();
  await game.tap({ text: '兵魂' });
  await game.tap('btn_eat');
  await game.tap('btn_skill');
  await game.see({ text: '需全部兵魂达到1级' });
  for (const soul of [1, 2, 3, 4]) {
    await game.tap(`soul${soul}`);
    await game.tap('btn_eatAll');
  }
  await game.tap('btn_skill');
  expect(YanJM.I.BHGetData?.SoldierSoulSkillLev).toBe(1);
  expect(countOf(game.player, MECHA_ITEM.pill)).toBe(25);
  const stones = countOf(game.player, GUARD.stone);
  await game.tap({ text: '兵卫' });
  await game.tap('btn_JinJie');
  expect(countOf(game.player, GUARD.stone)).toBeLessThan(stones);
});
