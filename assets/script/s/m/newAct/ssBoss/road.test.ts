import { expect, test } from 'vitest';
import { countOf, GROUP } from '#sandbox/services';
import { ITEM } from '#table/items';
import { BEAST } from '#table/ssBoss';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';

async function openBeast(query = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.pass(5);
  await goToBeast(game);
  return game;
}

async function goToBeast(game: HeadlessGame) {
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${BEAST.page}`);
}

test('a challenge ranks the player and unlocks a task; a try is bought', async () => {
  const game = await openBeast();
  const fangs = countOf(game.player, ITEM.fang);
  await game.tap('BtnBattle');
  await game.gone('SSBOSS');
  await game.until('the rewards', () => countOf(game.player, ITEM.fang) === fangs + 10, 120);
  await game.fightEnds();
  await goToBeast(game);
  await game.see('SSBOSS/SH_Img1');
  expect(game.texts('NumLabel')).toEqual(['2']);
  expect(game.texts('RLabel')).not.toEqual(['未上榜']);
  await game.tap('BtnRank');
  await game.see({ text: '奖励通过邮件发放' });
  await game.tap('btn_close');
  await game.tap('BtnTask');
  await game.tap({ text: '领取', within: 'ActJFJL' });
  await game.until('the prize', () => countOf(game.player, ITEM.fang) === fangs + 15);
  await game.tap('btn_close');

  const jade = countOf(game.player, ITEM.jade);
  await game.tap('BtnAdd');
  await game.tap('confirm');
  await game.until('the next price', () => game.texts('MsgBox').join().includes('40仙玉'));
  expect([game.texts('NumLabel'), countOf(game.player, ITEM.jade)]).toEqual([['3'], jade - 20]);
  await game.tap('cancel');
  await game.tap('BtnStore');
  await game.see('ActSC');

  await game.visit({ veteran: 1, now: '2025-06-11T18:05' });
  await game.tap('btnEmail');
  await game.see({ text: '噬神兽第3轮奖励' });
});

test('it has fled before the end of a period, and returns with the next', async () => {
  const game = await openBeast({ now: '2025-06-11T17:59:40' });
  await game.tap('BtnBattle');
  await game.see({ text: '噬神兽已逃跑', within: 'MsgToast' });
  await game.see('GG_Img1');
  await game.see('ShowBos', 30);
  await game.see({ text: '100%' });
});
