import { expect, test } from 'vitest';
import { KuaFuFn } from '#s/m/kuaFu/ids';
import { SectFn } from '#s/m/sect/ids';
import { tellWarOutcome } from '#sandbox/activity/firstWars';
import { countOf, GROUP } from '#sandbox/services';
import { ITEM } from '#table/items';
import { DROPS, EVENTS } from '#table/openingActsEvents';
import { playHeadless } from '#tests/support/headless';

test('a first war of the merged server pays whoever took part in it, and the winners more', async () => {
  const game = await playHeadless({ veteran: 1, day: 38 });
  const jade = countOf(game.player, ITEM.jade);
  const open = async () => {
    await game.tap(`act${GROUP.more}`);
    await game.tap(`act${EVENTS.merged}`);
  };
  await open();
  await game.see({ text: '胜者豪礼' });
  expect(game.shows('HFSZ/get')).toBe(false);
  await game.tap('btn_back');
  tellWarOutcome(game.player, KuaFuFn.cityWar, true);
  tellWarOutcome(game.player, SectFn.war, false);
  await open();
  const gained = () => countOf(game.player, ITEM.jade) - jade;
  await game.tap('HFSZ/get');
  await game.until('the first prize', () => gained() > 0);
  await game.tap('HFSZ/get');
  await game.until('the second prize', () => gained() === 100 + 500);
  expect(game.shows('HFSZ/get')).toBe(false);
});

test('the play that a button of the extra drops leads to brings them', async () => {
  const game = await playHeadless({ veteran: 1, day: 17 });
  await game.tap(`act${GROUP.opening}`);
  await game.tap({ text: '鸿运掉落' });
  const pearls = countOf(game.player, ITEM.pearl);
  await game.tap(`drop${DROPS[0].Id}`);
  await game.see('GuanKa');
  await game.tap('btnGo');
  await game.until('the pearl is there', () => countOf(game.player, ITEM.pearl) > pearls, 60);
});

test('the opening gift is bought out', async () => {
  const game = await playHeadless({ veteran: 1, day: 9 });
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${EVENTS.openingGift}`);
  for (const yuan of [6, 30, 98]) {
    await game.tap({ text: `${yuan}元` });
    await game.gone({ text: `${yuan}元` });
    await game.pass(1);
  }
  expect(game.shows('OGFIt/buy')).toBe(false);
});
