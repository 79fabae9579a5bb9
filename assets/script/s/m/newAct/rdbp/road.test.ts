import { expect, test } from 'vitest';
import { countOf } from '#sandbox/services';
import { VOTE, VOTE_ITEM } from '#table/campVotes';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { RDBPM } from './v/RDBPM';

async function openVote(query = {}) {
  const game = await playHeadless({ veteran: 1, day: 50, ...query });
  await game.tap({ text: '更多活动' });
  await game.tap({ text: '万仙争鸣' });
  await game.tap(`tab${VOTE.heat}`);
  await game.until('the vote', () => RDBPM.I.getActData() !== null);
  return game;
}

test('a member votes, claims a step and a box of the camp, and canvasses', async () => {
  const game = await openVote();
  const data = () => RDBPM.I.getActData();
  await game.tap('join1');
  await game.until('the camp', () => data()?.MyCamp === 1);
  const total = data()?.AScore ?? 0;
  await game.tap('use2');
  await game.until('the heat', () => data()?.MyScore === 50);
  expect(data()?.AScore).toBeGreaterThanOrEqual(total + 50);

  const held = (id: number) => countOf(game.player, id);
  const peaches = held(ITEM.peach);
  const ingots = held(ITEM.ingot);
  await game.tap('own/step0/take');
  await game.until('the step', () => held(ITEM.peach) === peaches + 2);
  await game.tap('campBoxes1/step0/take');
  await game.until('the box', () => held(ITEM.ingot) === ingots + 200);
  await game.tap('campBoxes1/step0/take');
  await game.see({ text: '当前奖励已领取' });
  await game.tap('campBoxes2/step0/take');
  await game.see({ text: '奖励展示' });
  await game.tap('WinFS1/btn_close');

  await game.tap('btnShout');
  expect(game.player.received(ProtoId.C2SCommonShout_ID)).toHaveLength(1);
  await game.tap('btnShout');
  await game.see({ text: '秒后可拉票' });
  await game.tap('btnRank1');
  await game.see({ text: '我的排名' });
  await game.tap('WinFS1/btn_close');
  await game.tap('btnLog');
  await game.see({ text: '结算记录', within: 'BJYSLg' });
});

test('a run of votes refuses other items until it is stopped', async () => {
  const game = await openVote();
  const sparks = () => countOf(game.player, VOTE_ITEM.spark);
  await game.tap('join1');
  await game.until('the camp', () => RDBPM.I.getActData()?.MyCamp === 1);
  await game.tap('btnSet');
  await game.tap('option3');
  await game.tap('WinFS1/btn_close');
  await game.tap('use0');
  await game.tap('use1');
  await game.see({ text: '自动中...' });
  await game.tap('btnStop');
  await game.pass(1);
  const left = sparks();
  await game.pass(1);
  expect([left > 0, sparks()]).toEqual([true, left]);
});

test('in the last hour nothing can be used any more', async () => {
  const game = await openVote({ day: 56, now: '2025-06-11T22:59' });
  // What is held shows before a camp is joined.
  await game.see('uses/count');
  await game.tap('join1');
  game.player.setNow(new Date('2025-06-11T23:01+08:00').getTime());
  await game.see('settling', 60);
  await game.gone('uses/count');
  await game.tap('use0');
  await game.see({ text: '结算倒计时内，无法使用道具添加热度值，请下次活动参与' });
  expect(countOf(game.player, VOTE_ITEM.spark)).toBe(30);
});
