import { expect, test } from 'vitest';
import { Config } from '#m/cfg/Config';
import { attrs, countOf, grant, itemsOf, pay, postMail } from '#sandbox/services';
import { RELIC_ITEM, relicId } from '#table/relic';
import { playHeadless } from '#tests/support/headless';
import { ShengWM } from './ShengWM';

const openMarks = async (query = {}) => {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap('btn_more');
  await game.tap('btn_shengw');
  await game.see('ShengW');
  return game;
};
const record = () => ShengWM.I.getData(1);

test('a mark is activated, wears relics, is strengthened, awakened, and learns a skill', async () => {
  const game = await openMarks();
  const power = () => attrs(game.player).FightValue;
  await game.tap('part1');
  await game.see({ text: '圣痕未激活' });
  await game.tap('BtnAwake');
  await game.see({ text: '觉醒' });
  let before = power();
  await game.tap('part1');
  expect([record()?.equipMap[1]?.ItemId, power() > before]).toEqual([relicId(1, 1, 1), true]);
  await game.see('BtnOnekey/RedDot');
  await game.tap('BtnOnekey');
  expect(Object.values(record()?.equipMap ?? {}).every((slot) => slot?.SItemId)).toBe(true);
  expect(record()?.ShengHenSuit).toEqual([101, 201, 301]);
  before = power();
  await game.tap('BtnUp');
  expect(ShengWM.I.strengthSum(1)).toBe(180);
  expect([power() > before, countOf(game.player, RELIC_ITEM.dust)]).toEqual([true, 2000 - 6 * 10 * (2 + 4 + 6)]);
  await game.tap('BtnUp');
  await game.see({ text: '后突破强化上限' });
  await game.tap('BtnAwake');
  await game.tap('SHAwak/btn');
  expect([record()?.ShengHenLv, countOf(game.player, RELIC_ITEM.stone)]).toEqual([2, 194]);
  pay(game.player, { IId: RELIC_ITEM.stone, N: 194 });
  await game.tap('SHAwak/btn');
  await game.see({ text: `${Config.I.GetCfgItemName(RELIC_ITEM.stone)}不足` });
  await game.tap('btn_close');
  await game.tap('skill1');
  before = power();
  await game.tap('SWSkil/btn');
  await game.see({ text: 'Lv.1' });
  expect(power()).toBeGreaterThan(before);
  await game.tap('btn_close');
  await game.tap('BtnGMing');
  await game.see({ text: '【1阶1星】·【6件】' });
});

test('three relics become the next star with the worn one first, and the rest are decomposed', async () => {
  const game = await openMarks();
  await game.tap('BtnAwake');
  await game.tap('part1');
  const [worn] = Object.values(record()?.equipMap ?? {}).flatMap((slot) => slot?.SItemId || []);
  await game.tap('BtnBag');
  await game.see({ text: '3件1阶1星同部位圣物可升至1阶2星' });
  const { tId, nItems } = ShengWM.I.gUpSInf(1, 1, 2, 1);
  expect([tId, nItems[0]]).toEqual([relicId(1, 1, 2), worn]);
  await game.tap('combine');
  await game.see('UpStaS');
  expect(record()?.equipMap[1]?.ItemId).toBe(relicId(1, 1, 2));
  expect(itemsOf(game.player).filter(({ IId }) => IId === relicId(1, 1, 1))).toHaveLength(1);
  await game.tap({ text: '点击空白处关闭' });
  await game.tap({ text: '圣物', within: 'foot/tabs' });
  await game.tap('BtnFen');
  await game.tap('BtnFenj');
  await game.see({ text: '当前没有可分解的圣物装备' });
  await game.tap('item0');
  await game.tap('BtnFenj');
  expect(countOf(game.player, RELIC_ITEM.dust)).toBe(2005);
});

test('relics of the top step match, but promise no star-up, as none follows', async () => {
  const game = await openMarks({ relics: 1 });
  grant(game.player, `${relicId(3, 3, 5)}:3`);
  await game.pass(1);
  expect([ShengWM.I.rStarUpByPart(2, 3), ShengWM.I.rStarUpByShengH(2)]).toEqual([false, true]);
  grant(game.player, `${relicId(3, 3, 4)}:3`);
  await game.pass(1);
  expect(ShengWM.I.rStarUpByPart(2, 3)).toBe(true);
});

test('a mail that finds the relic bag full leads to decomposing', async () => {
  const game = await playHeadless({ veteran: 1 });
  grant(game.player, `${relicId(1, 1, 1)}:200`);
  postMail(game.player, { title: '圣物送达', text: '请查收', goods: `${relicId(2, 1, 1)}:1` });
  await game.tap('btnEmail');
  await game.tap({ text: '圣物送达' });
  await game.tap('btnClaim');
  await game.see({ text: '圣物背包容量不足，是否处理？' });
  await game.tap({ text: '分解' });
  await game.see('SWFenJ');
});
