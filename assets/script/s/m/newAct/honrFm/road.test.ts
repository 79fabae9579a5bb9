import { expect, test } from 'vitest';
import { DOMAIN_ITEM } from '#s/m/newAct/shenYu/ids';
import { countOf } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';
import { ShenYM } from '../shenYu/ShenYM';

async function openHall(query: Record<string, string | number> = {}) {
  const game = await playHeadless({ veteran: 1, ...query });
  ShenYM.I.enterShenYu();
  await game.tap('img_btn_diantang', 60);
  await game.see('SYDTMain');
  return game;
}

test('a player worships the latest champion, takes the blessing once, and reads the ranking', async () => {
  const game = await openHall();
  const essence = countOf(game.player, DOMAIN_ITEM.essence);
  await game.tap('Btn1');
  await game.see('SpriteMb');
  await game.tap('BtnGift');
  await game.until('the blessing is there', () => countOf(game.player, DOMAIN_ITEM.essence) === essence + 50);
  await game.tap('BtnGift');
  await game.see({ text: '今日奖励已领取' });
  expect(countOf(game.player, DOMAIN_ITEM.essence)).toBe(essence + 50);
  await game.tap('BtnRank');
  await game.see({ text: 'SY200001' });
}, 90_000);

test('before any season is decided the place is free', async () => {
  const game = await openHall({ hall: 'new' });
  await game.see({ text: '虚位以待', within: 'SYDT' });
  for (const button of ['Btn1', 'SpriteMb', 'BtnGift', 'BtnRank']) expect(game.shows(button)).toBe(false);
}, 90_000);
