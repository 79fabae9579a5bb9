import { expect, test } from 'vitest';
import { huntState } from '#sandbox/features/huntDraws';
import { countOf, GROUP, pay } from '#sandbox/services';
import { ITEM } from '#table/items';
import { FAIR, FAIR_ITEM } from '#table/luckyBags';
import { playHeadless } from '#tests/support/headless';

async function openFair(group: number, actId: number) {
  const game = await playHeadless({ veteran: 1 });
  if (group === GROUP.wheels) await game.tap(`act${GROUP.more}`);
  await game.tap(`act${group}`);
  if (group === GROUP.festival) await game.tap('WinBB/right');
  await game.tap(`tab${actId}`);
  return { game, held: (id: number) => countOf(game.player, id) };
}
const OUTSIDE = { x: 20, y: 20 };

test('lucky bags are bought with an item until the limit, and with money; an outfit is presented', async () => {
  const { game, held } = await openFair(GROUP.wheels, FAIR.bags);
  const jade = held(ITEM.jade);
  await game.tap({ text: '福禄寿喜财小福袋' });
  for (let left = 4; left >= 0; left--) {
    await game.tap('YHFDTp/buy');
    await game.see('Reward1');
    await game.tap(OUTSIDE);
    await game.gone('Reward1');
    await game.see({ text: `今日可购${left}次` });
  }
  expect(held(ITEM.jade)).toBe(jade - 5 * 30);
  await game.tap('YHFDTp/buy');
  await game.see({ text: '今日已到购买上限' });
  await game.tap('YHFDTp/btn_close');
  await game.tap({ text: '福禄寿喜财小福袋' });
  await game.see({ text: '单日购买次数已到上限' });

  await game.tap({ text: '福元金袋' });
  for (let bags = 0; bags < 6 && !game.shows('SknGet'); bags++) {
    await game.tap('YHFDTp/buy');
    await game.see('Reward1');
    await game.tap(OUTSIDE);
    await game.gone('Reward1');
    await game.pass(0.5);
  }
  await game.see('SknGet');
  await game.gone('SknGet');
  pay(game.player, { IId: FAIR_ITEM.medal, N: held(FAIR_ITEM.medal) });
  await game.tap('YHFDTp/buy');
  await game.see({ text: '道具不足，福禄寿喜财小福袋内可获取更多的福元金牌' });
  await game.tap('YHFDTp/btn_close');

  await game.tap({ text: '锦绣福袋' });
  await game.tap('YHFDTp/buy');
  await game.see('Reward1');
  await game.tap(OUTSIDE);
  await game.see({ text: '今日已购1/2' });
  expect(held(FAIR_ITEM.medal)).toBe(5);
});

test('the double wheel turns once its slots are chosen; a rare prize spins both wheels and is paid once', async () => {
  const { game, held } = await openFair(GROUP.wheels, FAIR.wheels);
  const log = () => huntState(game.player, FAIR.wheels).log;
  await game.tap('DqdTurn/btnXB1');
  await game.see({ text: '请先选择全部的自选奖励后再进行后续操作' });
  await game.tap('TogOneKey');
  await game.until('both choices', () => !game.shows({ text: '自选', within: 'wheels' }));

  await game.tap('DqdTurn/btnXB1');
  await game.pass(0.3);
  await game.tap('DqdTurn/btnXB1');
  await game.see({ text: '正在抽奖，请稍后...' });
  const prizes = game.texts('DqdTurn/wheels');
  await game.tap(`tab${FAIR.bags}`);
  await game.tap(`tab${FAIR.wheels}`);
  expect(game.texts('DqdTurn/wheels')).toEqual(prizes);
  await game.see('Reward1', 30);
  expect(log()).toHaveLength(1);
  await game.tap(OUTSIDE);
  let spins = 1;
  while (spins < 12 && !game.shows('gateFx')) {
    const lamps = held(FAIR_ITEM.lamp);
    await game.tap('DqdTurn/btnXB1');
    expect(held(FAIR_ITEM.lamp)).toBe(lamps - 1);
    spins++;
    await game.until('the inner wheel', () => game.shows('gateFx') || game.shows('Reward1'), 30);
    if (game.shows('gateFx')) break;
    await game.tap(OUTSIDE);
    await game.gone('Reward1');
  }
  const [prize] = log().slice(-1);
  const before = held(prize.ItemId ?? 0);
  await game.see('Reward1', 30);
  await game.tap(OUTSIDE);
  await game.until('the rare prize', () => held(prize.ItemId ?? 0) === before + (prize.ItemNum ?? 0));
  expect(log()).toHaveLength(spins);

  // The prizes of a new week are the player's to choose.
  game.player.setNow(game.player.now() + 7 * 86_400_000);
  await game.tap(`tab${FAIR.bags}`);
  await game.tap(`tab${FAIR.wheels}`);
  await game.pass(2);
  expect(game.shows({ text: '自选', within: 'wheels' })).toBe(true);
});

test('a firework is slid into the middle, made and sent up', async () => {
  const { game, held } = await openFair(GROUP.festival, FAIR.fireworks);
  await game.see({ text: '牡丹盛放' });
  await game.drag('flowerBox', -160, 0);
  await game.see({ text: '龙凤呈祥' });
  await game.tap('btnL');
  await game.tap('btnL');
  await game.see({ text: '繁星点点' });
  const silver = held(ITEM.silver);
  await game.tap('makeBtn');
  await game.see('burst');
  await game.pass(0.8);
  expect(game.texts('tipsUI').join()).not.toContain('x3000');
  await game.see('Reward1');
  expect([held(FAIR_ITEM.powder), held(ITEM.silver) - silver]).toEqual([58, 3000]);
  await game.tap(OUTSIDE);
  await game.tap('rwdLog');
  await game.see({ text: '天降鸿福!恭喜您获得了' });
});
