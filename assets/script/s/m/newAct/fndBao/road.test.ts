import { expect, test } from 'vitest';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { claimedRewards } from '#sandbox/features/activityRewards';
import { countOf, GROUP, pay, storedIn } from '#sandbox/services';
import { HUNT, HUNT_ITEM } from '#table/hunts';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { HUNT_WAREHOUSE, XB_ActId } from './ids';

const sum = (items: readonly { N?: number }[]) => items.reduce((total, { N = 0 }) => total + N, 0);

async function openFestival(actId: number, query = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${HUNT.festival}`);
  await game.tap(`tab${actId}`);
  return { game, held: (id: number) => countOf(game.player, id) };
}

test('a treasure hunt draws free, with items and fifty times; its warehouse is emptied and its score spent', async () => {
  const game = await playHeadless({ veteran: 1 });
  const { player } = game;
  const stored = () => storedIn(player, HUNT_WAREHOUSE);
  const held = (id: number) => countOf(player, id);
  await game.tap(`act${HUNT.treasure}`);
  await game.tap('FndXan/btnXB1');
  await game.tap('Reward1/btnXB10');
  await game.until('the second result', () => held(HUNT_ITEM.fairy) === 51);
  await game.tap('Reward1/btnXB50');
  await game.until('the third result', () => held(HUNT_ITEM.fairy) === 11);
  await game.tap('Reward1/exchange');
  await game.see({ text: '61', within: 'held' });
  await game.tap(`goods${ITEM.peach}/exchange`);
  await game.tap('XBExTp/plus');
  await game.tap('confirm');
  await game.see({ text: '55', within: 'held' });

  const waiting = sum(stored());
  expect(waiting).toBeGreaterThan(60);
  await game.tap('1');
  const [first] = stored();
  await game.tap({ text: '取出', within: 'take' });
  await game.see({ text: '当前无选中道具' });
  await game.tap(`item${first.IId}`);
  await game.tap({ text: '取出', within: 'take' });
  await game.until('one kind less', () => !stored().some(({ IId }) => IId === first.IId));
  await game.tap('takeAll');
  await game.until('the empty warehouse', () => stored().length === 0);

  await game.tap('0');
  await game.tap(`hunt${XB_ActId.SkillXunBao}`);
  await game.see('ItmXB');
  await game.tap('FndXan/btnXB1');
  await game.tap('Reward1/exchange');
  await game.see({ text: '悟道台积分' });
  expect(RDM.I.isRed(RId.ActBase + HUNT.treasure)).toBe(true);
});

test('a free draw comes back with the new day while the page is open', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-11T23:59:40' });
  await game.tap(`act${HUNT.treasure}`);
  await game.tap('FndXan/btnXB1');
  await game.gone({ text: '免费寻仙' });
  await game.see({ text: '免费寻仙' }, 40);
});

test('a finger that goes on tapping after the free draw spends no draw items', async () => {
  const game = await playHeadless({ veteran: 1 });
  const held = countOf(game.player, HUNT_ITEM.fairy);
  await game.tap(`act${HUNT.treasure}`);
  await game.tapHurriedly('FndXan/btnXB1', 16, 0.17);
  expect(countOf(game.player, HUNT_ITEM.fairy)).toBe(held);
});

test('double prizes are promised exactly while they are given', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-11T19:59:40' });
  const promise = { text: '双倍时刻，奖励翻倍！' };
  await game.tap(`act${HUNT.treasure}`);
  await game.see('FndXan');
  expect([game.shows(promise), game.shows('WinFrm/Tag')]).toEqual([false, false]);
  await game.see(promise, 40);
  await game.see('WinFrm/Tag');
  game.player.setNow(Date.parse('2025-06-11T21:59:55+08:00'));
  await game.gone(promise);
  await game.gone('WinFrm/Tag');
});

/** A god of war that the veteran lacks. */
const WISHED_ITEM = 108_162;

test('a wish is chosen, drawn until it is won, and another is chosen', async () => {
  const { game, held } = await openFestival(HUNT.wish);
  const { player } = game;
  await game.tap('WishDw/btnXB1');
  await game.see({ text: '请选择心愿道具' });
  await game.tap('addSlt');
  await game.tap('wish4');
  await game.see({ text: '九霄巨灵战神' });
  await game.tap('confirmWish');
  await game.see({ text: '更换' });
  const before = held(WISHED_ITEM);
  for (let draws = 0; draws < 5 && held(WISHED_ITEM) === before; draws++) {
    await game.tap(draws ? 'Reward1/btnXB10' : 'WishDw/btnXB10');
    await game.pass(1);
  }
  expect(held(WISHED_ITEM)).toBeGreaterThan(before);
  // No tap would reach it below the list of prizes.
  await game.tap('WshAni');
  await game.see({ text: '点击选择心愿' });

  // Currency pays for the missing draw items, after a question and so often; then the way leads to the shop.
  await game.gone('WshAni');
  await game.tap({ x: 20, y: 20 });
  pay(player, { IId: HUNT_ITEM.wish, N: held(HUNT_ITEM.wish) - 3 });
  const jade = held(ITEM.jade);
  const choose = async (wish: string) => {
    if (!game.shows('addSlt')) return;
    await game.tap('addSlt');
    await game.tap(wish);
    await game.tap('confirmWish');
    await game.gone('addSlt');
  };
  await choose('wish1');
  await game.tap('WishDw/btnXB10');
  await game.see({ text: '您将消耗200仙玉进行心愿抽奖' });
  await game.tap('choose');
  await game.tap('confirm');
  // The draw items do not count against what jade may still buy.
  await game.see({ text: '13', within: 'tmsLab' });
  for (const wish of ['wish2', 'wish3']) {
    await game.see('Reward1');
    await game.gone('WshAni');
    await game.tap({ x: 20, y: 20 });
    await choose(wish);
    await game.tap('WishDw/btnXB10');
  }
  await game.see({ text: '仙玉许愿次数不足，是否前往寻宝礼包购买道具进行许愿' });
  expect(held(ITEM.jade)).toBe(jade - 340);
  await game.tap('confirm');
  await game.see('ActGf');
});

test('in its last hours the wish reminds a player who still has draw items', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-15T10:30' });
  await game.see({ text: '01时30分' });
  await game.tap('confirm');
  await game.see('WishDw');
});

test('the jade snatch fills its pool, pays a score reward and counts on the board', async () => {
  const { game } = await openFestival(HUNT.jade);
  const pool = () => Number(game.texts('ccValueLab')[0]);
  const before = pool();
  await game.tap('XYDBPan/btnXB50');
  await game.tap('Reward1/btnXB10');
  await game.see({ text: '600/800' });
  await game.tap({ x: 20, y: 20 });
  expect(pool()).not.toBe(before);
  await game.tap('scoreRwdNd');
  await game.tap('ActJFJL/get');
  await game.until('the reward', () => claimedRewards(game.player, HUNT.jade).length === 1);
  await game.tap('btn_close');
  await game.tap('myLogBtn');
  await game.see({ text: '真是幸运至极' });
  await game.tap('btn_close');
  await game.tap('rkOpenBtn');
  await game.see({ text: '夺宝积分:600' });
});

test('the score hunt leads to the recharges that give its draw items, and what its packs cost counts in the ranking', async () => {
  const { game, held } = await openFestival(HUNT.score);
  await game.tap('ZQXBPan/btnXB1');
  await game.see({ text: '恭喜获得' });
  await game.tap({ x: 20, y: 20 });
  await game.tap('goToNode');
  await game.see({ text: '今日充值30元' });
  await game.tap('WinFrm/btn_back');
  await game.tap(`tab${HUNT.wishGoods}`);
  const jade = held(ITEM.jade);
  await game.tap({ text: '180', within: 'buy' });
  await game.until('the purchase', () => held(ITEM.jade) === jade - 180);
  await game.tap(`tab${HUNT.spent}`);
  await game.see({ text: '消耗仙玉:180' });
  game.player.send(ProtoId.S2CGetActRankData_ID, { ActId: HUNT.spent });
  await game.see({ text: '需消耗仙玉:500' });
});
