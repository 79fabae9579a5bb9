import { expect, test } from 'vitest';
import { countOf, GROUP, TAG } from '#sandbox/services';
import { VOTE, VOTE_ITEM } from '#table/campVotes';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { SSBPM } from './v/SSBPM';
import { ZNXYM } from './v/ZNXYM';

async function openPage(actId: number) {
  const game = await playHeadless({ veteran: 1, day: 57 });
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${VOTE.anniversary}`);
  await game.tap(`tab${actId}`);
  return { game, held: (id: number) => countOf(game.player, id) };
}

test('a vote raises the popularity of player and camp, and a step is claimed', async () => {
  const { game, held } = await openPage(VOTE.popularity);
  await game.tap('btnVote');
  await game.see({ text: '请选择加入阵营' });
  await game.tap('join2');
  await game.until('the camp', () => SSBPM.I.getCamp() === 2);
  const total = SSBPM.I.getActData()?.BScore;
  const peaches = held(ITEM.peach);
  await game.tap('btnVote');
  await game.until('the vote', () => SSBPM.I.getMyScore() === 1);
  expect(SSBPM.I.getActData()?.BScore).toBe(Number(total) + 1);
  await game.tap('own/step0/take');
  await game.until('the step', () => held(ITEM.peach) === peaches + 2);
  // The other vote's replies come to both.
  game.player.send(ProtoId.S2CCampPKInfo_ID, { ActId: VOTE.heat, MyCamp: 1 });
  await game.tap('btnRwd');
  await game.see({ text: '苍山惜败' });
  expect(SSBPM.I.getCamp()).toBe(2);
});

test('the cake takes one thing, then all, and gives every gift that is due', async () => {
  const { game, held } = await openPage(VOTE.cake);
  const peaches = held(ITEM.peach);
  await game.tap('use2');
  await game.see({ text: '使用道具成功！' });
  await game.tap('btnBatch');
  await game.see({ text: '批量使用道具成功！' });
  expect([VOTE_ITEM.cream, VOTE_ITEM.fruit, VOTE_ITEM.candle].map(held)).toEqual([0, 0, 0]);
  await game.see({ text: '40/130' });
  const ingots = held(ITEM.ingot);
  await game.tap('btnAll');
  await game.until('the gifts', () => held(ITEM.peach) === peaches + 2);
  expect(held(ITEM.ingot)).toBe(ingots + 100);
  await game.visit({ veteran: 1, day: 57 });
  for (const target of [`act${GROUP.more}`, `act${VOTE.anniversary}`, `tab${VOTE.cake}`]) await game.tap(target);
  await game.see({ text: '40/130' });
});

test('four wishes are chosen and changed until they come true', async () => {
  const { game, held } = await openPage(VOTE.tree);
  const before = held(ITEM.peach);
  // The lotus is for the activity's fifth day.
  expect(ZNXYM.I.getCfgByType(VOTE.tree, 4).map(({ ItemId }) => ItemId)).toEqual([ITEM.trueFire, ITEM.jade]);
  await game.tap('btnGet');
  await game.see({ text: '请先许下四个心愿' });
  for (const slot of [1, 2, 3, 4]) {
    await game.tap(`slot${slot}/add`);
    await game.tap('SelRwd/prop');
    await game.tap('selBtn');
    await game.until('the wish', () => ZNXYM.I.slotsOf(VOTE.tree)[slot - 1].id > 0);
  }
  await game.tap('btnGet');
  await game.until('the wishes', () => ZNXYM.I.gotAll(VOTE.tree));
  expect(held(ITEM.peach)).toBe(before + 5);
  game.player.send(ProtoId.S2CGetWishTreeInfo_ID, { Tag: TAG.closed, ActId: VOTE.tree });
  await game.tap('slot1');
  expect(ZNXYM.I.isAllSlt(VOTE.tree)).toBe(true);
  expect(game.shows('SelRwd')).toBe(false);
});
